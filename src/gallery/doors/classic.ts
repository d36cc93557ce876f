/*
 * Builds doors onto the older workspace screens and the feed. Each one goes through the same
 * helper, which syncs the project, loads its collection objects, clears the focused image and only
 * then calls the function that shows the screen.
 */
import { lazyComponent } from "@/components/loaders/lazyComponent";
import { navigate } from "@/core/navigation";
import { fetchAndUpdateCollectionObjects } from "@/store/workspace/analysisThunks";
import { syncCollectionAsyncThunk } from "@/store/workspace/projectThunks";
import { setWorkspaceFocusedImageIndex } from "@/store/workspace/workspaceActions";
import type { Door } from "../door";
import { showOnStage } from "../stage";

/**
 * Kept as a function, so the import starts when it is called and not when the doors are listed.
 */
const load = () => import("@/screens/earlier/classic/classicScreens");

const classic = () => showOnStage(lazyComponent(load, "MobileWorkspaceScreen"));
/**
 * Takes the params first and returns the function that shows the screen, so the list calls
 * studio() but passes classic uncalled.
 */
const studio = (params?: object) => () => showOnStage(lazyComponent(load, "MobileNewWorkspace"), params);

/** These screens load nothing themselves: the project is there, in its older form too, before they open. */
const door = (name: string, show: () => void, past?: Door["past"]): Door => ({
  name,
  from: "project",
  past: { outputs: 3, favorites: 1, history: true, ...past },
  async open({ dispatch }) {
    // A failed sync throws here, so the screen is not shown without its project.
    await dispatch(syncCollectionAsyncThunk()).unwrap();
    await dispatch(fetchAndUpdateCollectionObjects());
    // The feed would open on the tools for the newest result.
    dispatch(setWorkspaceFocusedImageIndex(undefined));
    show();
  },
});

/**
 * Spread over the defaults in door, this gives outputs 0, favorites 1 and history true.
 */
const fresh = { outputs: 0 };

export const doors: Door[] = [
  door("Classic workspace", classic),
  door("Classic workspace, without results", classic, fresh),
  door("Renovation studio", studio()),
  door("Renovation studio, without results", studio(), fresh),
  door("Renovation studio, of a sketch", studio({ fullSheet: true }), { history: "sketch" }),
  door("Renovation studio, after a new photo", studio({ isProjectCreation: true }), fresh),
  door(
    "Renovation studio, with a first render",
    studio({ isProjectCreation: true, customStyle: "Japandi with soft daylight" }),
    fresh,
  ),
  door("Feed workspace", () => navigate("MobileFeedWorkspaceScreen")),
];
