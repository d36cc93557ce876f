import { config } from "@/core/config";
import { logger } from "@/core/logger";
import { showFailure } from "@/core/overlays";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import type { ImageSize } from "@/core/utils/imageUrl";
import { localFiles } from "./files";
import { downloadImageToLocalUri } from "./pictures";
import { openShareSheet } from "./shareSheet";

const invitation = `Give it a try for your own space at ${config.webUrl}`;

/** The copies made for the last share. They stay until the next: the app that received them may still be reading. */
let handedOn: string[] = [];

/**
 * Opens the share sheet with pictures, by any reference, and the app's invitation. True once they were handed on,
 * false when the user closed the sheet; rejects when it could not come to that.
 */
export async function shareImages(
  references: string[],
  size: ImageSize = "original",
  what = "my renovations",
) {
  const files = await Promise.all(
    references.map((reference) => downloadImageToLocalUri(reference, { size })),
  );
  handedOn.forEach((file) => localFiles.remove(file));
  handedOn = files.filter((file) => !references.includes(file));
  return openShareSheet({
    files,
    mediaType: "image/jpeg",
    subject: "Plinthora",
    message: `Checkout ${what} from Plinthora, ${invitation}`,
  });
}

function reportFailure(error: unknown) {
  logger.error("Share image error", error);
  showFailure("Could not share the image");
}

/** Shares one of the user's own results at its full size. The user is told of a failure. */
export async function shareResult(reference: string | undefined, eventPayload?: { source: string }) {
  trackEvent("share_image", eventPayload, true);
  try {
    if (!reference) throw new Error("No image to share");
    await shareImages([reference]);
  } catch (error) {
    reportFailure(error);
  }
}

/** Shares one stored picture. True once it was handed on; the user has been told of a failure. */
export async function shareImage(imageId: string) {
  try {
    return await shareImages([imageId], "public", "this renovation");
  } catch (error) {
    reportFailure(error);
    return false;
  }
}
