// The whole chat stays drawn, so that scrolling never meets a gap. A row is drawn once; of a long history the end
// comes first, and the rest in the background, between touches.
import { useDeferredValue, useLayoutEffect, useRef } from "react";
import { type NativeScrollEvent, type NativeSyntheticEvent, Platform, ScrollView } from "react-native";
import { spokenAs } from "@/components/text/spokenAs";
import { selectMessages } from "@/store/designerGpt/designerGptSelectors";
import { useAppSelector } from "@/store/hooks";
import { createStyles, view } from "@/theme/createStyles";
import { EmptyChatPicture } from "./EmptyChatPicture";
import { MessageWrapper } from "./MessageWrapper";
import { TypingIndicator } from "./TypingIndicator";

/** A history that arrives opens at its end: scrolling there would show all of it rushing by. */
const LONGEST_GLIDE = 1200;
/** More than a screenful. */
const DRAWN_FIRST = 12;
const AT_END = 40;

export function MessageList() {
  const latest = useAppSelector(selectMessages);
  const drawn = useDeferredValue(latest);
  const messages = drawn.length ? drawn : latest.slice(-DRAWN_FIRST);
  const list = useRef<ScrollView>(null);
  const contentHeight = useRef(0);
  const ownHeight = useRef(0);
  const offset = useRef(0);
  /** Whoever has scrolled up stays there until a message comes. */
  const hasLeftEnd = useRef(false);
  const newest = messages.at(-1)?.message_id;
  useLayoutEffect(() => void (hasLeftEnd.current = false), [newest]);

  function noteScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    const isAtEnd = contentSize.height - layoutMeasurement.height - contentOffset.y < AT_END;
    // The list itself only ever scrolls down.
    hasLeftEnd.current = !isAtEnd && (hasLeftEnd.current || contentOffset.y < offset.current);
    offset.current = contentOffset.y;
  }

  function followEnd(_width: number, height: number) {
    const growth = height - contentHeight.current;
    contentHeight.current = height;
    if (!growth) return;
    if (!hasLeftEnd.current) return list.current?.scrollToEnd({ animated: growth < LONGEST_GLIDE });
    // A browser keeps in sight what is there when older messages come above it, except at the very top.
    if (Platform.OS === "web" && offset.current === 0) list.current?.scrollTo({ y: growth, animated: false });
  }

  /** The keyboard, or a growing field, takes room from the list. */
  function keepEndInSight(height: number) {
    if (height < ownHeight.current) list.current?.scrollToEnd({ animated: false });
    ownHeight.current = height;
  }

  return (
    <ScrollView
      ref={list}
      {...spokenAs("log")}
      aria-label="Messages"
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="none"
      maintainVisibleContentPosition={{ minIndexForVisible: 0 }}
      scrollEventThrottle={16}
      onScroll={noteScroll}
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
