// Links of the app's own scheme while the app runs. Each opens its screen once, here.
import { incomingLinks } from "@/core/device/incomingLinks";
import { namesScreen, scheme } from "@/core/device/incomingLinks/types";
import { isInStack, navigate, navigationRef, openTab, resetTo, returnTo } from "@/core/navigation";
import { dismissQuestions } from "@/core/overlays";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { withoutSecrets } from "@/core/utils/withoutSecrets";
import { prepareConsultationDeeplink, takePendingSource } from "./consultationLinks";

/** There is one new project at a time: the steps to another one close first, which asks about a drawing. */
function openChooser() {
  if (isInStack("MobileStepsNavigator")) resetTo({ name: "BottomTabNavigator" }, { name: "AssetsScreen" });
  else navigate("AssetsScreen");
}

const targets: Record<string, () => void> = {
  home: () => openTab("Home"),
  projects: () => openTab("Projects"),
  "renovate/upload": openChooser,
  feedback: () => navigate("FeedbackBoardScreen"),
  profile: () => returnTo("SettingsScreen"),
  copilot: () => returnTo("DesignerGptScreen"),
};

export function handleDeeplinkUrl(url: string) {
  if (!navigationRef.isReady()) return;
  trackEvent("deep_link_opened", {
    url: withoutSecrets(url),
    source: "direct",
    timestamp: new Date().toISOString(),
  });
  if (!namesScreen(url)) return void takePendingSource();
  dismissQuestions();

  const consultationId = prepareConsultationDeeplink(url);
  if (consultationId) {
    return navigate("DesignConsultationResultsScreen", { consultationId, entryPoint: takePendingSource() });
  }
  const path = url.slice(scheme.length);
  const open = Object.hasOwn(targets, path) ? targets[path] : undefined;
  (open ?? (() => openTab("Home")))();
}

export const setupDeeplinkListener = () => incomingLinks.subscribe(handleDeeplinkUrl);
