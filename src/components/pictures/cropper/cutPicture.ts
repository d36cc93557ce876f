import { SaveFormat } from "expo-image-manipulator";
import type { CroppedImage, CropRequest } from "@/core/device/cropper";
import { rewritePicture } from "@/core/device/rewritePicture";
import type { Frame } from "./frameGeometry";

/** Cuts the frame, in pixels, out of the turned picture, and scales a square to the size that was asked for. */
export async function cutPicture(
  { uri, mimeType, squareSize }: CropRequest,
  turns: number,
  { x, y, width, height }: Frame,
): Promise<CroppedImage> {
  // Other formats have nothing that a photo would lose.
  const isPng = mimeType === "image/png";
  const format = isPng ? SaveFormat.PNG : SaveFormat.JPEG;
  const cut = await rewritePicture(uri, { format, compress: 1 }, (context) => {
    if (turns) context.rotate(turns * 90);
    context.crop({ originX: x, originY: y, width, height });
    if (squareSize) context.resize({ width: squareSize, height: squareSize });
  });
  return { uri: cut.uri, width: cut.width, height: cut.height, mimeType: isPng ? "image/png" : "image/jpeg" };
}
