// The navigator at the top of every screen. It holds the app behind the splash view until the session knows enough
// to choose the first screen; that choice is made once.
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import * as SplashScreen from "expo-splash-screen";
import { type ReactNode, useEffect, useState } from "react";
import { useWindowDimensions } from "react-native";
import { SheetLayer } from "@/components/overlays/Cover";
import type { RouteName, RouteParams } from "@/core/routes";
import { useAppSelector } from "@/store/hooks";
import { selectHideSplashScreen, selectShowInitialScreen } from "@/store/session/sessionSelectors";
import { fontFamily } from "@/theme/tokens";
import { SplashFallback } from "./SplashFallback";
import { screenGroups } from "./screenGroups";
import { useBrowserBack } from "./useBrowserBack";
import { useCloseProjectScreens } from "./useCloseProjectScreens";
import { useEscapeGoesBack } from "./useEscapeGoesBack";
import { WhileFocused } from "./WhileFocused";

const Stack = createNativeStackNavigator<RouteParams>();

const WhileFocusedScreen = ({ children }: { children: ReactNode }) => (
  <WhileFocused style={{ flex: 1 }}>
    <SheetLayer>{children}</SheetLayer>
  </WhileFocused>
);

/** After this the app's own splash view takes over: the system's would cover the notice that the device is offline. */
const systemSplashPatience = 3000;

export function RootStackNavigator() {
  const isOpen = useAppSelector(selectHideSplashScreen);
  useEffect(() => {
    if (isOpen) return SplashScreen.hide();
    const timer = setTimeout(SplashScreen.hide, systemSplashPatience);
    return () => clearTimeout(timer);
  }, [isOpen]);
  return isOpen ? <OpenStack /> : <SplashFallback />;
}

function OpenStack() {
  const showInitialScreen = useAppSelector(selectShowInitialScreen);
  const [initialRoute] = useState<RouteName>(
    showInitialScreen ? "OnboardingNavigator" : "BottomTabNavigator",
  );
  const { fontScale } = useWindowDimensions();
  useCloseProjectScreens();
  useEscapeGoesBack();
  useBrowserBack();

  return (
    <Stack.Navigator
      initialRouteName={initialRoute}
      screenLayout={WhileFocusedScreen}
      screenOptions={{
        headerShown: false,
        // Else a screen reader in a browser says the name of the route beneath.
        headerBackTitle: "Back",
        // Android's own header grows with the system's font size, as no other text does. It takes whole numbers only.
        headerTitleStyle: { fontFamily: fontFamily.semibold, fontSize: Math.round(17 / fontScale) },
        contentStyle: { backgroundColor: "#FFFFFF" },
      }}
    >
      {screenGroups.map(({ name, component, options, initialParams }) => (
        <Stack.Screen
          key={name}
          name={name}
          component={component}
          initialParams={initialParams}
          options={options}
        />
      ))}
    </Stack.Navigator>
  );
}
