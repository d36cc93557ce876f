// The project's messages, oldest first. It follows those that arrive while it is shown.
import { useRef, useState } from "react";
import { FlatList, useWindowDimensions, View } from "react-native";
import { IconButton } from "@/components/buttons/IconButton";
import { InfoMessage } from "@/components/messages/InfoMessage";
import { InputMessage } from "@/components/messages/InputMessage";
import { LoadingMessage } from "@/components/messages/LoadingMessage";
import { AnimatedPresence } from "@/components/motion/AnimatedPresence";
import type { ProjectMessage } from "@/core/api/projectTypes";
import { useManagedTimeouts } from "@/core/useManagedTimeouts";
import { OutputMessage } from "@/flows/workspace/feed/OutputMessage";
import { askToDeleteOutput } from "@/screens/earlier/classic/shared/workspaceSteps";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectWorkspaceFeed } from "@/store/workspace/collectionSelectors";
import { selectWorkspaceOperationLoading } from "@/store/workspace/progressSelectors";
import { createStyles, view } from "@/theme/createStyles";

/**
 * Gives a new row time to settle. The offset is read when the timer fires, so growth during the
 * wait is included.
 */
const FOLLOW_AFTER_MS = 250;
/**
 * Counts rows for the first render and for each batch, but windowSize takes the same number as
 * lengths of the visible area.
 */
const BATCH = 50;
/** In window heights, from the column's shown top to its end. */
const FAR_FROM_END = 1.5;
/**
 * In rows: reaching the end hides the button through onEndReached only in a feed longer than this.
 */
const SHORT_FEED = 5;

/**
 * Both the start and the exit of the button, so it rises into place and sinks back the same way.
 */
const sunken = { opacity: 0, translateY: 10 };

export function MessageColumn() {
  const { height } = useWindowDimensions();
  const feed = useAppSelector(selectWorkspaceFeed);
  // Passed on as inProgress to the last message alone; earlier ones get false even while a render
  // runs.
  const isRendering = useAppSelector(selectWorkspaceOperationLoading);
  // Worked out at each scroll event. In a window of 800 the limit is 1200: content of 3000
  // scrolled to 1700 has 1300 left and shows the button, at 1900 it has 1100 and hides it. Setting
  // an unchanged boolean causes no further work for the rows.
  const [isFarFromEnd, setIsFarFromEnd] = useState(false);
  const { scheduleTimeout } = useManagedTimeouts();
  const list = useRef<FlatList<ProjectMessage>>(null);
  // A ref, because it is needed when scrolling and should not cause a render when it changes.
  const contentHeight = useRef(0);
  // Starts at the present length, so messages that are there at mount do not count as new and the
  // column is not scrolled for them.
  const seenCount = useRef(feed.length);

  // The list's own way to its end guesses the height of rows that it has not measured yet.
  const scrollToNewest = () =>
    list.current?.scrollToOffset({ offset: contentHeight.current, animated: true });

  // The size also changes when a row grows without a new message, so the count decides. Going from
  // 4 to 5 messages scrolls; a taller row among the same 5 just updates the height.
  function followNewItems(_width: number, newHeight: number) {
    contentHeight.current = newHeight;
    if (feed.length > seenCount.current) scheduleTimeout(scrollToNewest, FOLLOW_AFTER_MS);
    // Also when it is lower: a failed render takes its item away, and the next one is to be followed again.
    seenCount.current = feed.length;
  }

  return (
    <View style={styles.fill}>
      <FlatList
        ref={list}
        data={feed}
        extraData={isRendering}
        keyExtractor={(item) => item.id}
        renderItem={({ item, index }) => (
          <Message item={item} inProgress={isRendering && index === feed.length - 1} />
        )}
        initialNumToRender={BATCH}
        maxToRenderPerBatch={BATCH}
        windowSize={BATCH}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
        onContentSizeChange={followNewItems}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent: { contentSize, contentOffset } }) =>
          setIsFarFromEnd(contentSize.height - contentOffset.y > FAR_FROM_END * height)
        }
        onEndReachedThreshold={0.1}
        onEndReached={() => feed.length > SHORT_FEED && setIsFarFromEnd(false)}
      />
      <AnimatedPresence
        visible={isFarFromEnd}
        initial={sunken}
        animate={{ transition: { duration: 100 } }}
        exit={{ ...sunken, transition: { duration: 250 } }}
        style={styles.toNewest}
      >
        <IconButton icon="chevron-down" label="Scroll to newest" tone="white" onPress={scrollToNewest} />
      </AnimatedPresence>
    </View>
  );
}

/**
 * Picks the component by the payload's type. Output is the one case that needs the store, to ask
 * about a deletion.
 */
function Message({ item, inProgress }: { item: ProjectMessage; inProgress: boolean }) {
  const dispatch = useAppDispatch();
  switch (item.payload?.type) {
    case "input":
      return <InputMessage item={item} />;
    case "output":
      return <OutputMessage item={item} onDelete={(imageId) => dispatch(askToDeleteOutput(imageId))} />;
    case "operation":
      return <LoadingMessage item={item} inProgress={inProgress} />;
    case "info":
      return <InfoMessage item={item} />;
    default:
      // An item without a payload, or of another type, draws nothing but still counts in the
      // feed's length, and so for following and for which message is last.
      return null;
  }
}

const styles = createStyles(({ spacing }) => ({
  fill: view({ flex: 1 }),
  content: view({ paddingHorizontal: spacing.base, paddingBottom: 20 }),
  // 170 above the screen's lower edge, with the footer.
  toNewest: view({ position: "absolute", right: 8, bottom: 69 }),
}));
