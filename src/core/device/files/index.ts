import { newUUID } from "@/core/utils/newUUID";
import { File, Paths } from "expo-file-system";
import { extensionOf, mediaTypeOf } from "@/core/utils/mediaType";
import { downloadFile } from "./downloadFile";
import type { LocalFiles } from "./types";

const newFile = (mediaType: string) => new File(Paths.cache, `${newUUID()}.${extensionOf(mediaType)}`);

export const localFiles: LocalFiles = {
  isLocal: (uri) => uri.startsWith("file://") || uri.startsWith("content://"),

  read: async (uri) => new File(uri),

  readBase64: async (uri) => new File(uri).base64(),

  async write(base64, mediaType) {
    const file = newFile(mediaType);
    file.write(base64, { encoding: "base64" });
    return file.uri;
  },

  download: (address, onProgress) =>
    downloadFile(address, newFile(mediaTypeOf(address) ?? "image/jpeg"), onProgress),

  put: async (uri, address, mediaType, signal) =>
    new File(uri).upload(address, { httpMethod: "PUT", headers: { "Content-Type": mediaType }, signal }),

  remove(uri) {
    const file = new File(uri);
    if (file.exists) file.delete();
  },

  async appendToForm(form, field, uri, name) {
    const file = new File(uri);
    const bytes = await file.bytes();
    // The platform's request code takes any part that gives its bytes; a plain blob would lose its name.
    const part = { name: name ?? file.name, type: file.type || "image/jpeg", bytes: async () => bytes };
    form.append(field, part as unknown as Blob);
  },
};
