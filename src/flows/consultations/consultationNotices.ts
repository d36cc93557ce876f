// Which finished consultations the user has seen already: each revision and each outcome is announced once, wherever
// the user meets it first.
import { keyValueStore } from "@/core/device/keyValueStore";

export type ConsultationNotice = { consultationId: string; revisionNumber: number; status: string };

/** What is still in progress stays announced. */
export const canDismissDesignConsultationNotification = (status: string) =>
  status === "ready" || status === "failed";

export const getDesignConsultationNotificationKey = ({
  consultationId,
  revisionNumber,
  status,
}: ConsultationNotice) => `design_consultation_home_banner:${consultationId}:${revisionNumber}:${status}`;

export async function markDesignConsultationNotificationSeen(notice: ConsultationNotice) {
  if (canDismissDesignConsultationNotification(notice.status))
    await keyValueStore.set(getDesignConsultationNotificationKey(notice), "1");
}

/** Whether each of the keys is marked; none is when the device cannot say. */
export async function readSeenNotices(keys: string[]): Promise<Record<string, boolean>> {
  const marks = await Promise.all(keys.map(keyValueStore.get)).catch(() => []);
  return Object.fromEntries(keys.map((key, index) => [key, marks[index] === "1"]));
}
