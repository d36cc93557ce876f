// The chosen prop over the picture. One finger turns it; two move and size it.
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { Gesture, GestureDetector } from "react-native-gesture-handler";
import { useSharedValue } from "react-native-reanimated";
import { lazyComponent } from "@/components/loaders/lazyComponent";
import { showFailure } from "@/core/overlays";
import { useAppSelector } from "@/store/hooks";
import {
  selectIsTransformResultView,
  selectIsViewingTransformResults,
  selectTransformPropModels,
  selectTransformSelectedPropsId,
} from "@/store/workspace/transformSelectors";
import { TransformOverlayOptions } from "./TransformOverlayOptions";
import type { TransformRefs } from "./transformRefs";

// The only road to three.js.
const Transform3DScene = lazyComponent(() => import("./scene/Transform3DScene"), "Transform3DScene");

/**
 * Exclusive limit of the pinch: the scale stays below 8.
 */
const LARGEST_SCALE = 8;

export function PropsLayer(refs: TransformRefs) {
  const propId = useAppSelector(selectTransformSelectedPropsId);
  // Undefined without a chosen prop, or while the models hold none with that id; the scene then
  // gets no objUrl.
  const model = useAppSelector(selectTransformPropModels).find(({ id }) => id === propId);
  // While results are viewed the prop must stay as it was placed, so both the gestures and the
  // edge buttons go.
  const isHeld = useAppSelector(selectIsViewingTransformResults);
  const isHidden = useAppSelector(selectIsTransformResultView);
  const { gesture, values } = usePropGestures(propId, !isHeld);

  return (
    <>
      <GestureDetector gesture={gesture}>
        {/* Behind a result the scene stays mounted: asking for more results takes its picture again. */}
        <View
          accessible
          role="group"
          accessibilityLabel="Placed item"
          accessibilityHint="Drag to turn it, use two fingers to move and resize it"
          style={[StyleSheet.absoluteFill, { opacity: isHidden ? 0 : 1 }]}
        >
          <View style={{ flex: 1, pointerEvents: "none" }}>
            <Transform3DScene
              threeDSceneStateRef={refs.threeDSceneStateRef}
              objUrl={model?.objUrl}
              onLoadFailed={() => showFailure("Item Not Loaded")}
              {...values}
            />
          </View>
        </View>
      </GestureDetector>
      {propId && !isHeld && <TransformOverlayOptions {...refs} />}
    </>
  );
}

/**
 * Turns the touches into shared values that the scene takes as props, so a drag moves the prop
 * without rendering React again. The values are hints for the scene; this hook does not touch the
 * model itself.
 */
function usePropGestures(propId: string | undefined, enabled: boolean) {
  const translationX = useSharedValue(0);
  const translationY = useSharedValue(0);
  const doubleTouch = useSharedValue(false);
  const scale = useSharedValue(1);
  // The scale at the start of the pinch. event.scale begins at 1 for each pinch, so without this a
  // second pinch would jump back to the normal size.
  const savedScale = useSharedValue(1);
  // A newly chosen prop starts at its own size and does not inherit the last one's pinch.
  useEffect(() => scale.set(1), [propId, scale]);

  const pan = Gesture.Pan()
    .enabled(enabled)
    .averageTouches(true)
    .onUpdate((event) => {
      // Tells the scene how to read the same two offsets: one finger turns the prop, more than one
      // move it.
      doubleTouch.set(event.numberOfPointers > 1);
      translationX.set(event.translationX);
      translationY.set(event.translationY);
    })
    .onFinalize(() => {
      // The offsets count from the start of a drag, so they go back to 0 between drags. onFinalize
      // also runs after a cancelled drag, which leaves no old offset behind.
      doubleTouch.set(false);
      translationX.set(0);
      translationY.set(0);
    });
  const pinch = Gesture.Pinch()
    .enabled(enabled)
    .onStart(() => savedScale.set(scale.get()))
    .onUpdate((event) => {
      const next = savedScale.get() * event.scale;
      // From a saved scale of 2, a pinch of 1.5 gives 3. From 4, a pinch of 2 gives 8, which is
      // dropped, and the prop keeps the last scale below it.
      if (next < LARGEST_SCALE) scale.set(next);
    });

  return {
    gesture: Gesture.Simultaneous(pinch, pan),
    values: { translationX, translationY, doubleTouch, scale },
  };
}
