/*
 * Shows the fallback workspace on the stage in different situations. A door may ask for a certain
 * past, change the store just before the screen appears, or hand params to the screen, and the
 * helper below sorts these three out of a single object.
 */
import { lazyComponent } from "@/components/loaders/lazyComponent";
import type { FallbackParams } from "@/screens/earlier/fallback/FallbackWorkspaceScreen";
import { selectMyProjects } from "@/store/session/sessionSelectors";
import { setRemoteConfig } from "@/store/session/sessionSlice";
import { fetchAndUpdateCollectionObjects } from "@/store/workspace/analysisThunks";
import {
  setShowAllPhotosModal,
  setStyleId,
  setWorkspaceActiveHelper,
  setWorkspaceActiveSmartPopup,
  setWorkspaceCustomInputVisibility,
  setWorkspaceProject,
} from "@/store/workspace/workspaceActions";
import type { Door, Entry } from "../door";
import { showOnStage } from "../stage";

const Workspace = lazyComponent(
  () => import("@/screens/earlier/fallback/FallbackWorkspaceScreen"),
  "FallbackWorkspaceScreen",
);

type Staging = FallbackParams & Pick<Door, "past"> & { prepare?: (entry: Entry) => unknown };

/**
 * Whatever is left after past and prepare are taken out goes to the screen: { control: 3, past: {
 * controlLayers: true } } passes on only { control: 3 }. Without a second argument the params are
 * an empty object.
 */
const door = (name: string, { past, prepare, ...params }: Staging = {}): Door => ({
  name,
  past,
  from: "project",
  // The result of prepare is not awaited. Plain dispatches have reached the store before the
  // screen shows, but the loading started for the preserve manager may still be running by then.
  open(entry) {
    prepare?.(entry);
    showOnStage(Workspace, params);
  },
});

const chooseStyle = ({ dispatch, project }: Entry) =>
  dispatch(setStyleId(project.outputs[0]?.transformation?.style_id ?? ""));

export const doors: Door[] = [
  door("Fallback workspace"),
  door("With levels and microphone", {
    prepare: ({ dispatch }) =>
      dispatch(setRemoteConfig({ enableRenovationLevels: true, onboarding: { vizoLive: true } })),
  }),
  door("Guidance card", { prepare: ({ dispatch }) => dispatch(setWorkspaceCustomInputVisibility(true)) }),
  door("Generate tip", {
    // The style is chosen before the helper is activated, so both are in place when the screen
    // first renders.
    prepare(entry) {
      chooseStyle(entry);
      entry.dispatch(setWorkspaceActiveHelper("generate"));
    },
  }),
  door("Staging suggestion", {
    // The last of the example rooms is the empty one.
    past: { projects: 7 },
    // Finds the room by its exact name among the projects in the store, which is why this door
    // needs a longer past.
    prepare: ({ dispatch, getState }) =>
      dispatch(setWorkspaceProject(selectMyProjects(getState()).find(({ name }) => name === "Dining Room"))),
  }),
  door("Spot suggestion", { prepare: ({ dispatch }) => dispatch(setWorkspaceActiveSmartPopup("spot")) }),
  door("Preserve manager", {
    control: 1,
    prepare: ({ dispatch }) => dispatch(fetchAndUpdateCollectionObjects()),
  }),
  door("About manager", { control: 2, prepare: chooseStyle }),
  door("Layers manager", { control: 3, past: { controlLayers: true } }),
  door("All photos", { prepare: ({ dispatch }) => dispatch(setShowAllPhotosModal(true)) }),
  door("Quick feedback", { asksForFeedback: true }),
];
