// The picture that a tool sends, and the ways in which the services take it.
import { readFileAsBase64 } from "@/core/device/pictures";
import { getFullBase64 } from "@/core/utils/dataUrl";
import { imageUrl } from "@/core/utils/imageUrl";
import { appendFile } from "./filePart";

export type ToolPicture = {
  /** What a service can open by itself: a stored picture's id, a web address or a data URI. */
  reference?: string;
  /** A picture of this device. */
  file?: string;
  /** Its content, without a prefix. */
  base64?: string;
};

/** A number goes as its decimal text; a field without a value is left out. */
export function appendFields(form: FormData, fields: Record<string, string | number | undefined>) {
  for (const [name, value] of Object.entries(fields))
    if (value !== undefined) form.append(name, String(value));
  return form;
}

/** A file always goes as the part "image"; the calls name the other two forms apart. */
export async function appendPicture(
  form: FormData,
  { reference, file, base64 = "" }: ToolPicture,
  names: { reference: string; base64: string; file?: string },
) {
  if (reference) form.append(names.reference, reference);
  else if (file) await appendFile(form, "image", file, names.file);
  else form.append(names.base64, base64);
}

/** For the calls that take a picture as one text: a web address or a data URI. */
export async function addressOf({ reference, file = "", base64 }: ToolPicture) {
  return reference ? imageUrl(reference, "public") : getFullBase64(base64 || (await readFileAsBase64(file)));
}
