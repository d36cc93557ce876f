/*
 * Puts one local photo to the address it was given and returns nothing on success. A refusal by
 * the storage is thrown as a new error that names the status, while a failure without a response
 * is passed on unchanged; both are logged first.
 */
import { createClient, HttpError } from "@/core/api/createClient";
import { localFiles } from "@/core/device/files";
import { withLocalImage } from "@/core/device/pictures";
import { logger } from "@/core/logger";

/** The address is the permission: no token goes with the photo, and the address goes into no log. */
export async function uploadImageToPresignedUrl(presignedUrl: string, uri: string, mediaType: string) {
  const storage = createClient(presignedUrl);
  const headers = { "Content-Type": mediaType };
  try {
    await withLocalImage(uri, async (file) => storage.put("", await localFiles.read(file), { headers }));
  } catch (error) {
    const refusal = error instanceof HttpError ? error.response : undefined;
    if (!refusal) {
      logger.error("Design consultation image upload failed", { error, uri, mediaType });
      throw error;
    }
    const { status, data: body } = refusal;
    logger.error("Design consultation image upload returned non-2xx", { uri, mediaType, status, body });
    // The cause keeps the original error for the caller, though the message carries only the
    // status.
    throw new Error(`Image upload failed with status ${status}`, { cause: error });
  }
}
