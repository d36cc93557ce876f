// Projects and their jobs, by owner. Records are replaced, never edited in place, so an answer stays as it was.
import { randomUUID } from "node:crypto";
import type {
  Collection,
  CollectionInput,
  ImageAsset,
  Project,
  ProjectAnswer,
  ProjectInput,
  ProjectMessage,
  ProjectOutput,
  RenovationJob,
  RenovationType,
} from "@/core/api/projectTypes";
import { dropOwnPicture, type StoredPicture } from "../pictures/pictureStore";
import { onAccountDeleted } from "./accountDeletion";
import { openingMessages } from "./projectFeed";

/**
 * The holder stays the same object for the life of the project, while changeProject swaps the
 * record in its `project` field. Code that keeps the holder therefore sees the latest state, and
 * code that keeps a Project taken from it has a snapshot.
 */
export type StoredProject = {
  readonly ownerId: string;
  project: Project;
  jobs: RenovationJob[];
  messages: ProjectMessage[];
  /** Fields that only the older form of the record has. */
  legacyInput: CollectionInput;
  /**
   * Holds picture ids, not output ids: collectionOf looks each output up by its `asset_id`.
   */
  favorites: Set<string>;
  /** What each render was asked for beside its style, by group. */
  renderChoices: Map<string, { colorToneId?: string; customStyle?: string }>;
  /** What each of the project's style ideas stands for. */
  ideas: Map<string, { styleId?: string; prompt?: string; colour?: string }>;
};

/**
 * Keyed by `project_id` and held only in this process's memory.
 */
const projects = new Map<string, StoredProject>();

export const findProject = (id: string) => projects.get(id);

/**
 * Latest first. ISO timestamps in UTC sort as text in the order of time, so comparing strings is
 * enough. That holds only while a `createdAt` handed to createProject has the same format as
 * `toISOString` gives.
 */
export const storedProjectsOf = (ownerId: string): StoredProject[] =>
  [...projects.values()]
    .filter((stored) => stored.ownerId === ownerId)
    .sort((one, other) => other.project.updated_at.localeCompare(one.project.updated_at));

export const projectsOf = (ownerId: string): Project[] =>
  storedProjectsOf(ownerId).map(({ project }) => project);

/** `id` is what a staging project is started from. */
export function assetOf({ id, width, height }: StoredPicture): ImageAsset {
  // The same id goes out under two names. Returning a variable avoids TypeScript's check for
  // excess properties, which applies to a literal returned directly.
  const asset = { asset_id: id, id, width, height };
  return asset;
}

/**
 * `more` is laid over the defaults. Results of one render need a common `transformation_id` in it:
 * without one, each output gets a random id and collectionOf shows it as a render of its own.
 */
export function newOutput(picture: StoredPicture, more: Partial<ProjectOutput>): ProjectOutput {
  const now = new Date().toISOString();
  return {
    output_id: randomUUID(),
    asset: assetOf(picture),
    is_upscaled: false,
    is_saved: false,
    created_at: now,
    updated_at: now,
    transformation_id: randomUUID(),
    transformation: {},
    bubbles: [],
    ...more,
  };
}

type NewProject = {
  name?: string;
  mode: RenovationType;
  input?: Partial<ProjectInput>;
  legacyInput?: CollectionInput;
  createdAt?: string;
};

export function createProject(ownerId: string, picture: StoredPicture, details: NewProject): StoredProject {
  const { width, height } = picture;
  // `details.input` comes last and so wins over the values worked out here. The style section
  // follows the room type: "Master Bedroom" gives "bedroom_styles", while "Office" or no room type
  // matches nothing, and the optional chain leaves it undefined.
  const project: Project = {
    project_id: randomUUID(),
    name: details.name ?? "My Project",
    mode: details.mode,
    project_type: "renovate",
    input: {
      user_asset: assetOf(picture),
      formatted_width: width,
      formatted_height: height,
      current_mask_object_ids: [],
      style_section: /kitchen|bedroom/i
        .exec(details.input?.room_type ?? "")?.[0]
        .toLowerCase()
        .concat("_styles"),
      ...details.input,
    },
    outputs: [],
    customStyles: [],
    labeled_objects: [],
    customTones: [],
    updated_at: details.createdAt ?? new Date().toISOString(),
    configuration: { enable_upscaled_renovation: false },
  };
  // The opening messages take their time from the project, so a `createdAt` in the past dates them
  // back as well.
  const stored: StoredProject = {
    ownerId,
    project,
    jobs: [],
    messages: openingMessages(project, project.updated_at),
    legacyInput: details.legacyInput ?? {},
    favorites: new Set(),
    renderChoices: new Map(),
    ideas: new Map(),
  };
  projects.set(project.project_id, stored);
  return stored;
}

/**
 * Any mode without the exterior prefix counts as interior.
 */
export const sideOf = ({ project }: StoredProject): "interior" | "exterior" =>
  project.mode.startsWith("renovateExterior") ? "exterior" : "interior";

export const removeProject = (id: string) => projects.delete(id);

// projectsOf returns a new array, so removing projects from the map does not disturb this loop.
// The pictures go first, while their ids are at hand.
onAccountDeleted((uid) => {
  for (const { project_id, outputs } of projectsOf(uid)) {
    for (const { asset } of outputs) dropOwnPicture(asset.asset_id);
    removeProject(project_id);
  }
});

/** Lays the change over the project and marks it as changed now. */
export function changeProject(stored: StoredProject, change: Partial<Project>) {
  // The merge is shallow: a change that names `outputs` or `input` replaces all of it, which is
  // why the helpers below spread the old value in first. `updated_at` stands last, so a change
  // cannot set it.
  stored.project = { ...stored.project, ...change, updated_at: new Date().toISOString() };
}

export const changeInput = (stored: StoredProject, change: Partial<ProjectInput>) =>
  changeProject(stored, { input: { ...stored.project.input, ...change } });

/** A project lists its latest results first. */
export const addOutputs = (stored: StoredProject, outputs: ProjectOutput[]) =>
  changeProject(stored, { outputs: [...outputs, ...stored.project.outputs] });

/**
 * An unknown id leaves the outputs as they were, yet the project still gets a new `updated_at` and
 * moves to the front of its owner's list.
 */
export function changeOutput(stored: StoredProject, outputId: string, change: Partial<ProjectOutput>) {
  const updated_at = new Date().toISOString();
  const outputs = stored.project.outputs.map((output) =>
    output.output_id === outputId ? { ...output, ...change, updated_at } : output,
  );
  changeProject(stored, { outputs });
}

/** The same project in its older form. */
export function collectionOf({ project, legacyInput, favorites, renderChoices }: StoredProject): Collection {
  const { input, outputs } = project;
  // Outputs are grouped by render: three with the transformation ids A, A and B become two
  // entries, with two images and one.
  const output: Collection["output"] = {};
  for (const one of outputs) {
    // The first output met for a render creates its entry and sets its dates, style and bubbles;
    // later ones add only their image. A render without stored choices spreads undefined, which
    // adds nothing.
    const entry = (output[one.transformation_id] ??= {
      imageIds: [],
      variables: { styleId: one.transformation?.style_id, ...renderChoices.get(one.transformation_id) },
      createdAt: one.created_at,
      updatedAt: one.updated_at,
      bubbles: one.bubbles ?? [],
    });
    const imageId = one.asset.asset_id;
    entry.imageIds.push({
      imageId,
      upscaled: one.is_upscaled,
      favorite: favorites.has(imageId),
      bubbles: one.bubbles,
    });
  }
  // `legacyInput` is spread last, so a field that it shares with the current input shows the older
  // form's value.
  return {
    id: project.project_id,
    name: project.name,
    toolId: project.mode,
    updatedAt: project.updated_at,
    customStyles: project.customStyles,
    input: {
      initialImageId: input.user_asset.asset_id,
      formattedWidth: input.formatted_width,
      formattedHeight: input.formatted_height,
      segmentsInfo: input.segmentation_info,
      ...legacyInput,
    },
    output,
  };
}

/** What most calls about a project answer. */
export const projectAnswer = (stored: StoredProject): Required<ProjectAnswer> => ({
  project: stored.project,
  collection: collectionOf(stored),
  messages: stored.messages,
});
