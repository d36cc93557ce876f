// The preserve panel of the bubble slice.
import { Button } from "@/components/buttons/Button";
import { Press } from "@/components/buttons/Press";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import { selectBubbleLoading } from "@/store/bubble/bubbleSelectors";
import { useAppSelector } from "@/store/hooks";
import { selectEnableDuziza } from "@/store/session/remoteConfigSelectors";
import { createStyles, text, view } from "@/theme/createStyles";
import { ChipArea, ClearAll, inkOf, Introduction, LabelChip, PanelGround, ShadePill } from "./panelParts";
import { useBubblePreservation } from "./preservation";
import { ShadeViewer } from "./ShadeViewer";
import { usePreservePanel } from "./usePreservePanel";

/**
 * ShadeViewer puts one of these after its own sentence: auto when the mask's source is "auto", own
 * for any other source.
 */
const hints = {
  own: "Darkened areas are preserved and Highlighted areas will be renovated.",
  auto: "You can also update the objects to be preserved by selecting them from the list or use the Custom Shade.",
};

type PreserveAreasContainerProps = {
  /**
   * Read only on the first render, as the initial state of the viewer; changing it later neither
   * opens nor closes the viewer.
   */
  defaultShowShadeViewer?: boolean;
  /** Its host is dark, and keeps the margins. */
  isOnDark?: boolean;
};

/**
 * Joins the bubble slice's record to the shared panel logic: the record says what is chosen and
 * masked, the panel hook adds the questions, the chip order and the viewer state, and the markup
 * below only passes presses on.
 */
export function PreserveAreasContainer({ defaultShowShadeViewer, isOnDark }: PreserveAreasContainerProps) {
  const preservation = useBubblePreservation();
  // These answer separate questions. maskId, a stored mask of either source, swaps the
  // introduction for the view line and Clear All; chosenIds marks the chips; way lights the shade
  // pill.
  const { chosenIds, maskId, way } = preservation;
  const panel = usePreservePanel(preservation, defaultShowShadeViewer);
  // One flag sets the layout: on, the chips wrap and the pill is left out; off, they scroll
  // sideways with the pill in front. An unset flag counts as off.
  const wraps = Boolean(useAppSelector(selectEnableDuziza));
  // Dark ink needs both the flag and a host that is not dark. With the flag on inside a dark host,
  // the chips still wrap but the texts turn white.
  const isLight = wraps && !isOnDark;
  // While a render runs, the chips and the pill are disabled and their whole area is dimmed.
  const isRendering = useAppSelector(selectBubbleLoading);

  return (
    <PanelGround isLight={isLight} style={isOnDark && styles.bare}>
      <ShadeViewer
        {...{ preservation, hints }}
        isVisible={panel.isViewing}
        onClose={() => panel.setIsViewing(false)}
      />
      <Row justify="space-between">
        <Text role="heading" aria-level={2} style={[styles.title, !isLight && inkOf(false)]}>
          Preserve Objects
        </Text>
        <Button label="Custom Shade" icon="plus" size="sm" variant="soft" onPress={panel.shade} />
      </Row>
      {maskId ? (
        <Row gap={12}>
          <Press onPress={() => panel.setIsViewing(true)} style={styles.viewLine}>
            <Text style={[styles.viewText, inkOf(isLight)]}>
              You have preserved some areas / objects. Tap to <Text style={styles.view}>View</Text>
            </Text>
          </Press>
          <ClearAll onPress={panel.clearAll} />
        </Row>
      ) : (
        <Introduction
          isLight={isLight}
          lead="AI has detected a list of objects, and you can choose them to be retained during your renovation from the list. "
          note={`Note: If you don't see the object you are looking for, tap "Custom Shade" to indicate precise areas for preservation.`}
        />
      )}
      <ChipArea wraps={wraps} isDimmed={isRendering}>
        {!wraps && <ShadePill hasShade={way === "shade"} disabled={isRendering} onPress={panel.shade} />}
        {panel.chips.map((object) => (
          <LabelChip
            key={object.originalObject}
            {...object}
            tone="dark"
            selected={chosenIds.includes(object.originalObject)}
            disabled={isRendering}
            onPress={panel.choose}
          />
        ))}
      </ChipArea>
    </PanelGround>
  );
}

/**
 * The bare style must cancel both paddings and the background, since PanelGround applies it after
 * its own ground styles and the later entry wins.
 */
const styles = createStyles(({ fontFamily, textVariants, colors }) => ({
  bare: view({ paddingHorizontal: 0, paddingVertical: 0, backgroundColor: "transparent" }),
  title: text({ ...textVariants.base, fontFamily: fontFamily.bold }),
  viewLine: view({ flex: 1 }),
  viewText: text({ fontSize: 13, lineHeight: 18, textAlign: "left" }),
  view: text({ fontFamily: fontFamily.bold, color: colors.primary }),
}));
