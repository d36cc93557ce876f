// Consultations of an account's past: finished, one for each example room in turn.
import { renderId, scenes } from "../pictures/scenes";
import type { Account } from "../stores/accounts";
import { addConsultation } from "../stores/consultations";
import { designers } from "./designers";
import { writeReport } from "./report";
import { styleFor } from "./revisions";

/**
 * Worded so that they raise topics in `writeReport`. Their number differs from that of the
 * designers, so the same pair of wish and designer returns only after twelve consultations.
 */
const wishes = [
  "It feels dark and cluttered, and we would like it warmer without losing any seating.",
  "The cabinets are sound but dated. We need more storage and a floor that copes with two kids.",
  "We have just moved in and want some color, and a few plants that look after themselves.",
];
/**
 * Thirty-one hours. The first consultation is dated that far back, and each further one another
 * thirty-one hours earlier.
 */
const APART_MS = 31 * 60 * 60 * 1000;

export function seedConsultations(owner: Account, count: number) {
  for (let index = 0; index < count; index++) {
    const scene = scenes[index % scenes.length]!;
    const photo = { filename: "photo.jpg", media_type: "image/jpeg", size_bytes: 1, key: "" } as const;
    // Stored before its result exists, because `styleFor` and `writeReport` both work from the
    // stored consultation with its designer and wishes.
    const stored = addConsultation(
      {
        owner,
        designer: designers[index % designers.length]!,
        wishes: [wishes[index % wishes.length]!],
        photos: [{ ...photo, category: "space_photo", pictureId: scene.id }],
      },
      {
        title: `${scene.name} Refresh`,
        roomType: scene.name,
        status: "ready",
        updatedAt: new Date(Date.now() - (index + 1) * APART_MS).toISOString(),
      },
    );
    const style = styleFor(stored, scene.side);
    const { text, budget } = writeReport(stored, style);
    // No picture is rendered here: the id is derived from the example room and the style.
    const previewImage = renderId(scene, style.id);
    const renders = [{ original_image_url: scene.id, rendered_image_url: previewImage }];
    // Completes the record in place, so the stored consultation carries the report that its
    // "ready" status promises.
    Object.assign(stored.record, { budget, previewImage, report: { text, renders } });
  }
}
