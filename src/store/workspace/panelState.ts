// The tool panel: one image tool applied to one picture, with its before and after images.
import type { PaintResult } from "@/core/api/paintApi";
import type {
  DominantColor,
  RemovedObject,
  Resolution,
  TransformResult,
  WallDetection,
} from "@/core/api/panelToolsApi";
import type { PaintColor, PaintColorGroup, Style, ToolId } from "@/core/api/projectTypes";

/** A picture without a stored image id. `base64` is JPEG data without a prefix. */
export type PanelTempAsset = {
  uri?: string;
  base64?: string;
  width: number;
  height: number;
  mimeType?: string;
};

/** `image` is the painted picture's base64 data without a prefix. */
export type WallPaintStep = { image: string; indexes: PaintedWall[] };

/** `color` is [blue, green, red], as the service takes it. */
export type PaintedWall = { index: number; color: number[] };

export type TransformStep = { type: "drawing" | "image"; uri: string; drawingPoints?: unknown[] };

export type PanelRemoveObjects = {
  activeRemovalList: RemovedObject[];
  /** The removal shown; absent for the original picture. */
  currentIndex?: number;
  loading: boolean;
};

export type PanelPaintColor = {
  selectedColorId?: PaintColor["id"];
  selectedGroupId?: PaintColorGroup["id"];
  selectedSubGroupIndex: number;
  paintHistory: PaintResult[];
  eraseEnabled: boolean;
  /** The brush size. */
  paintAreaSize: number;
  loading: boolean;
  selectedAction: "fillPaint" | "paint" | "erase";
  selectedView: "ai" | "custom";
  selectedColorToneId: string;
};

export type PanelTransform = {
  drawingHistory: TransformStep[];
  /** The step shown; -1 before the first. */
  activeHistoryIndex: number;
  loading: boolean;
  results: TransformResult[];
  selectedResultIndex?: number;
  selectedOption?: "custom" | "props";
  selectedPropsCategoryId: string;
  selectedPropsId?: string;
  didUseProps: boolean;
  /** The last prompt. */
  customInput?: string;
};

export type PanelHighRes = {
  loading: boolean;
  afterImage?: string;
  beforeRes?: Resolution;
  afterRes?: Resolution;
};

export type WorkspacePanel = {
  /** The requests whose outcome this panel waits for. */
  runningRequests: string[];
  /** A style or clarity request is running. */
  imageProcessing: boolean;
  beforeImageId?: string;
  afterImageId?: string;
  /** The before image, kept aside while a connected panel works on its former result. */
  tempBeforeImageId?: string;
  imageWidth: number;
  imageHeight: number;
  selectedToolId?: ToolId;
  selectedSubOptionId?: string;
  /** A connected panel works on a workspace result, and each tool starts from the last one's result. */
  panelType: "tool-alone" | "workspace-connected";
  tempAsset?: PanelTempAsset;
  customInput: { visible: boolean };
  customStyles: Style[];
  /** The area the user drew, and its id once a request stored it. */
  customMask: { base64?: string; maskId?: string };
  selectedStyleId?: string;
  /** The latest result of each style. */
  generationsHistory: Record<string, { imageId: string }>;
  removeObjects: PanelRemoveObjects;
  paintColor: PanelPaintColor;
  transform: PanelTransform;
  highRes: PanelHighRes;
  findColors: { loading: boolean; dominantColors: DominantColor[]; selectedColorId?: PaintColor["id"] };
  paintWalls: { paintHistory: WallPaintStep[]; loading?: { index: number }; detectionData?: WallDetection };
};

export const initialPanel: WorkspacePanel = {
  runningRequests: [],
  imageProcessing: false,
  imageWidth: 0,
  imageHeight: 0,
  panelType: "tool-alone",
  customInput: { visible: false },
  customStyles: [],
  customMask: {},
  generationsHistory: {},
  removeObjects: { activeRemovalList: [], loading: false },
  paintColor: {
    selectedGroupId: 945,
    selectedSubGroupIndex: 0,
    paintHistory: [],
    eraseEnabled: false,
    paintAreaSize: 50,
    loading: false,
    selectedAction: "fillPaint",
    selectedView: "ai",
    selectedColorToneId: "1",
  },
  transform: {
    drawingHistory: [],
    activeHistoryIndex: 0,
    loading: false,
    results: [],
    selectedPropsCategoryId: "all",
    didUseProps: false,
  },
  highRes: { loading: false },
  findColors: { loading: false, dominantColors: [] },
  paintWalls: { paintHistory: [] },
};

/** Holds the cancel function of the panel's running style request, for the whole app. */
export const runningPanelThunk: { abort?: () => void } = {};
