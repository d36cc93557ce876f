import { localFiles } from "@/core/device/files";
import { withLocalImage } from "@/core/device/pictures";
import { logger } from "@/core/logger";

const TIME_LIMIT_MS = 120_000;

/** The address is the permission: no token goes with the photo, and the address goes into no log. */
export async function uploadImageToPresignedUrl(presignedUrl: string, uri: string, mediaType: string) {
  const limit = new AbortController();
  const timer = setTimeout(() => limit.abort(), TIME_LIMIT_MS);
  const { status, body } = await withLocalImage(uri, (file) =>
    localFiles.put(file, presignedUrl, mediaType, limit.signal),
  )
    .catch((error: unknown) => {
      logger.error("Design consultation image upload failed", { error, uri, mediaType });
      throw error;
    })
    .finally(() => clearTimeout(timer));
  if (status >= 200 && status < 300) return;
  logger.error("Design consultation image upload returned non-2xx", { uri, mediaType, status, body });
  throw new Error(`Image upload failed with status ${status}`);
}
