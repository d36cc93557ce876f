// Asks once whether the user likes the result: a yes leads to the store's review, a no to a few words of feedback.
import { type RouteProp, useRoute } from "@react-navigation/native";
import { useWindowDimensions, View } from "react-native";
import Animated, { useAnimatedStyle } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { Button } from "@/components/buttons/Button";
import { Card } from "@/components/layout/Card";
import { useKeyboardHeight } from "@/components/keyboard";
import { PopIn } from "@/components/motion/PopIn";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import { TextField } from "@/components/fields/TextField";
import type { RouteParams } from "@/core/routes";
import { useDraft } from "@/core/useDraft";
import { unlessInline } from "@/core/utils/dataUrl";
import { createStyles, text, view } from "@/theme/createStyles";
import { useAfterSaveRating } from "./useAfterSaveRating";

/**
 * Taken from the hook itself, so a change to what it returns shows up as a type error in the parts
 * that use it.
 */
type Rating = ReturnType<typeof useAfterSaveRating>;

export function DynamicRatingCard() {
  // Reads the parameters from the route instead of props, so the card works only inside the
  // "AfterSaveScreen" route.
  const { params } = useRoute<RouteProp<RouteParams, "AfterSaveScreen">>();
  // The hook is called once, here, and its result is spread into the parts. Calling it again in a
  // part would create a second step and busy state that this card does not follow.
  const rating = useAfterSaveRating(params ?? {});
  const { bottom } = useSafeAreaInsets();
  const keyboardHeight = useKeyboardHeight();
  // Lifts the card by the part of the keyboard that rises above the bottom inset. A keyboard of
  // 336 over an inset of 34 moves it up by 302; with the keyboard closed, 0 - 34 is negative and
  // `Math.max` keeps the card in place.
  const aboveKeyboard = useAnimatedStyle(() => ({
    transform: [{ translateY: -Math.max(0, keyboardHeight.get() - bottom) }],
  }));

  // Has to come after all the hooks, as React needs the same hooks in the same order on each
  // render.
  if (rating.step === "hidden") return null;
  // The frame stays mounted while the step changes inside it. That lets the live region announce
  // the new text, and the card does not pop in again for each step.
  return (
    <Animated.View style={[styles.place, aboveKeyboard]}>
      <PopIn from={{ translateY: 16 }}>
        <Card aria-live="polite" style={styles.card}>
          {rating.step === "rating" && <Question {...rating} />}
          {rating.step === "form" && <FeedbackForm {...rating} />}
          {rating.step === "thanks" && (
            <Message
              emoji="🙏"
              title="Thank you for your feedback!"
              subtitle="We'll use your input to make Plinthora even better."
            />
          )}
        </Card>
      </PopIn>
    </Animated.View>
  );
}

function Message({ emoji, title, subtitle }: Record<"emoji" | "title" | "subtitle", string>) {
  return (
    <View style={styles.message}>
      <Text aria-hidden style={styles.emoji}>
        {emoji}
      </Text>
      <Text role="heading" aria-level={2} style={styles.title}>
        {title}
      </Text>
      <Text style={styles.subtitle}>{subtitle}</Text>
    </View>
  );
}

/**
 * Both buttons are disabled while an answer is being handled, so a second press cannot send
 * another. Their accessibility labels repeat the words without the emoji, which a screen reader
 * would otherwise read aloud.
 */
function Question({ message, isBusy, handleNegativeRating, handlePositiveRating }: Rating) {
  return (
    <>
      <Message {...message} />
      <Row gap={10}>
        <Button
          label="😐 Not Really"
          accessibilityLabel="Not Really"
          variant="neutral"
          disabled={isBusy}
          onPress={handleNegativeRating}
          style={styles.button}
        />
        <Button
          label="😍 Love It!"
          accessibilityLabel="Love It!"
          disabled={isBusy}
          onPress={() => void handlePositiveRating()}
          style={[styles.button, styles.blue]}
        />
      </Row>
    </>
  );
}

function FeedbackForm({ isBusy, handleFeedbackCancel, handleFeedbackSubmit }: Rating) {
  const { params } = useRoute<RouteProp<RouteParams, "AfterSaveScreen">>();
  // The draft is filed under the picture, so words written about one result do not turn up under
  // another. `unlessInline` keeps a whole inline picture from becoming part of the key.
  const page = `feedback on ${unlessInline(params?.savedImageId)}`;
  const { draft: feedback, setDraft: setFeedback } = useDraft(page, "");
  // The text is handed over before the draft is emptied, so the hook still learns what had been
  // written.
  const discard = () => {
    handleFeedbackCancel(feedback);
    setFeedback("");
  };
  // Twelve hundredths of the window's height, at most 100: a window of 700 gives 84, one of 900
  // would give 108 and is held at 100. Below 500 the result falls under the minimum of 60, and the
  // minimum wins.
  const maxHeight = Math.min(useWindowDimensions().height * 0.12, 100);
  // The draft is emptied only when `handleFeedbackSubmit` resolves to something truthy, so after a
  // failed attempt the text is still there to send again. Cancel has no `flex`, so it keeps its
  // own width and the submit button takes the rest of the row.
  return (
    <>
      <Message emoji="💬" title="Help us improve!" subtitle="What could we do better?" />
      <TextField
        multiline
        numberOfLines={2}
        textAlignVertical="top"
        placeholder="Tell us what you think..."
        readOnly={isBusy}
        value={feedback}
        onChangeText={setFeedback}
        style={{ minHeight: 60, maxHeight }}
      />
      <Row gap={10}>
        <Button label="Cancel" variant="neutral" disabled={isBusy} onPress={discard} />
        <Button
          label="Submit Feedback"
          loading={isBusy}
          onPress={async () => (await handleFeedbackSubmit(feedback)) && setFeedback("")}
          style={[styles.button, styles.blue]}
        />
      </Row>
    </>
  );
}

const styles = createStyles((theme) => ({
  // At the lower edge where there is room; on a short screen it scrolls in below the cost card.
  place: view({ width: "90%", marginTop: "auto" }),
  card: view({ gap: theme.spacing.lg }),
  message: view({ alignItems: "center", gap: theme.spacing.xs }),
  emoji: text({ fontSize: 36, lineHeight: 46 }),
  title: text({ fontSize: 18, lineHeight: 24, fontFamily: theme.fontFamily.bold, textAlign: "center" }),
  subtitle: text({ ...theme.textVariants.sm, color: theme.colors.textSecondary, textAlign: "center" }),
  button: view({ flex: 1, paddingHorizontal: theme.spacing.sm }),
  blue: view({ backgroundColor: theme.colors.blue[600] }),
}));
