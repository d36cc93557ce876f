/*
 * Shows an address in a native web view, and reports loading as over whether it succeeded or
 * failed.
 */
import { WebView } from "react-native-webview";
import type { PageFrameProps } from "./types";

export const PageFrame = ({ address, title, onLoadingChange }: PageFrameProps) => (
  <WebView
    source={{ uri: address }}
    accessibilityLabel={title}
    onLoadStart={({ nativeEvent }) => onLoadingChange(nativeEvent.loading)}
    onLoadEnd={() => onLoadingChange(false)}
  />
);
