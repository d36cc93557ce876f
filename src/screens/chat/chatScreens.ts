// Both routes load as one piece: what two pieces share would load at every start.
export { DesignerGptChatScreen } from "./conversation/DesignerGptChatScreen";
export { DesignerGptScreen } from "./list/DesignerGptScreen";
