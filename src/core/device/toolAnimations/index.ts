// The tools' intro animations, downloaded once and kept in the cache folder under the tool's id.
import { randomUUID } from "expo-crypto";
import { Directory, File, Paths } from "expo-file-system";
import { isPlainId } from "@/core/utils/isPlainId";

/** The animation's local address; its own address when no copy can be made. */
export async function cacheToolAnimation(toolId: string, address: string): Promise<string> {
  if (!isPlainId(toolId)) return address;
  try {
    const folder = new Directory(Paths.cache, "gifs");
    folder.create({ intermediates: true, idempotent: true });
    const file = new File(folder, toolId);
    if (file.exists) return file.uri;
    // A broken download leaves its beginning behind, which must not pass for the animation.
    const partial = new File(Paths.cache, `${randomUUID()}.part`);
    try {
      await File.downloadFileAsync(address, partial);
      partial.moveSync(file);
    } finally {
      if (partial.exists && partial.uri !== file.uri) partial.delete();
    }
    return file.uri;
  } catch {
    return address;
  }
}
