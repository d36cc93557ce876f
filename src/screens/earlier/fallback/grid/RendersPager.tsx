// The renders that wait to be confirmed, a page each. The page in view and the workspace's current output follow
// one another.
import { useEffect, useRef } from "react";
import { FlatList, type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet, View } from "react-native";
import { Animations } from "@/animations/animations";
import { AnimationView } from "@/animations/AnimationView";
import { Press } from "@/components/buttons/Press";
import { AnimatedPresence } from "@/components/motion/AnimatedPresence";
import type { ProjectOutput } from "@/core/api/projectTypes";
import { logger } from "@/core/logger";
import { crashReporting } from "@/core/services/crashReporting/crashReporting";
import type { Size } from "@/core/utils/geometry";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectWorkspaceFullScreenLoading } from "@/store/workspace/progressSelectors";
import {
  selectTempOutputsToConfirm,
  selectWorkspaceRenovationGridOutput,
} from "@/store/workspace/projectSelectors";
import { setRenovationGridCurrentOutput, setWorkspaceSavedImageId } from "@/store/workspace/workspaceActions";
import { createStyles, view } from "@/theme/createStyles";
import { ResultPicture } from "./ResultPicture";
import { ThumbsFeedback } from "./ThumbsFeedback";

/**
 * The space between two pages. It is part of the scroll step and is also the right margin of a
 * page.
 */
const GAP = 10;
/** A new page is laid out by then. */
const JUMP_DELAY = 100;

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

/**
 * `scrollToIndex` throws for an index outside the list. The error is reported instead of breaking
 * the screen, and the list then stays where it is.
 */
function scrollToSelectedOutput(list: FlatList | null, index: number) {
  try {
    list?.scrollToIndex({ index, animated: false });
  } catch (error) {
    const tags = { component: "WorkspaceRenovationGrid", action: "scrollToSelectedOutput" };
    crashReporting.captureException(error, { tags });
  }
}

/**
 * Two paths keep page and store in step. A scroll goes through `followPage` to the store, and a
 * change in the store goes through the effect to `scrollToSelectedOutput`. `pageInView` stops them
 * from chasing each other: a scroll records its page before it dispatches, so the effect finds
 * nothing left to do.
 */
export function RendersPager({ size }: { size: Size }) {
  const dispatch = useAppDispatch();
  const outputs = useAppSelector(selectTempOutputsToConfirm);
  const currentOutput = useAppSelector(selectWorkspaceRenovationGridOutput);
  const isUpscaling = useAppSelector(selectWorkspaceFullScreenLoading);
  const list = useRef<FlatList<ProjectOutput>>(null);
  // A ref and not state, since the scroll handlers and the effect need its latest value and no
  // draw depends on it.
  const isDragging = useRef(false);
  /** A browser tells of no drag, so a page that the user is turning to is known by this. */
  const pageInView = useRef(0);
  // The distance from one page to the next. At a width of 400 it is 410, so page 2 starts at 820.
  const step = size.width + GAP;
  // It is -1 when the current output is not among the waiting renders; the effect then leaves the
  // list alone.
  const currentIndex = outputs.findIndex(({ asset }) => asset.asset_id === currentOutput);

  useEffect(() => {
    // No jump is made when the page is already in view or while a finger moves the list, as it
    // would pull the page away from the user.
    if (currentIndex < 0 || currentIndex === pageInView.current || isDragging.current) return;
    const timer = setTimeout(() => scrollToSelectedOutput(list.current, currentIndex), JUMP_DELAY);
    return () => clearTimeout(timer);
  }, [currentIndex]);

  const followPage = ({ nativeEvent }: ScrollEvent) => {
    // The page changes at the halfway point: with a step of 410, an offset of 200 gives page 0 and
    // 210 gives page 1.
    const page = Math.round(nativeEvent.contentOffset.x / step);
    // While a jump is pending, a scroll event for the old page ends here and can't set the old
    // render as current again.
    if (page === pageInView.current && !isDragging.current) return;
    pageInView.current = page;
    const imageId = outputs[page]?.asset.asset_id;
    // After a jump from the store the ids are equal, so nothing is dispatched back.
    if (imageId && imageId !== currentOutput) dispatch(setRenovationGridCurrentOutput(imageId));
  };
  // At either end no momentum follows the drag.
  const endDrag = ({ nativeEvent: { contentOffset } }: ScrollEvent) => {
    // With three pages and a step of 410, offsets of 0 or less and of 820 or more count as an end.
    // If the flag stayed true there, the effect would skip later jumps.
    if (contentOffset.x <= 0 || contentOffset.x >= step * (outputs.length - 1)) isDragging.current = false;
  };

  return (
    <FlatList
      ref={list}
      horizontal
      data={outputs}
      extraData={[currentIndex, isUpscaling]}
      keyExtractor={({ output_id }) => output_id}
      getItemLayout={(_, index) => ({ length: step, offset: step * index, index })}
      pagingEnabled
      snapToInterval={step}
      decelerationRate="fast"
      bounces={false}
      showsHorizontalScrollIndicator={false}
      scrollEnabled={!isUpscaling}
      scrollEventThrottle={16}
      onScroll={followPage}
      onScrollBeginDrag={() => (isDragging.current = true)}
      onScrollEndDrag={endDrag}
      onMomentumScrollEnd={() => (isDragging.current = false)}
      onScrollToIndexFailed={(failure) => logger.error("Error scrolling to index", failure)}
      style={size}
      renderItem={({ item, index }) => (
        <View style={[size, styles.page]}>
          <Press
            accessibilityLabel={`Enlarge render ${index + 1}`}
            activeScale={1}
            disabled={isUpscaling}
            onPress={() => dispatch(setWorkspaceSavedImageId(item.asset.asset_id))}
            style={StyleSheet.absoluteFill}
          >
            <ResultPicture source={item.asset.asset_id} size="original" />
          </Press>
          <AnimatedPresence
            visible={isUpscaling && index === currentIndex}
            initial={{ opacity: 0 }}
            exit={{ opacity: 0, transition: { duration: 4000 } }}
            style={styles.scan}
          >
            <AnimationView source={Animations.FullScan} speed={0.4} style={scanOver(size)} />
          </AnimatedPresence>
          <ThumbsFeedback item={item} />
        </View>
      )}
    />
  );
}

/** The animation keeps its own shape, so it gets a box that covers the page. */
function scanOver({ width, height }: Size) {
  const { w, h } = Animations.FullScan;
  // The larger ratio makes both sides cover the page, with a tenth to spare. For a page of 400 by
  // 200 and an animation of 100 by 100, the scale is 1.1 * 4 = 4.4 and the box 440 by 440.
  const scale = 1.1 * Math.max(width / w, height / h);
  return { width: w * scale, height: h * scale };
}

const styles = createStyles(() => ({
  page: view({ marginRight: GAP, overflow: "hidden" }),
  scan: view({
    position: "absolute",
    inset: 0,
    alignItems: "center",
    justifyContent: "center",
    pointerEvents: "none",
  }),
}));
