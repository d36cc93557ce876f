/*
 * Pins down the wording that describes an edit for a cost estimate: the phrase for the kind of
 * project, and the context built from prompts, room description and tool options. Whole strings
 * are compared, so a change of punctuation or order fails as well.
 */
import { type EditContextOptions, getEnhancedAIContext, getProjectTypeContext } from "./estimateContext";

test.each([
  ["flooring", "flooring renovation project"],
  ["clarityUpscaler", "renovation project"],
  [undefined, "image enhancement project"],
])("the tool %s makes a %s", (tool, phrase) => {
  expect(getProjectTypeContext(tool, 1024, 768)).toBe(`Image Dimension 1024 x 768 ${phrase}`);
});

/**
 * The least that an output needs here. Left out, `user_guidance` is undefined, which stands for a
 * picture without a prompt.
 */
const output = (asset_id: string, user_guidance?: string) => ({
  asset: { asset_id, uri: "", width: 1, height: 1 },
  user_guidance,
});

// Picture "c" has its own prompt and gets it. Picture "a" has none, so the first other prompt,
// that of "b", is used. With no outputs the description is left, and the chosen style is added to
// it.
test("the priced picture's own prompt comes first, then any other, then the room's description", () => {
  const outputs = [output("a"), output("b", "Green walls"), output("c", "Oak floor")];
  expect(getEnhancedAIContext(undefined, outputs, "c", "A kitchen")).toBe("Oak floor");
  expect(getEnhancedAIContext(undefined, outputs, "a", "A kitchen")).toBe("Green walls");
  expect(getEnhancedAIContext("creative", [], "a", "A kitchen", { styleId: "loft" })).toBe(
    "A kitchen Style preference: loft.",
  );
});

// Zero counts and sizes add nothing, and when nothing is left the result is undefined, not an
// empty text. A colour tone takes the place of the colour's name when both are given.
test.each<[string, EditContextOptions, string | undefined]>([
  [
    "paintWalls",
    { colorName: "Misty Dune", wallSections: 3, paintAreaSize: 40 },
    "Paint details: using color Misty Dune, covering 3 wall sections, brush size: 40px.",
  ],
  ["paintWalls", { wallSections: 0, paintAreaSize: 0 }, undefined],
  [
    "paintExterior",
    { colorName: "Misty Dune", colorToneName: "Warm" },
    "Paint details: using color tone Warm.",
  ],
  ["flooring", { styleId: "oak", subOptionId: "wide" }, "Flooring style selected: oak. Sub-option: wide."],
  ["removeObject", { removals: 2 }, "Object removal: 2 items to remove."],
  ["removeObject", { removals: 0 }, undefined],
])("%s with %j is told as %s", (tool, options, text) => {
  expect(getEnhancedAIContext(tool, [], "a", undefined, options)).toBe(text);
});
