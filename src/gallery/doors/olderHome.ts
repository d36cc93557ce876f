/*
 * Shows the older home screens on the stage, without past projects. The grid variant first
 * rewrites two answers in the store, while the intro only sets a flag.
 */
import { lazyComponent } from "@/components/loaders/lazyComponent";
import { getAppAssets, getAppMetadataThunk } from "@/store/session/appThunks";
import { setShowHomeIntroModal } from "@/store/session/sessionSlice";
import type { Door, Entry } from "../door";
import { showOnStage } from "../stage";

const load = () => import("@/screens/earlier/home/olderHome");
const showHome = () => showOnStage(lazyComponent(load, "MobileHomeScreen"));

const chatBanner = {
  showEveryone: true,
  title: "Not sure where to start?",
  description: "Tell Divezoz about your room and get a few ideas to try.",
  action: "navigate_to_copilot",
};

/** As if the service had answered with the other layout, and with the other kind of banner. */
async function showGridHome({ dispatch, getState }: Entry) {
  // The real answer is awaited first, so that it cannot arrive later and replace the altered one.
  // If it fails, the home is not shown.
  const assets = await dispatch(getAppAssets()).unwrap();
  const metadata = { ...getState().session.appMetadata, enableGridHomeView: true };
  // Dispatching the fulfilled action by hand sends the altered answer through the same reducers as
  // a real one. The second argument fills the place of the request id.
  dispatch(getAppAssets.fulfilled({ ...assets, infoBanner: chatBanner }, "door"));
  dispatch(getAppMetadataThunk.fulfilled(metadata, "door"));
  showHome();
}

const past = { projects: 0 };

export const doors: Door[] = [
  { name: "Older home", past, open: showHome },
  { name: "Older home as a grid", past, open: showGridHome },
  { name: "Feed of cards", past, open: () => showOnStage(lazyComponent(load, "MobileFeedScreen")) },
  { name: "Home intro", past, open: ({ dispatch }) => dispatch(setShowHomeIntroModal(true)) },
];
