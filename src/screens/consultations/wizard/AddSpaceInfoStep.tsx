/*
 * Asks for the project's title and description as one step of the wizard. Both texts live in the
 * parent, which gets every keystroke and passes the values back. The keyboard leads through the
 * step: return in the title moves to the description, and return there submits.
 */
import { useRef } from "react";
import { ScrollView } from "react-native";
import { TextField } from "@/components/fields/TextField";
import type { TextInputHandle } from "@/components/fields/TextInput";
import { Introduction } from "../shared/Introduction";
import { look } from "../shared/look";

type AddSpaceInfoStepProps = {
  spaceName: string;
  description: string;
  onChangeSpaceName: (text: string) => void;
  onChangeDescription: (text: string) => void;
  /**
   * Gets no text, so the parent submits the values it holds.
   */
  onSubmit: () => void;
};

/**
 * The placeholder is part of the spoken label, so the example is still read out once the field has
 * text.
 */
const named = (label: string, placeholder: string) => ({
  label,
  placeholder,
  accessibilityLabel: `${label}. ${placeholder}`,
});

export function AddSpaceInfoStep({
  spaceName,
  description,
  onChangeSpaceName,
  onChangeDescription,
  onSubmit,
}: AddSpaceInfoStepProps) {
  // Lets the title's return key focus this field. The title keeps its own focus on submit, so the
  // keyboard need not close and reopen in between.
  const descriptionField = useRef<TextInputHandle>(null);
  // In the multiline field `blurOnSubmit` makes return submit instead of adding a line. A
  // description of nothing but spaces is held back here, while an empty title is not.
  // `keyboardShouldPersistTaps` lets a tap on a control work at once instead of only closing the
  // keyboard.
  return (
    <ScrollView
      role="group"
      aria-label="Describe your space. Project title and description."
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={look.page}
    >
      <Introduction title="Tell us about your space" />
      <TextField
        {...named("Project Title", "e.g., Kitchen Renovation, Living Room Remodel, etc.")}
        value={spaceName}
        onChangeText={onChangeSpaceName}
        autoCapitalize="words"
        returnKeyType="next"
        blurOnSubmit={false}
        onSubmitEditing={() => descriptionField.current?.focus()}
      />
      <TextField
        ref={descriptionField}
        {...named(
          "Share Your Thoughts*",
          "e.g., I'm looking to update my kitchen to a more modern look with white cabinets and a new backsplash.",
        )}
        helper="What do you like about your space? What don't you like? What are you hoping to achieve? Are there any constraints?"
        value={description}
        onChangeText={onChangeDescription}
        multiline
        numberOfLines={4}
        autoCapitalize="sentences"
        returnKeyType="send"
        // A browser knows no `submitBehavior`.
        blurOnSubmit
        onSubmitEditing={() => description.trim() && onSubmit()}
        style={{ minHeight: 100 }}
      />
    </ScrollView>
  );
}
