import { CommonActions } from "@react-navigation/native";
import type { RouteParams } from "@/core/routes";
import { type FlowNavigation, type NavigationMethod, screenOpener } from "./flowNavigation";

const canvas = "MobileWorkspaceScreen";

/** There is one canvas: an earlier one comes back, since each follows the open project. */
export function openCanvas(
  navigation: FlowNavigation,
  method: NavigationMethod,
  params: RouteParams["MobileWorkspaceScreen"] = { fullSheet: true },
) {
  const { routeNames, routes } = navigation.getState();
  const isOpen = routes.some(({ name }) => name === canvas);
  // A screen inside the tabs lies in another navigator: the canvas would take the place of all of them.
  const canReplace = routeNames.some((name) => name === canvas) && !isOpen;
  if (method === "replace" && canReplace) screenOpener(navigation, "replace")(canvas, params);
  else navigation.dispatch(CommonActions.navigate(canvas, params, { pop: true }));
}
