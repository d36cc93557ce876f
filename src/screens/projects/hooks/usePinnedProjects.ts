/*
 * Reads the stored pins once, then runs each toggle on a promise chain held in a ref, which
 * updates the screen and the storage from the same list.
 */
import { useEffect, useRef, useState } from "react";
import { animateNextLayout } from "@/core/device/animateNextLayout";
import { getPinnedProjectIds, setPinnedProjectIdsStorage } from "@/core/device/flags";
import { logger } from "@/core/logger";
import { trackEvent } from "@/core/services/analytics/trackEvent";

/** The pins that this device keeps. Each change goes on from the outcome of the one before. */
export function usePinnedProjects() {
  const [pinnedIds, setPinnedIds] = useState<string[]>([]);
  const latest = useRef<Promise<string[]>>(undefined);

  useEffect(() => {
    latest.current = getPinnedProjectIds().catch(() => []);
    void latest.current.then(setPinnedIds);
  }, []);

  // The chain carries the newest list, which a render may not have seen yet. From ["a"], quick
  // toggles of "b" and "a" give ["a", "b"] and then ["b"].
  function togglePin(projectId: string) {
    trackEvent("pin_project", undefined, true);
    latest.current = latest.current?.then((ids) => {
      const next = ids.includes(projectId) ? ids.filter((id) => id !== projectId) : [...ids, projectId];
      animateNextLayout();
      setPinnedIds(next);
      setPinnedProjectIdsStorage(next).catch((error) => logger.error("Keeping the pins failed:", error));
      return next;
    });
  }

  return { pinnedIds, togglePin };
}
