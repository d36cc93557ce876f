// From a filled wizard to a consultation in work: create, upload, confirm, submit. Nothing is retried or undone.
import {
  confirmConsultationImages,
  type ConsultationCreateResult,
  createConsultation,
  fetchConsultationStatus,
  submitConsultation,
} from "@/core/api/consultationsApi";
import { sendOrFind } from "@/core/api/sendOrFind";
import {
  buildPreparedConsultationImages,
  type ConsultationImageUpload,
} from "@/core/device/consultationImages";
import { uploadImageToPresignedUrl } from "./uploadImageToPresignedUrl";

/** The photos are addresses of local files. */
export type ConsultationDraft = {
  consultantId?: string;
  spacePhotos: string[];
  floorPlanPhotos: string[];
  inspirationPhotos: string[];
  spaceName: string;
  description: string;
};

/** Each address takes the next photo of its own category. */
function pairUp(uploads: ConsultationCreateResult["uploads"], images: ConsultationImageUpload[]) {
  // Each address uses up one photo, so with equal counts a complete match leaves no photo over.
  if (uploads.length !== images.length) throw new Error("Upload URL count mismatch");
  // A copy, because matched photos are taken out of it and the caller's array must keep its own.
  const waiting = [...images];
  return uploads.map(({ category, presigned_url }) => {
    if (!presigned_url) throw new Error("Missing presigned upload URL");
    // The first match wins, so within a category the order of the photos decides: for space, floor
    // plan, space the addresses get space photo 1, the floor plan and space photo 2.
    const next = waiting.findIndex((image) => image.category === category);
    if (next < 0) throw new Error("Could not match upload URL to local image");
    return { address: presigned_url, ...waiting.splice(next, 1)[0]! };
  });
}

/**
 * Both checks run before any request, so an incomplete draft leaves nothing behind on the service.
 */
export async function submitDraft(draft: ConsultationDraft) {
  const complaint = draft.description.trim();
  if (!complaint) throw new Error("Description is required");
  if (draft.spacePhotos.length === 0) throw new Error("At least one space photo is required");

  const images = [
    ...(await buildPreparedConsultationImages(draft.spacePhotos, "space_photo", "space-photo")),
    ...(await buildPreparedConsultationImages(draft.floorPlanPhotos, "floor_plan", "floor-plan")),
    ...(await buildPreparedConsultationImages(draft.inspirationPhotos, "inspiration", "inspiration")),
  ];
  // Only the description of each image is sent; its local uri is held back for the upload below.
  const { consultation, uploads } = await createConsultation({
    consultantId: draft.consultantId,
    title: draft.spaceName.trim() || undefined,
    complaint,
    images: images.map(({ uri: _uri, ...described }) => described),
  });
  // All are paired before the first leaves, so that a bad answer uploads nothing.
  await Promise.all(
    pairUp(uploads, images).map(({ address, uri, media_type }) =>
      uploadImageToPresignedUrl(address, uri, media_type),
    ),
  );
  const { id } = consultation;
  // Reached only when every upload has succeeded, since one rejection rejects Promise.all.
  await confirmConsultationImages(id);
  // When the submission fails, the status decides: anything but "draft" means that it arrived, and
  // the id is returned as if it had been answered.
  return sendOrFind(
    () => submitConsultation(id),
    async () =>
      (await fetchConsultationStatus(id)).status === "draft" ? undefined : { consultation_id: id },
  );
}
