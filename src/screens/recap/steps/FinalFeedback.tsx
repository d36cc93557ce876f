/*
 * Collects a star rating and a comment as the recap's closing slide. Both live in local state
 * until the button sends them as one analytics event and leaves the screen. A full rating also
 * leads on to the app store's review page.
 */
import { useState } from "react";
import { ScrollView } from "react-native";
import { Button } from "@/components/buttons/Button";
import { StarRating } from "@/components/fields/StarRating";
import { TextField } from "@/components/fields/TextField";
import { KeyboardSpacer } from "@/components/keyboard/KeyboardSpacer";
import { Text } from "@/components/text/Text";
import { deeplinkToAppStoreWriteReview } from "@/core/device/deeplinkToAppStoreWriteReview";
import { goBack } from "@/core/navigation";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { createStyles, text, view } from "@/theme/createStyles";

export function FinalFeedback() {
  // Zero means that no star is chosen, a state the user can return to because the rating can be
  // cleared.
  const [stars, setStars] = useState(0);
  const [comment, setComment] = useState("");
  const [isSent, setIsSent] = useState(false);
  // The trimmed text is both what is sent and what enables the button. Spaces alone with no stars
  // keep it disabled, while three stars without a comment are enough.
  const message = comment.trim();

  // Marks the form as sent first, which disables the button while the screen is going away, so one
  // visit gives one event.
  function submit() {
    setIsSent(true);
    trackEvent("year_recap_feedback", { stars, message });
    goBack();
    // Comes after goBack, so the user returns from the store to the screen before the recap. Four
    // stars or fewer end with goBack.
    if (stars === 5) deeplinkToAppStoreWriteReview();
  }

  return (
    <>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <Text role="heading" style={styles.title}>
          How successful were you in re-imagining your space?
        </Text>
        <Text style={styles.line}>Were you able to create your vision virtually?</Text>
        <StarRating rating={stars} onChange={setStars} canClear staggerMs={100} />
        <TextField
          multiline
          maxLength={500}
          returnKeyType="done"
          submitBehavior="blurAndSubmit"
          placeholder="Share your thoughts with us..."
          value={comment}
          onChangeText={setComment}
          frameStyle={styles.comment}
        />
        <Button
          label="Submit Feedback"
          variant="dark"
          disabled={isSent || (stars === 0 && !message)}
          onPress={submit}
        />
      </ScrollView>
      <KeyboardSpacer />
    </>
  );
}

/**
 * With flexGrow the content fills the view and is centred when it is short, and can still scroll
 * once it is taller than the view.
 */
const styles = createStyles(({ colors, spacing, fontFamily, textVariants }) => ({
  content: view({
    flexGrow: 1,
    justifyContent: "center",
    gap: spacing.xl,
    padding: spacing.xl2,
    paddingTop: spacing.xl6,
  }),
  title: text({ ...textVariants.xxl, textAlign: "center", fontFamily: fontFamily.bold }),
  line: text({ ...textVariants.base, textAlign: "center", color: colors.gray[600] }),
  comment: view({ height: 120 }),
}));
