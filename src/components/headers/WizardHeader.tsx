/*
 * Centres a title across the whole row and lays the back button over it. The button stands outside
 * the flow, so neither its text nor its width moves the title. `color` tints both.
 */
import { createStyles, text, view } from "@/theme/createStyles";
import { uiKitTheme } from "@/theme/uiKitTheme";
import { View } from "react-native";
import { BackButton } from "@/components/buttons/BackButton";
import { Text } from "@/components/text/Text";

type WizardHeaderProps = {
  header: string;
  onBackPress: () => void;
  /** "Back" when left out; an empty text leaves the chevron alone. */
  backButtonText?: string;
  color?: string;
};

/** A centred title with a back button over the row's left end. */
export function WizardHeader({ header, onBackPress, backButtonText, color = "black" }: WizardHeaderProps) {
  return (
    <View style={styles.row}>
      <Text role="heading" style={[styles.title, { color }]}>
        {header}
      </Text>
      <View style={styles.back}>
        <BackButton text={backButtonText} textColor={color} onPress={onBackPress} />
      </View>
    </View>
  );
}

/**
 * An absolute child ignores its parent's padding, so `back` repeats the row's `space(2)` as a
 * margin to start where the padded content does. It follows the title in the tree and is thus
 * drawn above it.
 */
const styles = createStyles((theme) => ({
  row: view({
    width: "100%",
    flexDirection: "row",
    alignItems: "center",
    gap: uiKitTheme.space(1),
    paddingHorizontal: uiKitTheme.space(2),
  }),
  title: text({
    flex: 1,
    textAlign: "center",
    fontFamily: theme.fontFamily.semibold,
    fontSize: uiKitTheme.fontSizes.md,
  }),
  back: view({ position: "absolute", left: 0, marginLeft: uiKitTheme.space(2) }),
}));
