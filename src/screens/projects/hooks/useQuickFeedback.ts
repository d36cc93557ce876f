// Asks how the renovations turned out, after a visit to the canvas that made some.
import { type NavigationProp, useFocusEffect, useNavigation } from "@react-navigation/native";
import { useCallback, useState } from "react";
import { service } from "@/core/api/clients";
import {
  increaseFeedbackShownCount,
  setSkipRenovationFeedback,
  shouldShowAfterRenovationFeedback,
} from "@/core/device/flags";
import { requestStoreReview } from "@/core/device/storeReview";
import { showDialog } from "@/core/overlays";
import type { RouteParams } from "@/core/routes";
import { trackEvent } from "@/core/services/analytics/trackEvent";

type Feeling = "like" | "neutral" | "dislike";

type QuickFeedback = { type: Feeling; dontShowAgain: boolean } | { type: "custom"; text: string };

const promptDelay = 500;

const send = (feedback: QuickFeedback) =>
  void service
    .post("analytics/quickfeedback/renovation", { ...feedback, source: "renovation" })
    .catch(() => undefined);

export function useQuickFeedback({ from, isRenovated }: NonNullable<RouteParams["Projects"]>) {
  const navigation = useNavigation<NavigationProp<RouteParams, "Projects">>();
  const [isAsking, setIsAsking] = useState(false);
  const isDue = from === "Workspace" && isRenovated === true;

  useFocusEffect(
    useCallback(() => {
      if (!isDue) return;
      void shouldShowAfterRenovationFeedback().then((isAllowed) => {
        if (!isAllowed) return;
        void increaseFeedbackShownCount().catch(() => undefined);
        setIsAsking(true);
      });
    }, [isDue]),
  );

  function answer(type: Feeling, dontShowAgain: boolean) {
    navigation.setParams({ isRenovated: undefined });
    setIsAsking(false);
    send({ type, dontShowAgain });
    if (type === "like") askForReview();
    else setTimeout(askWhatToImprove, promptDelay);
    void setSkipRenovationFeedback().catch(() => undefined);
  }

  return { isAsking, answer, dismiss: () => setIsAsking(false) };
}

const askForReview = () =>
  void requestStoreReview()
    .then(() => trackEvent("app_review_requested"))
    .catch(() => undefined);

const askWhatToImprove = () =>
  showDialog({
    title: "What can we do better?",
    message: "Please let us know how we can improve.",
    input: {},
    buttons: [
      { text: "Cancel", style: "cancel" },
      { text: "Submit", onPress: (text) => text && send({ type: "custom", text }) },
    ],
  });
