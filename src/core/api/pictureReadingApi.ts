// What the service reads out of a photo or a drawing before there is a project.
import { required } from "@/core/utils/required";
import { service } from "./clients";
import { appendFile } from "./filePart";
import type { RenovationType } from "./projectTypes";
import { optional, type Shape } from "./shape";

type Reading = { imageCaption?: string; styleSuggestions?: string[] };

/**
 * Both fields may be missing: a picture without a caption or suggestions still passes the check.
 */
const readingShape: Shape = { imageCaption: optional("text"), styleSuggestions: optional(["text"]) };

/**
 * `Answer` only types the result; `expect` is what gets checked at run time. A caller with another
 * answer type passes its own shape too, as `detectSketch` does.
 */
async function postForm<Answer>(
  path: string,
  photoUri: string | undefined,
  fields: Record<string, string>,
  expect = readingShape,
) {
  const form = new FormData();
  // Awaited so that the picture is in the form before it is posted. Without a photo the form has
  // no "image" part, which `captionSketch` allows.
  if (photoUri) await appendFile(form, "image", photoUri);
  for (const [name, value] of Object.entries(fields)) form.append(name, value);
  return (await service.post<Answer>(path, form, { expect })).data;
}

/** The photo's lines, as a JPEG file in base64. */
export async function detectSketch(photoUri: string) {
  const answer = await postForm<{ mlsdBase64?: string }>(
    "image/mlsd",
    photoUri,
    {},
    { mlsdBase64: optional("text") },
  );
  // The shape lets a missing sketch through, so that it fails here with this message.
  return required(answer.mlsdBase64, "No sketch detected");
}

/**
 * Form fields are texts, hence "true" for the flag and an empty text for no mode.
 */
export const captionWithSuggestions = (photoUri: string, mode: RenovationType | undefined) =>
  postForm<Reading>("image/caption", photoUri, { includeSuggestions: "true", mode: mode ?? "" });

export const captionSketch = (photoUri: string | undefined, base64UserDrawing: string) =>
  postForm<Reading>("image/caption", photoUri, { base64UserDrawing, mode: "renovateSketch" });

export const suggestStylesForCaption = async (imageCaption: string, mode: RenovationType | undefined) =>
  (await service.post<Reading>("image/caption/styles", { imageCaption, mode }, { expect: readingShape }))
    .data;
