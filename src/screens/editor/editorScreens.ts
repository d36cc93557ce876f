// The feature's screens share most of their code, so they load as one.
export { OneShotUploadImageScreen } from "./enhance/OneShotUploadImageScreen";
export { ImageEditor } from "./imageEditor/ImageEditor";
export { ExploreColorScreen } from "./paint/explorer/ExploreColorScreen";
export { ImageViewerScreen } from "./panel/ImageViewerScreen";
