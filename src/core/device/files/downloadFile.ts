/*
 * Downloads into a randomly named partial file, checks its first bytes and only then moves it to
 * the target. A failure at any step deletes the partial file and is thrown on to the caller.
 */
import { File, Paths } from "expo-file-system";
import { withinLimit } from "@/core/api/createClient";
import { newUUID } from "@/core/utils/newUUID";
import { HEAD_BYTES, refuseText } from "./refuseText";
import type { OnProgress } from "./types";

/** Android only. A broken download leaves its beginning behind, so `target` comes to be only once all is there. */
export async function downloadFile(address: string, target: File, onProgress?: OnProgress) {
  const partial = new File(Paths.cache, `${newUUID()}.part`);
  try {
    await withinLimit({}, (signal, goOn) =>
      File.downloadFileAsync(address, partial, {
        signal,
        onProgress({ bytesWritten, totalBytes }) {
          goOn();
          // A negative total means an unknown size, which `OnProgress` expects as 0.
          onProgress?.(bytesWritten, Math.max(totalBytes, 0));
        },
      }),
    );
    refuseText(headOf(partial));
    partial.moveSync(target);
    return target.uri;
  } catch (error) {
    if (partial.exists) partial.delete();
    throw error;
  }
}

function headOf(file: File) {
  const handle = file.open();
  try {
    // A file of 10 bytes is read for 10, not 64.
    return handle.readBytes(Math.min(HEAD_BYTES, file.size));
  } finally {
    handle.close();
  }
}
