import { afterSending } from "@/core/api/createClient";
import { newUUID } from "@/core/utils/newUUID";
import { Directory, File, Paths } from "expo-file-system";
import { extensionOf, mediaTypeOf } from "@/core/utils/mediaType";
import { downloadFile } from "./downloadFile";
import type { LocalFiles } from "./types";

/** Where the system's pickers and the cropper put their copies. The app's own lie around these folders. */
const copyFolders = ["ImagePicker", "DocumentPicker", "ImageManipulator"];
const DAY_MS = 24 * 60 * 60 * 1000;

const newFile = (mediaType: string) => new File(Paths.cache, `${newUUID()}.${extensionOf(mediaType)}`);

/** Whatever lies elsewhere is the user's, and stays as it is. */
const isOwn = ({ uri }: File) => uri.startsWith(Paths.cache.uri);

async function copyOf(file: File) {
  const type = file.type || "image/jpeg";
  const copy = newFile(type);
  try {
    await file.copy(copy);
    // What another app streams, such as a photo in the cloud, has no length to copy by.
    if (!copy.size) copy.write(await file.bytes());
  } catch (error) {
    localFiles.remove(copy.uri);
    throw error;
  }
  return { uri: copy.uri, type };
}

export const localFiles: LocalFiles = {
  isLocal: (uri) => uri.startsWith("file://") || uri.startsWith("content://"),

  exists: (uri) => new File(uri).exists,

  read: async (uri) => new File(uri),

  readBase64: async (uri) => new File(uri).base64(),

  async write(base64, mediaType) {
    const file = newFile(mediaType);
    file.write(base64, { encoding: "base64" });
    return file.uri;
  },

  download: (address, onProgress) =>
    downloadFile(address, newFile(mediaTypeOf(address) ?? "image/jpeg"), onProgress),

  async takeOver(uri) {
    const file = new File(uri);
    return isOwn(file) ? uri : (await copyOf(file)).uri;
  },

  async edit(uri, change) {
    const file = new File(uri);
    if (!isOwn(file)) throw new Error("Only the app's own files can be edited");
    const content = await file.bytes();
    if (change(content)) file.write(content);
    return uri;
  },

  remove(uri) {
    const file = new File(uri);
    if (isOwn(file) && file.exists) file.delete();
  },

  removeOld(kept) {
    const folders = copyFolders.map((name) => new Directory(Paths.cache, name));
    // A photo that was being taken when Android ended the app is still wanted.
    const isOld = (file: File) => Date.now() - (file.modificationTime ?? Infinity) > DAY_MS;
    try {
      for (const folder of [Paths.cache, ...folders])
        for (const entry of folder.exists ? folder.list() : [])
          if (entry instanceof File && isOld(entry) && !kept.includes(entry.name)) entry.delete();
    } catch {
      // The next start goes on.
    }
  },

  async appendToForm(form, field, uri, name) {
    const file = new File(uri);
    // The request reads it while it is being sent, when the file itself may be gone.
    const copy = await copyOf(file);
    afterSending(form, () => localFiles.remove(copy.uri));
    form.append(field, { ...copy, name: name ?? file.name } as unknown as Blob);
  },
};
