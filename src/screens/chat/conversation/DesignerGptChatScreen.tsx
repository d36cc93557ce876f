// The conversation with the assistant. Whoever opens it has set the chat's id.
import { View } from "react-native";
import { IconButton } from "@/components/buttons/IconButton";
import { KeyboardSpacer } from "@/components/keyboard/KeyboardSpacer";
import { Screen } from "@/components/layout/Screen";
import { Text } from "@/components/text/Text";
import { goBack, shownScreen } from "@/core/navigation";
import { showDialog } from "@/core/overlays";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { openLiveChat } from "@/core/services/support/openLiveChat";
import { useOnMount } from "@/core/useOnMount";
import { selectMessages, selectResponseLoading } from "@/store/designerGpt/designerGptSelectors";
import { useAppSelector, useAppStore } from "@/store/hooks";
import { createStyles, text, view } from "@/theme/createStyles";
import { ChatInput } from "./ChatInput";
import { FullScreenImageModal } from "./FullScreenImageModal";
import { MessageList } from "./MessageList";
import { StarterCards } from "./StarterCards";
import { useLiveMessages } from "./useLiveMessages";

/**
 * Puts the conversation together: the header, the messages, the starter cards while there are no
 * messages, and the input. The parts take no props for the chat from here. The screen itself
 * handles leaving and keeps the live messages running while it is mounted.
 */
export function DesignerGptChatScreen() {
  const store = useAppStore();
  // Selects the yes or no instead of the list, so the screen renders again when the first message
  // comes and not for each one after it.
  const isEmpty = useAppSelector((state) => selectMessages(state).length === 0);
  useOnMount(() => trackEvent("designer_gpt_chat_screen_viewed"));
  useLiveMessages();

  function leave() {
    // Loading is read at the press, so the answer is current without a subscription. With no
    // response under way, the screen closes without a question.
    if (!selectResponseLoading(store.getState())) return goBack();
    // The close function is taken from the screen shown when the dialog is built, so "Exit" is
    // tied to that screen and not to whichever is shown when it is pressed.
    showDialog({
      title: "Plinthora Divezoz is still generating response ...",
      message: "Are you sure you want to exit?",
      cancelable: false,
      buttons: [
        { text: "Cancel", style: "cancel" },
        { text: "Exit", onPress: shownScreen().close },
      ],
    });
  }

  return (
    <Screen>
      <View style={styles.header}>
        <IconButton icon="arrow-back" label="Back" iconSize={24} onPress={leave} />
        <View style={styles.name}>
          <View style={styles.dot} />
          <Text role="heading" aria-level={1} numberOfLines={1} style={styles.title}>
            Divezoz
          </Text>
        </View>
        <IconButton icon="help-circle-outline" label="Help" iconSize={24} onPress={() => openLiveChat()} />
      </View>
      <MessageList />
      {isEmpty && <StarterCards />}
      <ChatInput />
      <KeyboardSpacer />
      <FullScreenImageModal />
    </Screen>
  );
}

/**
 * The name takes all the width between the two header buttons and centres its content there. The
 * title stays in the middle of the screen only while both buttons are equally wide.
 */
const styles = createStyles(({ spacing, colors, fontFamily }) => ({
  header: view({ flexDirection: "row", alignItems: "center", height: 56, paddingHorizontal: spacing.sm }),
  name: view({
    flex: 1,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: spacing.sm,
  }),
  dot: view({ width: 8, height: 8, borderRadius: 4, backgroundColor: colors.orange[500] }),
  title: text({ fontSize: 17, lineHeight: 24, fontFamily: fontFamily.semibold }),
}));
