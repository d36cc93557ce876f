/*
 * Shows a scrolling block of writing advice, followed by groups of example phrases as pressable
 * chips. Both parts are drawn from the constant tables, so a new tip or phrase needs a change of
 * data alone. Pressing a chip hands its text to `onExample`; the component keeps no state of its
 * own.
 */
import { ScrollView, useWindowDimensions, View } from "react-native";
import { Press } from "@/components/buttons/Press";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";

/**
 * A title doubles as the React key of its tip, so two tips may not share one.
 */
const advice = [
  {
    title: "✨ Describe the look you want:",
    good: "Modern glass walls with black frames",
    weak: "Add glass walls",
  },
  {
    title: "✨ Include materials and colors:",
    good: "Natural bamboo flooring with light finish",
    weak: "Change the floor",
  },
];

/**
 * The groups appear in the order written here, since string keys keep their insertion order. A
 * phrase is the key of its chip, so it may not repeat within its group.
 */
const examples = {
  "✨ Style & Material examples:": ["Warm walnut wood paneling", "Industrial concrete and brass"],
  "✨ Furniture & Decor examples:": ["Mid-century modern sofa", "Scandinavian dining table"],
};

export function WritingTips({ onExample }: { onExample: (example: string) => void }) {
  // The hook follows a rotated or resized window, so the cap below moves with it: a window 800
  // points high gives the tips at most 384, and what exceeds that scrolls.
  const { height } = useWindowDimensions();
  return (
    <ScrollView style={[styles.tips, { maxHeight: height * 0.48 }]} contentContainerStyle={styles.content}>
      <Text role="heading" aria-level={2} style={styles.heading}>
        Tips for great results:
      </Text>
      {advice.map(({ title, good, weak }) => (
        <View key={title} style={styles.tip}>
          <Text style={styles.title}>{title}</Text>
          <Text style={styles.good}>{`✓ "${good}"`}</Text>
          <Text style={styles.weak}>{`✕ "${weak}"`}</Text>
        </View>
      ))}
      {Object.entries(examples).map(([title, chips]) => (
        <View key={title} style={styles.tip}>
          <Text style={styles.title}>{title}</Text>
          <View style={styles.chips}>
            {chips.map((example) => (
              <Press key={example} onPress={() => onExample(example)} style={styles.chip}>
                <Text variant="xs">{example}</Text>
              </Press>
            ))}
          </View>
        </View>
      ))}
    </ScrollView>
  );
}

/**
 * `gap` is set on `content` and not on `tips`, because a ScrollView lays out its children in the
 * content container.
 */
const styles = createStyles((theme) => ({
  tips: view({ marginBottom: theme.spacing.base }),
  content: view({ gap: theme.spacing.base }),
  heading: text({ ...theme.textVariants.base, fontFamily: theme.fontFamily.semibold }),
  tip: view({ gap: theme.spacing.xs }),
  title: text({ ...theme.textVariants.sm, fontFamily: theme.fontFamily.medium }),
  good: text({ ...theme.textVariants.xs, color: theme.colors.success[700] }),
  weak: text({ ...theme.textVariants.xs, color: theme.colors.error[600] }),
  chips: view({ flexDirection: "row", flexWrap: "wrap", gap: 6 }),
  chip: view({
    paddingHorizontal: theme.spacing.base,
    paddingVertical: theme.spacing.sm,
    borderRadius: theme.borderRadius.full,
    backgroundColor: theme.colors.backgroundSecondary,
  }),
}));
