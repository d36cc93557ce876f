// The tools' intro animations, downloaded once and kept in the cache folder under the tool's id.
import { Directory, File, Paths } from "expo-file-system";
import { isPlainId } from "@/core/utils/isPlainId";
import { downloadFile } from "../files/downloadFile";

/** The animation's local address; its own address when no copy can be made. */
export async function cacheToolAnimation(toolId: string, address: string): Promise<string> {
  if (!isPlainId(toolId)) return address;
  try {
    const folder = new Directory(Paths.cache, "gifs");
    folder.create({ intermediates: true, idempotent: true });
    const file = new File(folder, toolId);
    return file.exists ? file.uri : await downloadFile(address, file);
  } catch {
    return address;
  }
}
