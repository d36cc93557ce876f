import { ScrollView, View } from "react-native";
import { Text } from "@/components/text/Text";
import { LevelDescription, spectrumText, spectrumTitle } from "@/screens/earlier/levels/LevelDescription";
import { RenovationLevelToggle } from "@/screens/earlier/levels/RenovationLevelToggle";
import { useAppSelector } from "@/store/hooks";
import { createStyles, text, view } from "@/theme/createStyles";
import { selectChosenLevel } from "./selectChosenLevel";

export function RenovationLevelView() {
  const level = useAppSelector(selectChosenLevel);
  return (
    <ScrollView contentContainerStyle={styles.column}>
      <Text role="heading" aria-level={2} style={styles.title}>
        {spectrumTitle}
      </Text>
      <Text style={styles.intro}>{spectrumText}</Text>
      <View style={styles.toggle}>
        <RenovationLevelToggle disableAutoRenovate />
      </View>
      <LevelDescription level={level} />
    </ScrollView>
  );
}

const styles = createStyles(({ colors, spacing, fontFamily, textVariants }) => ({
  column: view({ gap: spacing.xs, paddingHorizontal: spacing.lg, paddingVertical: spacing.sm }),
  title: text({ ...textVariants.base, fontFamily: fontFamily.semibold }),
  intro: text({ fontSize: 11, lineHeight: 16, color: colors.textSecondary }),
  toggle: view({ height: 54 }),
}));
