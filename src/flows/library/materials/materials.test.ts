/*
 * Checks in two tables how an analysis becomes a suggestion and under which catalogue a material
 * is found.
 */
import type { LibraryMaterial } from "@/core/api/libraryMaterial";
import { suggestionOf } from "./materialForm";
import { narrowMaterials } from "./materialItems";

test.each([
  [{ attributes: { name: "Oak", catalog: "wood" } }, ["WOOD", "OTHER"], { name: "Oak", catalog: "WOOD" }],
  [{ catalog: "glass" }, ["WOOD", "OTHER"], { catalog: "OTHER" }],
  [{ catalog: "glass" }, ["TILE", "WOOD"], { catalog: "TILE" }],
  [{ name: "Oak", catalog: "" }, ["WOOD"], { name: "Oak" }],
  [{}, ["WOOD"], undefined],
])("the analysis %j among %j suggests %j", (analysis, options, suggestion) => {
  // The strict comparison also fails on a key that is present but undefined, so it holds
  // `suggestionOf` to leaving such fields out.
  expect(suggestionOf(analysis, options)).toStrictEqual(suggestion);
});

test.each<[Partial<LibraryMaterial>, string]>([
  [{ catalog: "Wood" }, "WOOD"],
  [{ catalog: "", attributes: { catalog: { value: "TILE" } } }, "TILE"],
  [{ attributes: { catalog: null, category: "stone" } }, "STONE"],
  [{}, "OTHER"],
])("%j is found under %s", (fields, catalog) => {
  const materials = [
    { id: "it", url: "", ...fields },
    { id: "brass", url: "", catalog: "METAL" },
  ];
  // `toMatchObject` compares the length of arrays as well, so the brass entry must have been
  // filtered out.
  expect(narrowMaterials(materials, { catalog })).toMatchObject([{ id: "it", name: "Material" }]);
});
