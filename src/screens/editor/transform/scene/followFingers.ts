import type { Object3D } from "three";
import type { Point } from "@/core/utils/geometry";

const POINTS_PER_UNIT = 60;
const RADIANS_PER_POINT = 0.007;

/** `translation` counts from the start of the gesture, and is zero between gestures. */
type Fingers = { translation: Point; doubleTouch: boolean; scale: number };

/** Moves, turns and sizes the prop by what the fingers did since their translation was `last`. */
export function followFingers(prop: Object3D, { translation, doubleTouch, scale }: Fingers, last: Point) {
  // A flip outlasts a pinch.
  prop.scale.set(prop.scale.x < 0 ? -scale : scale, scale, scale);
  if (!translation.x && !translation.y) return;

  const dx = translation.x - last.x;
  const dy = translation.y - last.y;
  if (doubleTouch) {
    prop.position.x += dx / POINTS_PER_UNIT;
    prop.position.y -= dy / POINTS_PER_UNIT;
  } else {
    prop.rotation.y += dx * RADIANS_PER_POINT;
    prop.rotation.x += dy * RADIANS_PER_POINT;
  }
}
