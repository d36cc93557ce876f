import { useEffect, useEffectEvent } from "react";
import { measurePicture } from "@/core/device/pictures";
import type { Size } from "@/core/utils/geometry";

/** Whether the ratio can be laid out. While it cannot, or is a mere guess, the picture is measured for `onMeasured`. */
export function useMeasuredRatio(
  { ratio, uri, isGuess }: { ratio: number; uri: string | undefined; isGuess?: boolean },
  onMeasured: (size: Size) => void,
) {
  const isUsable = Number.isFinite(ratio) && ratio > 0;
  const isKnown = isUsable && !isGuess;
  const report = useEffectEvent(onMeasured);

  useEffect(() => {
    if (isKnown || !uri) return;
    let isWanted = true;
    measurePicture(uri).then(
      (size) => isWanted && report(size),
      () => undefined,
    );
    return () => {
      isWanted = false;
    };
  }, [isKnown, uri]);

  return isUsable;
}
