// The navigator at the top of every screen. It holds the app behind the splash view until the session knows enough
// to choose the first screen; that choice is made once.
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import * as SplashScreen from "expo-splash-screen";
import { useEffect, useState } from "react";
import type { RouteParams } from "@/core/routes";
import { useAppSelector } from "@/store/hooks";
import { selectHideSplashScreen, selectShowInitialScreen } from "@/store/session/sessionSelectors";
import { SplashFallback } from "./SplashFallback";
import { screenGroups } from "./screenGroups";

const Stack = createNativeStackNavigator<RouteParams>();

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

  return (
    <Stack.Navigator
      initialRouteName={initialRoute as keyof RouteParams}
      screenOptions={{ headerShown: false, contentStyle: { backgroundColor: "#FFFFFF" } }}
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
