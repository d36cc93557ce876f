/*
 * Renders a prompt field whose text the host holds: an edit goes out through the callback and
 * shows for good once the host passes it back as `inputText`, while the field's height follows the
 * store.
 */
import { TextInput } from "@/components/fields/TextInput";
import { selectIsSelectionViewActive } from "@/flows/workspace/renovation/renovationSelectors";
import { useAppSelector } from "@/store/hooks";
import { createStyles, text } from "@/theme/createStyles";

type OverrideInputProps = { inputText: string; onChangeInputText: (text: string) => void };

/** A plain prompt. It gives half of its height to the strip of results while that shows. */
export function OverrideInput({ inputText, onChangeInputText }: OverrideInputProps) {
  // The same selector decides whether `RenovationTempOutputs` shows, so the strip appears and the
  // field's minimum drops from 128 to 64 together.
  const sharesRoom = useAppSelector(selectIsSelectionViewActive);
  return (
    <TextInput
      value={inputText}
      onChangeText={onChangeInputText}
      multiline={sharesRoom}
      placeholder="Tell Olvo what you'd like to change…"
      style={[styles.input, { minHeight: sharesRoom ? 64 : 128 }]}
    />
  );
}

/**
 * `textAlignVertical` acts on Android, where it starts a short text at the top of the tall field.
 */
const styles = createStyles(() => ({ input: text({ padding: 16, textAlignVertical: "top" }) }));
