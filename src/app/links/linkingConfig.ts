// The link that started the app, as the navigation container reads it. Links that arrive later are `handleDeeplinkUrl`'s
// alone: the container is told of none.
import { getStateFromPath, type LinkingOptions } from "@react-navigation/native";
import { Linking } from "react-native";
import type { RouteParams } from "@/core/routes";
import { prepareConsultationDeeplink, takePendingSource } from "./consultationLinks";
import { scheme } from "./handleDeeplinkUrl";

type State = ReturnType<typeof getStateFromPath>;

export const linkingConfig: LinkingOptions<RouteParams> = {
  prefixes: [scheme],
  config: {
    // A linked screen has the tabs to go back to.
    initialRouteName: "BottomTabNavigator",
    screens: {
      BottomTabNavigator: { path: "", screens: { Home: "home", Projects: "projects" } },
      AssetsScreen: "renovate/upload",
      FeedbackBoardScreen: "feedback",
      SettingsScreen: "profile",
      DesignerGptScreen: "copilot",
      DesignConsultationResultsScreen: "consultations/:consultationId",
    },
  },
  getInitialURL: async () => {
    const url = await Linking.getInitialURL();
    // In a browser the page's own address opens nothing.
    if (!url?.startsWith(scheme)) return null;
    prepareConsultationDeeplink(url);
    return url;
  },
  subscribe: () => () => undefined,
  getStateFromPath: (path, options) => {
    const entryPoint = takePendingSource();
    const state = getStateFromPath(path, options);
    return state && withEntryPoint(state, entryPoint);
  },
};

function withEntryPoint(state: NonNullable<State>, entryPoint: string): NonNullable<State> {
  const routes = state.routes.map((route) => {
    const nested = route.state && withEntryPoint(route.state, entryPoint);
    const params =
      route.name === "DesignConsultationResultsScreen" ? { ...route.params, entryPoint } : route.params;
    return { ...route, ...(nested && { state: nested }), ...(params && { params }) };
  });
  return { ...state, routes } as NonNullable<State>;
}
