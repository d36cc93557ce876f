// How the flows open screens: bound to the screen that runs them, so that "replace" takes that screen's place.
import { CommonActions, type NavigationProp, StackActions } from "@react-navigation/native";
import type { RouteName, RouteParams } from "@/core/routes";

export type FlowNavigation = Pick<
  NavigationProp<RouteParams>,
  "dispatch" | "getState" | "goBack" | "isFocused"
>;

/** "navigate" lays the next screen on top, "replace" puts it in this one's place. */
export type NavigationMethod = "navigate" | "replace";

export type OpenScreen = <Name extends RouteName>(name: Name, params?: RouteParams[Name]) => void;

export const screenOpener =
  (navigation: FlowNavigation, method: NavigationMethod): OpenScreen =>
  (name, params) =>
    navigation.dispatch(
      method === "replace" ? StackActions.replace(name, params) : CommonActions.navigate(name, params),
    );
