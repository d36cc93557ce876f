// The three classic workspaces share most of their code, so they load as one.
export { MobileFeedWorkspaceScreen } from "@/screens/earlier/feed/MobileFeedWorkspaceScreen";
export { RenovationStudio as MobileNewWorkspace } from "@/screens/earlier/studio/RenovationStudio";
export { MobileWorkspaceScreen } from "./MobileWorkspaceScreen";
