import { SaveFormat } from "expo-image-manipulator";
import { PixelRatio } from "react-native";
import { stencilFile } from "@/components/marking/brush/bitmapFiles";
import { emptyBitmap, paintStrokes, type Stroke } from "@/components/marking/brush/strokes";
import { localFiles } from "@/core/device/files";
import { withLocalImage } from "@/core/device/pictures";
import { rewritePicture } from "@/core/device/rewritePicture";
import { getFullBase64 } from "@/core/utils/dataUrl";
import type { Size } from "@/core/utils/geometry";

/** The strokes white on black, with a pixel for each one that the box has on the screen: a JPEG as a data URI. */
export function maskPicture(strokes: Stroke[], { width, height }: Size) {
  const sheet = emptyBitmap({
    width: PixelRatio.getPixelSizeForLayoutSize(width),
    height: PixelRatio.getPixelSizeForLayoutSize(height),
  });
  return withLocalImage(`data:image/png;base64,${stencilFile(paintStrokes(sheet, strokes))}`, async (png) => {
    const { uri, base64 = "" } = await rewritePicture(png, {
      format: SaveFormat.JPEG,
      compress: 0.9,
      base64: true,
    });
    localFiles.remove(uri);
    return getFullBase64(base64);
  });
}
