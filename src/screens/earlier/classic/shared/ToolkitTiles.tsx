// The three tools for one result, and the question before it is upscaled.
import { useState } from "react";
import { type StyleProp, View, type ViewStyle } from "react-native";
import { Press } from "@/components/buttons/Press";
import { Icon, type IconName } from "@/components/icons/Icon";
import { ConfirmationDialog } from "@/components/overlays/modals/ConfirmationDialog";
import { Text } from "@/components/text/Text";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useAppDispatch } from "@/store/hooks";
import { getHighResolutionAsyncThunk } from "@/store/workspace/outputThunks";
import type { WorkspaceOutputImage } from "@/store/workspace/projectSelectors";
import { createStyles, text, view } from "@/theme/createStyles";

/**
 * The caller supplies the picture and the look; the tiles keep only the id of the picture that the
 * question is about.
 */
type ToolkitTilesProps = {
  image: WorkspaceOutputImage | undefined;
  /** The colour of icons and labels. */
  ink: string;
  /**
   * Changes only the look of "Erase & Replace"; the tile is not disabled by it.
   */
  dimsEraser?: boolean;
  /** Called when an upscale has ended, well or not. */
  onUpscaleEnd?: () => void;
  style?: StyleProp<ViewStyle>;
};

/**
 * Upscaling takes two steps: the tile stores the picture's id, which opens the dialog, and
 * confirming dispatches the upscale for that id. Closing the dialog clears the id.
 */
export function ToolkitTiles({ image, ink, dimsEraser, onUpscaleEnd, style }: ToolkitTilesProps) {
  const dispatch = useAppDispatch();
  // Kept from the press on: a render that ends under the question moves the focus.
  const [askedImageId, setAskedImageId] = useState<string>();
  // True without a picture and for one that is already upscaled, so the same picture is not
  // offered twice.
  const cannotUpscale = !image || image.upscaled;

  function askToUpscale() {
    trackEvent("high_res_clicked");
    // The id doubles as the dialog's open state. Without a picture it stays undefined and no
    // question opens.
    setAskedImageId(image?.imageId);
  }

  async function upscale() {
    // Narrows the id to a string for the request below, and ends the call if no question is open.
    if (!askedImageId) return;
    // Cleared before the wait, so the dialog closes at once instead of staying open during the
    // upscale. The call below still has the id, because this run of the function keeps the value
    // it was created with.
    setAskedImageId(undefined);
    await dispatch(getHighResolutionAsyncThunk({ imageId: askedImageId }));
    onUpscaleEnd?.();
  }

  return (
    <View style={[styles.row, style]}>
      <Tile
        label="High Resolution"
        icon="high-quality"
        ink={ink}
        disabled={cannotUpscale}
        isDimmed={cannotUpscale}
        onPress={askToUpscale}
      />
      <Tile
        label="Visual Product Search"
        icon="image-search"
        ink={ink}
        isSoon
        onPress={() => trackEvent("detect_products_clicked")}
      />
      <Tile label="Erase & Replace" icon="brush-outline" ink={ink} isSoon isDimmed={dimsEraser} />
      <ConfirmationDialog
        isOpen={askedImageId !== undefined}
        title="High Resolution"
        description="This will increase the resolution of the selected image. This will take around 10 seconds. Do you want to continue?"
        confirmButtonText="Process"
        colorScheme="lightBlue"
        onConfirm={() => void upscale()}
        onClose={() => setAskedImageId(undefined)}
      />
    </View>
  );
}

/**
 * Looks and behaviour are set apart: `isDimmed` fades the face, `disabled` stops the press, and
 * `isSoon` does neither.
 */
type TileProps = {
  label: string;
  icon: IconName;
  ink: string;
  /**
   * Adds the badge, and the word to the spoken label: "Visual Product Search" is read as "Visual
   * Product Search, soon". A press still reaches `onPress`, which is how interest in that tool
   * gets logged.
   */
  isSoon?: boolean;
  isDimmed?: boolean;
  disabled?: boolean;
  onPress?: () => void;
};

/**
 * Only the face is dimmed. The badge lies outside it and keeps its full strength on a faded tile.
 */
const Tile = ({ label, icon, ink, isSoon, isDimmed, disabled, onPress }: TileProps) => (
  <Press
    accessibilityLabel={isSoon ? `${label}, soon` : label}
    {...{ disabled, onPress }}
    style={styles.tile}
  >
    <View style={[styles.face, isDimmed && styles.dimmed]}>
      <Icon name={icon} color={ink} />
      <Text numberOfLines={1} style={[styles.label, { color: ink }]}>
        {label}
      </Text>
    </View>
    {isSoon && <Text style={styles.soon}>SOON</Text>}
  </Press>
);

/**
 * Three tiles of 33% fill 99% of the row, which leaves them on one line. The badge is placed
 * absolutely, so it does not shift the icon or the label.
 */
const styles = createStyles(({ spacing, borderRadius, fontFamily, colors }) => ({
  row: view({ width: "96%", alignSelf: "center", flexDirection: "row", justifyContent: "space-evenly" }),
  tile: view({ width: "33%", paddingVertical: spacing.sm }),
  face: view({ alignItems: "center", gap: spacing.xs }),
  dimmed: view({ opacity: 0.5 }),
  label: text({ fontSize: 10, lineHeight: 14, fontFamily: fontFamily.medium }),
  soon: text({
    position: "absolute",
    top: spacing.xs,
    right: spacing.sm,
    paddingHorizontal: spacing.xs,
    overflow: "hidden",
    borderRadius: borderRadius.sm,
    fontSize: 8,
    lineHeight: 13,
    fontFamily: fontFamily.bold,
    color: "white",
    backgroundColor: colors.blue[600],
  }),
}));
