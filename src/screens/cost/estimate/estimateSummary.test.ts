/*
 * Checks the summary functions as plain input and output: the level of a confidence, the list of
 * changes, and the texts for an estimate with gaps. The cases spread the shared estimate and
 * replace just the fields in question.
 */
import { costLine, estimate } from "@test/estimates";
import { changesOf, confidenceOf, formatLocationString, headlineOf, rangeLineOf } from "./estimateSummary";

// 0.6 and 0.59 stand on the two sides of the Low boundary. 0 and undefined both count as not given
// and take the default of 70.
test.each([
  [0.8, "High", 80],
  [0.6, "Medium", 60],
  [0.59, "Low", 59],
  [0, "Medium", 70],
  [undefined, "Medium", 70],
])("a confidence of %s is %s", (confidence, level, percent) => {
  expect(confidenceOf({ ...estimate, confidence: confidence! })).toEqual({ level, percent });
});

test.each([
  [[..."abcdefg"], ["Tile"], [..."abcde"]],
  [[], ["Tile", "Tile", " ", "Paint"], ["Tile", "Paint"]],
  [[], [], ["Renovation improvements detected"]],
])("changes %j and lines %j are listed as %j", (detectedChanges, names, listed) => {
  const materials = names.map((name) => costLine(name, 1));
  expect(changesOf({ ...estimate, detectedChanges, materials })).toEqual(listed);
});

// A minimum of 0 still shows in the headline but takes the figures out of the range line.
test("what is not known is left unsaid", () => {
  const open = { ...estimate, totalCost: { min: 0, max: 1500 } };
  expect([headlineOf(open), rangeLineOf(open)]).toEqual([
    "$ 0 - $ 1,500",
    "Range: based on local market data",
  ]);
  expect(formatLocationString({ country: "ES", state: "Ceuta", city: "" })).toBe("Ceuta");
});
