// One chunk for both.
export { ReferralContactsListScreen } from "./ReferralContactsListScreen";
export { ReferralScreen } from "./ReferralScreen";
