// The feature's screens and sheets share most of their code, so they load as one.
export { BoardSelectionScreen } from "./BoardSelectionScreen";
export { BoardsScreen } from "./BoardsScreen";
export { CreateBoardScreen } from "./CreateBoardScreen";
export { BoardDetailScreen } from "./detail/BoardDetailScreen";
export { BoardEditScreen } from "./edit/BoardEditScreen";
export { BoardCollaborateSheet as InviteBoardCollaboratorSheet } from "./sharing/BoardCollaborateSheet";
export { BoardCollaboratorPermissions } from "./sharing/BoardCollaboratorPermissions";
export { BoardCollaboratorsScreen } from "./sharing/BoardCollaboratorsScreen";
export { CollaborateBottomSheet } from "./sharing/CollaborateBottomSheet";
export { InviteCollaborators } from "./sharing/InviteCollaborators";
