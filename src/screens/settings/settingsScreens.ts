// One chunk for the settings and what only they lead to.
export { ApplyReferralCodeScreen } from "./ApplyReferralCodeScreen";
export { PowerUser } from "./developer/PowerUser";
export { FeedbackBottomsheet } from "./FeedbackBottomsheet";
export { SettingsScreen } from "./SettingsScreen";
export { ChatButton } from "./support/ChatButton";
export { LegalWebViewScreen } from "./support/LegalWebViewScreen";
export { SupportWindow } from "./support/SupportWindow";
