/*
 * Checks the request that a render sends and the material details for its report, both worked out
 * from the shared store and, for the library, from the query cache. The setup before each test
 * puts two results on the undo stack and shows the second; a test then adds only what it is about.
 * The store is not rebuilt in between, so a selection made by one test is still there for the
 * next.
 */
import { queryClient } from "@/core/api/queryClient";
import type { Material } from "@/core/api/projectTypes";
import { anOutput, aProject } from "@test/projects";
import { store } from "../store";
import { buildRenovateRequest, type RenovateArgs } from "./renovationRequest";
import { resolveRenovationMaterialAnalytics } from "./resolveRenovationMaterialAnalytics";
import {
  pushWorkspaceUndoStack,
  setRenovationGridCurrentOutput,
  setSelectedMaterials,
  setWorkspaceProject,
} from "./workspaceActions";

const material = (id: string): Material => ({ material_id: id, material_name: id, image_url: "" });
const request = (args: RenovateArgs = {}) =>
  buildRenovateRequest(store.getState(), "project", args, "request");

beforeEach(() => {
  // Only "second" is an output of the project. "first" stands on the undo stack without one, so
  // its entry in the request gets no instruction.
  store.dispatch(setWorkspaceProject(aProject([{ ...anOutput("second"), user_guidance: "warmer" }])));
  ["first", "second"].forEach((id) => store.dispatch(pushWorkspaceUndoStack(id)));
  store.dispatch(setRenovationGridCurrentOutput("second"));
});

test.each<[what: string, args: RenovateArgs, imageId: string | undefined]>([
  ["the shown result", {}, "second"],
  ["the picture that the caller names", { ovverideInputImageId: "chosen" }, "chosen"],
])("renders from %s", (_, args, imageId) => {
  expect(request(args).ovverideInputImageId).toBe(imageId);
});

test("one material goes along, and each earlier result with the instruction that made it", () => {
  // With nothing selected the field is undefined, not an empty list. Of the three materials
  // selected next, only the first, oak, is sent.
  expect(request().materials).toBeUndefined();
  store.dispatch(setSelectedMaterials(["oak", "slate", "linen"].map(material)));
  expect(request()).toMatchObject({
    materials: [{ material_id: "oak" }],
    numOfOutputs: 1,
    asyncRequestId: "request",
    undoStack: [{ imageId: "first" }, { imageId: "second", user_guidance: "warmer" }],
  });
});

test.each<[id: string | undefined, selected: Partial<Material> | undefined, result: object]>([
  ["material_none", material("oak"), {}],
  ["oak", { material_name: "Oak", catalog: "WOOD" }, { materialName: "Oak", materialCatalog: "WOOD" }],
  ["oak", { material_name: "Oak" }, { materialName: "Oak", materialCatalog: "TILE" }],
  ["oak", undefined, { materialName: "Material", materialCatalog: "TILE" }],
  ["unknown", undefined, {}],
])("a render's material %s is reported as far as it is known", (id, selected, result) => {
  // The library entry has a catalogue but no name, hence "Material" in the fourth row. In the
  // second row the selection's own "WOOD" wins over "TILE".
  queryClient.setQueryData(["materials"], {
    data: [{ id: "oak", url: "", attributes: { catalog: { value: "TILE" } } }],
  });
  expect(resolveRenovationMaterialAnalytics(store.getState(), selected, id)).toEqual(result);
});
