import { afterSending } from "@/core/api/createClient";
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

  remove(uri) {
    const file = new File(uri);
    if (file.exists) file.delete();
  },

  async appendToForm(form, field, uri, name) {
    const file = new File(uri);
    const type = file.type || "image/jpeg";
    // The request reads it while it is being sent, when the file itself may be gone.
    const copy = newFile(type);
    await file.copy(copy);
    afterSending(form, () => localFiles.remove(copy.uri));
    form.append(field, { uri: copy.uri, name: name ?? file.name, type } as unknown as Blob);
  },
};
