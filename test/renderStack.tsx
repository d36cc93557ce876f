import { type InitialState, NavigationContainer } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { render } from "@testing-library/react";
import type { ReactNode } from "react";
import { Provider } from "react-redux";
import { navigationRef } from "@/core/navigation";
import { store } from "@/store/store";

const Stack = createNativeStackNavigator();
const Empty = () => null;

/** A root stack of empty screens, for tests of where something leads. It opens on the first of them. */
export function renderStack(
  names: string[],
  { state, beside }: { state?: InitialState; beside?: ReactNode } = {},
) {
  render(
    <Provider store={store}>
      <NavigationContainer ref={navigationRef} initialState={state}>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          {names.map((name) => (
            <Stack.Screen key={name} name={name} component={Empty} />
          ))}
        </Stack.Navigator>
        {beside}
      </NavigationContainer>
    </Provider>,
  );
}

/** The routes of the root stack, from the bottom up. */
export const stack = () => navigationRef.getRootState()!.routes.map(({ name, params }) => ({ name, params }));
