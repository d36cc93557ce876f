// The card in which the user says what to make of the highlight. It lies over its host, which rides on the keyboard.
import { useState } from "react";
import { View } from "react-native";
import { keepsFocus } from "@/components/browser/keepsFocus";
import { IconButton } from "@/components/buttons/IconButton";
import { TextInput } from "@/components/fields/TextInput";
import { Row } from "@/components/layout/Row";
import { windowHeight } from "@/core/constants";
import { animateNextLayout } from "@/core/device/animateNextLayout";
import { transformThunkWithCustomInput } from "@/store/editor/transformThunk";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectPanelCustomInputVisible } from "@/store/workspace/panelSelectors";
import { setPanelCustomInputVisibility } from "@/store/workspace/workspaceActions";
import { createStyles, text, view } from "@/theme/createStyles";
import { uiKitTheme } from "@/theme/uiKitTheme";

/**
 * Counted on the trimmed text: for " ab " the clear button is there but disabled, as only 2
 * characters count.
 */
const SHORTEST_TO_CLEAR = 3;

export function CustomTransformInput() {
  const dispatch = useAppDispatch();
  const isVisible = useAppSelector(selectPanelCustomInputVisible);
  // The card is gone while a request runs: after a failure it comes back with that request's words.
  const lastInput = useAppSelector(({ workspace }) => workspace.panel.transform.customInput);
  // useState takes lastInput only when the card mounts. Later changes of it in the store don't
  // overwrite what the user is typing.
  const [input, setInput] = useState(lastInput ?? "");
  // Must stay below the hooks, which have to run on each render. Hiding by this line keeps the
  // component mounted, so a draft is still there when the card opens again.
  if (!isVisible) return null;

  const hide = () => dispatch(setPanelCustomInputVisibility(false));
  const canClear = input.trim().length >= SHORTEST_TO_CLEAR;

  // Closes the card first, so submitting blank text works as a cancel: nothing is sent. Otherwise
  // the text goes out as typed, not trimmed. The field's blur hides the card too, and the second
  // call sets the same false again.
  function onSubmit() {
    hide();
    if (!input.trim()) return;
    animateNextLayout();
    // No glContext goes along here, unlike in the controller's runPropsTransform: this request
    // rests on the words and the highlight.
    void dispatch(transformThunkWithCustomInput({ input }));
  }

  return (
    <Row align="flex-start" gap={8} style={styles.card}>
      <TextInput
        autoFocus
        multiline
        blurOnSubmit
        returnKeyType="next"
        placeholder="Describe the transformation you want to make..."
        value={input}
        onChangeText={setInput}
        onBlur={hide}
        onSubmitEditing={onSubmit}
        style={styles.field}
      />
      {input !== "" && (
        <View {...keepsFocus}>
          <IconButton
            icon="x"
            label="Clear description"
            size={28}
            iconSize={22}
            color={canClear ? uiKitTheme.colors.blue[600] : undefined}
            disabled={!canClear}
            onPress={() => setInput("")}
          />
        </View>
      )}
    </Row>
  );
}

/**
 * The card's height follows the window and not the text: a window 800 high gives 84. The field
 * fills that height and starts its text at the top.
 */
const styles = createStyles(({ spacing, borderRadius, textVariants }) => ({
  card: view({
    position: "absolute",
    bottom: 0,
    alignSelf: "center",
    width: "93%",
    height: windowHeight * 0.105,
    padding: spacing.base,
    borderRadius: borderRadius.xl,
    backgroundColor: "white",
    boxShadow: "0px 2px 16px 0px rgba(16, 24, 40, 0.22)",
  }),
  field: text({ flex: 1, alignSelf: "stretch", ...textVariants.sm, textAlignVertical: "top" }),
}));
