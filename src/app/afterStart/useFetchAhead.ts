// A browser fetches the code of the main road while the user looks at the first screen, so that no press waits for it.
import { useEffect } from "react";
import { Platform } from "react-native";

/** In the order in which a user comes to them. */
const mainRoad = [
  () => import("@/screens/creation/chooser/AssetsScreen"),
  () => import("@/screens/projects/MobileMyProjectsScreen"),
  () => import("@/components/pictures/cropper/CropScreen"),
  () => import("@/screens/canvas/WorkspaceDuziza"),
];

/** Until then the network belongs to the first screen's own pictures. */
const settlingTime = 2000;

/** Safari cannot tell. */
const idleMoment = () => new Promise((resolve) => (globalThis.requestIdleCallback ?? setTimeout)(resolve));

async function fetchAhead() {
  for (const load of mainRoad) {
    await idleMoment();
    // A screen that is opened asks again, and tells of a failure.
    await load().catch(() => undefined);
  }
}

export function useFetchAhead() {
  useEffect(() => {
    // A phone has all its code, and a development server would first have to build it.
    if (Platform.OS !== "web" || __DEV__) return;
    const timer = setTimeout(fetchAhead, settlingTime);
    return () => clearTimeout(timer);
  }, []);
}
