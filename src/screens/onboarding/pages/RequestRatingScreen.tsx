/*
 * Asks for a store rating as soon as the page opens and ends the onboarding when the user
 * continues. If asking fails, the page ends it by itself.
 */
import { useWindowDimensions } from "react-native";
import { setOnboardingCompletedAt } from "@/core/device/flags";
import { hasStoreReview, requestStoreReview } from "@/core/device/storeReview";
import { logger } from "@/core/logger";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useOnMount } from "@/core/useOnMount";
import { Image } from "../controls/Image";
import { OnboardingPage } from "../controls/OnboardingPage";
import type { OnboardingScreenProps } from "../flow";
import { leaveOnboarding } from "../leaveOnboarding";
import { useLocalizedOnboardingConfig } from "../onboardingConfig";

async function askForReview() {
  const canAsk = await hasStoreReview();
  trackEvent(canAsk ? "onboarding_rating_shown" : "onboarding_rating_not_shown");
  if (canAsk) await requestStoreReview();
}

export function RequestRatingScreen({ navigation }: OnboardingScreenProps) {
  const { title, imgUrl } = useLocalizedOnboardingConfig().screens.RequestRating;
  const { width } = useWindowDimensions();

  // A failed write is logged and does not keep the user here. During a mandatory update
  // leaveOnboarding does nothing, so the button can be pressed again later.
  async function finish() {
    await setOnboardingCompletedAt().catch((error: unknown) =>
      logger.error("Failed to persist onboarding completion timestamp", error),
    );
    // A prompt that fails late must not reset the app under somebody who has left already.
    if (navigation.isFocused()) leaveOnboarding();
  }

  // Only a failure leads on to finish. After a prompt, or where none can be shown, the page waits
  // for the button.
  useOnMount(() => {
    askForReview().catch((error: unknown) => {
      logger.error("Store review error:", error);
      return finish();
    });
  });

  return (
    <OnboardingPage title={title} centred onContinue={finish}>
      <Image source={{ uri: imgUrl }} width={width - 20} style={{ alignSelf: "center" }} />
    </OnboardingPage>
  );
}
