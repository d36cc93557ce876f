// One chunk for the screen and the two overlays that the gallery also opens by themselves.
export { RatingDialog } from "@/flows/rating/RatingDialog";
export { MobileWorkspaceImageViewer } from "@/flows/workspace/outputViewer/MobileWorkspaceImageViewer";
export { FavoritesScreen } from "./FavoritesScreen";
