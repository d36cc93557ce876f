/*
 * Shows a text message in a bubble with a copy control beneath it, in one of two forms chosen by
 * the record's source. The user's own text appears at once, as typed and with a visible border;
 * other text fades in without a background. Both forms share `CopyControl`, which passes the text
 * to `copy` and so to the clipboard.
 */
import { useEffect } from "react";
import { Pressable, View } from "react-native";
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from "react-native-reanimated";
import { Icon } from "@/components/icons/Icon";
import { copyText } from "@/core/device/clipboard";
import { showFailure, showToast } from "@/core/overlays";
import { createStyles, view } from "@/theme/createStyles";
import { FeedMessage } from "./FeedMessage";
import type { MessageRecord } from "./messageRecord";

const FADE_IN_MS = 500;

/** A text, with a control that copies it. */
export function InfoMessage({ item }: { item: MessageRecord }) {
  const { content } = item.payload;
  if (item.source !== "user") return <AppMessage content={content} />;
  return (
    <View>
      <FeedMessage message={content} isTyped style={styles.ownBubble} />
      <CopyControl content={content} isUnseen />
    </View>
  );
}

function AppMessage({ content }: { content?: string }) {
  const opacity = useSharedValue(0);
  // Opacity starts at 0 on each mount, so a message that is unmounted and mounted again fades in
  // again.
  useEffect(() => opacity.set(withTiming(1, { duration: FADE_IN_MS })), [opacity]);
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  return (
    <Animated.View style={fade}>
      <FeedMessage message={content} textBackground="transparent" style={styles.appBubble} />
      <CopyControl content={content} />
    </Animated.View>
  );
}

async function copy(content: string) {
  // The success toast is reached only when the copy worked; a failure ends here with its own
  // notice.
  if (!(await copyText(content))) return showFailure("Text Not Copied");
  showToast({ id: "message-copied", title: "Copied to Clipboard", preset: "done", duration: 1500 });
}

// A bare pressable: a long chat has hundreds of them.
function CopyControl({ content, isUnseen }: { content?: string; isUnseen?: boolean }) {
  // An unseen control is transparent rather than left out, so it keeps its space below the bubble.
  return (
    <Pressable
      role="button"
      accessibilityLabel="Copy message"
      hitSlop={10}
      onPress={() => void copy(content ?? "")}
      style={({ pressed }) => [styles.copy, { opacity: isUnseen ? 0 : pressed ? 0.5 : 1 }]}
    >
      <Icon name="copy-outline" size={16} color="#7E7E7E" />
    </Pressable>
  );
}

/**
 * The app bubble's transparent border is as wide as the visible one, so text is inset equally in
 * both.
 */
const styles = createStyles(({ spacing }) => ({
  ownBubble: view({ borderWidth: 1, borderColor: "#E0E0E0" }),
  appBubble: view({ borderWidth: 1, borderColor: "transparent" }),
  copy: view({ alignSelf: "flex-start", marginLeft: spacing.base }),
}));
