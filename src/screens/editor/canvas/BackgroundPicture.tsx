import { StyleSheet, View } from "react-native";
import { FadingPicture } from "@/components/pictures/FadingPicture";

/** The lowest layer. A result fades in over the picture that it was made from. */
export const BackgroundPicture = ({ source }: { source: string | undefined }) => (
  <View accessible role="img" aria-label="background image" style={StyleSheet.absoluteFill}>
    {source && <FadingPicture imageId={source} />}
  </View>
);
