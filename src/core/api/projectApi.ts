// The main service's calls around a project. Each resolves with the answer's body.
import { service } from "./clients";
import { outputShape, projectAnswerShape, projectShape } from "./projectShapes";
import type { Collection, ControlSource, Project, ProjectAnswer, RenovationJob } from "./projectTypes";
import type {
  BubbleRenovationAnswer,
  BubbleRenovationRequest,
  RenovateRequest,
  RenovateResult,
  SegmentationRenovateRequest,
} from "./renovationTypes";
import { noteSending, sendOrFind } from "./sendOrFind";
import { keepGood, keepGoodParts, optional, type Shape } from "./shape";

/** Whoever follows a project asks again after a while, so a lost answer is not waited for. */
const timeout = 20_000;
/**
 * Only reads sent through here get the 20 second limit; `getProjects` and the posts set none.
 */
const get = async <Answer>(path: string, params: Record<string, string>, expect: Shape) =>
  (await service.get<Answer>(path, { params, timeout, expect })).data;
/**
 * Unless told otherwise it expects a project or a collection. A call whose answer holds something
 * else has to pass its own shape, since the type argument checks nothing at run time.
 */
const post = async <Answer>(path: string, body: unknown, expect = projectAnswerShape) =>
  (await service.post<Answer>(path, body, { expect })).data;

/** The project is named by `collectionId`; left out when none is open, which the service refuses. */
type InProject = { collectionId?: string };

// Opening and following a project

export const getProjects = async () =>
  (await service.get<{ projects: Project[] }>("properties", { expect: { projects: keepGood(projectShape) } }))
    .data.projects;

/** It may not be in anybody's list yet. */
let lastMadeId: string | undefined;

/** When the answer is lost, the new project is the one that is not yet among the `known`. */
export async function createProject(form: FormData, known: readonly Project[] = []) {
  // Has to come before the request, because it notes the time. With 30 seconds allowed for
  // differing clocks, a request sent at 12:00:00 takes records dated after 11:59:30 as new.
  const isNew = noteSending();
  // The search runs only when no answer came or a gateway replied with 502, 503 or 504. Any other
  // failure goes straight to the caller.
  const answer = await sendOrFind(
    () => post<ProjectAnswer & { preSelectedStyleId?: string }>("v2/collection", form),
    async () => {
      // `updated_at` stands in for a creation time, which `Project` lacks, so an older project
      // that was changed just now looks new too. `known` rules out those the caller has listed,
      // and `lastMadeId` the one made a moment ago that the list may not hold yet.
      const made = (await getProjects()).find(
        ({ project_id, updated_at }) =>
          isNew({ created_at: updated_at }) &&
          project_id !== lastMadeId &&
          !known.some((one) => one.project_id === project_id),
      );
      // Fetched again by id to give the same kind of answer as the post. When nothing matches,
      // `undefined` makes `sendOrFind` throw the original failure. A network error in either
      // lookup starts the search over, for about five seconds.
      return made && getCollection(made.project_id);
    },
  );
  // Reached for a found project as well as an answered one. When creation fails, the earlier id
  // stays.
  lastMadeId = answer.project?.project_id;
  return answer;
}

/**
 * Resolves with the project in its newer form, its older one or both, whereas `getProject` gives
 * the bare `Project`.
 */
export const getCollection = (id: string) => get<ProjectAnswer>("collection", { id }, projectAnswerShape);
export const getProject = (project_id: string) =>
  get<Project>("property/project", { project_id }, projectShape);
export const getJobs = (projectId: string) =>
  get<{ jobs: RenovationJob[] }>(
    "jobs/",
    { projectId },
    { jobs: keepGood({ jobId: "text", input: optional("record") }) },
  );

// Rendering

export const renovate = (request: RenovateRequest) => post<RenovateResult | undefined>("/renovate", request);
/**
 * The project is required in its newer form here; an answer with only a collection, which the
 * default shape would admit, does not pass.
 */
export const renovateBubbles = (request: BubbleRenovationRequest) =>
  post<BubbleRenovationAnswer | undefined>("renovate", request, {
    project: projectShape,
    newProjectOutputs: optional(keepGoodParts(outputShape)),
  });
export const renovateSegment = (request: SegmentationRenovateRequest) =>
  post<ProjectAnswer | undefined>("/project/tools/segmentation/renovate", request);

/** Fails unless the service reports success. */
export async function upscaleOutput(body: InProject & { imageId: string }) {
  // The project is optional in the shape so that an answer without one still gets as far as the
  // status test. A text such as "failed" passes the shape and is then thrown as an error below.
  const answer = await post<ProjectAnswer & { status: string; imageIdToSet?: string }>(
    "/job/sync/upscaleCollection",
    body,
    { status: "text", project: optional(projectShape) },
  );
  if (answer.status !== "succeeded") throw new Error("Something went wrong");
  return answer;
}

// Outputs

export const deleteImage = (body: InProject & { imageId?: string }) =>
  post<ProjectAnswer>("collection/deleteImage", body);
export const deleteOutputs = (body: InProject & { outputIds: string[] }) =>
  post<ProjectAnswer>("collection/deleteOutputs", body);
export const favoriteOutput = (body: InProject & { imageId: string; favorite: boolean }) =>
  post<{ collection?: Collection }>("collection/output/favorite", body);
/**
 * Of the two ids in the answer only `image_id` is checked; `output_id` is merely typed.
 */
export const addOutput = (body: {
  projectId?: string;
  imageUri: string;
  source: string;
  metadata?: unknown;
}) =>
  post<{ project: Project; image_id: string; output_id: string }>("project/outputs", body, {
    project: projectShape,
    image_id: "text",
  });
export const saveOutput = (body: { project_id?: string; output_id?: string }) =>
  post<{ project: Project }>("project/outputs/save", body, { project: projectShape });
export const unsaveOutput = (body: { project_id?: string; output_id: string }) =>
  post<{ project: Project }>("project/outputs/unsave", body, { project: projectShape });
export const editOutput = (
  body: InProject & { outputIdToReplace: string; revert?: boolean; newImage?: string },
) => post<ProjectAnswer & { imageIdToSelect?: string }>("project/output/edit", body);

// The project's own settings

export type MaskUpdate = {
  /** The drawn mask as base64 text. */
  base64UserMask?: string;
  deleteMask?: boolean;
  mask_image_id?: string;
  mask_label_ids?: string[];
};

export const updateMask = (body: InProject & MaskUpdate) => post<ProjectAnswer>("collection/mask", body);

export type CollectionUpdate = {
  name?: string;
  imageDescription?: string;
  selected_control_source?: ControlSource;
};

export const updateCollection = (body: InProject & CollectionUpdate) =>
  post<ProjectAnswer>("collection/update", body);
export const renameStyle = (body: InProject & { styleId: string; name: string }) =>
  post<ProjectAnswer>("collection/styles/update", body);
export const updateGuidance = (body: InProject & { guidance?: string; selectedMaskLabelIds: string[] }) =>
  post<ProjectAnswer>("collection/input/guidance", body);

// What the service reads out of a picture

export const describePicture = (body: InProject) =>
  post<{ collection?: Collection }>("collection/analyzer/description", body);
/**
 * The caller fills the whole form, so unlike in the neighbouring calls the types do not show how
 * the project is named.
 */
export const analyzeStyles = (form: FormData) => post<ProjectAnswer>("collection/analyzer/styles", form);
export const fetchObjects = (body: InProject) => post<ProjectAnswer>("v2/collection/fetchObjects", body);
/**
 * Shares its path with `suggestStylesForCaption`, which sends a caption where this sends the open
 * project. The list is required here and optional there.
 */
export const suggestStyles = (body: InProject & { customGuidance?: string }) =>
  post<{ styleSuggestions: string[] }>("image/caption/styles", body, { styleSuggestions: keepGood("text") });
/**
 * Takes no project id: the picture and the earlier guidances are all that is sent.
 */
export const suggestInstructions = (body: { before_image?: string; previous_user_guidances: string[] }) =>
  post<{ suggestions: { instruction: string }[] }>("copilot/renovation/suggestions", body, {
    suggestions: keepGood({ instruction: "text" }),
  });
