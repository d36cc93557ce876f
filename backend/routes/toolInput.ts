// What the tools' routes share: a picture or a mask out of a form, in whichever way the app sent it.
import { optionalText, refuse } from "../http";
import { storeFile, storeReference } from "../pictures/incoming";
import type { StoredPicture } from "../pictures/pictureStore";

/** From the first of the fields that holds a file or a text. */
export async function optionalPicture(
  form: FormData,
  ...fields: string[]
): Promise<StoredPicture | undefined> {
  const value = fields.map((field) => form.get(field)).find(Boolean);
  if (!value) return undefined;
  return typeof value === "string" ? storeReference(value) : storeFile(value);
}

export const requirePicture = async (form: FormData, ...fields: string[]) =>
  (await optionalPicture(form, ...fields)) ??
  refuse(400, `A picture is needed, as "${fields.join('" or "')}"`);

/** Nothing for an absent or empty field. */
export function jsonField(form: FormData, field: string): unknown {
  const text = optionalText(form.get(field));
  try {
    return text && JSON.parse(text);
  } catch {
    return refuse(400, `"${field}" must be JSON text`);
  }
}

export const isNumbers = (value: unknown, count: number): value is number[] =>
  Array.isArray(value) && value.length === count && value.every(Number.isFinite);
