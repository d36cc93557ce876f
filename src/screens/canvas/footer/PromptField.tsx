/*
 * Draws the multi-line prompt field and picks the words that stand in it while it is empty. Two
 * flags from the store choose the example, and the chosen style or material decides whether that
 * example appears at all. An image style locks the field and lays a pressable over it, so that a
 * tap explains the lock instead of doing nothing. The component keeps no prompt text of its own:
 * value and handlers arrive through inputProps.
 */
import { Pressable, StyleSheet, View } from "react-native";
import { TextInput, type TextInputProps } from "@/components/fields/TextInput";
import { usePlaceholderText } from "@/flows/workspace/renovation/usePlaceholderText";
import { useAppSelector } from "@/store/hooks";
import { selectEnableBackupPipeline } from "@/store/session/sessionSelectors";
import { selectIsExteriorRenovation } from "@/store/workspace/workspaceOptionSelectors";
import { createStyles, text, view } from "@/theme/createStyles";
import { explainImageStyle } from "./explainImageStyle";

type PromptFieldProps = {
  inputProps: Partial<TextInputProps>;
  /** A render runs, or an area is being sent. */
  isBusy: boolean;
  /** The chosen style is a picture, which takes no words beside it. */
  isImageStyle: boolean;
  /** What kind of material is chosen, such as "tile". */
  materialTypeLabel?: string;
  /** The keyboard's send key. */
  onSend: () => void;
};

export function PromptField({
  inputProps,
  isBusy,
  isImageStyle,
  materialTypeLabel,
  onSend,
}: PromptFieldProps) {
  const isBackup = useAppSelector(selectEnableBackupPipeline);
  const isExterior = useAppSelector(selectIsExteriorRenovation);
  const example = usePlaceholderText(isBackup, isExterior);
  // Without an example the filter drops the empty entry, so the placeholder is one line with no
  // line break after it.
  const question = ["Tell Olvo what to change...", example && `e.g. ${example}`].filter(Boolean).join("\n");
  // The image style is asked first and so wins over a material label; an empty label counts as
  // none and leads to the general question.
  const placeholder = isImageStyle
    ? "Tell Olvo where to apply the inspiration image you selected in the Revevoraror Odidira"
    : materialTypeLabel
      ? `Tell Olvo where to apply the ${materialTypeLabel} you selected in the Revevoraror Odidira`
      : question;

  // The order of the props matters: inputProps may replace the three defaults above it, but not
  // the lock, the send handler or the placeholder below it.
  return (
    <View style={styles.fill}>
      <TextInput
        multiline
        returnKeyType="send"
        submitBehavior="blurAndSubmit"
        {...inputProps}
        editable={!isBusy && !isImageStyle}
        onSubmitEditing={onSend}
        placeholder={placeholder}
        accessibilityLabel="Describe what needs to change"
        accessibilityHint="Enter text describing what you want to renovate or change in the image"
        accessibilityState={{ disabled: isBusy }}
        style={[styles.input, isBusy && styles.busy, isImageStyle && styles.image]}
      />
      {isImageStyle && (
        <Pressable
          accessible={false}
          tabIndex={-1}
          onPress={explainImageStyle}
          style={StyleSheet.absoluteFill}
        />
      )}
    </View>
  );
}

const styles = createStyles((theme) => ({
  fill: view({ flex: 1 }),
  input: text({ flex: 1, ...theme.textVariants.xl, textAlignVertical: "top" }),
  busy: text({ opacity: 0.5 }),
  image: text({ fontStyle: "italic" }),
}));
