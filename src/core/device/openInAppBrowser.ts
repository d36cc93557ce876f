import { openBrowserAsync } from "expo-web-browser";
import { logger } from "@/core/logger";

/** Shows a web page over the app. In a browser it gets a tab of its own, from which it cannot reach the app's. */
export const openInAppBrowser = (address: string) =>
  void openBrowserAsync(address, { windowFeatures: { noopener: true } }).catch((error) =>
    logger.error("Opening a page failed:", error),
  );
