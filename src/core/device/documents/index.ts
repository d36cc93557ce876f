import { File, Paths } from "expo-file-system";
import { openShareSheet } from "@/core/device/shareSheet";
import type { KeepDocument } from "./types";

export const keepDocument: KeepDocument = async (name, base64, mediaType) => {
  const write = (file: File) => {
    file.write(base64, { encoding: "base64" });
    return file.uri;
  };
  return {
    uri: write(new File(Paths.document, name)),
    // The share sheet can hand other apps only what lies in the cache folder.
    share: async (subject) =>
      openShareSheet({ files: [write(new File(Paths.cache, name))], mediaType, subject }),
  };
};
