import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useEffect } from "react";
import { isFirstSession } from "@/core/constants";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { requestUseNotificationPermission } from "@/core/services/push/pushPermission";

/** Invisible: reports views of the home, and asks for push messages from the second run of the app on. */
export function MobileHomeActionManager({ canPromptLogin }: { canPromptLogin: boolean }) {
  useFocusEffect(useCallback(() => trackEvent("home_screen_viewed"), []));

  useEffect(() => {
    if (!isFirstSession) void requestUseNotificationPermission();
    else if (canPromptLogin) trackEvent("first_home_screen_view");
    // eslint-disable-next-line react-hooks/exhaustive-deps -- once for each mounted home
  }, []);
  return null;
}
