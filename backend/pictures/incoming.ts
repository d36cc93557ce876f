// Pictures that arrive with a request: a file, base64 text, the id or the address of a stored one.
import { refuse } from "../http";
import { fromBase64 } from "./mask";
import { findPicture, storePicture, type StoredPicture } from "./pictureStore";

const MAX_BYTES = 40 * 1024 * 1024;
const FETCH_TIMEOUT_MS = 15_000;

export async function storeBytes(bytes: Buffer): Promise<StoredPicture> {
  if (bytes.length > MAX_BYTES) return refuse(413, "The picture is too large");
  return storePicture(bytes).catch(() => refuse(400, "The picture cannot be read"));
}

export const storeFile = async (file: File) => storeBytes(Buffer.from(await file.arrayBuffer()));

/** No id is as long as the base64 of the smallest picture. */
const isBase64 = (text: string) => text.length > 80 && /^[\w+/=\s]{80}/.test(text);

/** Base64, bare or as a data URI, an address of the image proxy, a stored id, or an address elsewhere. */
export async function storeReference(reference: string): Promise<StoredPicture> {
  if (reference.startsWith("data:") || isBase64(reference)) return storeBytes(fromBase64(reference));
  const proxied = reference.split("/plain/s3://")[1]?.split("/").slice(1).join("/");
  const known = await findPicture(proxied ?? reference);
  if (known) return known;
  if (!/^https?:\/\//.test(reference)) return refuse(404, "No such picture");
  const answer = await fetch(reference, { signal: AbortSignal.timeout(FETCH_TIMEOUT_MS) }).catch(
    () => undefined,
  );
  if (!answer?.ok) return refuse(400, "The picture's address gives no picture");
  return storeBytes(Buffer.from(await answer.arrayBuffer()));
}
