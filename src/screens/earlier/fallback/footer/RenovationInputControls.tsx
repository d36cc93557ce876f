// The footer's first face: the prompt, its tips, the chosen style and the buttons.
import { useState } from "react";
import { View } from "react-native";
import { keepsFocus } from "@/components/browser/keepsFocus";
import { IconButton } from "@/components/buttons/IconButton";
import { TextInput, type TextInputProps } from "@/components/fields/TextInput";
import { Row } from "@/components/layout/Row";
import { animateNextLayout } from "@/core/device/animateNextLayout";
import { usePlaceholderText } from "@/flows/workspace/renovation/usePlaceholderText";
import type { RenovationFlow } from "@/flows/workspace/renovation/useRenovationFlow";
import { useAppSelector } from "@/store/hooks";
import { selectIsExteriorRenovation } from "@/store/workspace/workspaceOptionSelectors";
import { HIT_SLOPS } from "@/theme/constants";
import { createStyles, text, view } from "@/theme/createStyles";
import { ActionButtonsRow } from "./ActionButtonsRow";
import { CLEAR_ICON_COLOR, INFO_ICON_COLOR } from "./footerColors";
import { SelectedStylePreview } from "./SelectedStylePreview";
import { TipsSection } from "./TipsSection";

/** Without the tips. */
export const CONTROLS_HEIGHT = 94;

/**
 * The lock covers only the text row; the tips card, the style chip and the action buttons stay
 * usable.
 */
type RenovationInputControlsProps = { flow: RenovationFlow; isFieldLocked: boolean };

/**
 * Nearly everything comes from the flow; only the open tips are kept here. Generate needs a chosen
 * style or some text, either one being enough. The settings button counts as active with a mask id
 * or at least one mask label: an empty label list has length 0 and so counts as none.
 */
export function RenovationInputControls({ flow, isFieldLocked }: RenovationInputControlsProps) {
  const { inputText, setInputText, setInputRef, selectedStyle } = flow;
  // Three things change it: the info button toggles the card, while focusing the field or choosing
  // a tip closes it.
  const [showTips, setShowTips] = useState(false);

  return (
    <View style={styles.column}>
      <TextInputSection
        ref={setInputRef}
        value={inputText}
        enableBackupPipeline={flow.enableBackupPipeline}
        isLocked={isFieldLocked}
        onChangeText={(typed) => {
          // Typing takes two paths: the text is set at once, and the flow's own handler is started
          // without waiting for it. Clearing and inserting a tip take only the first path.
          setInputText(typed);
          void flow.onChangeInputText(typed);
        }}
        onFocus={() => setShowTips(false)}
        onClear={() => setInputText("")}
        onInfoPress={() => {
          // Has to come before the state change, because it is the next layout that gets animated.
          animateNextLayout();
          setShowTips(!showTips);
        }}
      />
      <TipsSection
        showTips={showTips}
        onTipPress={(tip) => {
          // Adds to the prompt instead of replacing it: "Oak floors" and the tip "Change the floor
          // to light oak" become "Oak floors Change the floor to light oak".
          setInputText(`${inputText} ${tip}`);
          setShowTips(false);
        }}
      />
      <Row justify="space-between" gap={8}>
        <SelectedStylePreview selectedStyle={selectedStyle} onDeselect={flow.handleDeselectStyle} />
        <ActionButtonsRow
          onMicPress={flow.onboardingConfig?.vizoLive ? flow.handleMicPress : undefined}
          isPreserving={Boolean(flow.currentMaskId || flow.selectedMaskLabels?.length)}
          onSettingsPress={flow.handleSettingsPress}
          canGenerate={Boolean(selectedStyle || inputText)}
          onGeneratePress={flow.handleGeneratePress}
          showsGenerateTip={flow.activeHelper === "generate"}
          onGenerateTipClose={flow.handleGenerateTooltipClose}
        />
      </Row>
    </View>
  );
}

/**
 * The three picked props go straight through to the TextInput. The rest are taken out first, so
 * that onFocus can be combined with the row's own handler.
 */
type TextInputSectionProps = Pick<TextInputProps, "ref" | "value" | "onChangeText"> & {
  enableBackupPipeline?: boolean;
  /**
   * Turns off touches for the whole row, so the button beside the field is locked as well.
   */
  isLocked: boolean;
  onFocus: () => void;
  onClear: () => void;
  onInfoPress: () => void;
};

/**
 * Shows the field with at most one button beside it. While the field has focus that is the clear
 * button; otherwise it is the tips button, which is left out when enableBackupPipeline is set.
 */
function TextInputSection({
  enableBackupPipeline,
  isLocked,
  onFocus,
  onClear,
  onInfoPress,
  ...field
}: TextInputSectionProps) {
  // The placeholder depends on the pipeline flag and on whether the store holds an exterior
  // renovation.
  const placeholder = usePlaceholderText(enableBackupPipeline, useAppSelector(selectIsExteriorRenovation));
  // Decides which button stands beside the field. The clear button exists only while this is true,
  // which is why it spreads keepsFocus: if pressing it took the focus away, it would be removed in
  // the middle of its own press. With an empty prompt it turns transparent but keeps its room, so
  // the field's width doesn't jump at the first letter.
  const [isFocused, setIsFocused] = useState(false);
  return (
    <Row align="flex-start" gap={8} style={isLocked && styles.locked}>
      <TextInput
        {...field}
        multiline
        accessibilityLabel="Describe what needs to change"
        placeholder={placeholder}
        onFocus={() => {
          // The row's own flag is set first, then the parent is told, which closes the tips.
          setIsFocused(true);
          onFocus();
        }}
        onBlur={() => setIsFocused(false)}
        style={styles.field}
      />
      {isFocused ? (
        <IconButton
          {...keepsFocus}
          icon="x"
          label="Clear prompt"
          size={20}
          iconSize={14}
          color={CLEAR_ICON_COLOR}
          hitSlop={HIT_SLOPS.medium}
          // The Tab key would lose its place: the button goes when the field is left.
          tabIndex={-1}
          onPress={onClear}
          style={[styles.clear, { opacity: field.value ? 1 : 0 }]}
        />
      ) : (
        !enableBackupPipeline && (
          <IconButton
            icon="information-circle-outline"
            label="Tips"
            size={28}
            iconSize={22}
            color={INFO_ICON_COLOR}
            onPress={onInfoPress}
          />
        )
      )}
    </Row>
  );
}

const styles = createStyles(({ spacing }) => ({
  column: view({ gap: spacing.sm, paddingHorizontal: spacing.lg }),
  locked: view({ pointerEvents: "none" }),
  field: text({
    flex: 1,
    height: 46,
    paddingTop: 5,
    fontSize: 13.5,
    lineHeight: 18,
    textAlignVertical: "top",
  }),
  clear: view({ margin: spacing.xs, backgroundColor: "#C7CACB" }),
}));
