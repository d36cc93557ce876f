import { LayoutAnimation } from "react-native";

/** The next change of layout eases in and out. */
export const animateNextLayout = () => LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
