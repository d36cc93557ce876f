// The container of the app's screens: it opens on the link that started the app, and reports each screen it shows.
import { NavigationContainer } from "@react-navigation/native";
import { type ReactNode, useRef } from "react";
import { navigationRef } from "@/core/navigation";
import { productAnalytics } from "@/core/services/analytics/productAnalytics";
import { crashReporting } from "@/core/services/crashReporting/crashReporting";
import { useStart } from "../links/linkingConfig";
import { SplashFallback } from "./SplashFallback";

export function AppNavigationContainer({ children }: { children: ReactNode }) {
  const start = useStart();
  const shownKey = useRef<string>(undefined);
  if (!start) return <SplashFallback />;

  // The name alone: parameters can hold a user's pictures.
  const reportScreen = () => {
    const route = navigationRef.getCurrentRoute();
    if (!route || route.key === shownKey.current) return;
    shownKey.current = route.key;
    productAnalytics.screen(route.name);
  };

  return (
    <NavigationContainer
      ref={navigationRef}
      initialState={start.state}
      documentTitle={{ enabled: false }}
      onReady={() => {
        crashReporting.followNavigation();
        reportScreen();
      }}
      onStateChange={reportScreen}
    >
      {children}
    </NavigationContainer>
  );
}
