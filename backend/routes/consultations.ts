// The design-consultation service, and the storage that takes its photos.
import { randomUUID } from "node:crypto";
import { Hono } from "hono";
import type { Consultant, ConsultationCreateRequest, ConsultationImage } from "@/core/api/consultationsApi";
import { type Designer, designers, portraitId } from "../consultations/designers";
import { spacePhotoIds, startRevision } from "../consultations/revisions";
import { faultGate } from "../faultGate";
import { type Ask, type BackendEnv, optionalText, readJson, refuse, requireText, signedIn } from "../http";
import { storeBytes } from "../pictures/incoming";
import { pictureUrl } from "../pictures/pictureUrl";
import { addConsultation, consultationsOf, findUpload, type Photo } from "../stores/consultations";
import type { Fault } from "../stores/faults";

/**
 * Leads a consultation from draft to finished revisions. Creating it announces the photos and
 * returns one upload address for each; the storage route takes the files, and confirming checks
 * that all have arrived. Only then can it be submitted, which starts the first revision, and a
 * follow-up adds a wish and starts another. Both routers work on the same stored consultation,
 * whose status, isConfirmed flag and pictureIds decide which step is open.
 */
export const consultationRoutes = new Hono<BackendEnv & { Variables: { fault?: Fault } }>();

const CATEGORIES = ["space_photo", "floor_plan", "inspiration"];
const MEDIA_TYPES = ["image/jpeg", "image/png", "image/webp", "image/heic"];
const MAX_PHOTO_BYTES = 30 * 1024 * 1024;
const MAX_PAGE = 100;
const LAST_REVISION = 9;

/**
 * Takes the internal fields out before the rest is sent; a field newly added to Designer would go
 * out unless it is named here too.
 */
function consultantOf(c: Ask, designer: Designer): Consultant {
  const { portrait: _portrait, repertoire: _repertoire, priceLevel: _priceLevel, ...shown } = designer;
  return { ...shown, image: pictureUrl(c, portraitId(designer)) };
}

/** Somebody else's is as unknown as one that never was. */
const ownConsultation = (c: Ask) =>
  consultationsOf(signedIn(c).uid).find(({ record }) => record.id === c.req.param("id")) ??
  refuse(404, "No such consultation");

/**
 * Checks one announced photo and gives it a random key, which later serves as its upload address.
 * A null entry is refused like an unknown category.
 */
function announced(image: ConsultationImage | null): Photo {
  if (!image || !CATEGORIES.includes(image.category)) return refuse(400, "A photo has no known category");
  const { category, media_type, size_bytes } = image;
  if (!MEDIA_TYPES.includes(media_type)) return refuse(415, "A photo is of a type that we cannot read");
  // Written as a negated range so that a missing size fails too: comparing undefined gives false,
  // and the answer is 413. The upper limit is 31,457,280 bytes, itself included.
  if (!(size_bytes >= 1 && size_bytes <= MAX_PHOTO_BYTES)) return refuse(413, "A photo may have up to 30 MB");
  return {
    category,
    media_type,
    size_bytes,
    filename: requireText(image.filename, "filename"),
    key: randomUUID(),
  };
}

consultationRoutes.get("/consultants", (c) =>
  c.json({ consultants: designers.map((designer) => consultantOf(c, designer)) }),
);

consultationRoutes.get("/", (c) => {
  const offset = Math.max(0, Number(c.req.query("offset")) || 0);
  // No limit, zero or plain text gives 20, -3 gives 1 and 500 gives 100.
  const limit = Math.min(Math.max(1, Number(c.req.query("limit")) || 20), MAX_PAGE);
  const consultations = consultationsOf(signedIn(c).uid)
    // What a broken upload left behind would be announced as in progress for ever.
    .filter(({ record }) => record.status !== "draft")
    .slice(offset, offset + limit)
    .map(({ record: { report: _report, budget: _budget, ...entry } }) => entry);
  return c.json({ consultations });
});

consultationRoutes.post("/", async (c) => {
  const owner = signedIn(c);
  if (owner.isAnonymous) return refuse(403, "A consultation needs an account");
  const {
    consultantId = designers[0]!.id,
    title,
    complaint,
    images,
  } = await readJson<ConsultationCreateRequest>(c);
  const designer = designers.find(({ id }) => id === consultantId) ?? refuse(404, "No such designer");
  // Anything but a list counts as no photos and fails the next check.
  const photos = Array.isArray(images) ? images.map(announced) : [];
  if (!photos.some(({ category }) => category === "space_photo"))
    return refuse(400, "A photo of the space is needed");
  // The complaint is checked while the arguments are evaluated, so a request without one adds no
  // consultation.
  const { record } = addConsultation(
    { owner, designer, photos, wishes: [requireText(complaint, "complaint")] },
    { title: optionalText(title) },
  );
  // The map makes a new array, so sorting leaves the stored photos in their order. Floor plans
  // come first, then inspiration, then space photos; the sort is stable, so a client can match the
  // addresses to its files within each category.
  const uploads = photos
    .map(({ category, key }) => ({
      category,
      presigned_url: `${new URL(c.req.url).origin}/storage/${key}/photo`,
    }))
    // Only the order within a category is promised.
    .sort((one, other) => one.category.localeCompare(other.category));
  return c.json({ consultation: record, uploads }, 201);
});

consultationRoutes.post("/:id/images/confirm", (c) => {
  const stored = ownConsultation(c);
  // A pictureId appears once the storage route has taken the file. Confirming also closes the
  // upload addresses, since uploadAt wants an unconfirmed draft.
  if (stored.photos.some(({ pictureId }) => !pictureId)) return refuse(409, "Some photos have not arrived");
  stored.isConfirmed = true;
  return c.json({ confirmed: stored.photos.length });
});

consultationRoutes.post("/:id/submit", (c) => {
  const stored = ownConsultation(c);
  if (stored.record.status !== "draft") return refuse(409, "It was submitted already");
  if (!stored.isConfirmed) return refuse(409, "Its photos are missing or not confirmed");
  // There is at least one space photo, as creation refuses a consultation without it.
  stored.record.previewImage = spacePhotoIds(stored)[0];
  startRevision(stored, c.get("fault"));
  return c.json({ consultation_id: stored.record.id }, 202);
});

consultationRoutes.post("/:id/follow-up", async (c) => {
  const stored = ownConsultation(c);
  const message = requireText((await readJson(c)).message, "message");
  if (stored.isInWork || !stored.record.report) return refuse(409, "No finished revision to change");
  // A consultation at revision 8 can still get its ninth; at 9 it is refused.
  if (stored.record.revisionNumber >= LAST_REVISION) return refuse(409, "No further revision");
  // The list began with the complaint, so the wishes stand in the order they were made. It grows
  // only after all checks, and a refused follow-up leaves no trace.
  stored.wishes.push(message);
  return c.json({ revision_number: startRevision(stored, c.get("fault")) }, 202);
});

consultationRoutes.get("/:id/status", (c) => {
  const { status, revisionNumber } = ownConsultation(c).record;
  return c.json({ status, revisionNumber });
});

consultationRoutes.get("/:id", (c) => {
  const { record, designer } = ownConsultation(c);
  return c.json({ ...record, consultant: consultantOf(c, designer) });
});

/** An upload carries no token: its address is the permission, for the announced type and size only. */
export const photoStorageRoutes = new Hono<BackendEnv>();

function uploadAt(key: string) {
  const upload = findUpload(key);
  const isOpen = upload?.stored.record.status === "draft" && !upload.stored.isConfirmed;
  return isOpen ? upload : refuse(403, "This address takes no upload");
}

photoStorageRoutes.put(
  "/:key/photo",
  (c, next) => {
    // So that the failures which the owner asked for meet it.
    c.set("account", uploadAt(c.req.param("key")).stored.owner);
    return next();
  },
  faultGate,
  async (c) => {
    // Looked up again after the gate, so that the upload is judged by the state at this point.
    const { photo } = uploadAt(c.req.param("key"));
    const bytes = Buffer.from(await c.req.arrayBuffer());
    // Both must match exactly: one byte more or less than announced is refused, and so is a
    // content type with a parameter added.
    if (c.req.header("content-type") !== photo.media_type || bytes.length !== photo.size_bytes)
      return refuse(403, "Not the type and size that were announced");
    // Until the consultation is confirmed the address stays open, and a repeated upload replaces
    // the picture's id.
    photo.pictureId = (await storeBytes(bytes)).id;
    return c.body(null, 200);
  },
);
