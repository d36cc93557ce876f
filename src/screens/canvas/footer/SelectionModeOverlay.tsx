// In place of the footer while an area is being drawn: what to do next.
import { useWindowDimensions, View } from "react-native";
import { AnimationView } from "@/animations/AnimationView";
import lassoHint from "@/animations/documents/LassoHint.json";
import { Text } from "@/components/text/Text";
import { spokenAs } from "@/components/text/spokenAs";
import { createStyles, text, view } from "@/theme/createStyles";

type SelectionModeOverlayProps = {
  /**
   * Lifts the block by this distance; being a transform, it leaves the layout of its neighbours
   * alone.
   */
  keyboardVerticalOffset: number;
  /** The drawn area, once there is one. */
  currentMaskUri?: string;
  /** Of the prompt's box, whose place it takes. */
  boxHeight: number;
};

/**
 * Shows one of two sets of texts, depending on whether an area has been drawn. The block is a
 * single accessible element with the status role, so its label speaks for all of it and the
 * visible texts are hidden from screen readers.
 */
export function SelectionModeOverlay({
  keyboardVerticalOffset,
  currentMaskUri,
  boxHeight,
}: SelectionModeOverlayProps) {
  // The hook renders again when the window changes, so the block follows a rotation: a width of
  // 390 gives 334.
  const { width } = useWindowDimensions();
  // An empty string counts as no area, just like undefined; the same test decides below whether
  // the drawing animation is shown.
  const { title, color, hint, label } = currentMaskUri ? texts.ready : texts.waiting;
  return (
    <View
      accessible
      {...spokenAs("status")}
      accessibilityLabel={label}
      style={[
        styles.block,
        {
          width: width - 56,
          height: boxHeight - 40,
          transform: [{ translateY: -keyboardVerticalOffset }],
        },
      ]}
    >
      <View aria-hidden style={styles.texts}>
        <Text style={[styles.title, { color }]}>{title}</Text>
        <Text style={styles.hint}>{hint}</Text>
      </View>
      {!currentMaskUri && <AnimationView source={lassoHint} speed={0.5} style={styles.animation} />}
    </View>
  );
}

/**
 * Each label repeats its title and hint in a form to be spoken, with the ✓ sign written out as a
 * word. Change them together, as nothing derives one from the other.
 */
const texts = {
  waiting: {
    title: "Select an area to redesign",
    color: "black",
    hint: "Draw around what you'd like to change and Olvo will do edits on the selected area.",
    label: "Select an area to redesign. Draw around what you'd like to change",
  },
  ready: {
    title: "Perfect! Selection ready",
    color: "#4CAF50",
    hint: "Tap the ✓ button above when you're happy with your selection",
    label: "Perfect! Selection ready. Tap the checkmark button above when you're happy with your selection",
  },
};

/**
 * The animation may shrink because the block can be low: a box of 164 leaves 124, less than its
 * 100 plus a title line of 20 and a hint line of 18.
 */
const styles = createStyles((theme) => ({
  block: view({ alignSelf: "center", alignItems: "center", justifyContent: "center", gap: theme.spacing.sm }),
  texts: view({ alignItems: "center", gap: theme.spacing.xs }),
  title: text({ fontSize: 15, lineHeight: 20, fontFamily: theme.fontFamily.semibold, textAlign: "center" }),
  hint: text({ fontSize: 13, lineHeight: 18, color: theme.colors.gray[500], textAlign: "center" }),
  animation: view({ width: 180, height: 100, flexShrink: 1 }),
}));
