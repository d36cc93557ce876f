// One chunk for the older home and what only it leads to.
export { MobileFeedScreen } from "./feed/MobileFeedScreen";
export { HomeIntroModal } from "./HomeIntroModal";
export { MobileHomeScreen } from "./MobileHomeScreen";
export { StyleLooksScreen } from "./StyleLooksScreen";
