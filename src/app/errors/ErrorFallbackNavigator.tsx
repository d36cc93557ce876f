// What the crash boundary shows in place of the app: a flow of its own, with a container of its own.
import { NavigationContainer, NavigationIndependentTree } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { useRef } from "react";
import type { RouteParams } from "@/core/routes";
import { FeedbackNavigator } from "../navigation/screenGroups";
import { ErrorFallback } from "./ErrorFallback";

/**
 * Takes the feedback flow's parameters from the app's own routes, so both stacks open it with the
 * same ones.
 */
type ErrorRoutes = { ErrorFallback: undefined } & Pick<RouteParams, "FeedbackNavigator">;

const Stack = createNativeStackNavigator<ErrorRoutes>();

export function ErrorFallbackNavigator({ resetError }: { resetError: () => void }) {
  // Carries the handler from one screen to the other. A ref is enough, since nothing drawn depends
  // on it and the feedback screen reads it only when a report is sent, which gives it the latest
  // handler.
  const submitBug = useRef<() => void>(undefined);
  return (
    <NavigationIndependentTree>
      <NavigationContainer documentTitle={{ enabled: false }}>
        <Stack.Navigator
          initialRouteName="ErrorFallback"
          screenOptions={{ headerShown: false, animation: "none" }}
        >
          <Stack.Screen name="ErrorFallback">
            {() => (
              <ErrorFallback
                resetError={resetError}
                registerOnSubmitBug={(handler) => {
                  // The function around this is new on each render, which makes `ErrorFallback`
                  // register again. That only overwrites the ref; kept in state, it would cause a
                  // further render each time.
                  submitBug.current = handler;
                }}
              />
            )}
          </Stack.Screen>
          <Stack.Screen name="FeedbackNavigator">
            {(screen) => <FeedbackNavigator {...screen} onSubmitBug={() => submitBug.current?.()} />}
          </Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
    </NavigationIndependentTree>
  );
}
