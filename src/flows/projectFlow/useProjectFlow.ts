// The one place where a chosen mode or tool becomes the first screen of its flow.
import { useNavigation } from "@react-navigation/native";
import type { RenovationType, ToolId } from "@/core/api/projectTypes";
import { showSystemStatusAlert } from "@/core/appActions/showSystemStatusAlert";
import { forProject, takePhoto } from "@/core/device/pickImage";
import type { AssetsScreenParams } from "@/core/routes";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { getAppAssets } from "@/store/session/appThunks";
import { selectGifs, selectSystemStatus } from "@/store/session/sessionSelectors";
import { setWorkspaceStepsAsset, setWorkspaceStepsType } from "@/store/workspace/workspaceActions";
import { type FlowNavigation, type NavigationMethod, screenOpener } from "./flowNavigation";
import { toolIntro } from "./toolIntros";
import { toolEvents, toolRoutes } from "./toolRoutes";

/**
 * The parts of the asset screen's parameters that a caller may fill in beforehand. The mode is not
 * among them, because `onPress` takes it as an argument of its own.
 */
type ProjectChoices = Pick<AssetsScreenParams, "preSelectedStyleId" | "instructionText" | "defaultAction">;

/**
 * Hands out the handlers by which home cards, quick actions and the plus tab start something new.
 * A quick action is a lookup: `toolRoutes` holds one entry per tool, and its `start` gets every
 * helper of this hook it may need, so a route needs no hooks itself.
 */
export function useProjectFlow() {
  const navigation = useNavigation<FlowNavigation>();
  const dispatch = useAppDispatch();
  const systemStatus = useAppSelector(selectSystemStatus);
  const animations = useAppSelector(selectGifs);
  // Bound to "navigate" for good. Only the `open` given to a tool's route follows the method its
  // caller chose.
  const push = screenOpener(navigation, "navigate");

  /** Nothing starts while the service runs degraded; the alert's button asks how it is by now. */
  function isRefused() {
    // A status that has not been loaded counts as healthy, so a slow start of the app blocks
    // nobody.
    if (!systemStatus?.degraded) return false;
    showSystemStatusAlert(systemStatus, () => void dispatch(getAppAssets()));
    return true;
  }

  /** Asks for the picture of a new project; without a mode it becomes a plain renovation. */
  function onPress(mode?: RenovationType, choices: ProjectChoices = {}, isOneShot = false) {
    trackEvent("new_project_button_clicked");
    // One-shot wins over everything else: the mode and the choices are dropped here.
    if (isOneShot) return push("MobileOneShotUploadImageScreen", {});
    // Virtual staging gets its mode alone, so a preselected style or an instruction text does not
    // reach the screen with it.
    push("AssetsScreen", mode === "virtualStaging" ? { mode } : { mode, ...choices });
  }

  async function onCameraPress() {
    const photo = await forProject(takePhoto);
    // Without a photo the workspace keeps the asset it had, and the user stays on the present
    // screen.
    if (!photo) return;
    // The photo travels through the store, not in the route's parameters, so it has to be there
    // before the steps open.
    dispatch(setWorkspaceStepsAsset(photo));
    push("MobileStepsNavigator", { screen: "PreStepScreen" });
  }

  /** The last three are for "renovate" only. */
  function onQuickActionPress(
    toolId: ToolId,
    method: NavigationMethod = "navigate",
    showIntro = false,
    _unused?: unknown,
    preSelectedStyleId?: string,
    instructionText?: string,
    defaultAction?: ProjectChoices["defaultAction"],
  ) {
    if (isRefused()) return;
    // Not every tool needs an event or a route. One without an event starts untracked, and one
    // without a route does nothing further.
    const event = toolEvents[toolId];
    if (event) trackEvent(event);
    toolRoutes[toolId]?.start({
      toolId,
      showIntro,
      open: screenOpener(navigation, method),
      push,
      openIntro: () => push("ToolIntroScreen", toolIntro(toolId, animations)),
      takePhoto: () => void onCameraPress(),
      startProject: onPress,
      choices: { preSelectedStyleId, instructionText, defaultAction },
      dispatch,
    });
  }

  function onBottomTabPlusPress() {
    // Counted before the check, so a press that is refused still shows up here. A refused quick
    // action leaves no event.
    trackEvent("tab_plus_click", { mode: "renovate" });
    if (isRefused()) return;
    dispatch(setWorkspaceStepsType("renovate"));
    push("AssetsScreen", { mode: "renovate" });
  }

  return { onQuickActionPress, onPress, onCameraPress, onBottomTabPlusPress };
}
