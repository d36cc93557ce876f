// The footer's second face: what can be done with the new renders, above a strip of them.
import type { ReactNode, Ref } from "react";
import { ScrollView, View } from "react-native";
import { Animations } from "@/animations/animations";
import { AnimationView } from "@/animations/AnimationView";
import { Press, type PressProps } from "@/components/buttons/Press";
import { Icon } from "@/components/icons/Icon";
import { Row } from "@/components/layout/Row";
import { Picture } from "@/components/pictures/Picture";
import { Text } from "@/components/text/Text";
import type { ProjectOutput } from "@/core/api/projectTypes";
import type { RenovationChip } from "@/store/workspace/workspaceState";
import { OPACITIES } from "@/theme/constants";
import { createStyles, image, text, view } from "@/theme/createStyles";

/**
 * The sum of the pills' height 36, the column's gap 10 and the tiles' height 80. The footer
 * reserves its place from this number, so a change to one of those styles has to be made here too.
 */
export const CONFIRM_BAR_HEIGHT = 126;

/**
 * The bar keeps no state: selection, progress and results all come in as props, and each press
 * goes back out through a handler.
 */
type TempOutputsConfirmBarProps = {
  /**
   * Owned by the footer, which scrolls the strip to its end when another render starts.
   */
  stripRef: Ref<ScrollView>;
  tempOutputsToConfirm: ProjectOutput[];
  /** The newest first. */
  loadingChips: RenovationChip[];
  /**
   * A position in tempOutputsToConfirm. When undefined it equals no index, so no tile is marked.
   */
  selectedIndex?: number;
  selectedTempOutput?: ProjectOutput;
  /**
   * Turns off all three pills of the header, while the strip stays usable.
   */
  loading: boolean;
  /**
   * Swaps the save icon for a spinner and blocks a second press, but doesn't dim the pill.
   */
  isSaving: boolean;
  showCostEstimate: boolean;
  /**
   * Changes the pill's label and turns it off until the estimate is done.
   */
  isGeneratingCost: boolean;
  /**
   * Turns the cost pill off for this image and gives it a lighter background; selecting a render
   * without an estimate brings it back.
   */
  isCurrentImageEstimated: boolean;
  handleEditPress: () => void;
  handleSaveProject: () => void;
  handleCostEstimate: () => void;
  handleThumbnailPress: (output: ProjectOutput) => void;
  /**
   * Its tile appears only once at least one finished render is in the strip.
   */
  handleGenerateMore: () => void;
};

/**
 * The strip runs from finished renders through the loading ones to the tile for one more. The
 * chips are reversed on a copy, so the caller's array keeps its order and the newest loading tile
 * comes last. Their key is the place in that reversed list: with chips [b, a] the keys are a = 0
 * and b = 1, and when c starts as [c, b, a] those two keep their keys and c gets 2.
 */
export function TempOutputsConfirmBar({ stripRef, ...bar }: TempOutputsConfirmBarProps) {
  const { tempOutputsToConfirm, loading, isSaving, isGeneratingCost, isCurrentImageEstimated } = bar;
  // Saving and estimating both need a selected render and no loading. Edit asks only for the
  // second, so it works without a selection.
  const lacksResult = !bar.selectedTempOutput || loading;

  return (
    <View style={styles.bar}>
      <Row gap={6} style={styles.header}>
        <Pill
          label="Edit"
          before={<Icon name="chevron-left" size={16} color="black" />}
          isOff={loading}
          haptic={false}
          onPress={bar.handleEditPress}
          style={styles.edit}
        />
        {bar.showCostEstimate && (
          <Pill
            label={isGeneratingCost ? "Generating..." : "Cost Estimate"}
            after={<Icon name="logo-usd" size={16} color="black" />}
            isOff={lacksResult || isGeneratingCost || isCurrentImageEstimated}
            onPress={bar.handleCostEstimate}
            style={[styles.cost, isCurrentImageEstimated && styles.estimated]}
          />
        )}
        <Pill
          label="Save to Project"
          before={
            isSaving ? (
              <AnimationView source={Animations.ChipLoading} style={styles.saving} />
            ) : (
              <Icon name="git-branch-outline" size={16} color="black" />
            )
          }
          isOff={lacksResult}
          disabled={lacksResult || isSaving}
          onPress={bar.handleSaveProject}
          style={styles.save}
        />
      </Row>
      <ScrollView
        ref={stripRef}
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.strip}
      >
        {tempOutputsToConfirm.map((output, index) => (
          <Press
            key={output.output_id}
            accessibilityLabel={`Render ${index + 1}`}
            aria-selected={index === bar.selectedIndex}
            onPress={() => bar.handleThumbnailPress(output)}
            style={[styles.square, styles.tile, index === bar.selectedIndex && styles.selected]}
          >
            <Picture source={output.asset.asset_id} style={styles.picture} />
          </Press>
        ))}
        {bar.loadingChips.toReversed().map(({ imageId }, place) => (
          <View key={place} role="progressbar" aria-label="Rendering" style={[styles.square, styles.tile]}>
            {imageId ? (
              <Picture source={imageId} style={styles.picture} />
            ) : (
              <AnimationView source={Animations.ChipLoading} style={styles.spinner} />
            )}
          </View>
        ))}
        {tempOutputsToConfirm.length > 0 && (
          <Press haptic={false} onPress={bar.handleGenerateMore} style={[styles.square, styles.more]}>
            <Text style={styles.moreLabel}>Generate 1 More</Text>
          </Press>
        )}
      </ScrollView>
    </View>
  );
}

/**
 * isOff is required and drives the dimming. The disabled that comes with PressProps is optional
 * and can block the press for a further reason.
 */
type PillProps = PressProps & { label: string; before?: ReactNode; after?: ReactNode; isOff: boolean };

/**
 * The order of the props matters: disabled is set from isOff first, and a disabled among the
 * spread props replaces it. Save relies on this. While saving, isOff is false and disabled is
 * true, so the pill keeps full opacity but takes no press. A caller that passes its own disabled
 * therefore has to include the isOff condition in it. The opacity comes last in the style list and
 * wins over the caller's style.
 */
const Pill = ({ label, before, after, isOff, style, ...press }: PillProps) => (
  <Press
    disabled={isOff}
    {...press}
    style={[styles.pill, style, { opacity: isOff ? OPACITIES.disabled : OPACITIES.enabled }]}
  >
    {before}
    <Text numberOfLines={1} style={styles.pillLabel}>
      {label}
    </Text>
    {after}
  </Press>
);

/**
 * The pill's 36, the bar's gap of 10 and the square's 80 are what CONFIRM_BAR_HEIGHT adds up. All
 * tiles have a border of 2, transparent by default, so selecting one only colours it and doesn't
 * shift the picture inside.
 */
const styles = createStyles(({ spacing, borderRadius, colors, fontFamily, textVariants }) => ({
  bar: view({ gap: 10 }),
  header: view({ paddingHorizontal: spacing.base }),
  pill: view({
    flexDirection: "row",
    alignItems: "center",
    gap: spacing.xs,
    height: 36,
    paddingHorizontal: 10,
    borderRadius: borderRadius.full,
  }),
  pillLabel: text({ ...textVariants.xs, flexShrink: 1, fontFamily: fontFamily.semibold }),
  edit: view({ marginRight: "auto", paddingRight: 14, backgroundColor: colors.gray[100] }),
  cost: view({ flexShrink: 1, borderWidth: 1.136, borderColor: "#F5F6F8", backgroundColor: "#D5D7DA" }),
  estimated: view({ backgroundColor: "#E8E8E8" }),
  save: view({ backgroundColor: colors.warning[300] }),
  saving: view({ width: 16, height: 16 }),
  strip: view({ gap: spacing.xs2, paddingHorizontal: spacing.base }),
  square: view({ width: 80, height: 80, alignItems: "center", justifyContent: "center" }),
  tile: view({
    overflow: "hidden",
    borderWidth: 2,
    borderColor: "transparent",
    borderRadius: 15,
    backgroundColor: "#F5F5F5",
  }),
  selected: view({ borderColor: colors.secondary }),
  picture: image({ width: "100%", height: "100%" }),
  spinner: view({ width: 24, height: 24 }),
  more: view({ padding: spacing.sm, borderRadius: 10, backgroundColor: colors.secondary }),
  moreLabel: text({
    ...textVariants.xs,
    fontFamily: fontFamily.semibold,
    color: "white",
    textAlign: "center",
  }),
}));
