// What the records of `projectTypes.ts` must hold for their readers not to stumble.
import { admits, keepGoodParts, optional, type Shape } from "./shape";

export const outputShape: Shape = { asset: { asset_id: "text" } };

export const projectShape: Shape = {
  project_id: "text",
  outputs: keepGoodParts(outputShape),
  input: optional("record"),
};

export const stagingProjectShape: Shape = {
  project_id: "text",
  input_asset: { asset_id: "text" },
  outputs: keepGoodParts(outputShape),
};

/** A project in its newer form, its older one, or both. */
export const projectAnswerShape: Shape = (answer) =>
  admits(answer, { project: projectShape, collection: optional("record") }) ||
  admits(answer, { project: optional(projectShape), collection: { id: "text" } });
