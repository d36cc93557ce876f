// A strip of the pictures to choose from, while a render runs or its results wait to be confirmed.
import { createSelector } from "@reduxjs/toolkit";
import { FlatList } from "react-native";
import { Animations } from "@/animations/animations";
import { AnimationView } from "@/animations/AnimationView";
import { Picture } from "@/components/pictures/Picture";
import { Press } from "@/components/buttons/Press";
import { selectIsSelectionViewActive } from "@/flows/workspace/renovation/renovationSelectors";
import { useAppSelector } from "@/store/hooks";
import { selectWorkspaceOperationLoading } from "@/store/workspace/progressSelectors";
import {
  selectInputImageId,
  selectTempOutputsToConfirm,
  selectWorkspaceSavedOutputs,
} from "@/store/workspace/projectSelectors";
import { createStyles, image, view } from "@/theme/createStyles";

/**
 * Shares one map with the output ids, so it must differ from all of them; the strip also uses it
 * to tell the project's own picture from a result.
 */
const INPUT_KEY = "input_image";

/** The saved results, those that wait, and the project's own picture at the far end. One that is both shows once. */
const selectTiles = createSelector(
  [selectInputImageId, selectTempOutputsToConfirm, selectWorkspaceSavedOutputs],
  (inputImageId, waiting, saved) => {
    // The order matters twice: the list is reversed below, and for an id in both lists the map
    // keeps the place of the first entry and the value of the last. A result that is waiting and
    // saved therefore stands where it waited, with its saved picture.
    const results = [...waiting, ...saved].map(
      ({ output_id, asset }) => [output_id, asset.asset_id] as const,
    );
    const imageIds = new Map([[INPUT_KEY, inputImageId ?? ""], ...results]);
    // With waiting `[a, b]` and saved `[b, c]` the map holds input, a, b, c, so the strip reads c,
    // b, a, input. The field is called `key` because `FlatList` takes an item's `key` as its row
    // key when no extractor is given.
    return Array.from(imageIds, ([key, imageId]) => ({ key, imageId })).reverse();
  },
);

type RenovationTempOutputsProps = { viewingImage?: string; onSelectImage: (imageId: string) => void };

/**
 * The viewed tile is found by image id, not by its key, so `viewingImage` has to be an image id,
 * the same kind of value that `onSelectImage` hands out.
 */
export function RenovationTempOutputs({ viewingImage, onSelectImage }: RenovationTempOutputsProps) {
  const isShown = useAppSelector(selectIsSelectionViewActive);
  const isRendering = useAppSelector(selectWorkspaceOperationLoading);
  // The selector is memoised, so the list gets the same array until the input picture or one of
  // the two result lists changes.
  const tiles = useAppSelector(selectTiles);
  if (!isShown) return null;

  // `FlatList` skips its rows while its props stay equal, so `extraData` is what moves the border
  // when only `viewingImage` changes. With "handled", a tap on a tile selects it even while the
  // keyboard is up, instead of being spent on closing it. The loading animation is the list's
  // header, so it stands before the first tile and does not shift the numbers in the "Result"
  // labels.
  return (
    <FlatList
      horizontal
      data={tiles}
      extraData={viewingImage}
      showsHorizontalScrollIndicator={false}
      decelerationRate="fast"
      bounces={false}
      keyboardShouldPersistTaps="handled"
      style={styles.strip}
      contentContainerStyle={styles.tiles}
      ListHeaderComponent={
        isRendering ? <AnimationView source={Animations.ChipLoading} style={styles.square} /> : null
      }
      renderItem={({ item: { key, imageId }, index }) => (
        <Press
          accessibilityLabel={key === INPUT_KEY ? "Original image" : `Result ${index + 1}`}
          accessibilityHint="Double tap to show this image"
          accessibilityState={{ selected: imageId === viewingImage }}
          onPress={() => onSelectImage(imageId)}
          style={[styles.square, styles.tile, imageId === viewingImage && styles.viewed]}
        >
          <Picture source={imageId} style={styles.picture} />
        </Press>
      )}
    />
  );
}

/**
 * A tile has a transparent border from the start, so being viewed changes only its colour and the
 * picture keeps its size. `square` is shared with the loading animation to give both the same 64
 * by 64.
 */
const styles = createStyles((theme) => ({
  strip: view({ flexGrow: 0 }),
  tiles: view({ gap: theme.spacing.sm, paddingHorizontal: theme.spacing.lg }),
  square: view({ width: 64, height: 64 }),
  tile: view({
    overflow: "hidden",
    borderWidth: 2,
    borderColor: "transparent",
    borderRadius: theme.borderRadius.base,
  }),
  viewed: view({ borderColor: theme.colors.blue[500] }),
  picture: image({ flex: 1 }),
}));
