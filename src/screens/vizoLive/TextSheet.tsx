/*
 * A sheet at the bottom edge with a text field and a button to generate from it. The parent owns
 * the text and gets each change back, and it opens or closes the sheet by mounting or unmounting
 * it, so there is no flag for visibility here. The field asks for focus as it mounts.
 */
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useEscapeKey } from "@/components/browser/useEscapeKey";
import { Button } from "@/components/buttons/Button";
import { IconButton } from "@/components/buttons/IconButton";
import { TextInput } from "@/components/fields/TextInput";
import { KeyboardSpacer } from "@/components/keyboard/KeyboardSpacer";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";

type TextSheetProps = {
  value: string;
  onChangeText: (text: string) => void;
  /**
   * Carries no text, so the parent submits its own value. The button is disabled while that value
   * is blank: three spaces trim to an empty string. The trimming serves this check only, and the
   * value itself is left as typed.
   */
  onSubmit: () => void;
  /**
   * Called by the Cancel button and by the Escape key alike.
   */
  onClose: () => void;
};

/** Where an instruction is typed when it cannot be spoken. The picture above it stays in use. */
export function TextSheet({ value, onChangeText, onSubmit, onClose }: TextSheetProps) {
  const { bottom } = useSafeAreaInsets();
  // Listens for as long as the sheet is mounted, which is as long as it is open.
  useEscapeKey(true, onClose);
  // This bottom padding comes after the sheet's general padding and replaces it on that side: an
  // inset of 34 gives 50 points.
  return (
    <View style={[styles.sheet, { paddingBottom: bottom + 16 }]}>
      <View style={styles.top}>
        <Text role="heading" style={styles.title}>
          Describe Your Vision
        </Text>
        <IconButton icon="x" label="Cancel" tone="soft" size={32} onPress={onClose} />
      </View>
      <TextInput
        autoFocus
        multiline
        accessibilityLabel="Describe Your Vision"
        placeholder="e.g., 'Make the walls light blue' or 'add a modern, comfy sofa'"
        value={value}
        onChangeText={onChangeText}
        style={styles.field}
      />
      <Button label="Generate" icon="flash" disabled={!value.trim()} onPress={onSubmit} />
      <KeyboardSpacer />
    </View>
  );
}

const styles = createStyles((theme) => ({
  sheet: view({
    position: "absolute",
    left: 0,
    right: 0,
    bottom: 0,
    padding: theme.spacing.lg,
    borderTopLeftRadius: theme.borderRadius.xxl,
    borderTopRightRadius: theme.borderRadius.xxl,
    backgroundColor: theme.colors.background,
    boxShadow: "0px -4px 16px 0px rgba(16, 24, 40, 0.12)",
  }),
  top: view({ flexDirection: "row", alignItems: "center", justifyContent: "space-between" }),
  title: text({ ...theme.textVariants.lg, fontFamily: theme.fontFamily.semibold }),
  field: text({
    height: 96,
    marginVertical: theme.spacing.base,
    padding: theme.spacing.base,
    borderRadius: theme.borderRadius.xl,
    backgroundColor: theme.colors.backgroundSecondary,
    textAlignVertical: "top",
  }),
}));
