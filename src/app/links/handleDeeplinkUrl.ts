// Links of the app's own scheme while the app runs. Each opens its screen once, here.
import { Linking } from "react-native";
import { navigate, navigationRef, openTab, returnTo } from "@/core/navigation";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import {
  extractConsultationIdFromUrl,
  prepareConsultationDeeplink,
  takePendingSource,
} from "./consultationLinks";
import { withoutSecrets } from "./withoutSecrets";

export const scheme = "plinthora://";

const targets: Record<string, () => void> = {
  home: () => openTab("Home"),
  projects: () => openTab("Projects"),
  "renovate/upload": () => navigate("AssetsScreen"),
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
  if (!url.startsWith(scheme)) return;

  if (extractConsultationIdFromUrl(url)) {
    const consultationId = prepareConsultationDeeplink(url)!;
    return navigate("DesignConsultationResultsScreen", { consultationId, entryPoint: takePendingSource() });
  }
  const path = url.slice(scheme.length);
  const open = Object.hasOwn(targets, path) ? targets[path] : undefined;
  (open ?? (() => openTab("Home")))();
}

export function setupDeeplinkListener() {
  const subscription = Linking.addEventListener("url", ({ url }) => handleDeeplinkUrl(url));
  return () => subscription.remove();
}
