// The operations whose outcomes the workspace keeps. The slice knows them by these type texts alone, so operations
// may import the slice's actions. No other operation may use these types.
export const WORKSPACE_ACTION_TYPES = {
  deleteSingleImageAsyncThunk: "workspace/deleteSingleImage",
  favoriteOutputAsyncThunk: "workspace/favoriteOutput",
  updateCollectionMaskAsyncThunk: "workspace/updateCollectionMask",
  updateCollectionAsyncThunk: "workspace/update",
  analyzerStylesAsyncThunk: "workspace/analyzeStyles",
  analyzerImageDescriptionAsyncThunk: "workspace/analyzeImage",
  updateCollectionGuidance: "workspace/updateCollectionGuidance",
  syncCollectionAsyncThunk: "workspace/getCollection",
  fetchAndUpdateCollectionObjects: "workspace/fetchAndUpdateCollectionObjects",
  deleteOutputsFromProject: "workspace/deleteOutputs",
  updateCollectionStyle: "workspace/updateCollectionStyle",
  getHighResolutionAsyncThunk: "workspace/highResolution",
  editOutputAsyncThunk: "workspace/editOutput",
  renovateAsyncThunk: "workspace/renovate",
  segmentationRenovateAsyncThunk: "workspace/segmentationRenovate",
  uploadImageAsyncThunk: "workspace/uploadImage",
  detectObjectsAsyncThunk: "workspace/productSearch/detectObjects",
  visualSearchProductsAsyncThunk: "workspace/productSearch/visualSearch",
  getStylesAsyncThunk: "workspace/getStyles",
  getSpacesAsyncThunk: "workspace/getSpaces",
  fetchWorkspaceCopilotStyleSuggestions: "workspace/copilotStyleSuggestions",
  addOutputToProject: "workspace/addOutputToProject",
  saveProjectOutput: "workspace/saveProjectOutput",
  pollProjectJobs: "workspace/pollProjectJobs",
  refreshTellOlvoSuggestionsAsyncThunk: "workspace/refreshTellOlvoSuggestions",
  onPanelStylePressThunk: "workspace/panel/styleUpdate",
  panelClarityUpscalerThunk: "workspace/panel/clarityUpscale",
  paintThunk: "workspace/panel/paint",
  transformThunkWithCustomInput: "workspace/panel/transformWithCustomInput",
  panelHighResThunk: "workspace/panel/highRes",
  findColorsThunk: "workspace/panel/findColors",
  detectWallsThunk: "workspace/panel/detectWalls",
  paintWallsThunk: "workspace/panel/paintWalls",
  runObjectRemoval: "workspace/panel/removeObject",
} as const;

/**
 * Only the keys of the table are accepted, so a misspelt operation fails to compile instead of
 * never matching.
 */
type Operation = keyof typeof WORKSPACE_ACTION_TYPES;

/**
 * Redux Toolkit names a thunk's actions by its type text and one of three endings, and these
 * helpers build the same texts. The key is not the text: pending("updateCollectionAsyncThunk")
 * gives "workspace/update/pending". A thunk whose type text differs from its entry would run
 * without the slice noticing.
 */
export const pending = (operation: Operation): string => `${WORKSPACE_ACTION_TYPES[operation]}/pending`;
export const fulfilled = (operation: Operation): string => `${WORKSPACE_ACTION_TYPES[operation]}/fulfilled`;
/**
 * An aborted thunk ends with this type too, not only one whose request failed.
 */
export const rejected = (operation: Operation): string => `${WORKSPACE_ACTION_TYPES[operation]}/rejected`;

/** An operation's start or end, as far as the slice reads it. */
export type Outcome<Result = unknown, Argument = unknown> = {
  /**
   * A plain string, so comparing it does not narrow the payload. Whoever matches an action states
   * Result and Argument, and the compiler cannot check them against the thunk.
   */
  type: string;
  payload: Result;
  /**
   * The requestId is the same in the start and the end of one run, which lets a late outcome be
   * told from that of a newer run.
   */
  meta: { arg: Argument; requestId: string };
};
