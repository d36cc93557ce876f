// A project's life: creating it from a picture, listing, following, renaming and deleting it.
import { Hono } from "hono";
import type { CollectionInput, RenovationType } from "@/core/api/projectTypes";
import { optionalText, readForm, readJson, refuse, requireText, signedIn, type BackendEnv } from "../http";
import { fromBase64 } from "../pictures/mask";
import { storeBytes, storeFile, storeReference } from "../pictures/incoming";
import type { StoredPicture } from "../pictures/pictureStore";
import { recognise } from "../pictures/recognise";
import { chosenPicture, ownProject, pictureById, projectOfBody } from "../projectAccess";
import { pollJobs } from "../renderJobs";
import { keepUpload } from "../stores/people";
import {
  changeInput,
  changeProject,
  collectionOf,
  createProject,
  findProject,
  projectAnswer,
  projectsOf,
  removeProject,
  storedProjectsOf,
} from "../stores/projects";
import { spaceCatalogue } from "../catalogue/spaces";
import { exteriorStyles, interiorStyles } from "../catalogue/styles";
import { shownStyles } from "./catalogue";

/**
 * Creates projects from a picture and answers for them afterwards. Creation settles the picture
 * first, then the mode, which may depend on what the picture shows, and only then makes the
 * record. Later requests reach a stored project through `ownProject` or `projectOfBody`, and most
 * changes go through the project store's functions. The same project is answered in different
 * shapes: as a full answer, as a collection or as the bare project.
 */
export const projectRoutes = new Hono<BackendEnv>();

/**
 * `satisfies` makes the compiler demand a label for each renovation type, while the wider declared
 * type still allows a lookup by any string.
 */
const modes: Record<string, string> = {
  renovate: "Renovation",
  virtualStaging: "Staging",
  renovateWithMask: "Renovation",
  renovateExterior: "Exterior",
  renovateExteriorWithMask: "Exterior",
  renovateSketch: "Sketch",
  creative: "Creative",
  floorPlan: "Floor Plan",
  vizoLive: "Live",
} satisfies Record<RenovationType, string>;

/**
 * Checks own keys only, so that an inherited name such as "toString" is not accepted as a mode.
 */
const isMode = (mode: unknown): mode is RenovationType =>
  typeof mode === "string" && Object.hasOwn(modes, mode);

/**
 * Modes that are missing here, such as "creative", have no counterpart and stay as asked.
 */
const otherSides: Partial<Record<RenovationType, RenovationType>> = {
  renovate: "renovateExterior",
  renovateWithMask: "renovateExteriorWithMask",
  renovateExterior: "renovate",
  renovateExteriorWithMask: "renovateWithMask",
};

/** An example is renovated from the side that it shows, whatever was asked for. */
async function modeFor(picture: StoredPicture, asked: RenovationType) {
  const other = otherSides[asked];
  // The prefix also covers the masked variant. "interior" is merely the default for the remaining
  // modes, and has no effect on those without a counterpart.
  const side = asked.startsWith("renovateExterior") ? "exterior" : "interior";
  const example = other && (await recognise(picture, side));
  // Asked for "renovate" with an example whose scene is an exterior, this gives
  // "renovateExterior". A picture that is not recognised keeps the mode asked for.
  return example && example.scene.side !== side ? other : asked;
}

projectRoutes.post("/v2/collection", async (c) => {
  const account = signedIn(c);
  const form = await readForm(c);
  const text = (name: string) => optionalText(form.get(name));
  const asked = text("renovationType");
  if (!isMode(asked)) return refuse(400, '"renovationType" is not known');

  // The order is the precedence: the first source with a non-empty value is used. The functions
  // run only once chosen, so the other sources store nothing. An uploaded file goes before them
  // all.
  const sources: [value: unknown, take: (value: string) => Promise<StoredPicture>][] = [
    [text("imageUrl"), storeReference],
    [text("onboardingAssetId"), pictureById],
    [text("userAssetId"), (id) => chosenPicture(account, id)],
    [text("drawnSketchBase64") ?? text("detectedSketchBase64"), (sketch) => storeBytes(fromBase64(sketch))],
  ];
  const file = form.get("image");
  const source = sources.find(([value]) => value);
  if (!(file instanceof File) && !source) return refuse(400, "The project needs a picture");
  const picture = file instanceof File ? await storeFile(file) : await source![1](source![0] as string);
  const mode = await modeFor(picture, asked);

  const roomId = text("roomId");
  const spaces = [...spaceCatalogue.rooms, ...(spaceCatalogue.exteriorTypes ?? [])];
  // The id is looked up among rooms and exterior types alike. An unknown id leaves `space`
  // undefined, and the project gets a numbered name instead: "Renovation 3" for an account that
  // has two.
  const space = spaces.find(({ id }) => id === roomId)?.name;
  const sketch = text("drawnSketchBase64");
  const legacyInput: CollectionInput = { roomId, guidance: text("guidance") ?? "" };
  // Only a drawn sketch is recorded here; a detected one serves at most as the project's picture.
  // The drawn one is stored even when the project's picture came from another source.
  if (sketch) {
    legacyInput.sketchType = text("sketchType") === "combined" ? "combined" : "only_draw";
    legacyInput.sketchImageId = (await storeBytes(fromBase64(sketch))).id;
  }
  const mask = text("base64UserMask");
  // The field for the space follows the final mode, not the one asked for, so an example that
  // changed sides gets `exterior_type` or `room_type` to match. Without a mask neither mask field
  // is set.
  const stored = createProject(account.uid, picture, {
    mode,
    name: space ?? `${modes[mode]} ${projectsOf(account.uid).length + 1}`,
    legacyInput,
    input: {
      [mode.startsWith("renovateExterior") ? "exterior_type" : "room_type"]: space ?? "",
      ...(mask && { mask_asset: { asset_id: (await storeBytes(fromBase64(mask))).id }, mask_source: "user" }),
    },
  });
  keepUpload(account, picture);
  // A style chosen before the photo becomes the project's reference.
  const preSelectedStyleId = text("preSelectedStyleId");
  // `filter` yields the list that `shownStyles` takes. For an unknown id it is empty and the
  // project stays without custom styles, though the answer still repeats the id.
  const chosen = [...interiorStyles, ...exteriorStyles].filter(({ id }) => id === preSelectedStyleId);
  if (chosen.length) changeProject(stored, { customStyles: shownStyles(c, chosen) });
  return c.json({ ...projectAnswer(stored), preSelectedStyleId });
});

projectRoutes.get("/properties", (c) => c.json({ projects: projectsOf(signedIn(c).uid) }));

projectRoutes.get("/mycollections", (c) =>
  c.json({ collections: storedProjectsOf(signedIn(c).uid).map(collectionOf) }),
);

projectRoutes.get("/collection", (c) => c.json(projectAnswer(ownProject(c, c.req.query("id")))));

projectRoutes.get("/property/project", (c) => c.json(ownProject(c, c.req.query("project_id")).project));

projectRoutes.get("/jobs", (c) => c.json({ jobs: pollJobs(ownProject(c, c.req.query("projectId"))) }));

projectRoutes.post("/project/delete", async (c) => {
  const { uid } = signedIn(c);
  const { project_id, project_ids } = await readJson<{ project_id: string; project_ids: string[] }>(c);
  // The single id and the list may be sent together or alone; an absent one adds nothing.
  const ids = [project_id, ...(project_ids ?? [])].filter((id) => id !== undefined);
  if (!ids.length) return refuse(400, "No project was named");
  // Ids that are unknown or belong to another account are skipped without an error, so repeating a
  // deletion succeeds as well.
  for (const id of ids) if (findProject(id)?.ownerId === uid) removeProject(id);
  return c.json({ success: true });
});

projectRoutes.post("/collection/styles/update", async (c) => {
  const body = await readJson(c);
  const stored = projectOfBody(c, body);
  const name = requireText(body.name, "name");
  const styles = stored.project.customStyles ?? [];
  const renamed = styles.find(({ id }) => id === body.styleId) ?? refuse(404, "No such style");
  // Builds a new list in which only the style found above is replaced, by identity, and the others
  // are carried over.
  changeProject(stored, {
    customStyles: styles.map((style) => (style === renamed ? { ...style, name } : style)),
  });
  return c.json(projectAnswer(stored));
});

projectRoutes.post("/collection/update", async (c) => {
  const body = await readJson(c);
  const stored = projectOfBody(c, body);
  const name = optionalText(body.name);
  const description = optionalText(body.imageDescription);
  const control = body.selected_control_source as CollectionInput["selected_control_source"];
  // Each field is changed independently. A missing or empty one keeps its old value, so this route
  // cannot clear a name or a description.
  if (name) changeProject(stored, { name });
  if (description) changeInput(stored, { image_description: description });
  // The spread keeps the other fields of the input, such as the room and the sketch.
  if (control) stored.legacyInput = { ...stored.legacyInput, selected_control_source: control };
  return c.json(projectAnswer(stored));
});
