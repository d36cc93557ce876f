import type { View } from "react-native";

/** What a view shows, as the base64 text of a PNG picture. The view must hold only pictures and drawings. */
export type CaptureView = (view: View | null) => Promise<string | undefined>;
