// What a render is asked for with, and what the service answers at once. The pictures come later, through the
// project's jobs.
import type { Bubble, Collection, Material, Project, ProjectOutput } from "./projectTypes";

export type RenovateRequest = {
  collectionId: string;
  styleId?: string;
  colorToneId?: string;
  materialId: string;
  /** One at most. */
  materials?: Material[];
  renovationLevel: string;
  roomId: string;
  collectionVisibility: string;
  collectionName?: string;
  numOfOutputs: number;
  adminOptions: { prompt?: string };
  operationMessage: string;
  customStyle?: string;
  customStyleId?: string;
  newCustomStyle?: boolean;
  customGuidance?: string;
  customStyleSource?: CustomStyleSource;
  onboardingNumOfOutputs: number;
  selectedMaskLabelIds: string[];
  enableAutoMask: boolean;
  allowCustomMaskStaging: boolean;
  enableDuziza?: boolean;
  /** Comes back in the job's input, which is how an answer finds its request. */
  asyncRequestId: string;
  useNewInfra: boolean;
  enableUltraQuality: boolean;
  renovationConfig: { renovationLevelId?: string };
  /** The user's instruction, sent under both names. */
  overrideDescription?: string;
  override_guidance?: string;
  similarResults?: boolean;
  bubbles: Bubble[];
  /** An existing group to render into again. */
  currentRenovationGroupId?: string;
  /** A new group for the results. */
  overrideRenovationGroupId?: string;
  upscaleByDefault: boolean;
  discardAnyActiveMask?: boolean;
  maskIdToOverride?: string;
  /** The picture to render from; the project's input when absent. */
  ovverideInputImageId?: string;
  vizo_live_source?: boolean;
  /** The results shown so far, oldest first. */
  undoStack: { imageId: string; user_guidance?: string }[];
};

export type CustomStyleSource = "copilot" | "user";

export type RenovateResult = {
  project: Project;
  customStyleId?: string;
  /** The first result, when the service has it at once. */
  chipImageId?: string;
  chipNumber?: number;
  chipStyleId?: string;
  renovatedGroupId?: string;
  collection?: Collection;
};

/** A render of an area that the user circled. */
export type LassoEditRequest = {
  image_id: string;
  mask_base64: string;
  prompt: string;
  selection_mode?: string;
  /** A capture of the selection as the user saw it. */
  selection_snapshot_base64?: string;
};

export type SegmentationRenovateRequest = LassoEditRequest & {
  project_id: string;
  selection_mode: string;
  asyncRequestId: string;
};

export type BubbleRenovationRequest = {
  collectionId?: string;
  currentRenovationGroupId?: string;
  overrideRenovationGroupId?: string;
  enableBubbles: boolean;
  numOfOutputs: number;
  bubbles: Bubble[];
  renovationConfig: { renovationLevelId: string };
  upscaleByDefault: boolean;
  selectedMaskLabelIds: string[];
  timestamp?: number;
};

export type BubbleRenovationAnswer = { project: Project; newProjectOutputs?: ProjectOutput[] };
