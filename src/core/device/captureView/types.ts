import type { View } from "react-native";

/**
 * What a view shows, as the base64 text of a PNG picture. The view must hold only drawings and pictures, and the pictures
 * must be React Native's own `Image`: Android cannot capture those of expo-image.
 */
export type CaptureView = (view: View | null) => Promise<string | undefined>;
