/*
 * Keeps the app's files in the browser as object URLs, each holding its content in memory until it
 * is revoked. Writing, downloading and editing create such addresses, and `remove` lets them go.
 * Reading goes through `fetch`, which accepts object URLs as it does web addresses.
 */
import { withinLimit } from "@/core/api/createClient";
import { bytesToBase64, base64ToBytes } from "@/core/utils/base64";
import { extensionOf } from "@/core/utils/mediaType";
import { HEAD_BYTES, refuseText } from "./refuseText";
import type { LocalFiles, OnProgress } from "./types";

const read = async (uri: string) => (await fetch(uri)).blob();

export const localFiles: LocalFiles = {
  isLocal: (uri) => uri.startsWith("blob:") || uri.startsWith("file://"),

  // An object URL ends with its page.
  exists: () => false,

  read,

  readBase64: async (uri) => bytesToBase64(new Uint8Array(await (await read(uri)).arrayBuffer())),

  write: async (base64, mediaType) =>
    URL.createObjectURL(new Blob([base64ToBytes(base64)], { type: mediaType })),

  async download(address, onProgress) {
    const content = await withinLimit({}, async (signal, goOn) => {
      const answer = await fetch(address, { signal });
      // `fetch` resolves for a 404 or 500 too, so the status has to be checked by hand.
      if (!answer.ok) throw new Error(`The picture could not be downloaded (status ${answer.status})`);
      return readWithProgress(answer, (written, expected) => {
        goOn();
        onProgress?.(written, expected);
      });
    });
    // Checked before an address exists, so a refused answer leaves nothing to revoke.
    refuseText(new Uint8Array(await content.slice(0, HEAD_BYTES).arrayBuffer()));
    return URL.createObjectURL(content);
  },

  // A browser hands over no file, only what it holds.
  takeOver: async (uri) => uri,

  // `change` works on the bytes in place. When it answers true the old address stops working, and
  // the caller must go on with the returned one.
  async edit(uri, change) {
    const file = await read(uri);
    const content = new Uint8Array(await file.arrayBuffer());
    if (!change(content)) return uri;
    URL.revokeObjectURL(uri);
    return URL.createObjectURL(new Blob([content], { type: file.type }));
  },

  remove: (uri) => URL.revokeObjectURL(uri),

  removeOld: () => undefined,

  async appendToForm(form, field, uri, name) {
    const content = await read(uri);
    form.append(field, content, name ?? `picture.${extensionOf(content.type)}`);
  },
};

async function readWithProgress(answer: Response, onProgress: OnProgress) {
  // Without a stream the content comes whole and no progress is reported.
  if (!answer.body) return answer.blob();
  // A missing header gives 0, and one that is no number gives NaN, which also becomes 0.
  const expected = Number(answer.headers.get("Content-Length")) || 0;
  const pieces: Uint8Array<ArrayBuffer>[] = [];
  let written = 0;
  const reader = answer.body.getReader();
  for (let step = await reader.read(); !step.done; step = await reader.read()) {
    pieces.push(step.value);
    written += step.value.length;
    onProgress(written, expected);
  }
  // The pieces carry no type of their own, and `appendToForm` later derives a file extension from
  // it.
  return new Blob(pieces, { type: answer.headers.get("Content-Type") ?? "image/jpeg" });
}
