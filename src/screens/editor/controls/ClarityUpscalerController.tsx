/*
 * Lets the user choose a creativity from -10 to 10 and starts an upscale with it. The chosen value
 * and the open explanation are local state, while the progress and the result come from the store.
 * A press on the start button hands the current value to the thunk; the store's processing flag
 * then disables that button, and a result changes its label.
 */
import { useState } from "react";
import { View } from "react-native";
import { Button } from "@/components/buttons/Button";
import { IconButton } from "@/components/buttons/IconButton";
import { Slider } from "@/components/fields/Slider";
import { Row } from "@/components/layout/Row";
import { ModalCard } from "@/components/overlays/modals/ModalCard";
import { Text } from "@/components/text/Text";
import { runHaptic } from "@/core/device/haptics";
import { panelClarityUpscalerThunk } from "@/store/editor/upscaleThunks";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectPanelHighResResultImage, selectPanelImageProcessing } from "@/store/workspace/panelSelectors";
import { createStyles, text, view } from "@/theme/createStyles";
import { uiKitTheme } from "@/theme/uiKitTheme";

const explanation =
  'Allows the AI to "hallucinate" additional details, achieving greater realism at the cost of moving further away from the original image.';

/** The control of the creative upscaler. */
export function ClarityUpscalerController() {
  const dispatch = useAppDispatch();
  // The same flag raises the loader in PanelImageLoading, so the button is disabled for as long as
  // that loader is asked to show.
  const isRunning = useAppSelector(selectPanelImageProcessing);
  // A result changes the button's wording and nothing else. "Try Again" runs the same thunk with
  // the slider's present value, which may differ from the one that made the result.
  const result = useAppSelector(selectPanelHighResResultImage);
  // Zero is the middle of the slider's range and also what "Reset Settings" returns to. Being
  // local, the value starts at zero again after a remount, even if the store still holds a result.
  const [creativity, setCreativity] = useState(0);
  const [isExplained, setIsExplained] = useState(false);

  // Each change that the slider reports gives a haptic. The reset button sets the state directly
  // and gives none.
  function onSlide(value: number) {
    runHaptic();
    setCreativity(value);
  }

  return (
    <View style={styles.control}>
      <View>
        <Row>
          <Text style={styles.label}>Creativity</Text>
          <IconButton
            icon="help-circle-outline"
            label="About creativity"
            size={32}
            iconSize={20}
            onPress={() => setIsExplained(true)}
          />
          <Text style={styles.badge}>{creativity}</Text>
        </Row>
        <Slider label="Creativity" min={-10} max={10} value={creativity} onChange={onSlide} />
      </View>
      <Row justify="space-between">
        <Button
          label="Reset Settings"
          variant="outline"
          onPress={() => setCreativity(0)}
          style={styles.button}
        />
        <Button
          label={result ? "Try Again" : "Apply"}
          icon="blur-linear"
          disabled={isRunning}
          onPress={() => void dispatch(panelClarityUpscalerThunk({ creativity }))}
          style={[styles.button, styles.start]}
        />
      </Row>
      <Text style={styles.estimate}>Estimated time: 30 seconds</Text>
      <ModalCard
        visible={isExplained}
        title="Creativity"
        message={explanation}
        onClose={() => setIsExplained(false)}
      />
    </View>
  );
}

/**
 * The badge is a circle because its width and line height are both 32 and its radius is half of
 * that. The two buttons take 48% each, which leaves 4% of the row as the gap between them.
 */
const styles = createStyles(({ spacing, textVariants, fontFamily, colors }) => ({
  control: view({ gap: spacing.base, paddingHorizontal: spacing.lg, paddingVertical: spacing.base }),
  label: text({ ...textVariants.sm, fontFamily: fontFamily.semibold }),
  badge: text({
    width: 32,
    marginLeft: "auto",
    fontSize: 12,
    lineHeight: 32,
    fontFamily: fontFamily.semibold,
    textAlign: "center",
    overflow: "hidden",
    borderRadius: 16,
    backgroundColor: colors.gray[100],
  }),
  button: view({ width: "48%", paddingHorizontal: spacing.sm }),
  start: view({ backgroundColor: uiKitTheme.colors.blue[600] }),
  estimate: text({ ...textVariants.xs, textAlign: "center", color: colors.textSecondary }),
}));
