// The design consultations of every account, with the photos that each of them waits for.
import { randomUUID } from "node:crypto";
import type { Consultation, ConsultationImage } from "@/core/api/consultationsApi";
import type { Designer } from "../consultations/designers";
import { dropOwnPicture } from "../pictures/pictureStore";
import { onAccountDeleted } from "./accountDeletion";
import type { Account } from "./accounts";

export type Photo = ConsultationImage & {
  /** The secret part of its upload address. */
  key: string;
  /** Set once its bytes have arrived. */
  pictureId?: string;
};

export type StoredConsultation = {
  owner: Account;
  designer: Designer;
  /** The description, then one request for each follow-up. */
  wishes: string[];
  photos: Photo[];
  isConfirmed?: boolean;
  /** From a submit or a follow-up until its outcome, whatever the status says meanwhile. */
  isInWork?: boolean;
  record: Omit<Consultation, "consultant">;
};

const consultations = new Map<string, StoredConsultation>();

export function addConsultation(
  request: Pick<StoredConsultation, "owner" | "designer" | "wishes" | "photos">,
  record: Partial<StoredConsultation["record"]>,
): StoredConsultation {
  const id = randomUUID();
  const updatedAt = new Date().toISOString();
  const stored: StoredConsultation = {
    ...request,
    record: { id, status: "draft", revisionNumber: 0, updatedAt, ...record },
  };
  consultations.set(id, stored);
  return stored;
}

export function updateConsultation(
  stored: StoredConsultation,
  change: Partial<StoredConsultation["record"]>,
) {
  stored.record = { ...stored.record, ...change, updatedAt: new Date().toISOString() };
}

/** Latest first. */
export const consultationsOf = (uid: string) =>
  [...consultations.values()]
    .filter(({ owner }) => owner.uid === uid)
    .sort((one, other) => other.record.updatedAt.localeCompare(one.record.updatedAt));

export function findUpload(key: string) {
  for (const stored of consultations.values()) {
    const photo = stored.photos.find((one) => one.key === key);
    if (photo) return { stored, photo };
  }
  return undefined;
}

onAccountDeleted((uid) => {
  for (const { record, photos } of consultationsOf(uid)) {
    for (const { pictureId } of photos) dropOwnPicture(pictureId);
    consultations.delete(record.id);
  }
});
