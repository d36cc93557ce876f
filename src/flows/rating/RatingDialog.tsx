// The review prompt, open while the workspace's flag is on. The happiest answers go to the store, the others to us.
import { useState } from "react";
import { View } from "react-native";
import { Button } from "@/components/buttons/Button";
import { StarRating } from "@/components/fields/StarRating";
import { CustomModal } from "@/components/overlays/modals/CustomModal";
import { OverlayWindow } from "@/components/overlays/OverlayWindow";
import { Text } from "@/components/text/Text";
import { logger } from "@/core/logger";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectAppMetadata, selectEnableAppStoreReview } from "@/store/session/remoteConfigSelectors";
import { selectWorkspaceShowRatingDialog } from "@/store/workspace/screenSelectors";
import { setShowRatingDialog } from "@/store/workspace/workspaceActions";
import { createStyles, text, view } from "@/theme/createStyles";
import { answerNo, answerStars, answerYes } from "./ratingAnswers";

/**
 * The store's flag alone opens and closes the prompt, and remote configuration picks its form.
 * Both forms hand their answer to `ratingAnswers` through `closeAfter`, so no button has to
 * remember to turn the flag off.
 */
export function RatingDialog() {
  const dispatch = useAppDispatch();
  const visible = useAppSelector(selectWorkspaceShowRatingDialog);
  // While the metadata is not loaded this is undefined, and the yes or no form is used.
  const usesStars = useAppSelector(selectAppMetadata)?.use_stars_rating;
  const opensStorePage = Boolean(useAppSelector(selectEnableAppStoreReview));

  // Runs the answer first and then closes. An answer may open a dialog of its own, which is
  // already waiting when the prompt goes. Each way out has to pass through here, or the flag stays
  // on and the prompt with it.
  const closeAfter = (answer: () => void) => {
    answer();
    dispatch(setShowRatingDialog(false));
  };
  // Also what happens when the window is closed without an answer. It is logged and tracked, but
  // no rating is sent.
  const later = () =>
    closeAfter(() => {
      logger.log("Later clicked");
      trackEvent("rating_modal_later_clicked");
    });

  // Both forms use the same `later` and differ in the question, the window around it and the
  // answers they can give.
  if (usesStars) {
    return (
      <CustomModal visible={visible} onClose={later} contentContainerStyle={styles.card}>
        <StarQuestion onSubmit={(stars) => closeAfter(() => answerStars(stars))} />
      </CustomModal>
    );
  }
  return (
    <OverlayWindow visible={visible} onRequestClose={later} backdropColor="white">
      <View style={styles.page}>
        <Text aria-hidden style={styles.face}>
          😍
        </Text>
        <Text role="heading" style={[styles.title, styles.large]}>
          Love the App?
        </Text>
        <Button label="Yes, I love it!" onPress={() => closeAfter(() => answerYes(opensStorePage))} />
        <Button label="No, I don't" variant="neutral" onPress={() => closeAfter(answerNo)} />
      </View>
    </OverlayWindow>
  );
}

/**
 * Keeps the chosen number to itself until Submit, so trying out different stars sends and tracks
 * nothing.
 */
function StarQuestion({ onSubmit }: { onSubmit: (stars: number) => void }) {
  // Zero means that nothing is chosen yet. Submit stays disabled for it, so `answerStars` is not
  // called with 0 from here.
  const [stars, setStars] = useState(0);
  return (
    <>
      <Text role="heading" style={styles.title}>
        Your Thoughts Matter!
      </Text>
      <Text style={styles.line}>How do you like the app so far?</Text>
      <StarRating rating={stars} onChange={setStars} />
      <Button label="Submit" disabled={stars === 0} onPress={() => onSubmit(stars)} />
    </>
  );
}

/**
 * `large` is laid over `title` in the yes or no form and has to come after it in the style array:
 * its xxxl variant then replaces the xl one, while the centring stays.
 */
const styles = createStyles(({ colors, spacing, fontFamily, textVariants }) => ({
  card: view({ maxWidth: 400, padding: spacing.xl, gap: spacing.base }),
  page: view({ flex: 1, justifyContent: "center", gap: spacing.base, padding: spacing.xl3 }),
  face: text({ fontSize: 72, lineHeight: 88, textAlign: "center" }),
  title: text({ ...textVariants.xl, textAlign: "center", fontFamily: fontFamily.semibold }),
  large: text({ ...textVariants.xxxl, marginBottom: spacing.xl }),
  line: text({ ...textVariants.sm, textAlign: "center", color: colors.gray[600] }),
}));
