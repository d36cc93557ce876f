import { useEffect, useEffectEvent } from "react";
import { useSharedValue, withTiming } from "react-native-reanimated";
import { scheduleOnRN } from "react-native-worklets";
import { levelIds, pillMove, type TrackLayout } from "./levelTrack";

type PillPlace = { selectedLevelId: string; parentLayout: TrackLayout; ids?: string[] };

/** Keeps the pill under the selected level. */
export function useAnimation({ selectedLevelId, parentLayout: { width }, ids = levelIds }: PillPlace) {
  const translateX = useSharedValue(0);
  /** Where the pill stood when the drag began. */
  const prevActiveTranslateX = useSharedValue(0);
  const placeOf = (index: number) => (width * index) / ids.length;

  const animateHighlight = (index: number, onAnimEnd?: () => void) =>
    translateX.set(
      withTiming(placeOf(index), pillMove, () => {
        if (onAnimEnd) scheduleOnRN(onAnimEnd);
      }),
    );

  const selected = ids.indexOf(selectedLevelId);
  const slide = useEffectEvent(() => selectedLevelId && animateHighlight(selected));
  // The track is measured after the first draw, and again when the window changes.
  const jump = useEffectEvent(() => translateX.set(placeOf(selected)));
  useEffect(() => void slide(), [selectedLevelId]);
  useEffect(() => jump(), [width]);

  return { translateX, prevActiveTranslateX, animateHighlight };
}
