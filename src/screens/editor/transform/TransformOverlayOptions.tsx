// The buttons at the picture's edge that delete, flip, turn and tilt the prop.
import { useEffect, useEffectEvent, useState } from "react";
import { View } from "react-native";
import type { Object3D } from "three";
import { IconButton } from "@/components/buttons/IconButton";
import type { IconName } from "@/components/icons/Icon";
import { runHaptic } from "@/core/device/haptics";
import { useAppDispatch } from "@/store/hooks";
import { setTransformPropsId } from "@/store/workspace/workspaceActions";
import { createStyles, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import type { TransformRefs } from "./transformRefs";

/**
 * 4 degrees for a single press.
 */
const PRESS_ANGLE = Math.PI / 45;
/**
 * 2 degrees every 10 ms, so up to about 200 degrees a second while held.
 */
const HOLD = { angle: Math.PI / 90, everyMs: 10 };

const look = { tone: "white", color: Colors.gray[600] } as const;

/**
 * Mirrors the prop across the scene's middle, not just in place: at x = 2 it lands at x = -2,
 * facing the other way. A second flip restores it. The three parts are the prop's own objects, so
 * writing to them changes the prop.
 */
function mirror({ scale, position, rotation }: Object3D) {
  scale.x *= -1;
  position.x *= -1;
  rotation.y *= -1;
}

export function TransformOverlayOptions({ threeDSceneStateRef, bottomSheetModalRef }: TransformRefs) {
  const dispatch = useAppDispatch();

  // Changes the three.js object directly, outside React's state, so no render follows by itself:
  // invalidate asks the scene for a new frame. The prop is found by its name in the scene; until
  // one with the name "prop" is there, a press changes nothing.
  function changeProp(change: (prop: Object3D) => void) {
    const prop = threeDSceneStateRef.current?.scene.getObjectByName("prop");
    if (prop) change(prop);
    threeDSceneStateRef.current?.invalidate();
  }
  const rotate = (axis: "x" | "y", angle: number) =>
    changeProp(({ rotation }) => {
      rotation[axis] += angle;
    });

  // Deleting leads straight back to the catalogue, so that another prop can be chosen.
  function onDelete() {
    dispatch(setTransformPropsId(undefined));
    bottomSheetModalRef.current?.present();
  }

  return (
    <View style={styles.column}>
      <IconButton {...look} icon="trash" label="Delete item" onPress={onDelete} />
      <IconButton {...look} icon="compare" label="Flip item" onPress={() => changeProp(mirror)} />
      <RotateButton icon="sync-outline" label="Turn item" onRotate={(angle) => rotate("y", angle)} />
      <RotateButton icon="swap-vertical-outline" label="Tilt item" onRotate={(angle) => rotate("x", angle)} />
    </View>
  );
}

type RotateButtonProps = { icon: IconName; label: string; onRotate: (angle: number) => void };

/** One step for a press; held, it goes on until the finger lifts. */
function RotateButton({ onRotate, ...button }: RotateButtonProps) {
  const [isHeld, setIsHeld] = useState(false);
  // An effect event calls the latest onRotate. The parent passes a new function on each render,
  // and as a dependency it would restart the timer.
  const step = useEffectEvent(() => onRotate(HOLD.angle));
  useEffect(() => {
    if (!isHeld) return;
    runHaptic();
    const timer = setInterval(step, HOLD.everyMs);
    // Stops the turning when the finger lifts, and also if the button unmounts while held.
    return () => clearInterval(timer);
  }, [isHeld]);

  return (
    <IconButton
      {...look}
      {...button}
      onPress={() => onRotate(PRESS_ANGLE)}
      onLongPress={() => setIsHeld(true)}
      onPressOut={() => setIsHeld(false)}
    />
  );
}

/**
 * The column spans the picture's full height. With box-none it takes no touches itself, so a drag
 * between the buttons still reaches the prop.
 */
const styles = createStyles(({ spacing }) => ({
  column: view({
    position: "absolute",
    top: 0,
    bottom: 0,
    left: spacing.sm,
    justifyContent: "center",
    gap: spacing.sm,
    pointerEvents: "box-none",
  }),
}));
