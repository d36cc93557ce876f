// The feature's routes load through this one module: what two lazy modules share, a browser loads at start.
export { OneShotUploadImageScreen } from "./enhance/OneShotUploadImageScreen";
export { ImageEditor } from "./imageEditor/ImageEditor";
export { ExploreColorScreen } from "./paint/explorer/ExploreColorScreen";
export { ImageViewerScreen } from "./panel/ImageViewerScreen";
