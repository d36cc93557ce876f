/*
 * Checks the order of the editor's tools by joining their names into one string, first with
 * nothing disabled, then with two tools disabled.
 */
import { editorTools } from "./editorTools";

const names = (disabled: string[]) =>
  editorTools(disabled)
    .map(({ name }) => name)
    .join(", ");

test("the clean-up leads, and the tools with a priority close the row", () => {
  expect(names([])).toMatch(/^Clean Up, .*Sky Palette.*, Upscale, Color Finder, Paint Interior, Flooring$/);
  expect(names(["replaceSky", "flooring"])).toMatch(
    /^Clean Up, (?!.*Sky Palette).*, Upscale, Color Finder, Paint Interior$/,
  );
});
