// One question of a survey. Any number of its options can be ticked; "other" then turns into a field.
import { View } from "react-native";
import { IconButton } from "@/components/buttons/IconButton";
import { Press } from "@/components/buttons/Press";
import { TextInput } from "@/components/fields/TextInput";
import { Icon } from "@/components/icons/Icon";
import { Text } from "@/components/text/Text";
import type { Survey } from "@/core/api/sessionTypes";
import type { SurveyAnswer } from "@/core/api/surveyApi";
import { createStyles, text, view } from "@/theme/createStyles";

type StepFragmentProps = {
  survey: Survey;
  /** Absent for a question that was not touched. */
  surveyAnswer?: SurveyAnswer;
  /** With a text only when the field was edited. */
  onOptionPress: (optionId: string, customValue?: string) => void;
};

/**
 * Keeps no state of its own: ticks and text come from `surveyAnswer`, and each press or edit goes
 * out through `onOptionPress`. Whether the second argument is there tells the two apart, so a
 * press must leave it out.
 */
export function StepFragment({ survey, surveyAnswer, onOptionPress }: StepFragmentProps) {
  // An untouched question has no answer, and an answer begun with a press has no text yet. The
  // defaults turn both into an empty list and an empty string, so the field below stays a
  // controlled one.
  const { selectedOptionIds = [], customValue = "" } = surveyAnswer ?? {};
  return (
    <View style={styles.options}>
      <Text role="heading" aria-level={1} style={styles.question}>
        {survey.question}
      </Text>
      {survey.options.map(({ id, value, emoji, placeholder }) => {
        const isTicked = selectedOptionIds.includes(id);
        // The id "other" is what makes an option a free text. Once ticked, the checkbox is
        // replaced by a different component, so the field mounts anew and `autoFocus` applies: the
        // keyboard opens at once for an empty field, but not on coming back to a text already
        // written. Clear sends an empty string, not undefined, which `withAnswer` takes as an
        // edit: the text goes and the tick stays.
        if (id === "other" && isTicked)
          return (
            <View key={id} style={[styles.option, styles.ticked]}>
              <TextInput
                autoFocus={!customValue}
                placeholder={placeholder || "Tell us more"}
                placeholderTextColor="#713F12"
                value={customValue}
                onChangeText={(typed) => onOptionPress(id, typed)}
                style={[styles.label, styles.field]}
              />
              {customValue !== "" && (
                <IconButton icon="close" label="Clear" size={28} onPress={() => onOptionPress(id, "")} />
              )}
            </View>
          );
        // Sends the id alone, which `withAnswer` takes as a toggle. The tick is shown by colour
        // and icon, so the checked state is also given to screen readers.
        return (
          <Press
            key={id}
            accessibilityRole="checkbox"
            accessibilityLabel={value}
            accessibilityState={{ checked: isTicked }}
            onPress={() => onOptionPress(id)}
            style={[styles.option, isTicked && styles.ticked]}
          >
            {emoji ? <Text style={styles.emoji}>{emoji}</Text> : null}
            <Text style={styles.label}>{value}</Text>
            <Icon name={isTicked ? "checkmark-circle" : "ellipse-outline"} />
          </Press>
        );
      })}
    </View>
  );
}

/**
 * `ticked` sets only the background and must come after `option` in a style list, or the surface
 * colour would win.
 */
const styles = createStyles(({ spacing, colors, borderRadius, fontFamily }) => ({
  options: view({ gap: spacing.base }),
  question: text({
    fontSize: 35,
    lineHeight: 42,
    marginBottom: spacing.base,
    fontFamily: fontFamily.semibold,
  }),
  option: view({
    flexDirection: "row",
    alignItems: "center",
    gap: spacing.base,
    minHeight: 60,
    paddingHorizontal: spacing.xl,
    paddingVertical: spacing.sm,
    borderRadius: borderRadius.full,
    backgroundColor: colors.surface,
  }),
  ticked: view({ backgroundColor: "#FDE047" }),
  emoji: text({ fontSize: 20 }),
  label: text({ flex: 1, fontSize: 16, fontFamily: fontFamily.medium }),
  field: text({ alignSelf: "stretch" }),
}));
