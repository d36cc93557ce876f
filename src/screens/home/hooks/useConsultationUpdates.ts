// The consultations that the home announces: the first page of the user's, kept current while the home is in front.
import { useIsFocused } from "@react-navigation/native";
import { useQuery } from "@tanstack/react-query";
import { useEffect, useState } from "react";
import type { Consultation } from "@/core/api/consultationsApi";
import {
  canDismissDesignConsultationNotification,
  type ConsultationNotice,
  getDesignConsultationNotificationKey,
  markDesignConsultationNotificationSeen,
  readSeenNotices,
} from "@/flows/consultations/consultationNotices";
import { consultationListQuery } from "@/flows/consultations/consultationQueries";
import { useRefreshWhileFocused } from "@/flows/consultations/useRefreshWhileFocused";

/** Most urgent first; others are not announced. */
const ranks: Record<string, number> = { failed: 0, ready: 1, processing: 2, draft: 3 };

const noticeOf = ({ id, revisionNumber, status }: Consultation): ConsultationNotice => ({
  consultationId: id,
  revisionNumber,
  status,
});
const keyOf = (consultation: Consultation) => getDesignConsultationNotificationKey(noticeOf(consultation));

const inAnnouncedOrder = (consultations: readonly Consultation[]) =>
  consultations
    .filter(({ status }) => Object.hasOwn(ranks, status))
    .sort(
      (one, other) =>
        ranks[one.status]! - ranks[other.status]! ||
        (Date.parse(other.updatedAt) || 0) - (Date.parse(one.updatedAt) || 0),
    );

export function useConsultationUpdates() {
  const { data, isPending, refetch } = useQuery(consultationListQuery({ limit: 20, offset: 0 }));
  useRefreshWhileFocused(refetch);

  const candidates = inAnnouncedOrder(data?.consultations ?? []);
  const keys = candidates.map(keyOf).join("\n");
  // An entry waits until the device has said whether the user knows it.
  const [seen, setSeen] = useState<Record<string, boolean>>({});
  const markSeen = (marks: Record<string, boolean>) => setSeen((known) => ({ ...known, ...marks }));
  // Asked again on each return: the results screen marks what it shows.
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!keys || !isFocused) return;
    let isCurrent = true;
    void readSeenNotices(keys.split("\n")).then((marks) => isCurrent && markSeen(marks));
    return () => void (isCurrent = false);
  }, [keys, isFocused]);
  const updates = candidates.filter((one) => seen[keyOf(one)] === false);
  const isLoaded = data !== undefined && candidates.every((one) => keyOf(one) in seen);

  /** Those that stay in progress remain announced. */
  async function dismiss() {
    const finished = updates.filter(({ status }) => canDismissDesignConsultationNotification(status));
    await Promise.all(finished.map((one) => markDesignConsultationNotificationSeen(noticeOf(one))));
    markSeen(Object.fromEntries(finished.map((one) => [keyOf(one), true])));
  }

  return { updates, isLoading: isPending || (data !== undefined && !isLoaded), isLoaded, dismiss };
}
