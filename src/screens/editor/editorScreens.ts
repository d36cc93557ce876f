// The feature's routes load through this one module: what two lazy modules share, a browser loads at start.
export { ExploreColorScreen } from "./paint/explorer/ExploreColorScreen";
export { ImageViewerScreen } from "./panel/ImageViewerScreen";
