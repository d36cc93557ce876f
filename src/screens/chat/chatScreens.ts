// Both routes load as one piece: what two pieces share would load for every user.
export { DesignerGptChatScreen } from "./conversation/DesignerGptChatScreen";
export { DesignerGptScreen } from "./list/DesignerGptScreen";
