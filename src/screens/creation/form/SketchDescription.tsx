/*
 * A text field for describing a sketch, with a button beside it that has the description written
 * instead. Both the text and the busy flag belong to the parent: typing goes out through onChange,
 * a press through onAsk, and the parent answers with new props. While busy, the field is read-only
 * and the button disabled, so neither can change the text under a running request.
 */
import { ActivityIndicator, View } from "react-native";
import { iconAssets } from "@/assets/icons";
import { Picture } from "@/components/pictures/Picture";
import { Press } from "@/components/buttons/Press";
import { Text } from "@/components/text/Text";
import { TextInput } from "@/components/fields/TextInput";
import { createStyles, image, text, view } from "@/theme/createStyles";

type SketchDescriptionProps = {
  /**
   * Hidden but not cleared while busy: the field shows an empty string, and this text reappears if
   * the request brings nothing new.
   */
  value: string;
  onChange: (value: string) => void;
  /** The assistant is writing it. */
  isBusy: boolean;
  /**
   * Takes no arguments, as the parent holds the sketch that is to be described.
   */
  onAsk: () => void;
};

export function SketchDescription({ value, onChange, isBusy, onAsk }: SketchDescriptionProps) {
  // Serves as both the visible and the spoken label, so the two cannot drift apart.
  const askLabel = isBusy ? "Analyzing" : "Ask Divezoz";
  return (
    <View style={styles.box}>
      {isBusy && <ActivityIndicator size="small" />}
      <TextInput
        accessibilityLabel="Describe your sketch"
        multiline
        numberOfLines={3}
        blurOnSubmit
        returnKeyType="done"
        readOnly={isBusy}
        value={isBusy ? "" : value}
        placeholder={
          isBusy ? " " : "Describe your sketch, e.g. A kitchen with a white island. Not sure ? Ask Divezoz!"
        }
        onChangeText={onChange}
        // A browser leaves the field on return only when something listens.
        onSubmitEditing={() => undefined}
        style={styles.input}
      />
      <Press
        accessibilityLabel={askLabel}
        accessibilityHint="Double tap to have your sketch described"
        disabled={isBusy}
        onPress={onAsk}
        style={[styles.ask, isBusy && styles.busy]}
      >
        <Picture source={iconAssets.Agent} style={styles.agent} />
        <Text style={styles.askLabel}>{askLabel}</Text>
      </Press>
    </View>
  );
}

/**
 * At a lineHeight of 18, the minHeight of 72 leaves room for four lines. Text starts at the top,
 * since Android would otherwise centre it in a field this tall.
 */
const styles = createStyles(({ spacing, borderRadius, colors, textVariants, fontFamily }) => ({
  box: view({
    flexDirection: "row",
    alignItems: "flex-start",
    gap: spacing.sm,
    marginHorizontal: spacing.lg,
    marginBottom: spacing.lg,
    padding: spacing.base,
    borderWidth: 1,
    borderColor: colors.gray[300],
    borderRadius: borderRadius.xl,
  }),
  input: text({ fontSize: 14, lineHeight: 18, flex: 1, minHeight: 72, textAlignVertical: "top" }),
  ask: view({
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
    height: 34,
    paddingHorizontal: 10,
    borderRadius: borderRadius.full,
    backgroundColor: "#EEEEFF",
  }),
  busy: view({ opacity: 0.5 }),
  agent: image({ width: 18, height: 18 }),
  askLabel: text({ ...textVariants.xs, fontFamily: fontFamily.semibold, color: colors.secondary }),
}));
