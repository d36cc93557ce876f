// The results: one large page at a time, and a row of thumbnails that stays on the same entry.
import { useEffect, useState } from "react";
import { useWindowDimensions, View } from "react-native";
import { Animations } from "@/animations/animations";
import { AnimationView } from "@/animations/AnimationView";
import { animateNextLayout } from "@/core/device/animateNextLayout";
import { runHaptic } from "@/core/device/haptics";
import { containedSize } from "@/core/utils/geometry";
import { imageUrl } from "@/core/utils/imageUrl";
import { setHideBubbleView } from "@/store/bubble/bubbleActions";
import { renovationAsyncThunk } from "@/store/bubble/bubbleRenovationThunk";
import {
  selectBubbleImageAspectRatio,
  selectBubbleLoading,
  selectTapOnImage,
} from "@/store/bubble/bubbleSelectors";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { createStyles, view } from "@/theme/createStyles";
import { OutputImage } from "./OutputImage";
import { OutputPager } from "./OutputPager";
import { ThumbnailRow, THUMBNAIL_ROW_HEIGHT } from "./ThumbnailRow";
import { finishedImageOf, keyOf, useOutputSelection } from "./useOutputSelection";

export function OutputImagesV2() {
  const dispatch = useAppDispatch();
  const window = useWindowDimensions();
  // A missing or zero ratio counts as a square, which keeps the size below computable.
  const aspectRatio = useAppSelector(selectBubbleImageAspectRatio) || 1;
  const isFullView = useAppSelector(selectTapOnImage);
  const isLoading = useAppSelector(selectBubbleLoading);
  const { entries, selectedIndex, select } = useOutputSelection();
  /** The entry under the finger while the thumbnails are dragged. */
  const [scrubbed, setScrubbed] = useState<number>();
  // The window's height is a first guess; `onLayout` replaces it with the measured height.
  const [room, setRoom] = useState(window.height);

  // The last picture was deleted, or the first render failed.
  const isEmpty = entries.length === 0;
  useEffect(() => {
    if (isEmpty) dispatch(setHideBubbleView(false));
  }, [dispatch, isEmpty]);

  // The row is taken off only while it is drawn: a room of 700 leaves 632 for the picture, and 700
  // in full view.
  const height = isFullView ? room : room - THUMBNAIL_ROW_HEIGHT;
  const size = containedSize({ width: aspectRatio, height: 1 }, { width: window.width, height });
  // During a render the pager and the row stay locked unless the first entry is already upscaled.
  // In full view they are locked too, which leaves drags to the picture itself.
  const takesTouches = !isFullView && (!isLoading || Boolean(entries[0]?.output?.is_upscaled));

  // Runs when the pages are pulled past their end. The pager gets it only while nothing is
  // loading, so a second pull cannot start another render on top. The animation is requested
  // before the dispatch, to be ready when the new entry changes the layout.
  function renovate() {
    runHaptic();
    animateNextLayout();
    void dispatch(renovationAsyncThunk({ numberOfImages: 1, async: false }));
  }

  // The pager asks for indices from 0 to the last entry only, which is why the entry can be taken
  // as present.
  function renderPage(index: number) {
    const entry = entries[index]!;
    const imageId = finishedImageOf(entry);
    // Of several loading entries in a row the first shows the loader; the one after it stays blank
    // until it is selected. Otherwise two loaders could be seen side by side during a drag.
    if (index !== selectedIndex && entries[index - 1]?.loading) return null;
    if (!imageId)
      return (
        <View role="progressbar" aria-label="Preparing the picture">
          <AnimationView source={Animations.CenterBubble} speed={13} style={styles.loader} />
        </View>
      );
    // While the thumbnails are dragged no page counts as selected, so those leafed past do not
    // load the original or start the hint's timer.
    return (
      <OutputImage
        size={size}
        imageURL={imageUrl(imageId, "public")}
        isEdited={Boolean(entry.output?.original_asset_id)}
        isSelected={index === selectedIndex && scrubbed === undefined}
      />
    );
  }

  return (
    <View onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.height)} style={styles.results}>
      <OutputPager
        keys={entries.map(keyOf)}
        index={scrubbed ?? selectedIndex}
        height={isFullView ? room : size.height}
        enabled={takesTouches}
        renderPage={renderPage}
        onSelect={select}
        onPullPastEnd={isLoading ? undefined : renovate}
      />
      {!isFullView && (
        <ThumbnailRow
          entries={entries}
          selectedIndex={selectedIndex}
          scrubbed={scrubbed}
          enabled={takesTouches}
          onScrub={setScrubbed}
          onSelect={(index) => {
            // Both calls are needed: as long as `scrubbed` is set, it takes precedence over the
            // selection in the pager and in the row.
            setScrubbed(undefined);
            select(index);
          }}
        />
      )}
    </View>
  );
}

const styles = createStyles(() => ({
  results: view({ flex: 1, justifyContent: "center" }),
  loader: view({ width: 200, height: 200 }),
}));
