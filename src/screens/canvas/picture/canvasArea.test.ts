import { areaBox, coverScaleOf, outlineIn } from "./canvasArea";

test("the picture opens filling its area", () => {
  const box = areaBox({ width: 400, height: 800 }, { top: 38, bottom: 0 });
  expect(box).toEqual({ width: 368, height: 502 });
  const scaleOf = (width: number, height: number) => coverScaleOf({ width, height }, box, 376);
  expect(scaleOf(1024, 768)).toBeCloseTo(1.8188, 3);
  expect(scaleOf(1000, 1000)).toBeCloseTo(1.3641, 3);
  expect(scaleOf(1, 1)).toBeCloseTo(1.3641, 3);
  expect(scaleOf(0, 600)).toBe(1.2);
  expect(scaleOf(Number.NaN, 600)).toBe(1.2);
  // A narrow picture reaches both sides of the frame.
  expect((box.height / 2) * scaleOf(500, 1000)).toBeCloseTo(376);
});

test("on a low screen with system bars the picture gives way", () => {
  expect(areaBox({ width: 360, height: 640 }, { top: 24, bottom: 48 }).height).toBe(324);
});

test("an outline stays on its part of the picture in a box of another size", () => {
  const [upright, wide] = [
    { width: 100, height: 300 },
    { width: 400, height: 200 },
  ];
  // The square picture goes from 100 points a side, in the middle of the height, to 200 in the middle of the width.
  const area = { currentPathData: "M 0 100 L 50 150 L 100 190.5 Z", box: upright };
  expect(outlineIn(wide, { width: 8, height: 8 }, area)).toBe("M 100 0 L 200 100 L 300 181 Z");
});
