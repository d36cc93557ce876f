// Records in which the generation service describes projects, their pictures, the jobs that render them and the
// catalogues a render is configured from. Field names are the service's own. An answer may carry more fields than
// are named here; they travel along untouched. Records are replaced by the next answer, never edited.

/** How a project was made. The last three are started by the picture intake only. */
export type RenovationType =
  | "renovate"
  | "virtualStaging"
  | "renovateWithMask"
  | "renovateExterior"
  | "renovateExteriorWithMask"
  | "renovateSketch"
  | "creative"
  | "floorPlan"
  | "vizoLive";

/** A tool whose control is a list of styles, for one part of a picture. */
export type StyleToolId = "flooring" | "landscaping" | "paintWalls" | "replaceSky" | "roof";

/** A tool that works on one picture, with a control of its own under it. */
export type PanelToolId =
  | StyleToolId
  | "clarityUpscaler"
  | "findColors"
  | "highResolution"
  | "paintCabinets"
  | "paintExterior"
  | "paintInterior"
  | "removeObject"
  | "transform";

/** Whatever can be started by its name. Each has a row in `flows/projectFlow/toolRoutes.ts`. */
export type ToolId = RenovationType | PanelToolId | "camera" | "photoEdit" | "visualSearch";

export type ImageAsset = {
  asset_id: string;
  /** Of its record among the user's uploads. */
  id?: string;
};

// Projects

export type Project = {
  project_id: string;
  name: string;
  mode: RenovationType;
  /** "studio" projects stay out of the user's project list. */
  project_type?: string;
  input: ProjectInput;
  outputs: ProjectOutput[];
  customStyles?: Style[];
  labeled_objects?: LabeledObject[];
  updated_at: string;
  configuration?: { enable_upscaled_renovation?: boolean };
  customTones?: ColorTone[];
};

/** An object found in the input picture. `originalObject` is the label id that masks name it by. */
export type LabeledObject = { originalObject: string; name: string };

export type ProjectInput = {
  user_asset: ImageAsset;
  /** Sizes may arrive as numeric text. */
  formatted_width?: number | string;
  formatted_height?: number | string;
  room_type?: string;
  exterior_type?: string;
  image_description?: string;
  current_mask_object_ids?: string[];
  mask_asset?: ImageAsset;
  /** "user" for a drawn mask, "auto" for one the service made. */
  mask_source?: string;
  /** Present once objects were detected. */
  segmentation_info?: unknown;
  style_section?: string;
};

export type ProjectOutput = {
  output_id: string;
  /** Not every answer says it. */
  project_id?: string;
  /** The generated picture; its `asset_id` names it everywhere in the workspace. */
  asset: ImageAsset;
  original_asset?: ImageAsset;
  /** Set when the output was made by editing another picture. */
  original_asset_id?: string;
  is_upscaled: boolean;
  is_saved: boolean;
  created_at: string;
  updated_at: string;
  /** Shared by every output of one render request. */
  transformation_id: string;
  transformation?: { style_id?: string; ren_level_id?: string };
  bubbles?: Bubble[];
  user_guidance?: string;
};

/** One setting that a picture is rendered with. */
export type Bubble = {
  index: number;
  bubbleType: BubbleType;
  /** How `content` is to be read. */
  contenType: "image" | "text" | "color";
  label?: string;
  content?: string;
  /** Only the placeholder style bubble is "empty". */
  status: "empty" | "filled";
  bubbleId: string;
  /** Colour bubbles: the palette. */
  colors?: string[];
  /** Object-preserve bubbles: the label ids. */
  extraValue?: string[];
};

export type BubbleType =
  "style" | "reference_image" | "renovation_level" | "color" | "mask_image" | "mask_labels" | "prompt";

/** The older form of a project, which several answers carry beside the new one. */
export type Collection = {
  id: string;
  name: string;
  toolId: RenovationType;
  updatedAt: string;
  customStyles?: Style[];
  input: CollectionInput;
  /** By renovation group id. */
  output?: Record<string, CollectionRender>;
};

export type CollectionInput = {
  initialImageId?: string;
  formattedWidth?: number | string;
  formattedHeight?: number | string;
  roomId?: string;
  guidance?: string;
  sketchType?: "combined" | "only_draw";
  sketchImageId?: string;
  combinedSketchImageId?: string;
  mlsdImageId?: string;
  depthImageId?: string;
  hedImageId?: string;
  selected_control_source?: ControlSource;
  segmentsInfo?: unknown;
  styleSection?: string;
};

export type ControlSource = "depth" | "mlsd" | "hed";

export type CollectionRender = {
  imageIds: CollectionImage[];
  variables?: { styleId?: string; colorToneId?: string; customStyle?: unknown };
  createdAt: string;
  updatedAt: string;
  bubbles?: Bubble[];
};

export type CollectionImage = { imageId: string; upscaled?: boolean; favorite?: boolean; bubbles?: Bubble[] };

/** A line of a project's message feed. */
export type ProjectMessage = {
  id: string;
  payload: { content: string; type: string; images?: string[]; aspectRatio?: number; outputId?: string };
  source: string;
  timestamp: string;
};

/** What most project calls answer. */
export type ProjectAnswer = { project?: Project; collection?: Collection; messages?: ProjectMessage[] };

// Jobs

export type RenovationJob = {
  /** The service's id; for a job the app announces itself, the id of the request that starts it. */
  jobId: string;
  /** "processing", "completed" or "failed"; anything else counts as not processing. */
  status: string;
  created_at: string;
  projectId: string;
  /** The request that the job runs; more fields than these. */
  input: RenovationJobInput;
  /** Filled when the job completed. */
  output?: { imageId: string }[];
};

export type RenovationJobInput = {
  /** The live camera asked for it. */
  vizo_live_source?: boolean;
  styleId?: string;
  /** The id of the request that started the job. */
  asyncRequestId?: string;
  currentRenovationGroupId?: string;
  overrideRenovationGroupId?: string;
  /** The user's words: for the whole picture, or for an area. */
  overrideDescription?: string;
  prompt?: string;
};

// Catalogues

export type Style = {
  id: string;
  name: string;
  description?: string;
  /** How some of a project's own styles carry their name. */
  style_name?: string;
  /** Styles of type "image" are not offered for renovation. */
  type?: string;
  previewImage?: string;
  /** Of a reference style that was taken over from the catalogue. */
  copied_style_id?: string;
  /** Marks a project's own style among the catalogue's. */
  isCustom?: boolean;
};

export type StyleGroup = { id: string; name: string; styles: Style[] };

export type ColorTone = { id: string; name: string; colors?: string[] };

export type ExteriorMaterial = { id: string; name: string };

/** A material that the user picked for a render. */
export type Material = { material_id: string; material_name: string; image_url: string; catalog?: string };

/** A choice within a tool style, such as the wood of a floor. */
export type StyleSubOption = { id: string; name: string };

export type DynamicStyleSection = {
  id: string;
  name: string;
  uploadInstructions?: string;
  disabled?: boolean;
};

export type PaintColor = {
  id: number | string;
  name: string;
  vendorName: string;
  vendorColorId: string;
  rgb: [number, number, number];
};

/** A "color group": its colours in display order. */
export type PaintColorSubgroup = { name: string; colorIds: PaintColor["id"][] };

/** A "color family". Families are found by exact id, type included. */
export type PaintColorGroup = { id: number | string; name: string; subgroups: PaintColorSubgroup[] };

export type PaintColorCatalog = { colors: PaintColor[]; colorGroups: PaintColorGroup[] };

export type PropCategory = { id: string; name: string; propIds: string[] };

/** `objUrl` is the address of the model's OBJ file. */
export type PropModel = { id: string; previewImage: string; objUrl: string };

/** The 3D props that can be placed in a picture. */
export type PropsCatalog = { categories: PropCategory[]; models: PropModel[] };

export type StyleCatalog = {
  allStyles: Style[];
  styleGroups: StyleGroup[];
  colorTones: ColorTone[];
  exteriorStyles: Style[];
  exteriorStyleGroups: StyleGroup[];
  exteriorColorTones: ColorTone[];
  exteriorMaterials: ExteriorMaterial[];
  readyAssetIds: string[];
  skyStyles: Style[];
  landscapeStyles: Style[];
  wallStyles: Style[];
  flooringStyles: Style[];
  roofStyles: Style[];
  createStyles: Style[];
  skySubOptions?: StyleSubOption[];
  landscapingSubOptions?: StyleSubOption[];
  wallSubOptions?: StyleSubOption[];
  flooringSubOptions?: StyleSubOption[];
  roofingSubOptions?: StyleSubOption[];
  interiorPaintColors: PaintColorCatalog;
  exteriorPaintColors: PaintColorCatalog;
  props: PropsCatalog;
  /** The side whose style group "trending" is the trending one. */
  activeTrendingCategory?: "interior" | "exterior";
  kitchenLooks: unknown[];
  dynamicStyleSections?: DynamicStyleSection[];
  /** By section id. */
  homeSwimlaneStyles?: Record<string, Style[]>;
};

export type SpaceType = { id: string; name: string };

export type SpaceCatalog = { rooms: SpaceType[]; exteriorTypes?: SpaceType[] };
