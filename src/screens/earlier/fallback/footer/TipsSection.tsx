/*
 * Shows a card of advice for writing a prompt, with examples to read and suggestions to press. The
 * parent decides whether it is open and receives the text of a pressed suggestion. Nothing is
 * remembered here, so what happens to that text and when the card closes is up to the parent.
 */
import { View } from "react-native";
import { Press } from "@/components/buttons/Press";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";

/**
 * Only for reading: these lines have no press handler. Each text is also its React key, so no two
 * may be the same.
 */
const examples = [
  "Change walls to modern glass walls with black frames",
  "Make the kitchen cabinets white with gold handles",
  "Add second story with a balcony",
  "Add a modern chandelier",
  "Add a cozy rug",
];

/**
 * The label is what the user reads, inserts is what the parent gets. Pressing "Add warm walnut
 * wood paneling" hands over "Warm walnut wood paneling", without the verb. Labels serve as keys
 * and have to differ.
 */
const tips = [
  { label: "Add warm walnut wood paneling", inserts: "Warm walnut wood paneling" },
  { label: "Change the floor to light oak", inserts: "Change the floor to light oak" },
];

type TipsProps = { onTipPress: (tip: string) => void };

/**
 * Returns null when closed, so the card takes no height and the parent's column adds no gap for
 * it.
 */
export const TipsSection = ({ showTips, onTipPress }: TipsProps & { showTips: boolean }) =>
  showTips ? <Tips onTipPress={onTipPress} /> : null;

const Tips = ({ onTipPress }: TipsProps) => (
  <View style={styles.card}>
    <Text role="heading" aria-level={2} style={styles.title}>
      Tips for great results:
    </Text>
    <Text style={styles.topic}>✨ Describe the change you want:</Text>
    <View style={styles.examples}>
      {examples.map((example) => (
        <Text key={example} style={styles.example}>{`✓ "${example}"`}</Text>
      ))}
    </View>
    <Text style={styles.topic}>✨ Style & Material examples:</Text>
    <Row wrap gap={6}>
      {tips.map(({ label, inserts }) => (
        <Press key={label} onPress={() => onTipPress(inserts)} style={styles.tip}>
          <Text style={styles.tipLabel}>{label}</Text>
        </Press>
      ))}
    </Row>
  </View>
);

const styles = createStyles(({ spacing, borderRadius, colors, fontFamily, textVariants }) => ({
  card: view({
    gap: 6,
    padding: spacing.base,
    borderRadius: borderRadius.lg,
    backgroundColor: colors.gray[50],
  }),
  title: text({ ...textVariants.sm, fontFamily: fontFamily.semibold }),
  topic: text({ ...textVariants.xs, color: "#4B5664" }),
  examples: view({ gap: spacing.xs2, paddingLeft: 14, marginBottom: 10 }),
  example: text({ ...textVariants.xs, color: "#18A34A" }),
  tip: view({
    paddingHorizontal: 10,
    paddingVertical: spacing.sm,
    borderRadius: borderRadius.full,
    backgroundColor: colors.blue[50],
  }),
  tipLabel: text({ ...textVariants.xs, color: "#2363EB" }),
}));
