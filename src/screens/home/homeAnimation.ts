// What the home's animations share.
import { Easing } from "react-native-reanimated";

export const HOME_SCREEN_ANIMATION_GAP = 75;
export const HOME_SCREEN_BEZIER = Easing.bezier(0.25, 0.1, 0.25, 1);
