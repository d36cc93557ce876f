import { createRef } from "react";
import type { View } from "react-native";

/** The shown canvas's picture, for the blurs that lie over it. */
export const pictureToBlur = createRef<View>();
