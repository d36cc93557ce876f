// One chunk for the invitation and the screen that it opens.
export { RecapInvitation } from "./RecapInvitation";
export { YearInRecapScreen } from "./YearInRecapScreen";
