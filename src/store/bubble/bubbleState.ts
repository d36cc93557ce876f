// The open project's second holder: its outputs with their loading marks, the renovation settings as a list of
// bubbles, and the feedback on results.
import type { Bubble, Project, ProjectOutput, Style, StyleCatalog } from "@/core/api/projectTypes";

/** A palette chosen as a bubble: one of the app's own, or one saved with the project. */
export type ChosenPalette = { id: string; name?: string; colors?: string[] };

export type ProjectOutputWithExtras = {
  /** Absent while a renovation is in flight. */
  output?: ProjectOutput;
  loading: boolean;
  /** The request that fills or refreshes this entry. */
  requestId?: string;
};

export type FeedbackModalSettings = {
  showFeedbackModal: boolean;
  /** Addresses of the images that were rated already. */
  savedImages: string[];
  loading: boolean;
  /** "like", "dislike" or "askMoreDetails". */
  type: string;
  /** Address of the image being rated. */
  asset: string;
};

export type BubbleStyleCatalog = Partial<
  Pick<
    StyleCatalog,
    | "allStyles"
    | "exteriorStyles"
    | "styleGroups"
    | "exteriorStyleGroups"
    | "dynamicStyleSections"
    | "homeSwimlaneStyles"
  >
>;

export type BubbleState = {
  project?: Project;
  /** The `transformation_id` of the outputs shown. */
  selectedRenovationGroupId?: string;
  projectOutputsWithExtras: ProjectOutputWithExtras[];
  /** Asset id of the output shown large. */
  renovationGridCurrentOutput?: string;
  bubbles: Bubble[];
  renLevelId: string;
  /** Detected objects to preserve. */
  labelMaskIds: string[];
  selectedPalette?: ChosenPalette;
  analyzeLoading: boolean;
  upscale: { loading: boolean; imageId?: string };
  config: { feedback: FeedbackModalSettings };
  selectedControlId?: string;
  inputFocused: boolean;
  hideBubbleView: boolean;
  expandSettings: boolean;
  imageUploadLoading: boolean;
  tapOnImage: boolean;
  showBeforeImage: boolean;
  styleTransferStyleId?: string;
  templateStyle?: Style;
  styles: BubbleStyleCatalog;
};

export const emptyStyleBubble: Bubble = {
  index: 0,
  bubbleType: "style",
  contenType: "image",
  label: "Add Style",
  status: "empty",
  bubbleId: "empty_bubble",
};

export const initialFeedback: FeedbackModalSettings = {
  showFeedbackModal: false,
  savedImages: [],
  loading: false,
  type: "like",
  asset: "",
};

export const initialBubbleState: BubbleState = {
  projectOutputsWithExtras: [],
  bubbles: [emptyStyleBubble],
  renLevelId: "medium",
  labelMaskIds: [],
  analyzeLoading: false,
  upscale: { loading: false },
  config: { feedback: initialFeedback },
  inputFocused: false,
  hideBubbleView: false,
  expandSettings: true,
  imageUploadLoading: false,
  tapOnImage: false,
  showBeforeImage: false,
  styles: {},
};
