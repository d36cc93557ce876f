import { SaveFormat, type ImageManipulatorContext } from "expo-image-manipulator";
import type { CroppedImage, CropRequest } from "@/core/device/cropper";
import { rewritePicture } from "@/core/device/rewritePicture";
import type { Frame } from "./frameGeometry";

async function edit(
  { uri, mimeType }: CropRequest,
  change: (context: ImageManipulatorContext) => void,
): Promise<CroppedImage> {
  // Other formats have nothing that a photo would lose.
  const isPng = mimeType === "image/png";
  const format = isPng ? SaveFormat.PNG : SaveFormat.JPEG;
  const { width, height, ...file } = await rewritePicture(uri, { format, compress: 1 }, change);
  return { uri: file.uri, width, height, mimeType: isPng ? "image/png" : "image/jpeg" };
}

/** Cuts the frame, in pixels, out of the picture, and scales a square to the size that was asked for. */
export const cutPicture = (request: CropRequest, { x, y, width, height }: Frame) =>
  edit(request, (context) => {
    context.crop({ originX: x, originY: y, width, height });
    const { squareSize } = request;
    if (squareSize) context.resize({ width: squareSize, height: squareSize });
  });

export const turnPicture = (request: CropRequest) => edit(request, (context) => context.rotate(90));
