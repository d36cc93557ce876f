/*
 * Checks how the strip is laid out from own styles, groups and the rest, and what the workspace
 * selector makes of whole, partial and malformed catalogues.
 */
import type { RootState } from "@/store/rootState";
import { selectStyleCatalogue } from "./styleCatalogue";
import { layOutStyles } from "./styleColumns";

/**
 * One style for each letter: "ab" gives a and b, and an empty string gives none.
 */
const styles = (ids: string) => [...ids].map((id) => ({ id, name: id }));
const group = (name: string, ids: string) => ({ id: name, name, styles: styles(ids) });

test("the strip lists own styles, each group and the rest, and knows where each begins", () => {
  // With b in two groups, the entries run x, a, b, b, c, d, e. Bold begins at entry 3, thus column
  // 1, and Other at entry 5, thus column 2.
  const groups = [group("Calm", "ab"), group("Empty", ""), group("Bold", "bc")];
  const { columns, categories, categoryOf } = layOutStyles(styles("x"), { styles: styles("abcde"), groups });
  expect(columns.map((column) => column.topItem.id + (column.bottomItem?.id ?? ""))).toEqual([
    "xa",
    "bb",
    "cd",
    "e",
  ]);
  expect(categories.map(({ name, firstColumn }) => `${name} ${firstColumn}`)).toEqual([
    "Created by Me 0",
    "Calm 0",
    "Empty 0",
    "Bold 1",
    "Other 2",
  ]);
  // Of the two places of b the first counts, which is Calm.
  expect(categoryOf("b")).toBe(categories[1]!.id);
});

test.each([
  ["renovate", { allStyles: [...styles("a"), { id: "i", type: "image" }], styleGroups: [] }, styles("a"), []],
  [
    "renovateExteriorWithMask",
    { allStyles: styles("a"), exteriorStyles: styles("e") },
    styles("e"),
    undefined,
  ],
  ["renovateExterior", { exteriorStyles: {}, exteriorStyleGroups: {} }, [], undefined],
])("what %s offers of a catalogue", (renovationType, catalogue, offered, groups) => {
  // Only the fields that the selector reads are filled in, hence the cast.
  const state = { workspace: { renovationType, styles: catalogue } } as unknown as RootState;
  expect(selectStyleCatalogue.workspace(state)).toEqual({ styles: offered, groups });
});
