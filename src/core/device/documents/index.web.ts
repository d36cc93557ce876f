import { localFiles } from "@/core/device/files";
import type { KeepDocument } from "./types";

/** The browser reads the file some time after the press. */
const READING_TIME = 60_000;

/** A download. Nothing is shared: a browser opens its sheet only straight after a press. */
export const keepDocument: KeepDocument = async (name, base64, mediaType) => {
  const uri = await localFiles.write(base64, mediaType);
  Object.assign(document.createElement("a"), { href: uri, download: name }).click();
  setTimeout(() => localFiles.remove(uri), READING_TIME);
  return { uri };
};
