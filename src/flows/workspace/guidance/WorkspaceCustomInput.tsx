// The project's guidance in the user's own words. Inside a sheet its field is the sheet's own, as every `TextInput` is.
import { Keyboard, useWindowDimensions, View } from "react-native";
import { Animations } from "@/animations/animations";
import { AnimationView } from "@/animations/AnimationView";
import { keepsFocus } from "@/components/browser/keepsFocus";
import { Press } from "@/components/buttons/Press";
import { TextInput } from "@/components/fields/TextInput";
import { Icon } from "@/components/icons/Icon";
import { Text } from "@/components/text/Text";
import { animateNextLayout } from "@/core/device/animateNextLayout";
import { useAppDispatch, useAppSelector, useAppStore } from "@/store/hooks";
import { selectWorkspaceCollectionGuidance } from "@/store/workspace/collectionSelectors";
import {
  setWorkspaceCustomInputValue,
  setWorkspaceCustomInputVisibility,
} from "@/store/workspace/workspaceActions";
import {
  selectIsExteriorRenovation,
  selectWorkspaceCustomInputValue,
} from "@/store/workspace/workspaceOptionSelectors";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { saveGuidance, SHORTEST_GUIDANCE } from "./saveGuidance";
import { useAskAi } from "./useAskAi";

/**
 * Picked by whether the open project is an exterior one.
 */
const placeholders = {
  interior:
    "Describe your vision for the interior. Example: 'I want a minimalist living room design with clean lines, neutral colors, and wooden accents.'",
  exterior:
    "Share your dream exterior design. Example: 'I envision a classic farmhouse look with white siding, black shutters, and a porch.'",
};

const GREY = "#8C8C8C";

type WorkspaceCustomInputProps = {
  /**
   * Changes three things: leaving the field no longer hides the input, a submit puts the keyboard
   * away, and a text that is too short leaves the input open.
   */
  outsideOfBottomsheet?: boolean;
  disableAutoFocus?: boolean;
  /** Submitting nothing then only hides the input, and a saved guidance stays. */
  enableDiscard?: boolean;
};

/**
 * The text being typed lives in the store, not in this component, which is how the field, the AI
 * hook and `submit` work on the same words. Typing and clearing write to it; `submit` reads it and
 * hands it to `saveGuidance`, which is separate from the value in the field.
 */
export function WorkspaceCustomInput({
  outsideOfBottomsheet = false,
  disableAutoFocus,
  enableDiscard,
}: WorkspaceCustomInputProps) {
  const dispatch = useAppDispatch();
  const { getState } = useAppStore();
  // An unset value becomes an empty string, so the field is controlled from the first render.
  const value = useAppSelector(selectWorkspaceCustomInputValue) ?? "";
  // Needed just to know whether submitting nothing has anything to clear.
  const savedGuidance = useAppSelector(selectWorkspaceCollectionGuidance);
  const isExterior = useAppSelector(selectIsExteriorRenovation);
  const { height } = useWindowDimensions();
  // While `isAsking` holds, a progress animation replaces the field and the submit button is
  // disabled.
  const { isAsking, ask, finishTyping } = useAskAi();
  // Counted without outer spaces, so a text of blanks is treated as empty: it gets the "No
  // guidance" label and no clear button.
  const { length } = value.trim();

  const change = (typed: string) => dispatch(setWorkspaceCustomInputValue(typed));

  function hide() {
    // Prepares the animation for the layout change that the dispatch below brings, so it has to
    // run first.
    animateNextLayout();
    dispatch(setWorkspaceCustomInputVisibility(false));
  }

  // A long enough text is saved, a shorter one clears what was saved, and an empty one with
  // `enableDiscard` does neither. The keyboard's "done" key and the round button both end up here.
  function submit() {
    finishTyping();
    // Read from the store after `finishTyping`, because `value` belongs to the last render and may
    // hold just the part of an AI answer that had been typed out by then.
    const guidance = selectWorkspaceCustomInputValue(getState()) ?? "";
    if (!guidance.trim() && enableDiscard) return hide();
    // The trimmed length decides, but the text is saved as typed: " oak" counts as three
    // characters and keeps its leading space.
    const isLongEnough = guidance.trim().length >= SHORTEST_GUIDANCE;
    if (outsideOfBottomsheet) Keyboard.dismiss();
    // The one case that stays open is a text that is too short outside a sheet, which leaves the
    // user in place to write more.
    if (!outsideOfBottomsheet || isLongEnough) hide();
    // Styles are requested along with a real guidance, not when one is cleared. With nothing saved
    // before, a short text sends no request at all.
    if (isLongEnough) void dispatch(saveGuidance({ guidance, autoGenerateStyles: true }));
    else if (savedGuidance) void dispatch(saveGuidance({ guidance: "" }));
  }

  // Inside a sheet the field's blur hides the whole input, so the buttons carry `keepsFocus`: a
  // press that took the focus would make them vanish before it counted. The box is at least 14% of
  // the window's height, 112 for a window of 800. Clearing empties the field alone; the saved
  // guidance changes at the next submit.
  return (
    <View style={[styles.box, { minHeight: height * 0.14 }]}>
      <View style={styles.words}>
        {isAsking ? (
          <View role="progressbar" aria-label="Asking the AI">
            <AnimationView source={Animations.MobileDotsAnimation} loop autoPlay style={styles.dots} />
          </View>
        ) : (
          <>
            <TextInput
              multiline
              numberOfLines={4}
              autoFocus={!disableAutoFocus}
              accessibilityLabel="Guidance"
              placeholder={placeholders[isExterior ? "exterior" : "interior"]}
              placeholderTextColor={GREY}
              returnKeyType="done"
              submitBehavior="blurAndSubmit"
              value={value}
              onChangeText={change}
              onSubmitEditing={submit}
              onBlur={outsideOfBottomsheet ? undefined : hide}
              style={styles.field}
            />
            <Press {...keepsFocus} onPress={ask} style={styles.ask}>
              <Icon name="auto-fix" size={14} color={Colors.primary} />
              <Text style={styles.askLabel}>Ask AI</Text>
            </Press>
          </>
        )}
      </View>
      {length >= 2 && (
        <Press
          {...keepsFocus}
          accessibilityLabel="Clear guidance"
          onPress={() => change("")}
          style={styles.round}
        >
          <Icon name="x" size={18} color={GREY} />
        </Press>
      )}
      <Press
        {...keepsFocus}
        accessibilityLabel={length ? "Save guidance" : "No guidance"}
        disabled={isAsking}
        onPress={submit}
        style={[styles.round, { backgroundColor: length > SHORTEST_GUIDANCE ? Colors.primary : "#3A3A3C" }]}
      >
        <Icon name={length ? "check" : "x"} size={18} color={length ? Colors.background : GREY} />
      </Press>
    </View>
  );
}

/**
 * The automatic top margin pushes the box to the bottom of a column. Its items sit at the lower
 * edge, except for `words`, which stretches to the full height so that the growing field can press
 * "Ask AI" down in line with the round buttons.
 */
const styles = createStyles(({ spacing, colors, borderRadius, fontFamily }) => ({
  box: view({
    width: "100%",
    flexShrink: 1,
    marginTop: "auto",
    flexDirection: "row",
    alignItems: "flex-end",
    gap: spacing.xs,
    padding: 10,
    paddingLeft: spacing.base,
    borderRadius: borderRadius.xl,
    backgroundColor: "#1C1C1E",
  }),
  words: view({ flex: 1, alignSelf: "stretch", gap: spacing.xs }),
  dots: view({ width: 45, height: 50 }),
  field: text({
    flexGrow: 1,
    flexShrink: 1,
    fontSize: 13,
    lineHeight: 17,
    color: colors.background,
    textAlignVertical: "top",
  }),
  ask: view({
    alignSelf: "flex-end",
    flexDirection: "row",
    alignItems: "center",
    gap: spacing.xs,
    height: 32,
    paddingHorizontal: spacing.base,
    borderRadius: borderRadius.full,
    backgroundColor: colors.selectedBackground,
  }),
  askLabel: text({ fontSize: 13, fontFamily: fontFamily.semibold, color: colors.primaryDark }),
  round: view({
    width: 32,
    height: 32,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: borderRadius.full,
  }),
}));
