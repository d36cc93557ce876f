/** The content of a base64 data URL, or null for any other text. */
export function parseDataUrl(text: string): { mediaType: string; base64: string } | null {
  if (!text.startsWith("data:")) return null;
  const comma = text.indexOf(",");
  const [mediaType = "", ...parameters] = text.slice("data:".length, comma).split(";");
  return comma > 0 && parameters.includes("base64") ? { mediaType, base64: text.slice(comma + 1) } : null;
}

/** Takes the prefix off an inline JPEG, PNG or GIF; any other text stays as it is. */
export const extractBase64FromDataUrl = (text: string) =>
  text.replace(/^data:image\/(jpeg|jpg|png|gif);base64,/, "");

export const getFullBase64 = (base64: string) => `data:image/jpeg;base64,${base64}`;

/** A picture's reference for a report: none for an inline picture, which would carry the photo itself along. */
export const unlessInline = (reference: string | undefined) =>
  reference?.startsWith("data:") ? undefined : reference;
