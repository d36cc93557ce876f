import { SaveFormat } from "expo-image-manipulator";
import { useEffect, useState } from "react";
import { localFiles } from "@/core/device/files";
import { withLocalImage } from "@/core/device/pictures";
import { rewritePicture } from "@/core/device/rewritePicture";
import { logger } from "@/core/logger";
import type { Size } from "@/core/utils/geometry";
import { readMaskFile } from "./bitmapFiles";
import type { Bitmap } from "./strokes";

/** A mask that was saved earlier, at the size of the sheet. One that cannot be loaded is left out. */
export function useStoredMask(maskId: string | undefined, { width, height }: Size) {
  const [mask, setMask] = useState<Bitmap>();

  useEffect(() => {
    if (!maskId) return;
    let isCurrent = true;
    withLocalImage(maskId, (uri) => readScaled(uri, { width, height }), { size: "public" }).then(
      (bitmap) => isCurrent && setMask(bitmap),
      (error) => logger.error("Failed to load the stored mask:", error),
    );
    return () => {
      isCurrent = false;
    };
  }, [maskId, width, height]);

  return maskId ? mask : undefined;
}

async function readScaled(uri: string, size: Size) {
  const file = await rewritePicture(uri, { format: SaveFormat.PNG, base64: true }, (context) =>
    context.resize(size),
  );
  localFiles.remove(file.uri);
  return readMaskFile(file.base64 ?? "");
}
