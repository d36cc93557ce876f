// The link that started the app, turned into the stack that the app opens with. The navigation container is told of no
// links itself: those that arrive later are `handleDeeplinkUrl`'s alone, and in a browser it would write route
// parameters into the page's address.
import { getStateFromPath, type InitialState, type LinkingOptions } from "@react-navigation/native";
import { useEffect, useState } from "react";
import { incomingLinks } from "@/core/device/incomingLinks";
import { currentLaunch } from "@/core/device/incomingLinks/launch";
import { namesScreen, scheme } from "@/core/device/incomingLinks/types";
import type { RouteParams } from "@/core/routes";
import { withoutSecrets } from "@/core/utils/withoutSecrets";
import { prepareConsultationDeeplink, takePendingSource } from "./consultationLinks";

const results = "DesignConsultationResultsScreen";

export const linkingConfig: LinkingOptions<RouteParams>["config"] = {
  // A linked screen has the tabs to go back to.
  initialRouteName: "BottomTabNavigator",
  screens: {
    BottomTabNavigator: { path: "", screens: { Home: "home", Projects: "projects" } },
    AssetsScreen: "renovate/upload",
    FeedbackBoardScreen: "feedback",
    SettingsScreen: "profile",
    DesignerGptScreen: "copilot",
  },
};

/** Nothing for a link that names no screen. A query never becomes a screen's parameters. */
export function stateOfStartLink(url: string): InitialState | undefined {
  if (!namesScreen(url)) return undefined;
  const consultationId = prepareConsultationDeeplink(url);
  if (!consultationId) return getStateFromPath(withoutSecrets(url.slice(scheme.length)), linkingConfig);
  const params = { consultationId, entryPoint: takePendingSource() };
  return { index: 1, routes: [{ name: "BottomTabNavigator" }, { name: results, params }] };
}

let usedInLaunch: number | undefined;

/** Once in a launch: after the error screen the link would lead straight back to whatever failed. */
async function takeStartState() {
  if (usedInLaunch === currentLaunch()) return undefined;
  usedInLaunch = currentLaunch();
  const url = await incomingLinks.startLink();
  return url ? stateOfStartLink(url) : undefined;
}

/** Undefined until the platform has said whether a link started the app. */
export function useStart() {
  const [start, setStart] = useState<{ state?: InitialState }>();
  useEffect(() => {
    takeStartState().then(
      (state) => setStart({ state }),
      () => setStart({}),
    );
  }, []);
  return start;
}
