/*
 * Sends the photo for sketch detection whenever its uri changes and keeps the answer together with
 * that uri. An answer for an earlier photo is dropped, along with its error dialog.
 */
import { useEffect, useState } from "react";
import { detectSketch } from "@/core/api/pictureReadingApi";
import { logger } from "@/core/logger";
import { showDialog } from "@/core/overlays";

type Detection = { photoUri: string; sketch?: string };

/** The lines that the service finds in the photo. They belong to that photo and go with it. */
export function useSketchDetection(photoUri: string | undefined) {
  const [detection, setDetection] = useState<Detection>();

  useEffect(() => {
    if (!photoUri) return;
    let isCurrent = true;
    async function runSketchDetect(uri: string) {
      const sketch = await detectSketch(uri).catch(
        (error) => void logger.error("Failed to detect a sketch:", error),
      );
      if (!isCurrent) return;
      setDetection({ photoUri: uri, sketch });
      if (!sketch) showDialog({ title: "Sorry, something went wrong. Please try again later" });
    }
    void runSketchDetect(photoUri);
    return () => {
      isCurrent = false;
    };
  }, [photoUri]);

  // After a switch from photo A to B, the stored A no longer matches, so its lines vanish in that
  // same render. Without a photo both sides can be undefined, hence the extra check on photoUri
  // below.
  const isDone = detection?.photoUri === photoUri;
  return {
    isDetecting: Boolean(photoUri) && !isDone,
    detectedSketch: isDone ? detection?.sketch : undefined,
  };
}
