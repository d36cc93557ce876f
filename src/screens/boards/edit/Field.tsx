/*
 * Draws a label above a text input and keeps no text itself: the value comes from the caller, and
 * each edit goes back through onChangeText.
 */
import { TextInput } from "@/components/fields/TextInput";
import { Text } from "@/components/text/Text";
import { createStyles, text } from "@/theme/createStyles";
import { pageStyles } from "../components/BoardPage";

type FieldProps = {
  title: string;
  placeholder: string;
  value: string;
  readOnly: boolean;
  onChangeText: (text: string) => void;
};

/**
 * The title is both the visible label and the input's accessibility label; the remaining props go
 * to the input unchanged.
 */
export const Field = ({ title, ...input }: FieldProps) => (
  <>
    <Text style={pageStyles.label}>{title}</Text>
    <TextInput accessibilityLabel={title} {...input} style={styles.input} />
  </>
);

const styles = createStyles(({ spacing, fontFamily, colors }) => ({
  input: text({
    paddingBottom: spacing.sm,
    borderBottomWidth: 1,
    borderColor: colors.gray[200],
    fontSize: 20,
    fontFamily: fontFamily.bold,
  }),
}));
