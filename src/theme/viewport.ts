// The window's size when the app started. A view that follows rotations reads `useScreenDimensions`.
import { Dimensions } from "react-native";

export const { width: WIDTH, height: HEIGHT } = Dimensions.get("window");
