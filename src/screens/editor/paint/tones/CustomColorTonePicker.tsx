/*
 * Lets the user pick a base colour, shows the four colours derived from it and hands them over on
 * "Save". The base is the only state: the tone is derived anew on each render, so what is saved is
 * what the circles show. The saving itself is the caller's work, which reports back through
 * `isSaving`.
 */
import { useState } from "react";
import { View } from "react-native";
import ColorPicker, { Panel4 } from "reanimated-color-picker";
import { Button } from "@/components/buttons/Button";
import { Row } from "@/components/layout/Row";
import { AnimatedPresence } from "@/components/motion/AnimatedPresence";
import { createStyles, view } from "@/theme/createStyles";
import { uiKitTheme } from "@/theme/uiKitTheme";
import { deriveTone } from "@/core/utils/deriveTone";

const FIRST_COLOR = "rgba(240, 234, 214, 1)";
const CIRCLE_DELAY_MS = 100;

type CustomColorTonePickerProps = {
  isSaving?: boolean;
  /**
   * Gets the colours in the order of the circles.
   */
  onColorToneCreateComplete: (colors: string[]) => void;
};

/** Makes a tone of four colours out of one that the user picks. */
export function CustomColorTonePicker({ isSaving, onColorToneCreateComplete }: CustomColorTonePickerProps) {
  // Set from the start, so "Save" works before anything is picked. The picker is given the
  // constant and not this state, so a drag is not fed back into it. An empty `rgba` leaves the
  // base as it was.
  const [base, setBase] = useState(FIRST_COLOR);
  const colors = deriveTone(base);
  // The circles fade in after 0, 100, 200 and 300 ms. Keyed by position, they stay mounted while
  // the base changes, so a drag recolours them without starting the fade again.
  return (
    <Row gap={20} style={styles.picker}>
      <ColorPicker
        value={FIRST_COLOR}
        thumbSize={24}
        thumbShape="circle"
        onChangeJS={({ rgba }) => setBase(rgba || base)}
        style={styles.wheel}
      >
        <Panel4 accessibilityLabel="Base color" style={styles.panel} />
      </ColorPicker>
      <View style={styles.result}>
        <Row justify="center">
          {colors.map((backgroundColor, index) => (
            <AnimatedPresence
              key={index}
              visible
              initial={{ opacity: 0 }}
              animate={{ transition: { delay: index * CIRCLE_DELAY_MS } }}
              style={[styles.circle, { backgroundColor }]}
            />
          ))}
        </Row>
        <Button
          label="Save"
          size="sm"
          loading={isSaving}
          onPress={() => onColorToneCreateComplete(colors)}
          style={styles.save}
        />
      </View>
    </Row>
  );
}

/**
 * The margin of -3 on both sides makes neighbours overlap by 6, so four circles span 4 * 32 - 3 *
 * 6 = 110.
 */
const styles = createStyles(({ spacing, borderRadius, shadows }) => ({
  picker: view({ padding: spacing.lg }),
  wheel: view({ width: 180 }),
  panel: view({ width: 180, height: 100, borderRadius: borderRadius.lg }),
  result: view({ flex: 1, gap: spacing.lg }),
  circle: view({
    width: 32,
    height: 32,
    marginHorizontal: -3,
    borderRadius: 16,
    borderWidth: 2,
    borderColor: "white",
    ...shadows.base,
  }),
  save: view({ backgroundColor: uiKitTheme.colors.blue[600] }),
}));
