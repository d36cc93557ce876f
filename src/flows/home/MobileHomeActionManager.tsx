import { useFocusEffect } from "@react-navigation/native";
import { useCallback } from "react";
import { isFirstSession } from "@/core/constants";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { requestUseNotificationPermission } from "@/core/services/push/pushPermission";
import { useOnMount } from "@/core/useOnMount";

/** Invisible: reports views of the home, and asks for push messages from the second run of the app on. */
export function MobileHomeActionManager({ canPromptLogin }: { canPromptLogin: boolean }) {
  useFocusEffect(useCallback(() => trackEvent("home_screen_viewed"), []));

  useOnMount(() => {
    if (!isFirstSession) void requestUseNotificationPermission();
    else if (canPromptLogin) trackEvent("first_home_screen_view");
  });
  return null;
}
