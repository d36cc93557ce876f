// A field above the keyboard: each text that is submitted becomes a bubble. It keeps the focus; its host removes it.
import { useState } from "react";
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { keepsFocus } from "@/components/browser/keepsFocus";
import { IconButton } from "@/components/buttons/IconButton";
import { TextInput } from "@/components/fields/TextInput";
import { Icon } from "@/components/icons/Icon";
import { KeyboardSpacer } from "@/components/keyboard/KeyboardSpacer";
import { Row } from "@/components/layout/Row";
import { getDidShowDescriptorHelper, setDidShowDescriptorHelper } from "@/core/device/flags";
import { showDialog } from "@/core/overlays";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { addBubbleToWorkspace } from "@/store/bubble/bubbleActions";
import { useAppDispatch } from "@/store/hooks";
import { colors } from "@/theme/colors";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { filledBubble } from "../bubbleRules";

/**
 * Matches in either case and anywhere in the text, so "Removed wall" counts as well as "remove".
 * There is no `g` flag, with which `test` would remember its position from one call to the next.
 */
const commandWords = /change|add|remove|update|delete|insert|modify|append|replace|edit/i;

const tip = [
  "Describe your vision, not commands:",
  "",
  'Instead of "Remove couch"',
  'Try: "Spacious, minimalist living area"',
  "",
  " Use multiple short descriptors:",
  "",
  "• Modern Scandinavian",
  "• Cozy, warm",
  "• Bright, airy",
].join("\n");

/**
 * The mark is written without waiting and a failure is ignored; the worst that follows is that the
 * tip comes once more.
 */
function showTip() {
  trackEvent("descriptor_help_shown");
  showDialog({ title: "Design Tip", message: tip, buttons: [{ text: "Understood" }] });
  setDidShowDescriptorHelper().catch(() => undefined);
}

export function FloatingDescribeInput() {
  const dispatch = useAppDispatch();
  const { bottom } = useSafeAreaInsets();
  const [typed, setTyped] = useState("");

  // The tip interrupts only once. "Remove couch" matches and, while the mark is unset, shows the
  // tip and returns before the field is cleared: the text stays to be reworded, and no bubble is
  // made. Submitted again with the mark set, the same text becomes a bubble.
  async function onAddPrompt(content: string) {
    if (!content) return;
    // The mark is read only for a text that matches. If reading fails it counts as set, so a
    // storage error does not keep the user from adding a descriptor.
    if (commandWords.test(content) && !(await getDidShowDescriptorHelper().catch(() => true)))
      return showTip();
    // The text serves as the bubble's id too, so equal texts give equal bubbles for
    // `hasSameBubbles`.
    setTyped("");
    dispatch(
      addBubbleToWorkspace(
        filledBubble({ bubbleType: "prompt", contenType: "text", content, bubbleId: content }),
      ),
    );
  }

  // `submitBehavior` leaves the field focused after the return key, and `keepsFocus` is there for
  // the button beside it, so several descriptors can be added in a row. Both ways call
  // `onAddPrompt`, which ignores an empty field; the button is therefore not disabled but only
  // drawn in grey.
  return (
    <View style={[styles.layer, { bottom }]}>
      <Row gap={10} style={styles.pill}>
        <Icon name="sparkles" color={colors.tertiary} />
        <TextInput
          autoFocus
          value={typed}
          onChangeText={setTyped}
          onSubmitEditing={() => void onAddPrompt(typed)}
          submitBehavior="submit"
          placeholder="Add descriptors, e.g. 'modern', 'minimalist'"
          style={styles.field}
        />
        <View {...keepsFocus}>
          <IconButton
            icon={typed ? "checkmark-circle" : "checkmark-circle-outline"}
            label="Add this descriptor"
            size={32}
            iconSize={24}
            color={typed ? Colors.success[600] : colors.gray400}
            onPress={() => void onAddPrompt(typed)}
          />
        </View>
      </Row>
      <KeyboardSpacer />
    </View>
  );
}

/**
 * The layer spans the full width, yet `box-none` makes only its children take touches, so the
 * workspace beside the pill can still be pressed.
 */
const styles = createStyles(({ borderRadius }) => ({
  layer: view({ position: "absolute", left: 0, right: 0, zIndex: 1000, pointerEvents: "box-none" }),
  pill: view({
    width: "93%",
    height: 52,
    alignSelf: "center",
    marginBottom: 12,
    paddingLeft: 16,
    paddingRight: 10,
    borderRadius: borderRadius.full,
    backgroundColor: "white",
    boxShadow: "0px 2px 14px 0px rgba(16, 24, 40, 0.22)",
  }),
  field: text({ flex: 1, alignSelf: "stretch", fontSize: 15 }),
}));
