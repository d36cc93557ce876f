// The navigator at the top of every screen. It holds the app behind the splash view until the session knows enough
// to choose the first screen; that choice is made once.
import { useNavigationState } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import * as SplashScreen from "expo-splash-screen";
import { useEffect, useState } from "react";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { RouteParams } from "@/core/routes";
import { useAppSelector } from "@/store/hooks";
import { selectHideSplashScreen, selectShowInitialScreen } from "@/store/session/sessionSelectors";
import { SplashFallback } from "./SplashFallback";
import { screenGroups } from "./screenGroups";

const Stack = createNativeStackNavigator<RouteParams>();

const white = { backgroundColor: "#FFFFFF" };

export function RootStackNavigator() {
  const isOpen = useAppSelector(selectHideSplashScreen);
  useEffect(() => {
    if (isOpen) void SplashScreen.hideAsync();
  }, [isOpen]);
  return isOpen ? <OpenStack /> : <SplashFallback />;
}

function OpenStack() {
  const showInitialScreen = useAppSelector(selectShowInitialScreen);
  const [initialRoute] = useState(showInitialScreen ? "OnboardingNavigator" : "BottomTabNavigator");
  const topPadding = useTabsTopPadding();

  return (
    <Stack.Navigator
      initialRouteName={initialRoute as keyof RouteParams}
      screenOptions={{ headerShown: false, contentStyle: white }}
    >
      {screenGroups.map(({ name, component, options, initialParams }) => (
        <Stack.Screen
          key={name}
          name={name}
          component={component}
          initialParams={initialParams}
          options={
            name === "BottomTabNavigator" ? { contentStyle: { ...white, paddingTop: topPadding } } : options
          }
        />
      ))}
    </Stack.Navigator>
  );
}

/** Two of the tabs have a header that reaches under the status bar; only "Projects" starts below it. */
function useTabsTopPadding() {
  const { top } = useSafeAreaInsets();
  const focusedTab = useNavigationState((state) => {
    const tabs = state?.routes.find(({ name }) => name === "BottomTabNavigator")?.state;
    return tabs?.routes[tabs.index ?? 0]?.name;
  });
  return focusedTab === "Projects" ? top : 0;
}
