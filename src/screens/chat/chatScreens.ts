// The feature's screens share most of their code, so they load as one.
export { DesignerGptChatScreen } from "./conversation/DesignerGptChatScreen";
export { DesignerGptScreen } from "./list/DesignerGptScreen";
