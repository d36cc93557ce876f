// The project's results, one on each page of a strip, newest first.
import { useEffect, useRef, useState } from "react";
import {
  FlatList,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  useWindowDimensions,
  View,
} from "react-native";
import { Icon } from "@/components/icons/Icon";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import { appAnalytics } from "@/core/services/analytics/appAnalytics";
import { clamp } from "@/core/utils/geometry";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectWorkspaceOperationLoading } from "@/store/workspace/progressSelectors";
import {
  selectFocusedImageIndex,
  selectWorkspaceIsImageVertical,
  selectWorkspaceOutputImageRatio,
  selectWorkspaceOutputImages,
} from "@/store/workspace/projectSelectors";
import { setImageViewer, setWorkspaceFocusedImageIndex } from "@/store/workspace/workspaceActions";
import { createStyles, text, view } from "@/theme/createStyles";
import { dark } from "../shared/dark";
import { NoResultsText } from "../shared/NoResultsText";
import { MobileWorkspaceImage } from "./MobileWorkspaceImage";
import { RenovationOverlay } from "./RenovationOverlay";

/**
 * Gives each picture its box, where ratio is width over height. An upright image gets 33% of the
 * window's height: 800 high and a ratio of 0.75 make it 264 high and 198 wide. Otherwise the width
 * fills the window: 390 wide and a ratio of 1.5 make it 260 high, and 260 times 1.5 is 390 again.
 */
function useImageSize() {
  const window = useWindowDimensions();
  const ratio = useAppSelector(selectWorkspaceOutputImageRatio);
  const height = useAppSelector(selectWorkspaceIsImageVertical) ? window.height * 0.33 : window.width / ratio;
  return { width: height * ratio, height };
}

/**
 * The focused index lives in the store, and the counter and the dots both read it from there. The
 * held index is local, since only the strip and its pages need it.
 */
export function MobileWorkspaceImageContainer() {
  const dispatch = useAppDispatch();
  const window = useWindowDimensions();
  const size = useImageSize();
  const images = useAppSelector(selectWorkspaceOutputImages);
  // Without an index in the store, the first page counts as focused.
  const focusedIndex = useAppSelector(selectFocusedImageIndex) ?? 0;
  const isRendering = useAppSelector(selectWorkspaceOperationLoading);
  // Undefined means that no page is held, so tests must compare with undefined: 0 is a real page.
  // The setter goes to the pages as onLongPress, and their call without an argument is what clears
  // it.
  const [heldIndex, setHeldIndex] = useState<number>();
  const strip = useRef<FlatList>(null);
  const count = images.length;

  // Runs on mount and whenever the number of results changes, so a new result, which comes first,
  // is brought into view. The store is set as well as the strip, to keep the counter and the dots
  // in step with it. A change that leaves the count the same keeps the user's page.
  useEffect(() => {
    strip.current?.scrollToOffset({ offset: 0, animated: false });
    dispatch(setWorkspaceFocusedImageIndex(0));
  }, [count, dispatch]);

  function follow({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    // Rounds to the nearest page: an offset of 600 in a window 390 wide is 1.54, so index 2. The
    // clamp holds an overscroll at either end within the list, and the inner maximum keeps the
    // upper bound at 0 when the list is empty.
    const index = clamp(Math.round(nativeEvent.contentOffset.x / window.width), 0, Math.max(0, count - 1));
    // Scroll events come repeatedly within one page, so only a change of page reaches the store.
    if (index !== focusedIndex) dispatch(setWorkspaceFocusedImageIndex(index));
  }

  function openViewer(imageId: string) {
    appAnalytics.logEvent("workspace_image_clicked");
    dispatch(setImageViewer({ isModalVisible: true, imageId }));
  }

  // A page is as wide as the window, not as the picture. The paging, getItemLayout and the
  // division in follow all rest on that width, so they must change together. The counter is moved
  // in by the margin beside a centred picture: (390 - 198) / 2 puts it 96 from the right.
  // Scrolling is off while a page is held, so that the finger can't drag the strip away from the
  // photo.
  return (
    <View style={[styles.container, !count && { minHeight: window.height / 2.5 }]}>
      {!count && !isRendering && (
        <View style={styles.empty}>
          <NoResultsText />
        </View>
      )}
      <Row gap={6} style={[styles.hint, !count && { opacity: 0.5 }]}>
        <Icon name="hand-left-outline" size={14} color={dark.ink} />
        <Text style={styles.small}>Tap and hold to see the original image</Text>
      </Row>
      <View style={{ height: size.height }}>
        <FlatList
          ref={strip}
          data={images}
          extraData={heldIndex}
          horizontal
          pagingEnabled
          decelerationRate="fast"
          showsHorizontalScrollIndicator={false}
          scrollEnabled={heldIndex === undefined}
          scrollEventThrottle={300}
          onScroll={follow}
          // The throttle may swallow the last step of a swipe.
          onMomentumScrollEnd={follow}
          initialNumToRender={2}
          windowSize={5}
          getItemLayout={(_, index) => ({ index, length: window.width, offset: index * window.width })}
          keyExtractor={(image) => image.outputId}
          renderItem={({ item, index }) => (
            <MobileWorkspaceImage
              img={item}
              index={index}
              imageWidth={size.width}
              imageHeight={size.height}
              isLongPressed={index === heldIndex}
              onLongPress={setHeldIndex}
              onPress={() => openViewer(item.imageId)}
            />
          )}
        />
        {count > 0 && (
          <Text style={[styles.small, styles.counter, { right: (window.width - size.width) / 2 }]}>
            {`${focusedIndex + 1}/${count}`}
          </Text>
        )}
        <RenovationOverlay visible={isRendering} size={size} />
      </View>
      <Row wrap gap={5} justify="center" style={[styles.dots, isRendering && { opacity: 0.3 }]}>
        {images.map(({ outputId }, index) => (
          <View key={outputId} style={[styles.dot, index === focusedIndex && styles.focusedDot]} />
        ))}
      </Row>
    </View>
  );
}

/**
 * The row of dots has the height of one dot as its minimum, so a project without results keeps
 * that space. The counter lets touches through to the page beneath it.
 */
const styles = createStyles(({ spacing, borderRadius, colors }) => ({
  container: view({ gap: spacing.sm }),
  empty: view({ position: "absolute", top: "45%", width: "100%" }),
  hint: view({
    alignSelf: "center",
    paddingHorizontal: spacing.base,
    paddingVertical: spacing.xs,
    borderRadius: borderRadius.full,
    backgroundColor: dark.raised,
  }),
  small: text({ fontSize: 12, lineHeight: 16, color: dark.ink }),
  counter: text({
    position: "absolute",
    top: 0,
    paddingHorizontal: spacing.sm,
    paddingVertical: spacing.xs,
    borderBottomLeftRadius: borderRadius.base,
    backgroundColor: dark.veil,
    pointerEvents: "none",
  }),
  dots: view({ minHeight: 6, paddingHorizontal: spacing.lg }),
  dot: view({ width: 6, height: 6, borderRadius: 3, backgroundColor: dark.ink }),
  focusedDot: view({ backgroundColor: colors.blue[500] }),
}));
