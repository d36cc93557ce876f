/*
 * Keeps a screen's favourited notification ids in step with the device. The stored list is read
 * once on mount into a working set held behind a promise; both edits go through `change`, which
 * alters that set, gives React a copy and writes the whole list back.
 */
import { useRef, useState } from "react";
import { forThisAccount } from "@/core/accountData";
import { ofAccount } from "@/core/device/deviceFlag";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { reportFailure } from "@/core/services/crashReporting/reportFailure";
import { useOnMount } from "@/core/useOnMount";

const stored = ofAccount.list<string>("@favorited_notifications");

const load = () =>
  stored
    .get()
    .then((ids) => new Set(ids))
    .catch((error) => {
      reportFailure("NotificationsScreen", "loadFavorites")(error);
      return new Set<string>();
    });

export function useFavoriteNotifications() {
  const [favorites, setFavorites] = useState<ReadonlySet<string>>(new Set());
  /** A change waits for the stored set, which it would overwrite otherwise. */
  const loaded = useRef<Promise<Set<string>>>(undefined);

  useOnMount(() => {
    loaded.current = load();
    void loaded.current.then((ids) => setFavorites(new Set(ids)));
  });

  const change = (edit: (ids: Set<string>) => unknown) =>
    void loaded.current?.then(
      forThisAccount((ids: Set<string>) => {
        // One working set takes every edit, so two quick taps build on each other without waiting
        // for a render. State gets a copy because React skips an update with the same reference.
        edit(ids);
        setFavorites(new Set(ids));
        stored.set([...ids]).catch(reportFailure("NotificationsScreen", "saveFavorites"));
      }),
    );

  return {
    favorites,
    toggleFavorite: (id: string) =>
      change((ids) => {
        // `delete` answers whether the id was there, so a single call removes a favourite and
        // tells which way the toggle goes.
        const wasFavorite = ids.delete(id);
        if (!wasFavorite) ids.add(id);
        trackEvent(wasFavorite ? "notification_unfavorited" : "notification_favorited", {
          notification_id: id,
        });
      }),
    removeFavorite: (id: string) => change((ids) => ids.delete(id)),
  };
}
