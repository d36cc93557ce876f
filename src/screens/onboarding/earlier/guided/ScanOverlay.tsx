import { useEffect, useState } from "react";
import { FullImageScanningLoading } from "@/components/loaders/FullImageScanningLoading";
import { useAppSelector } from "@/store/hooks";
import { selectCollectionControlImages } from "@/store/workspace/collectionSelectors";

export const PICTURE_ASPECT = 1.3;

/** When the second and the third of them come. */
const TURNS_MS = [2300, 4300];

/** Covers its parent while a renovation runs: with what the service saw in the photo, where it tells, else the photo. */
export function ScanOverlay({ isWorking, sampleId }: { isWorking: boolean; sampleId?: string }) {
  const { mlsdImageId, hedImageId, depthImageId } = useAppSelector(selectCollectionControlImages);
  const scans = [mlsdImageId, hedImageId, depthImageId];
  const showsScans = isWorking && scans.every(Boolean);
  const [turn, setTurn] = useState(0);

  useEffect(() => {
    if (!showsScans) return;
    const timers = TURNS_MS.map((delay, index) => setTimeout(() => setTurn(index + 1), delay));
    return () => {
      timers.forEach((timer) => clearTimeout(timer));
      setTurn(0);
    };
  }, [showsScans, mlsdImageId, hedImageId, depthImageId]);

  return (
    <FullImageScanningLoading
      loading={isWorking}
      imageUrl={showsScans ? scans[turn] : sampleId}
      aspectRatio={PICTURE_ASPECT}
      loadingLabel="Inspiring the AI..."
      disableClose
    />
  );
}
