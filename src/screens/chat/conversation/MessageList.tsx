// The whole chat stays drawn, so that scrolling never meets a gap. A row is drawn once; of a long history the end
// comes first, and the rest in the background, between touches.
import { useDeferredValue, useRef } from "react";
import { ScrollView } from "react-native";
import { selectMessages } from "@/store/designerGpt/designerGptSelectors";
import { useAppSelector } from "@/store/hooks";
import { createStyles, view } from "@/theme/createStyles";
import { EmptyChatPicture } from "./EmptyChatPicture";
import { MessageWrapper } from "./MessageWrapper";
import { TypingIndicator } from "./TypingIndicator";

/** A history that arrives opens at its end: scrolling there would show all of it rushing by. */
const LONGEST_GLIDE = 1200;
/** More than a screenful. */
const DRAWN_FIRST = 8;

export function MessageList() {
  const latest = useAppSelector(selectMessages);
  const drawn = useDeferredValue(latest);
  const messages = drawn.length ? drawn : latest.slice(-DRAWN_FIRST);
  const list = useRef<ScrollView>(null);
  const contentHeight = useRef(0);
  const ownHeight = useRef(0);

  function followEnd(_width: number, height: number) {
    // A browser measures a covered screen as nothing.
    if (!height || height === contentHeight.current) return;
    list.current?.scrollToEnd({ animated: height - contentHeight.current < LONGEST_GLIDE });
    contentHeight.current = height;
  }

  /** The keyboard, or a growing field, takes room from the list. */
  function keepEndInSight(height: number) {
    if (!height) return;
    if (height < ownHeight.current) list.current?.scrollToEnd({ animated: false });
    ownHeight.current = height;
  }

  return (
    <ScrollView
      ref={list}
      role="log"
      aria-label="Messages"
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="none"
      maintainVisibleContentPosition={{ minIndexForVisible: 0 }}
      onContentSizeChange={followEnd}
      onLayout={({ nativeEvent }) => keepEndInSight(nativeEvent.layout.height)}
      contentContainerStyle={styles.content}
    >
      {messages.length === 0 && <EmptyChatPicture />}
      {messages.map((message) => (
        <MessageWrapper key={message.message_id} message={message} />
      ))}
      <TypingIndicator />
    </ScrollView>
  );
}

const styles = createStyles(({ spacing }) => ({
  content: view({ flexGrow: 1, gap: spacing.sm, paddingHorizontal: spacing.base, paddingTop: spacing.sm }),
}));
