// The app's one client of the notification service and its one feed. Both belong to the signed-in account, anonymous or
// not: there are none before the first screen shows or between two accounts, and each account gets new ones.
import {
  createContext,
  type ReactNode,
  use,
  useEffect,
  useEffectEvent,
  useState,
  useSyncExternalStore,
} from "react";
import type {
  NotificationClient,
  NotificationFeed,
  NotificationFeedState,
} from "@/core/services/notifications/types";
import { useLoaded } from "@/core/useLoaded";
import { useAppSelector } from "@/store/hooks";
import { selectHideSplashScreen, selectUserId } from "@/store/session/sessionSelectors";

type SharedNotifications = { knockClient?: NotificationClient; notificationFeed?: NotificationFeed };

const Client = createContext<NotificationClient | undefined>(undefined);
const Shared = createContext<SharedNotifications | undefined>(undefined);

/** What `open` makes for its owner, closed when the owner changes. It is never handed out for another one. */
function useOpened<Owner, Thing>(
  owner: Owner | undefined,
  open: (owner: Owner) => [Thing, close: () => void],
) {
  const [opened, setOpened] = useState<{ owner: Owner; thing: Thing }>();
  const start = useEffectEvent((owner: Owner) => {
    const [thing, close] = open(owner);
    setOpened({ owner, thing });
    return () => {
      setOpened(undefined);
      close();
    };
  });
  // eslint-disable-next-line react-hooks/set-state-in-effect -- it opens a connection, which a render may not
  useEffect(() => (owner ? start(owner) : undefined), [owner]);
  return opened?.owner === owner ? opened?.thing : undefined;
}

const loadService = () => import("@/core/services/notifications/knock");

export function KnockProviderWrapper({ children }: { children: ReactNode }) {
  const userId = useAppSelector(selectUserId);
  const service = useLoaded(loadService, useAppSelector(selectHideSplashScreen));
  const knockClient = useOpened(service && userId, (id) => {
    const client = service!.createNotificationClient(id);
    return [client, client.close];
  });
  return <Client value={knockClient}>{children}</Client>;
}

export function KnockNotificationProvider({ children }: { children: ReactNode }) {
  const knockClient = use(Client);
  const notificationFeed = useOpened(knockClient, (client) => {
    const feed = client.openFeed();
    return [feed, feed.dispose];
  });
  return <Shared value={{ knockClient, notificationFeed }}>{children}</Shared>;
}

export function useSharedKnockNotifications() {
  const shared = use(Shared);
  if (!shared) throw new Error("useSharedKnockNotifications must be used within KnockNotificationProvider");
  return shared;
}

const empty: NotificationFeedState = { items: [], metadata: { unread_count: 0 } };
const neverChanges = () => () => undefined;

/** `select` must answer with a part of the state, not with something made of it. */
export function useFeedState<Part>(select: (state: NotificationFeedState) => Part) {
  const { notificationFeed: feed } = useSharedKnockNotifications();
  return useSyncExternalStore(feed?.subscribe ?? neverChanges, () => select(feed?.getState() ?? empty));
}

export const useUnreadCount = () => useFeedState(({ metadata }) => metadata.unread_count);
