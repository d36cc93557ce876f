import { Gesture } from "react-native-gesture-handler";
import { type SharedValue, withTiming } from "react-native-reanimated";
import { scheduleOnRN } from "react-native-worklets";
import { levelIds, pillMove, type TrackLayout } from "./levelTrack";

/** How far the pill may be pulled past either end. */
const SLACK = 20;

type PillDrag = {
  parentLayout: TrackLayout;
  translateX: SharedValue<number>;
  prevActiveTranslateX: SharedValue<number>;
  updateLvlId: (levelId: string) => void;
  /** For a track with levels of its own. */
  ids?: string[];
};

/**
 * Drags the pill along the track; let go, it settles in the nearest slot and chooses that level. The worklet compiler
 * knows a hook of this name: write its argument without a spread and without a function of the caller's own.
 */
export function usePanGesture({
  parentLayout,
  translateX,
  prevActiveTranslateX,
  updateLvlId,
  ids = levelIds,
}: PillDrag) {
  const slot = parentLayout.width / ids.length;
  const last = parentLayout.width - slot;
  return Gesture.Pan()
    .enabled(slot > 0)
    .activeOffsetX([-5, 5])
    .onStart(() => prevActiveTranslateX.set(translateX.get()))
    .onUpdate(({ translationX }) => {
      const wanted = prevActiveTranslateX.get() + translationX;
      if (wanted >= -SLACK && wanted <= last + SLACK) translateX.set(wanted);
    })
    .onEnd(() => {
      const index = Math.round(translateX.get() / slot);
      translateX.set(withTiming(slot * index, pillMove));
      const levelId = ids[index];
      if (levelId) scheduleOnRN(updateLvlId, levelId);
    });
}
