/*
 * Loads a saved mask, scales it to the sheet and turns it into a bitmap that strokes can be
 * painted on. The effect starts a load for each new id or size; a failure is logged, then stops
 * further loads until `tryAgain` clears the flag, which runs the effect again.
 */
import { SaveFormat } from "expo-image-manipulator";
import { useEffect, useState } from "react";
import { localFiles } from "@/core/device/files";
import { withLocalImage } from "@/core/device/pictures";
import { rewritePicture } from "@/core/device/rewritePicture";
import { logger } from "@/core/logger";
import type { Size } from "@/core/utils/geometry";
import { readMaskFile } from "./bitmapFiles";
import type { Bitmap } from "./strokes";

/** A mask that was saved earlier, at the size of the sheet. `isMissing` until it is there. */
export function useStoredMask(maskId: string | undefined, { width, height }: Size) {
  const [mask, setMask] = useState<Bitmap>();
  const [hasFailed, setHasFailed] = useState(false);

  // Depends on the two numbers, not on the size object, which `MaskBrusher` builds anew on each
  // render.
  useEffect(() => {
    if (!maskId || hasFailed) return;
    let isCurrent = true;
    withLocalImage(maskId, (uri) => readScaled(uri, { width, height }), { size: "public" }).then(
      (bitmap) => isCurrent && setMask(bitmap),
      (error) => {
        logger.error("Failed to load the stored mask:", error);
        if (isCurrent) setHasFailed(true);
      },
    );
    // A load that ends after the id or size has changed must not replace the newer result.
    return () => {
      isCurrent = false;
    };
  }, [maskId, width, height, hasFailed]);

  return {
    storedMask: maskId ? mask : undefined,
    isMissing: Boolean(maskId) && !mask,
    hasFailed,
    tryAgain: () => setHasFailed(false),
  };
}

async function readScaled(uri: string, size: Size) {
  const file = await rewritePicture(uri, { format: SaveFormat.PNG, base64: true }, (context) =>
    context.resize(size),
  );
  // The picture is already in memory as base64, so its file can go.
  localFiles.remove(file.uri);
  return readMaskFile(file.base64 ?? "");
}
