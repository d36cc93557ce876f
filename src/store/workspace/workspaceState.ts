// The open project and everything the workspace screens hold around it.
//
// How the files of this folder fit together:
// - Plain actions are imported from `workspaceActions.ts`, by screens and operations alike.
// - The slice imports no operation. It knows them by the type texts and result types of `workspaceActionTypes.ts`,
//   so an operation is free to import actions and selectors.
// - Every answer that carries a project passes through `applyProjectAnswer.ts`, which drops answers for a project
//   that is no longer open. The bubble slice's copy of the project follows `workspace.project`.
import type { DetectedObject, ProductSearchCropArea, VisualSearchResult } from "@/core/api/productSearchApi";
import type {
  Bubble,
  Collection,
  ColorTone,
  ExteriorMaterial,
  Material,
  PaintColorCatalog,
  Project,
  ProjectMessage,
  ProjectOutput,
  PropsCatalog,
  RenovationJob,
  RenovationType,
  SpaceType,
  StyleCatalog,
} from "@/core/api/projectTypes";
import type { Size } from "@/core/utils/geometry";
import { emptyStyleBubble } from "../bubble/bubbleState";
import { initialPanel, type WorkspacePanel } from "./panelState";

/** One result slot of a style: either it waits for a job (`loading`) or it shows an output (`imageId`). */
export type RenovationChip = {
  chipNumber: number;
  loading: boolean;
  /** While loading: the id of the request, then of the service's job once a poll lists it. */
  jobId?: string;
  /** While loading: the id that the render keeps to its end, and when it was asked for, in milliseconds. */
  renderId?: string;
  startedAt?: number;
  transformationId?: string;
  styleId?: string;
  imageId?: string;
};

/** By style id. Renders without a style share the key `NO_STYLE`. */
export type RenovationChips = Record<string, RenovationChip[]>;

/** The key of chips and outputs that name no style. */
export const NO_STYLE = "no-style";

/** Why a render has no slot and no picture. Its picture may still come. */
export type RenderSetback = "unanswered" | "overdue";

export type WorkspaceOperation = {
  /** A renovation request is running. The render itself goes on after it: see the chips. */
  loading: boolean;
  numOfOutputsToGenerate: number;
  loadingFullCollection: boolean;
  loadingCreatingCustomStyle: boolean;
  renovations: RenovationChips;
  /** By the request's id, or the job's when it names no request. */
  setbacks: Record<string, RenderSetback>;
};

export type WorkspaceOptions = {
  styleId: string;
  customStyleId?: string;
  /** The description of a new custom style, typed or picked from suggestions. */
  customStyle?: string;
  colorToneId: string;
  exteriorColorToneId: string;
  materialId: string;
  selectedMaterials?: Material[];
  renovationLevel: string;
  renLevelId: string;
  roomId: string;
  collectionVisibility: string;
  collectionName?: string;
  admin: { prompt?: string };
  numOfOutputs: number;
  enableUltraQuality: boolean;
  enableAutoMask: boolean;
  customGuidance?: string;
  customInput: { visible: boolean; value?: string };
  maskLabelIds: string[];
  /** The image id shown as the current result. */
  renovationGridCurrentOutput?: string;
};

/** A picture from the device, with whatever else the picker gives. */
export type DeviceImage = {
  uri: string;
  width: number;
  height: number;
  base64?: string | null;
  mimeType?: string;
  fileName?: string | null;
};

/** What the project-creation steps picked before the upload. `asset` and `assetId` exclude each other. */
export type WorkspaceSteps = {
  renovationType?: RenovationType;
  asset?: DeviceImage;
  /** A picture the user uploaded before. */
  assetId?: string;
  roomId?: string;
};

/** The area of the picture that the user has marked, or is marking. */
export type MarkedArea = {
  /** While it is set, the user draws. Afterwards the next prompt is meant for the area alone. */
  selectionMode?: "lasso";
  currentMaskUri?: string;
  currentPathData?: string;
  /** The box that the area was drawn in. */
  box?: Size;
};

/** The last edit that was sent from the canvas, with the words and the area that it took along. */
export type SentEdit = {
  requestId: string;
  prompt: string;
  /** The one that the words may mention. */
  material?: Material;
  area?: MarkedArea;
  /** Its picture, once that was shown. */
  imageId?: string;
};

/** Ids of the pictures that were shown; the latest stands last in `undo`. */
export type WorkspaceStack = { undo: string[]; redo: string[] };

export type WorkspaceCopilot = {
  visible: boolean;
  styleSuggestions?: string[];
  suggestionsLoading: boolean;
  error?: boolean;
};

export type WorkspaceAnalyzer = {
  loading: boolean;
  stylesLoading: boolean;
  objectsLoading: boolean;
  /** What was chosen when styles were asked for. */
  choiceBefore?: string;
};

export type WorkspaceProductSearch = {
  isModalVisible: boolean;
  loading: boolean;
  imageId?: string;
  imageHeight: number;
  imageWidth: number;
  detectingObjects: boolean;
  cropArea?: ProductSearchCropArea;
  detectedObjects?: DetectedObject[];
  searchResults?: VisualSearchResult;
  /** The newest request of each kind in this visit. The outcome of any other is dropped. */
  detectionId?: string;
  searchId?: string;
};

export type WorkspaceImageViewer = { isModalVisible: boolean; imageId?: string };

export type WorkspaceStyles = { loading: boolean } & Partial<
  Pick<
    StyleCatalog,
    | "allStyles"
    | "styleGroups"
    | "readyAssetIds"
    | "exteriorStyleGroups"
    | "exteriorStyles"
    | "flooringStyles"
    | "skyStyles"
    | "wallStyles"
    | "landscapeStyles"
    | "createStyles"
    | "roofStyles"
    | "kitchenLooks"
    | "dynamicStyleSections"
    | "homeSwimlaneStyles"
    | "activeTrendingCategory"
  >
>;

export type WorkspaceStyleSubOptions = Partial<
  Pick<
    StyleCatalog,
    "flooringSubOptions" | "skySubOptions" | "wallSubOptions" | "landscapingSubOptions" | "roofingSubOptions"
  >
>;

export type WorkspaceState = {
  // The open project and its results
  project?: Project;
  collection?: Collection;
  renovationType?: RenovationType;
  messages?: ProjectMessage[];
  /** As the last poll listed them. */
  jobs: RenovationJob[];
  /** New outputs that the user has neither kept nor saved. */
  tempOutputsToConfirm: ProjectOutput[];
  savedImageId?: string;
  /** An upscale is running. */
  fullScreenLoading: boolean;
  imageUploadLoading: boolean;
  /** The upload whose project is to be opened, and the project that it took off the canvas. None once another was opened. */
  awaitedUpload?: { requestId: string; replaced?: Project };
  /** Newest first. */
  promptHistory: string[];
  tellOlvoSuggestions: { instruction: string }[];
  tellOlvoInputText: string;
  markedArea?: MarkedArea;
  sent?: SentEdit;

  operation: WorkspaceOperation;
  options: WorkspaceOptions;
  steps: WorkspaceSteps;
  stack: WorkspaceStack;
  controls: { selectedControlId?: string };
  copilot: WorkspaceCopilot;
  analyzer: WorkspaceAnalyzer;
  productSearch: WorkspaceProductSearch;
  imageSaving: { loading: boolean; progressValue: number };
  imageViewer: WorkspaceImageViewer;
  bubbleWorkspace: { bubbles: Bubble[] };
  panel: WorkspacePanel;

  // What the screens show
  subView: "styles" | "preserve";
  workspaceLayout: "single-column" | "double-column";
  showWorkspaceDrawer: boolean;
  showAllPhotosModal: boolean;
  activeSmartPopup?: "spot" | "staging";
  activeHelper?: "generate" | "preserve" | "preserve-2" | "preserve-3";
  showSavedImages: boolean;
  showSavedEstimates: boolean;
  lastEstimateSavedTimestamp?: number;
  showRatingDialog: boolean;
  focusedImageIndex?: number;

  // Catalogues
  styles: WorkspaceStyles;
  styleSubOptions: WorkspaceStyleSubOptions;
  colorTones?: ColorTone[];
  exteriorColorTones?: ColorTone[];
  exteriorMaterials?: ExteriorMaterial[];
  interiorPaintColors: PaintColorCatalog;
  exteriorPaintColors: PaintColorCatalog;
  props: PropsCatalog;
  rooms?: SpaceType[];
  exteriorTypes?: SpaceType[];
};

/** The same for every account and every project. */
export const catalogueFields = [
  "styles",
  "styleSubOptions",
  "colorTones",
  "exteriorColorTones",
  "exteriorMaterials",
  "interiorPaintColors",
  "exteriorPaintColors",
  "props",
  "rooms",
  "exteriorTypes",
] as const;

export const initialWorkspaceState: WorkspaceState = {
  jobs: [],
  messages: [],
  tempOutputsToConfirm: [],
  fullScreenLoading: false,
  imageUploadLoading: false,
  promptHistory: [],
  tellOlvoSuggestions: [],
  tellOlvoInputText: "",

  operation: {
    loading: false,
    numOfOutputsToGenerate: 2,
    loadingFullCollection: false,
    loadingCreatingCustomStyle: false,
    renovations: {},
    setbacks: {},
  },
  options: {
    styleId: "",
    colorToneId: "tone_none",
    exteriorColorToneId: "tone_none",
    materialId: "material_none",
    renovationLevel: "Medium",
    renLevelId: "medium",
    roomId: "0",
    collectionVisibility: "private",
    admin: {},
    numOfOutputs: 2,
    enableUltraQuality: false,
    enableAutoMask: false,
    customInput: { visible: false },
    maskLabelIds: [],
  },
  steps: {},
  stack: { undo: [], redo: [] },
  controls: {},
  copilot: { visible: false, suggestionsLoading: false },
  analyzer: { loading: false, stylesLoading: false, objectsLoading: false },
  productSearch: {
    isModalVisible: false,
    loading: false,
    imageHeight: 0,
    imageWidth: 0,
    detectingObjects: false,
  },
  imageSaving: { loading: false, progressValue: 0 },
  imageViewer: { isModalVisible: false },
  bubbleWorkspace: { bubbles: [emptyStyleBubble] },
  panel: initialPanel,

  subView: "styles",
  workspaceLayout: "single-column",
  showWorkspaceDrawer: false,
  showAllPhotosModal: false,
  showSavedImages: false,
  showSavedEstimates: false,
  showRatingDialog: false,
  focusedImageIndex: 0,

  styles: { loading: false, readyAssetIds: [], createStyles: [] },
  styleSubOptions: {},
  exteriorColorTones: [],
  exteriorMaterials: [],
  interiorPaintColors: { colorGroups: [], colors: [] },
  exteriorPaintColors: { colorGroups: [], colors: [] },
  props: { categories: [], models: [] },
  rooms: [],
  exteriorTypes: [],
};
