import { editorTools } from "./editorTools";

const names = (disabled: string[]) =>
  editorTools(disabled)
    .map(({ name }) => name)
    .join(", ");

test("the clean-up leads, and the tools with a priority close the row", () => {
  expect(names([])).toBe(
    "Clean Up, Zede Vivavu, Walls & Decor, Create Space, Landscaping, AI Floor Plan, Sky Palette, Upscale, Color Finder, Paint Interior, Flooring",
  );
  expect(names(["transform", "floorPlan", "creative", "flooring", "paintInterior", "paintWalls"])).toBe(
    "Clean Up, Landscaping, Sky Palette, Upscale, Color Finder",
  );
});
