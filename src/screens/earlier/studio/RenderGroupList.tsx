/*
 * Shows the render groups from the store as a masonry list in one or two columns, with pulsing
 * placeholders on top while results are awaited and a short text when there is nothing to show or
 * wait for. The store's flags decide between these states, and the list itself stays mounted
 * through all of them. It returns to its top when the number of groups changes or a render starts
 * or ends. Scroll events are gathered into steps, and a long enough step downwards is reported to
 * the parent, which can then make room.
 */
import { FlashList, type FlashListRef } from "@shopify/flash-list";
import { useEffect, useRef } from "react";
import { useWindowDimensions, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { Animations } from "@/animations/animations";
import { AnimationView } from "@/animations/AnimationView";
import { Row } from "@/components/layout/Row";
import { animateNextLayout } from "@/core/device/animateNextLayout";
import { useCreationParams } from "@/screens/earlier/classic/config/useCreationParams";
import { NoResultsText } from "@/screens/earlier/classic/shared/NoResultsText";
import { useAppSelector } from "@/store/hooks";
import {
  type CollectionOutputGroup,
  selectWorkspaceCollection,
  selectWorkspaceOutputImagesGrouped,
} from "@/store/workspace/collectionSelectors";
import {
  selectImageUploadLoading,
  selectNumberOfLoadingImages,
  selectWorkspaceOperationLoading,
} from "@/store/workspace/progressSelectors";
import {
  selectWorkspaceOutputImageRatio,
  selectWorkspaceOutputImages,
} from "@/store/workspace/projectSelectors";
import { createStyles, view } from "@/theme/createStyles";
import { RenderGroup } from "./RenderGroup";

/** A shorter way says nothing of where the user is heading. */
const SCROLL_STEP = 80;

/**
 * onScrolledDown is called again for each further step down, not once per gesture, so the handler
 * must bear being repeated.
 */
type RenderGroupListProps = { columns: 1 | 2; onScrolledDown: () => void };

export function RenderGroupList({ columns, onScrolledDown }: RenderGroupListProps) {
  const { width } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const { isProjectCreation, customStyle, colorTone } = useCreationParams();
  const collection = useAppSelector(selectWorkspaceCollection);
  const groups = useAppSelector(selectWorkspaceOutputImagesGrouped);
  const hasResults = useAppSelector(selectWorkspaceOutputImages).length > 0;
  const isRendering = useAppSelector(selectWorkspaceOperationLoading);
  const isUploading = useAppSelector(selectImageUploadLoading);
  const isFirstRenderPending = isUploading && isProjectCreation && Boolean(customStyle || colorTone);
  // Decides two things together: the placeholders appear in the header, and the text for an empty
  // project is held back.
  const awaitsResults = isRendering || isFirstRenderPending;
  const list = useRef<FlashListRef<CollectionOutputGroup>>(null);
  // The offset at which the last full step ended. It is a ref because it changes during scrolling
  // and must not cause a render.
  const anchor = useRef(0);

  useEffect(() => animateNextLayout(), [collection]);
  // Brings the placeholders or the new group into view. It depends on the length and not on the
  // groups themselves, so marking a favorite does not throw the user back to the top. An empty
  // list is left where it is.
  useEffect(() => {
    if (groups.length) list.current?.scrollToOffset({ offset: 0, animated: true });
  }, [groups.length, isRendering]);

  // Small moves add up, because the anchor stays put until 80 is reached. From anchor 0, offset 50
  // is ignored and 90 reports a scroll down and becomes the anchor. Going back, 30 is only 60 away
  // and ignored, while 5 is 85 away and moves the anchor without a report.
  function follow(offset: number) {
    const delta = offset - anchor.current;
    if (Math.abs(delta) < SCROLL_STEP) return;
    if (delta > 0) onScrolledDown();
    anchor.current = offset;
  }

  // The footer leaves room below the last card, over which the settings sheet lies: on a screen
  // 400 wide with a bottom inset of 34 it is 140 + 34 = 174 high. Keys are positions, so a card is
  // tied to its place in the list and not to its group.
  return (
    <>
      {!hasResults && !awaitsResults && (
        <View style={styles.empty}>
          <NoResultsText />
        </View>
      )}
      <FlashList
        ref={list}
        data={groups}
        masonry
        numColumns={columns}
        keyExtractor={(_, index) => String(index)}
        renderItem={({ item }) => <RenderGroup group={item} />}
        ListHeaderComponent={awaitsResults ? <LoadingTiles columns={columns} /> : null}
        ListFooterComponent={<View style={{ height: width * 0.35 + bottom }} />}
        maintainVisibleContentPosition={{ disabled: true }}
        keyboardDismissMode="on-drag"
        showsVerticalScrollIndicator={false}
        onScroll={({ nativeEvent }) => follow(nativeEvent.contentOffset.y)}
        contentContainerStyle={styles.content}
      />
    </>
  );
}

/**
 * The share of the width is 100 / columns, so three tiles in two columns take 50% each and wrap
 * into a row of two and a row of one. A count of 0 leaves the row empty.
 */
function LoadingTiles({ columns }: { columns: number }) {
  const count = useAppSelector(selectNumberOfLoadingImages);
  const aspectRatio = useAppSelector(selectWorkspaceOutputImageRatio);
  return (
    <Row wrap role="progressbar" aria-label="Rendering">
      {Array.from({ length: count }, (_, place) => (
        <View key={place} style={[styles.cell, { width: `${100 / columns}%` }]}>
          <View style={[styles.tile, { aspectRatio }]}>
            <AnimationView source={Animations.PulseLoading} loop autoPlay speed={0.5} style={styles.pulse} />
          </View>
        </View>
      ))}
    </Row>
  );
}

/**
 * The cell has the same padding as the cell of a RenderGroup, so placeholders and finished cards
 * keep equal gaps. Padding counts as part of the width, which is why two cells of 50% fit side by
 * side.
 */
const styles = createStyles(({ spacing, borderRadius }) => ({
  empty: view({ paddingTop: spacing.xl7 }),
  content: view({ paddingHorizontal: spacing.sm }),
  cell: view({ padding: spacing.xs }),
  tile: view({
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 0.5,
    borderColor: "white",
    borderRadius: borderRadius.xl,
    backgroundColor: "rgba(0, 0, 0, 0.5)",
  }),
  pulse: view({ width: 80, height: 80, opacity: 0.65 }),
}));
