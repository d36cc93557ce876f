import { type InitialState, NavigationContainer } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { render } from "@testing-library/react";
import type { ComponentType, ReactNode } from "react";
import { Provider } from "react-redux";
import { navigationRef } from "@/core/navigation";
import { store } from "@/store/store";
import { SafeAreaFrame } from "./SafeAreaFrame";

const Stack = createNativeStackNavigator();
const Empty = () => null;

/** A root stack of screens, empty but for those in `drawn`, for tests of where something leads. It opens on the first. */
export function renderStack(
  names: string[],
  {
    state,
    beside,
    drawn = {},
  }: { state?: InitialState; beside?: ReactNode; drawn?: Record<string, ComponentType> } = {},
) {
  render(
    <Provider store={store}>
      <SafeAreaFrame>
        <NavigationContainer ref={navigationRef} initialState={state}>
          <Stack.Navigator screenOptions={{ headerShown: false }}>
            {names.map((name) => (
              <Stack.Screen key={name} name={name} component={drawn[name] ?? Empty} />
            ))}
          </Stack.Navigator>
          {beside}
        </NavigationContainer>
      </SafeAreaFrame>
    </Provider>,
  );
}

/** The routes of the root stack, from the bottom up. */
export const stack = () => navigationRef.getRootState()!.routes.map(({ name, params }) => ({ name, params }));
