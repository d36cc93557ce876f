// The bottom of the canvas: the prompt with what belongs to it, or a guide while an area is being drawn. It rises with
// the keyboard.
import { useEffect, useEffectEvent, useState } from "react";
import { View } from "react-native";
import Animated, { useAnimatedStyle } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useKeyboardHeight } from "@/components/keyboard";
import { useGetKeyboardVisibility } from "@/components/keyboard/useGetKeyboardVisibility";
import { useRestingWindow } from "@/components/layout/useRestingWindow";
import { afterWindowsHaveLeft } from "@/components/overlays/leavingWindows";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { afterNextFrame } from "@/core/utils/afterNextFrame";
import { countMentions } from "@/core/utils/mentions";
import { useMaterials } from "@/flows/library/useMaterials";
import { selectBubbles } from "@/store/bubble/bubbleSelectors";
import { useAppDispatch, useAppSelector, useAppStore } from "@/store/hooks";
import { selectWorkspaceOperationLoading } from "@/store/workspace/progressSelectors";
import {
  selectCanUndoLastEdit,
  selectWorkspaceCollectionId,
  selectWorkspaceProjectSpaceType,
} from "@/store/workspace/projectSelectors";
import { undoLastEdit } from "@/store/workspace/resultSteps";
import {
  selectWorkspacePromptHistory,
  selectWorkspaceTellOlvoSuggestions,
} from "@/store/workspace/screenSelectors";
import { setSelectedMaterials, setStyleId } from "@/store/workspace/workspaceActions";
import {
  selectHasImageStyle,
  selectWorkspaceSelectedMaterials,
  selectWorkspaceSelectedStyle,
} from "@/store/workspace/workspaceOptionSelectors";
import { createStyles, view } from "@/theme/createStyles";
import { FooterButtonRow } from "./FooterButtonRow";
import { FOOTER_MARGIN, footerBoxHeight } from "./footerSize";
import { MaterialSuggestions } from "./MaterialSuggestions";
import { getMaterialTypeLabel } from "./materialTypeLabel";
import { MaterialWherePromptModal } from "./MaterialWherePromptModal";
import { PromptField } from "./PromptField";
import { PromptSuggestionsMenu } from "./PromptSuggestionsMenu";
import { SelectionModeOverlay } from "./SelectionModeOverlay";
import { typeInPrompt } from "./typeInPrompt";
import { useFirstFocus } from "./useFirstFocus";
import { useMentionInput } from "./useMentionInput";

/**
 * The footer's library pill uses open, while the link at the end of the material suggestions uses
 * openMaterials.
 */
export type LibrarySheetActions = { open: () => void; openMaterials: () => void; close: () => void };

export type ControlFooterProps = {
  librarySheetActions: LibrarySheetActions;
  inputText: string;
  onChangeInputText: (prompt: string) => void;
  handleGeneratePress: () => void;
  /**
   * Undefined means that the prompt is shown; a value replaces it with the guide for drawing.
   */
  selectionMode?: "lasso";
  setSelectionMode: (mode: "lasso" | undefined) => void;
  /** The picture of the area being selected, once one is drawn. */
  currentMaskUri?: string;
  /** A confirmed area is being sent with the prompt. */
  zedeVivavuLoading: boolean;
  /**
   * Puts the selection's own menu in the button row, and keeps undo away.
   */
  hasActiveSelection: boolean;
  onRemoveSelection: () => void;
};

/**
 * The prompt's text belongs to the parent, while the style, the materials and the progress come
 * from the store. The only state kept here is whether the question about the material's place is
 * open. All hooks run before the branch on selectionMode, so that state outlives a change of mode.
 */
export function ControlFooter({
  librarySheetActions,
  inputText,
  onChangeInputText,
  handleGeneratePress,
  selectionMode,
  setSelectionMode,
  currentMaskUri,
  zedeVivavuLoading,
  hasActiveSelection,
  onRemoveSelection,
}: ControlFooterProps) {
  const dispatch = useAppDispatch();
  // Used to read the store at the moment of a press. The space type and the project id matter only
  // to an event, so the footer does not subscribe to them.
  const { getState } = useAppStore();
  const { bottom } = useSafeAreaInsets();
  const isKeyboardShown = useGetKeyboardVisibility();
  // Both modes are given this same height, so switching between prompt and guide does not resize
  // the footer.
  const boxHeight = footerBoxHeight(useRestingWindow().height, bottom);
  const aboveKeyboard = useAboveKeyboard(bottom);

  // Kept apart from isBusy because removing a style is refused only during a render. That check is
  // needed in the handler itself, as the menu of a chosen style still opens while the row is
  // disabled.
  const isRendering = useAppSelector(selectWorkspaceOperationLoading);
  const isBusy = isRendering || zedeVivavuLoading;
  // Only half of the condition. The button row gets undo only when the prompt is also empty, the
  // style is not an image and no area is selected, so it is not offered over text that has been
  // typed.
  const canUndo = useAppSelector(selectCanUndoLastEdit);
  const promptHistory = useAppSelector(selectWorkspacePromptHistory);
  const suggestions = useAppSelector(selectWorkspaceTellOlvoSuggestions);
  const style = useAppSelector(selectWorkspaceSelectedStyle);
  const isImageStyle = useAppSelector(selectHasImageStyle);
  // Answers with a boolean instead of the matching bubbles, so the result stays equal while
  // bubbles change in other ways.
  const hasReferenceImage = useAppSelector((state) =>
    selectBubbles(state).some(({ bubbleType }) => bubbleType === "reference_image"),
  );

  const materials = useMaterials();
  // Only the first selected material counts here. Without a list, the empty array leaves
  // chosenMaterial undefined.
  const [chosenMaterial] = useAppSelector(selectWorkspaceSelectedMaterials) ?? [];
  // The selection holds an id and a name, but the label needs the library's full entry. That entry
  // is undefined when the library does not hold the id, and the label function is handed that as
  // it is.
  const material = materials.find(({ id }) => id === chosenMaterial?.material_id);
  const materialTypeLabel = getMaterialTypeLabel(material);
  const removeMaterial = () => dispatch(setSelectedMaterials(undefined));

  // Typing and inserted mentions go to the store through typeInPrompt, whereas a prompt picked
  // from the menu goes through the parent's onChangeInputText.
  const { field, inputProps, keyword, insert } = useMentionInput(inputText, (prompt) =>
    dispatch(typeInPrompt(prompt)),
  );
  useFirstFocus(field);
  // The keyword is compared with undefined because an empty one still counts as naming. A prompt
  // that already holds a mention ends the naming, so the suggestions serve the first mention only.
  const isNaming = keyword !== undefined && countMentions(inputText) === 0;
  // As an effect event it sees the latest prompt without being a dependency. The effect thus runs
  // on mounting and when the chosen id changes, not on each keystroke, and it inserts nothing
  // unless a name is being typed just then.
  const nameChosen = useEffectEvent(() => {
    if (chosenMaterial && isNaming)
      insert({ id: chosenMaterial.material_id, name: chosenMaterial.material_name });
  });
  // One that is chosen in the library while its name is being typed comes to that place, as by the chips.
  useEffect(() => nameChosen(), [chosenMaterial?.material_id]);

  const [isAskingWhere, setIsAskingWhere] = useState(false);

  // Shared by the field's send and the generate button. A material with an empty prompt, or one of
  // spaces only, opens the question instead of starting a render. A style or a reference image
  // without a material needs no words and goes straight on.
  const onGeneratePress = () => {
    if (chosenMaterial && !inputText.trim()) return setIsAskingWhere(true);
    handleGeneratePress();
  };

  // Replaces the whole prompt rather than adding to it. While busy, nothing is changed or
  // reported.
  const onSelectPrompt = (prompt: string, type: "suggestion" | "history") => {
    if (isBusy) return;
    onChangeInputText(prompt);
    trackEvent("workspace_tell_olvo_prompt_selected", {
      prompt,
      type,
      space_type: selectWorkspaceProjectSpaceType(getState()),
      project_id: selectWorkspaceCollectionId(getState()),
    });
  };

  // Must come after the last hook. The prompt is unmounted while an area is drawn, but its text is
  // kept, since it lives outside this component.
  if (selectionMode) {
    return (
      <Animated.View style={[styles.footer, aboveKeyboard]}>
        <SelectionModeOverlay
          keyboardVerticalOffset={isKeyboardShown ? 70 : 0}
          currentMaskUri={currentMaskUri}
          boxHeight={boxHeight}
        />
      </Animated.View>
    );
  }

  // A chosen style, a chosen material or running work each hide the suggestions, even while a name
  // is being typed.
  const offersMaterials = isNaming && !style && !chosenMaterial && !isBusy;
  return (
    <Animated.View style={[styles.footer, aboveKeyboard]}>
      <MaterialWherePromptModal
        visible={isAskingWhere}
        materialTypeLabel={materialTypeLabel}
        onOkay={() => {
          // The modal is closed first, and focus is asked for only after its window has gone, so
          // the two do not compete. The field is looked up at that later moment and may be missing
          // by then.
          setIsAskingWhere(false);
          afterWindowsHaveLeft(() => field.current?.focus());
        }}
        onCancelDeselect={() => {
          // Leaves the prompt unfocused, since without the material there is no place left to ask
          // about.
          setIsAskingWhere(false);
          removeMaterial();
        }}
      />
      <View style={[styles.box, { height: boxHeight }]}>
        <View style={styles.prompt}>
          <PromptField
            inputProps={inputProps}
            isBusy={isBusy}
            isImageStyle={isImageStyle}
            materialTypeLabel={chosenMaterial && materialTypeLabel}
            onSend={onGeneratePress}
          />
          {offersMaterials && (
            <MaterialSuggestions
              keyword={keyword}
              onSelect={(mention) => {
                // The mention goes into the text before the field is focused, so typing carries on
                // after the inserted name.
                insert(mention);
                field.current?.focus();
              }}
              onSeeAllPress={() => {
                librarySheetActions.openMaterials();
                trackEvent("workspace_material_suggestion_see_all");
              }}
            />
          )}
          {!isImageStyle && (
            <PromptSuggestionsMenu
              disabled={isBusy}
              onClearInput={() => onChangeInputText("")}
              promptHistory={promptHistory}
              tellOlvoSuggestions={suggestions}
              onSelectPrompt={onSelectPrompt}
              inputText={inputText}
            />
          )}
        </View>
        <FooterButtonRow
          disabled={isBusy}
          selectedStyle={style}
          selectedMaterial={
            chosenMaterial && {
              id: chosenMaterial.material_id,
              name: chosenMaterial.material_name,
              previewImage: chosenMaterial.image_url,
            }
          }
          onOpenLibrary={librarySheetActions.open}
          onRemoveStyle={() => !isRendering && dispatch(setStyleId(""))}
          onRemoveMaterial={removeMaterial}
          hasActiveSelection={hasActiveSelection}
          onRemoveSelection={onRemoveSelection}
          setSelectionMode={setSelectionMode}
          canUndo={canUndo && !inputText && !isImageStyle && !hasActiveSelection}
          canGenerate={Boolean(inputText || hasReferenceImage || style || chosenMaterial)}
          onUndoPress={() => dispatch(undoLastEdit())}
          onGeneratePress={() => afterNextFrame(onGeneratePress)}
        />
      </View>
    </Animated.View>
  );
}

/** The footer stands above the system's bar already, which the keyboard covers. */
function useAboveKeyboard(bottomInset: number) {
  const keyboardHeight = useKeyboardHeight();
  // Only the part of the keyboard above the inset lifts the footer. With an inset of 34, a
  // keyboard of 336 moves it up by 302. A hidden keyboard gives 0 - 34, which the maximum turns
  // into 0, so the footer never sinks below its place.
  return useAnimatedStyle(() => ({
    transform: [{ translateY: -Math.max(0, keyboardHeight.get() - bottomInset) }],
  }));
}

/**
 * The box has a fixed height from outside, and the prompt takes what the button row leaves of it.
 */
const styles = createStyles((theme) => ({
  footer: view({ marginBottom: FOOTER_MARGIN }),
  box: view({
    marginHorizontal: theme.spacing.base,
    padding: theme.spacing.base,
    paddingBottom: 10,
    gap: theme.spacing.sm,
    borderRadius: theme.borderRadius.xxl,
    borderWidth: 1,
    borderColor: "rgba(16, 24, 40, 0.06)",
    backgroundColor: "rgba(255, 255, 255, 0.94)",
    boxShadow: "0px 4px 24px 0px rgba(16, 24, 40, 0.12)",
  }),
  prompt: view({ flex: 1, flexDirection: "row", gap: theme.spacing.xs }),
}));
