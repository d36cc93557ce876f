import { type StyleProp, View, type ViewStyle } from "react-native";
import { EmbeddedPage } from "./EmbeddedPage";

/** A web page in a box of the caller's making. Another address gets a new frame, without the old one's history. */
export const MicroFrontend = ({ source, style }: { source: string; style?: StyleProp<ViewStyle> }) => (
  <View style={style}>
    <EmbeddedPage key={source} address={source} title="Embedded page" />
  </View>
);
