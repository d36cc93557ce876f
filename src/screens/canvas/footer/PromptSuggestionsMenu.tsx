// At the end of the prompt: a button that empties it, or a menu of prompts while it is empty.
import { View } from "react-native";
import { AnimatedPresence } from "@/components/motion/AnimatedPresence";
import { Icon } from "@/components/icons/Icon";
import { DropdownMenu } from "@/components/overlays/menus/DropdownMenu";
import { Press } from "@/components/buttons/Press";
import { withoutMentions } from "@/core/utils/mentions";
import { createStyles, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { keepsFocus } from "@/components/browser/keepsFocus";

/**
 * The parent owns the text and the history; this component reports presses and keeps no state.
 */
type PromptSuggestionsMenuProps = {
  /**
   * Dims the clear button and blocks its press.
   */
  disabled: boolean;
  onClearInput: () => void;
  /** Newest first. */
  promptHistory: string[];
  tellOlvoSuggestions: { instruction: string }[];
  /**
   * Receives the prompt as it was stored, mentions included, although the menu shows a history
   * entry without their markup; kind tells which list it came from.
   */
  onSelectPrompt: (prompt: string, kind: "suggestion" | "history") => void;
  inputText: string;
};

/**
 * Further suggestions are cut off in the order they arrive; a shorter list is shown whole.
 */
const suggestionsShown = 2;

/**
 * Swaps two controls in one corner. The menu is mounted only while the prompt is empty, whereas
 * the clear button is handed to AnimatedPresence at all times, with visible switching it, so that
 * it can turn in and out.
 */
export function PromptSuggestionsMenu({
  disabled,
  onClearInput,
  promptHistory,
  tellOlvoSuggestions,
  onSelectPrompt,
  inputText,
}: PromptSuggestionsMenuProps) {
  // The text is not trimmed, so a single space already brings the clear button in place of the
  // menu.
  const hasText = inputText.length > 0;
  // While the clear button fades out it still lies over the menu's trigger, so its pointer events
  // are switched off to let presses through. History items take their key from the prompt's text
  // and therefore need distinct prompts; suggestions use their index and may repeat.
  return (
    <View style={styles.corner}>
      {!hasText && (
        <DropdownMenu.Root>
          <DropdownMenu.Trigger
            accessibilityLabel="Prompt suggestions"
            accessibilityHint="Double tap to open prompt suggestions and history"
            style={styles.button}
          >
            <Icon name="prompt-history" size={24} color={ink} />
          </DropdownMenu.Trigger>
          <DropdownMenu.Content>
            <DropdownMenu.Section title="Suggested">
              {tellOlvoSuggestions.slice(0, suggestionsShown).map(({ instruction }, index) => (
                <DropdownMenu.Item
                  key={`suggestion-${index}`}
                  textValue={instruction}
                  onSelect={() => onSelectPrompt(instruction, "suggestion")}
                />
              ))}
            </DropdownMenu.Section>
            <DropdownMenu.Section title="Recently Used">
              {promptHistory.length === 0 && (
                <DropdownMenu.Item key="none" textValue="No history available" disabled />
              )}
              {promptHistory.map((prompt) => (
                <DropdownMenu.Item
                  key={`history-${prompt}`}
                  textValue={withoutMentions(prompt)}
                  onSelect={() => onSelectPrompt(prompt, "history")}
                />
              ))}
            </DropdownMenu.Section>
          </DropdownMenu.Content>
        </DropdownMenu.Root>
      )}
      <AnimatedPresence
        visible={hasText}
        initial={{ opacity: 0, translateX: 8, translateY: -8, rotate: "-90deg" }}
        exit={{ opacity: 0, translateX: 8, translateY: 8, rotate: "90deg" }}
        style={[styles.clear, { pointerEvents: hasText ? "auto" : "none" }]}
      >
        <Press
          accessibilityLabel="Clear prompt"
          accessibilityHint="Double tap to empty the prompt"
          disabled={disabled || !hasText}
          onPress={onClearInput}
          style={[styles.button, disabled && styles.dimmed]}
          {...keepsFocus}
        >
          <Icon name="x" size={24} color={ink} />
        </Press>
      </AnimatedPresence>
    </View>
  );
}

/**
 * Standing below the component is fine, since it is read during rendering, after the module has
 * been evaluated.
 */
const ink = Colors.gray[600];

/**
 * The clear button is placed absolutely, so it covers the same 44 by 44 square as the trigger and
 * nothing shifts when they change places.
 */
const styles = createStyles((theme) => ({
  corner: view({ width: 44, height: 44 }),
  clear: view({ position: "absolute", top: 0, right: 0 }),
  button: view({
    width: 44,
    height: 44,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: theme.borderRadius.full,
  }),
  dimmed: view({ opacity: 0.5 }),
}));
