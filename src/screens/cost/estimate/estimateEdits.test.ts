/*
 * Tests the edits of an estimate as plain functions: each case builds an edited record from the
 * shared estimate and checks its total, whether it differs from the start, or what a refresh
 * leaves of it. The totals are also worked out by the service's own function, so a change to
 * either calculation shows up here.
 */
import { totalOf as serviceTotalOf } from "@backend/costs/charges";
import { costLine, estimate } from "@test/estimates";
import type { CostEstimate } from "@/core/api/costTypes";
import {
  addLine,
  differs,
  mergeRefresh,
  revertPrice,
  setLabor,
  setNotes,
  setPrice,
  toggleItem,
  totalOf,
  unconvertedBy,
} from "./estimateEdits";

/**
 * The targets are positions in the shared estimate: 0 is the tile, with its labour, cutter and
 * grout, and 1 is the sofa.
 */
const sofa = { kind: "material", index: 1 } as const;
const labor = { kind: "labor", index: 0 } as const;
const cutter = { kind: "laborTools", index: 0, item: 0 } as const;
const grout = { kind: "laborMaterials", index: 0, item: 0 } as const;
const permits = { kind: "permits" } as const;
/**
 * Labour of 400 replaces the ticked cutter of 30: 1180 - 30 + 400 = 1550.
 */
const hired = setLabor(estimate, 0, true);

// The start is 100 for the tile, 1000 for the sofa, 50 for permits and 30 for the cutter. An equal
// total can still be a change: retyping 1000 fills edited_price, and hiring and then not hiring
// leaves laborCostRevealed set.
test.each<[string, CostEstimate, number, boolean]>([
  ["nothing", estimate, 1180, false],
  ["a price of 0", setPrice(estimate, sofa, 0), 180, true],
  ["the estimated price typed again", setPrice(estimate, sofa, 1000), 1180, true],
  ["a reverted price", revertPrice(setPrice(estimate, sofa, 5), sofa, estimate), 1180, false],
  ["no permits", setPrice(estimate, permits, 0), 1130, true],
  ["reverted permits", revertPrice(setPrice(estimate, permits, 5), permits, estimate), 1180, false],
  ["a dearer tool", setPrice(estimate, cutter, 45), 1195, true],
  ["a ticked supply", toggleItem(estimate, grout), 1187, true],
  ["the price of labour that is left out", setPrice(estimate, labor, 900), 1180, true],
  ["labour in the place of tools", hired, 1550, true],
  ["free labour", setPrice(hired, labor, 0), 1150, true],
  ["labour in and out", setLabor(hired, 0, false), 1180, true],
  ["a note", setNotes(estimate, 1, "Ask"), 1180, true],
  ["a cleared note", setNotes(setNotes(estimate, 1, "Ask"), 1, ""), 1180, false],
  ["an added line", addLine(estimate, costLine("Rug", 20)), 1200, true],
  ["another place", mergeRefresh(estimate, { ...estimate, location: "Away" }), 1180, true],
])("%s: the app and the service agree on the total", (_, edited, total, isChange) => {
  expect([totalOf(edited), serviceTotalOf(edited)]).toEqual([total, total]);
  expect(differs(edited, estimate)).toBe(isChange);
});

test("an added line never takes another's name", () => {
  const twice = addLine(addLine(estimate, costLine("Tile", 1)), costLine("Tile", 2));
  // The first added line has already taken "Tile 2", so the next one counts on to 3.
  expect(twice.materials.map(({ name }) => name)).toEqual(["Tile", "Sofa", "Tile 2", "Tile 3"]);
});

test("a refresh drops edited prices, and keeps notes, choices and the user's own lines", () => {
  let own = setNotes(setPrice(setPrice(hired, labor, 1), cutter, 45), 0, "Ask");
  own = addLine(own, costLine("Rug", 20, { materialStatus: "custom" }));
  const tile = costLine("Tile", 200, {
    laborCost: 300,
    edited_price: 3,
    laborTools: [{ name: "Cutter", cost: 60, selected: true }],
    laborMaterials: [{ name: "Grout", cost: 14, selected: true }],
  });
  // The answer moves the tile to second place and leaves out the sofa, which goes because it is
  // not a custom line.
  const merged = mergeRefresh(own, { ...estimate, materials: [costLine("Lamp", 8), tile] });

  expect(merged.materials.map(({ name, notes }) => [name, notes])).toEqual([
    ["Lamp", undefined],
    ["Tile", "Ask"],
    ["Rug", undefined],
  ]);
  // Lamp, tile, the tile's new labour, rug and permits. The typed labour price of 1 is gone.
  expect(totalOf(merged)).toBe(8 + 200 + 300 + 20 + 50);
  // The cutter's earlier tick returns at the typed 45, not the new 60. The grout was unticked
  // before hiring, so it stays out although the answer ticks it.
  expect(totalOf(setLabor(merged, 1, false))).toBe(8 + 200 + 45 + 20 + 50);
});

test.each([
  ["", 45, []],
  ["¥", undefined, ["Rug", "Permits & Fees"]],
])("from dollars to %j, a typed tool cost is %s and %j is left to convert", (currency, toolCost, left) => {
  const own = addLine(setPrice(estimate, cutter, 45), costLine("Rug", 20, { materialStatus: "custom" }));
  const answer = { ...estimate, currency };
  const merged = mergeRefresh(own, answer);
  expect([merged.currency, merged.materials[0]!.laborTools![0]!.edited_cost]).toEqual([currency, toolCost]);
  // The answer has no price for the user's own rug or for the permits, so both keep their old
  // numbers under a new sign.
  expect(unconvertedBy(own, answer)).toEqual(left);
});

test("back in dollars, what kept its number is right again, and what was typed abroad is not", () => {
  const own = addLine(estimate, costLine("Rug", 20, { materialStatus: "custom" }));
  const abroad = setNotes(mergeRefresh(own, { ...estimate, currency: "€" }), 2, "Ask");
  // The rug at 20 and the permits at 50 match the last dollar estimate. The note does not matter,
  // as only names and amounts are compared.
  expect(unconvertedBy(abroad, estimate, [own])).toEqual([]);
  expect(unconvertedBy(setPrice(abroad, permits, 45), estimate, [own])).toEqual(["Permits & Fees"]);
});
