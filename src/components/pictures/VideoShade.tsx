import { LinearGradient } from "expo-linear-gradient";
import { StyleSheet } from "react-native";

const shades = [
  "rgba(0, 0, 0, 0.3)",
  "rgba(0, 0, 0, 0.2)",
  "rgba(0, 0, 0, 0.6)",
  "rgba(0, 0, 0, 0.85)",
] as const;

/** Darkens a full-screen video, most at its foot, so that white text on it can be read whatever it shows. */
export const VideoShade = () => (
  <LinearGradient colors={shades} locations={[0, 0.25, 0.6, 1]} style={StyleSheet.absoluteFill} />
);
