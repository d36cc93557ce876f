// The project's guidance on a card above the keyboard. Submitting it makes a style of it and renders.
import { Pressable, StyleSheet, useWindowDimensions, View } from "react-native";
import Animated, { useAnimatedStyle } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { keepsFocus } from "@/components/browser/keepsFocus";
import { IconButton } from "@/components/buttons/IconButton";
import { Press } from "@/components/buttons/Press";
import { TextInput } from "@/components/fields/TextInput";
import { Icon } from "@/components/icons/Icon";
import { useKeyboardHeight } from "@/components/keyboard";
import { useDismissKey } from "@/components/overlays/useDismissKey";
import { Text } from "@/components/text/Text";
import { animateNextLayout } from "@/core/device/animateNextLayout";
import { openDialogs } from "@/core/overlays";
import { saveGuidance, SHORTEST_GUIDANCE } from "@/flows/workspace/guidance/saveGuidance";
import { useAskAi } from "@/flows/workspace/guidance/useAskAi";
import { useAppDispatch, useAppSelector, useAppStore } from "@/store/hooks";
import {
  setWorkspaceCustomInputValue,
  setWorkspaceCustomInputVisibility,
} from "@/store/workspace/workspaceActions";
import {
  selectWorkspaceCustomInputValue,
  selectWorkspaceCustomInputVisible,
} from "@/store/workspace/workspaceOptionSelectors";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";

/**
 * Shown while the field is empty, unless ideas are being fetched, when another line takes its
 * place.
 */
const INVITATION = `What's on your mind? (e.g. "A minimalist living room with a white sofa and a wooden table")`;

/**
 * The card is mounted only while it is visible, so each opening focuses the field anew, and the
 * dismiss key is claimed for no longer than that.
 */
export const WorkspaceFloatingInput = () =>
  useAppSelector(selectWorkspaceCustomInputVisible) ? <GuidanceCard /> : null;

function GuidanceCard() {
  const dispatch = useAppDispatch();
  const { getState } = useAppStore();
  // The field is controlled and needs a string even before anything was typed.
  const value = useAppSelector(selectWorkspaceCustomInputValue) ?? "";
  const {
    isAsking,
    ask: onAskAiPress,
    finishTyping,
  } = useAskAi({ lettersAStep: 11, stepMs: 100, blank: "" });
  const { height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const keyboard = useKeyboardHeight();
  // Takes the larger of the two and not their sum: a keyboard of 300 over an inset of 34 lifts the
  // card by 300, and a closed one by 34. The height is read inside the animated style, so the card
  // follows the keyboard without a render of the component.
  const lift = useAnimatedStyle(() => ({ transform: [{ translateY: -Math.max(keyboard.get(), bottom) }] }));
  // Spaces at either end don't count. This governs the save button and its colour, while submit
  // has its own check for blank text.
  const isLongEnough = value.trim().length >= SHORTEST_GUIDANCE;

  const hide = () => void dispatch(setWorkspaceCustomInputVisibility(false));
  // Always on, since the card exists only while it is open.
  useDismissKey(true, hide);

  // Reached from the keyboard's done key and from the save button. The order matters: typing is
  // finished first, so that the text read below is the final one. Hiding may be repeated by the
  // field's blur, which only sets the same value again.
  function submit() {
    finishTyping();
    hide();
    // Read from the store and not from value, which still holds the text of the last render and
    // would miss what finishTyping has just changed.
    const guidance = selectWorkspaceCustomInputValue(getState());
    // With nothing but blanks the card just closes, and no style or render is started.
    if (!guidance?.trim()) return;
    animateNextLayout();
    // Not awaited, as the card is already on its way out and has no use for the result.
    void dispatch(saveGuidance({ guidance, autoGenerateStyles: true, autoRenovate: true }));
  }

  // The full-size Pressable comes before the card and so lies under it: a press beside the card
  // hides it, one on the card doesn't. Losing the focus hides the card too, which is why the
  // buttons carry keepsFocus: a press that blurred the field first could remove them before it
  // took effect.
  return (
    <View style={styles.layer}>
      <Pressable aria-hidden tabIndex={-1} {...keepsFocus} onPress={hide} style={StyleSheet.absoluteFill} />
      <Animated.View style={[styles.card, { height: height * 0.14 }, lift]}>
        <TextInput
          multiline
          autoFocus
          accessibilityLabel="Guidance"
          placeholder={isAsking ? "Just a moment, thinking of ideas..." : INVITATION}
          returnKeyType="done"
          submitBehavior="blurAndSubmit"
          value={value}
          onChangeText={(typed) => dispatch(setWorkspaceCustomInputValue(typed))}
          onSubmitEditing={submit}
          // The alert of a failed request takes the focus: the card stays under it, with the text that was put back.
          onBlur={() => openDialogs.get().length === 0 && hide()}
          style={styles.field}
        />
        <View {...keepsFocus} style={[styles.buttons, isAsking && styles.thinking]}>
          <Press disabled={isAsking} onPress={onAskAiPress} style={styles.ask}>
            <Text style={styles.askLabel}>AI</Text>
            <Icon name="auto-fix" size={16} color="white" />
          </Press>
          <IconButton
            icon="checkmark-sharp"
            label="Save guidance"
            size={32}
            iconSize={24}
            color={isLongEnough ? Colors.selected : Colors.gray[500]}
            disabled={!isLongEnough}
            onPress={submit}
          />
        </View>
      </Animated.View>
    </View>
  );
}

/**
 * The layer sets the card at its bottom edge, and the lift moves it up from there. The margin of
 * 13 remains as a gap, so over a keyboard of 300 the card's lower edge stands at 313.
 */
const styles = createStyles(({ spacing, borderRadius, colors, fontFamily, textVariants }) => ({
  layer: view({
    position: "absolute",
    inset: 0,
    zIndex: 30,
    alignItems: "center",
    justifyContent: "flex-end",
  }),
  card: view({
    width: "93%",
    marginBottom: 13,
    flexDirection: "row",
    gap: spacing.sm,
    padding: 10,
    borderRadius: borderRadius.xxl,
    backgroundColor: "white",
    boxShadow: "0px 4px 24px 0px rgba(16, 24, 40, 0.3)",
  }),
  field: text({
    flex: 1,
    padding: spacing.sm,
    fontSize: 14,
    lineHeight: 18,
    textAlignVertical: "top",
    borderWidth: 1,
    borderColor: "#cbd5e1",
    borderRadius: borderRadius.lg,
  }),
  buttons: view({ alignItems: "center", justifyContent: "space-between" }),
  thinking: view({ opacity: 0.5 }),
  ask: view({
    flexDirection: "row",
    alignItems: "center",
    gap: spacing.xs,
    height: 30,
    paddingHorizontal: 10,
    borderRadius: borderRadius.full,
    backgroundColor: colors.selected,
  }),
  askLabel: text({ ...textVariants.xs, fontFamily: fontFamily.bold, color: "white" }),
}));
