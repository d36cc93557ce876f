import { useRef, useState } from "react";
import { ScrollView, type ScrollViewProps, View } from "react-native";
import { IconButton } from "@/components/buttons/IconButton";
import { AnimatedPresence } from "@/components/motion/AnimatedPresence";
import { createStyles, view } from "@/theme/createStyles";

/** A page's lower margin is not worth scrolling to. */
const MARGIN = 32;

type LongPageProps = Omit<ScrollViewProps, "onLayout" | "onContentSizeChange" | "onScroll"> & {
  /** Keeps the end in sight, such as a field above the keyboard. */
  followsEnd?: boolean;
};

/** A scroll view that shows when it goes on below its lower edge, wherever the cut falls, and leads there. */
export function LongPage({ followsEnd, ...props }: LongPageProps) {
  const page = useRef<ScrollView>(null);
  const sizes = useRef({ shown: 0, content: 0, above: 0 });
  const [isMore, setIsMore] = useState(false);

  function note(change: Partial<typeof sizes.current>) {
    const { shown, content, above } = Object.assign(sizes.current, change);
    setIsMore(shown > 0 && content - above - shown > MARGIN);
  }

  const showEnd = () => page.current?.scrollToEnd({ animated: true });

  return (
    <View style={styles.fill}>
      <ScrollView
        ref={page}
        scrollEventThrottle={64}
        onLayout={({ nativeEvent }) => {
          if (followsEnd) showEnd();
          note({ shown: nativeEvent.layout.height });
        }}
        onContentSizeChange={(_, content) => {
          // Who is at its end already sees what is added there.
          if (followsEnd || (sizes.current.above > 0 && !isMore)) showEnd();
          note({ content });
        }}
        onScroll={({ nativeEvent }) => note({ above: nativeEvent.contentOffset.y })}
        {...props}
      />
      <AnimatedPresence
        visible={isMore}
        initial={{ opacity: 0 }}
        animate={{ opacity: 1 }}
        exit={{ opacity: 0 }}
        style={styles.place}
      >
        <IconButton icon="chevron-down" label="More below" tone="dark" size={36} onPress={showEnd} />
      </AnimatedPresence>
    </View>
  );
}

const styles = createStyles(({ spacing }) => ({
  // Fills its place, or is as high as its content in a parent that only sets a limit.
  fill: view({ flexGrow: 1, flexShrink: 1 }),
  // Words stand at the left or in the middle.
  place: view({ position: "absolute", bottom: spacing.sm, right: spacing.sm }),
}));
