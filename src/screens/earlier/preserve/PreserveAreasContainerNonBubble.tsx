// The preserve panel of the workspace slice.
import { useWindowDimensions } from "react-native";
import { Button } from "@/components/buttons/Button";
import { Press } from "@/components/buttons/Press";
import { Text } from "@/components/text/Text";
import { useAppSelector } from "@/store/hooks";
import { selectEnableDuziza } from "@/store/session/remoteConfigSelectors";
import { selectWorkspaceOperationLoading } from "@/store/workspace/progressSelectors";
import { createStyles, text, view } from "@/theme/createStyles";
import { ChipArea, ClearAll, Introduction, LabelChip, PanelGround } from "./panelParts";
import { useWorkspacePreservation } from "./preservation";
import { ShadeViewer } from "./ShadeViewer";
import { usePreservePanel } from "./usePreservePanel";

/**
 * Same panel logic as the bubble variant, fed from the workspace slice. The shade button stands
 * below the chips here, and Clear All leads them instead of waiting for a mask.
 */
export function PreserveAreasContainerNonBubble(props: { defaultShowShadeViewer?: boolean }) {
  const preservation = useWorkspacePreservation();
  // Clear All is disabled only when there is neither a mask nor a chosen object, so a choice that
  // has not been rendered yet can be cleared too.
  const { chosenIds, maskId, maskSource, way } = preservation;
  const panel = usePreservePanel(preservation, props.defaultShowShadeViewer);
  // Sets ground, chip tone and layout together: light panels wrap their chips, dark ones scroll.
  // The column style reaches the chips only in the scrolling case.
  const isLight = Boolean(useAppSelector(selectEnableDuziza));
  // Blocks the shade button while the workspace is busy.
  const isRendering = useAppSelector(selectWorkspaceOperationLoading);
  // The hook follows rotation and resizing, so the shade button stays at half the window: 390 wide
  // gives 195.
  const { width } = useWindowDimensions();

  // The button's label and its variant follow different rules. A drawn mask with no chosen object
  // gives way "shade", hence "Edit Shade" in primary. Choose one object and way is no longer
  // "shade": the label returns to "Custom Shade", yet the variant stays primary as long as the
  // drawn mask is stored.
  return (
    <PanelGround isLight={isLight}>
      <ShadeViewer
        preservation={preservation}
        isVisible={panel.isViewing}
        onClose={() => panel.setIsViewing(false)}
      />
      <Introduction
        isLight={isLight}
        lead="AI has detected a list of objects, and you can choose them to be retained during your renovation. "
        note={'Note: Scroll down and tap "Custom Shade" to indicate precise areas for preservation.'}
      />
      {maskId ? (
        <Press onPress={() => panel.setIsViewing(true)} style={styles.preview}>
          <Text style={styles.previewText}>
            Selected areas will be preserved. <Text style={styles.emphasis}>Tap to preview</Text>
          </Text>
        </Press>
      ) : null}
      <ChipArea wraps={isLight} scrollingStyle={styles.column}>
        <ClearAll disabled={!maskId && !chosenIds.length} onPress={panel.clearAll} />
        {panel.chips.map((object) => (
          <LabelChip
            key={object.originalObject}
            {...object}
            tone={isLight ? "light" : "dark"}
            selected={chosenIds.includes(object.originalObject)}
            onPress={panel.choose}
          />
        ))}
      </ChipArea>
      <Button
        label={way === "shade" ? "Edit Shade" : "Custom Shade"}
        icon="create-outline"
        variant={maskId && maskSource === "user" ? "primary" : "outline"}
        disabled={isRendering}
        onPress={panel.shade}
        style={[styles.shade, { width: width / 2 }]}
      />
    </PanelGround>
  );
}

/**
 * The column style overrides the row direction of the chip area, which applies it after its own;
 * the shade style leaves the width out because it depends on the window.
 */
const styles = createStyles(({ spacing, borderRadius, fontFamily, textVariants, colors }) => ({
  preview: view({ padding: spacing.base, borderRadius: borderRadius.lg, backgroundColor: colors.indigo[50] }),
  previewText: text({ ...textVariants.xs, textAlign: "center", color: colors.gray[700] }),
  emphasis: text({ fontFamily: fontFamily.bold, color: colors.secondary }),
  column: view({ flexDirection: "column", alignItems: "flex-start" }),
  shade: view({ alignSelf: "center", height: 44, paddingHorizontal: spacing.base }),
}));
