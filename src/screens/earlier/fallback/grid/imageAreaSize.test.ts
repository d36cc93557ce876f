import { imageAreaSize } from "./imageAreaSize";

const phone = { windowWidth: 400, isTablet: false, isLandscape: false };
const tablet = { windowWidth: 800, isTablet: true, isLandscape: false };

test.each([
  ["a wide picture on a phone", 2, phone, undefined, 400, 200],
  ["an upright one", 0.5, phone, undefined, 240, 480],
  ["one that is too high for the screen", 0.5, phone, 300, 150, 300],
  ["a square on a tablet", 1, tablet, undefined, 360, 360],
  ["an upright one on a turned tablet", 0.5, { ...tablet, isLandscape: true }, undefined, 180, 360],
  ["one of unknown shape", 0, phone, undefined, 240, 0],
])("the place of %s", (_, ratio, device, maxHeight, width, height) => {
  expect(imageAreaSize(ratio, device, maxHeight)).toEqual({ width, height });
});
