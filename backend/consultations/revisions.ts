// A designer at work. It runs by the clock, whether or not anybody asks, and ends in `finishRevision`.
import { randomUUID } from "node:crypto";
import { stylesOfSide, type StyleEntry } from "../catalogue/styles";
import { wait } from "../faultGate";
import { findPicture } from "../pictures/pictureStore";
import { recognise } from "../pictures/recognise";
import { renderPicture } from "../pictures/render";
import { jobMsOf } from "../renderJobs";
import { type StoredConsultation, updateConsultation } from "../stores/consultations";
import type { Fault } from "../stores/faults";
import { notify } from "../stores/notifications";
import { writeReport } from "./report";

/** A revision takes as long as this many renders. */
const RENDERS_OF_TIME = 3;

export const spacePhotoIds = ({ photos }: StoredConsultation) =>
  photos.flatMap(({ category, pictureId }) => (category === "space_photo" && pictureId ? pictureId : []));

/** The one that the latest request names, else the next of the designer's own. */
export function styleFor({ designer, wishes }: StoredConsultation, side: StyleEntry["side"]) {
  const styles = stylesOfSide(side);
  const wish = wishes.at(-1)!.toLowerCase();
  const named = styles
    .toSorted((one, other) => other.name.length - one.name.length)
    .find(({ name }) => wish.includes(name.toLowerCase()));
  const own = designer.repertoire.flatMap((name) => styles.find((style) => style.name === name) ?? []);
  return named ?? own[(wishes.length - 1) % own.length] ?? styles[0]!;
}

async function design(stored: StoredConsultation) {
  const photoIds = spacePhotoIds(stored);
  const scene = (await recognise((await findPicture(photoIds[0]!))!, "interior"))?.scene;
  stored.record.roomType = scene?.name;
  const side = scene?.side ?? "interior";
  const style = styleFor(stored, side);
  const request = { side, styleId: style.id, prompt: stored.wishes.at(-1), attempt: stored.wishes.length };
  const renders = await Promise.all(
    photoIds.map(async (inputId) => ({
      original_image_url: inputId,
      rendered_image_url: (await renderPicture({ ...request, inputId }, randomUUID())).id,
    })),
  );
  const { text, budget } = writeReport(stored, style);
  return { budget, report: { text, renders }, previewImage: renders[0]!.rendered_image_url };
}

/** The one place where a consultation becomes ready or, without a result, fails. */
function finishRevision(stored: StoredConsultation, result?: Awaited<ReturnType<typeof design>>) {
  stored.isInWork = false;
  updateConsultation(stored, { ...result, status: result ? "ready" : "failed" });
  const { owner, designer, record } = stored;
  if (!result || owner.disabled) return;
  notify(owner.uid, {
    title: "Your consultation is ready",
    body: `**${designer.name}** has finished. Have a look at the ideas for your space.`,
    type: "success",
    buttons: [{ label: "See it", link: `plinthora://consultations/${record.id}` }],
  });
}

/** Starts on the latest of the consultation's wishes, and answers with the number that its revision will have. */
export function startRevision(stored: StoredConsultation, fault?: Fault) {
  const revisionNumber = stored.wishes.length - 1;
  const renderMs = jobMsOf(stored.owner.uid);
  stored.isInWork = true;

  async function work() {
    // A follow-up lies in a queue first, and the earlier revision is still answered as ready.
    if (stored.record.status === "ready") await wait(renderMs);
    updateConsultation(stored, { status: "processing", revisionNumber });
    await wait(renderMs * RENDERS_OF_TIME);
    return fault?.kind === "failed-job" ? undefined : design(stored);
  }
  void work()
    .catch((error: Error) => void console.error(error))
    .then((result) => finishRevision(stored, result));
  return revisionNumber;
}
