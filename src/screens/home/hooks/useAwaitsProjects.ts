// The list of projects arrives after the home has opened. The device remembers whose list was not empty, so that the
// row's place is kept for them, and for nobody else: either way nothing below it jumps.
import { useEffect } from "react";
import { text } from "@/core/device/deviceFlag";
import { useAppSelector } from "@/store/hooks";
import {
  selectIsMyProjectsLoaded,
  selectMyProjects,
  selectMyProjectsLoading,
  selectUserId,
} from "@/store/session/sessionSelectors";

const storedOwner = text("lastProjectOwnerId");

// Read while the splash screen shows: the home's first frame needs it.
let lastOwner: string | null = null;
storedOwner.get().then(
  (id) => (lastOwner = id),
  () => undefined,
);

/** True while the projects are on their way to a user who had some last time. */
export function useAwaitsProjects() {
  const userId = useAppSelector(selectUserId);
  const isLoading = useAppSelector(selectMyProjectsLoading);
  const isLoaded = useAppSelector(selectIsMyProjectsLoaded);
  const hasProjects = useAppSelector((state) => selectMyProjects(state).length > 0);

  useEffect(() => {
    if (isLoaded && userId) storedOwner.set(hasProjects ? userId : "").catch(() => undefined);
  }, [isLoaded, hasProjects, userId]);

  return isLoading && userId === lastOwner;
}
