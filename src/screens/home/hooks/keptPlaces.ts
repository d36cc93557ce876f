// What stands above the rest of the home arrives after that has opened. The device remembers who saw it last time, so
// that its place is kept for them, and for nobody else: either way nothing below it jumps.
import { useEffect } from "react";
import { text } from "@/core/device/deviceFlag";
import { useAppSelector } from "@/store/hooks";
import {
  selectIsMyProjectsLoaded,
  selectMyProjects,
  selectMyProjectsLoading,
  selectUserId,
} from "@/store/session/sessionSelectors";

/** `content` says what to keep a place for; undefined when there is nothing. */
type Arrival = { isLoading: boolean; isLoaded: boolean; content: string | undefined };

type Seen = { owner: string; content: string };

function keptPlace(key: string) {
  const stored = text(key);

  // Read while the splash screen shows: the home's first frame needs it.
  let last: Seen | undefined;
  stored
    .get()
    .then((known) => (last = known ? (JSON.parse(known) as Seen) : undefined))
    // An earlier version wrote it otherwise.
    .catch(() => undefined);

  /** The content of last time, while this user's is on its way. */
  return function useKeptPlace({ isLoading, isLoaded, content }: Arrival) {
    const userId = useAppSelector(selectUserId);
    useEffect(() => {
      if (!isLoaded || !userId) return;
      const seen: Seen | undefined = content === undefined ? undefined : { owner: userId, content };
      stored.set(seen ? JSON.stringify(seen) : "").catch(() => undefined);
    }, [isLoaded, content, userId]);
    return isLoading && userId === last?.owner ? last?.content : undefined;
  };
}

const useProjectsPlace = keptPlace("lastProjectOwnerId");
export const useAnnouncementPlace = keptPlace("lastAnnouncement");

/** True while the projects are on their way to a user who had some last time. */
export function useAwaitsProjects() {
  const isLoading = useAppSelector(selectMyProjectsLoading);
  const isLoaded = useAppSelector(selectIsMyProjectsLoaded);
  const content = useAppSelector((state) => (selectMyProjects(state).length > 0 ? "" : undefined));
  return useProjectsPlace({ isLoading, isLoaded, content }) !== undefined;
}
