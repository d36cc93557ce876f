/*
 * Checks how followFingers changes a prop, on a plain object with just the fields it touches.
 */
import type { Object3D } from "three";
import { followFingers } from "./followFingers";

function flippedProp() {
  const scale = { x: -1, set: (x: number) => void (scale.x = x) };
  return { scale, position: { x: 0, y: 0 }, rotation: { x: 0, y: 0 } };
}

// From (40, 30) to (160, 90) is 120 by 60 points: 120 * 0.007 = 0.84 radians, or 120 / 60 = 2
// units.
test.each([
  ["one finger turns it", false, { x: 160, y: 90 }, { rotation: { x: 0.42, y: 0.84 } }],
  ["two fingers move it", true, { x: 160, y: 90 }, { position: { x: 2, y: -1 } }],
  ["the end of a gesture leaves it where it is", true, { x: 0, y: 0 }, {}],
])("%s, and a flipped prop stays so at its new size", (_, doubleTouch, translation, change) => {
  const prop = flippedProp();
  followFingers(prop as unknown as Object3D, { translation, doubleTouch, scale: 0.5 }, { x: 40, y: 30 });
  expect(prop).toMatchObject({ ...flippedProp(), scale: { x: -0.5 }, ...change });
});
