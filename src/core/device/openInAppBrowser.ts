import { openBrowserAsync } from "expo-web-browser";
import { logger } from "@/core/logger";

/** Shows one of the makers' own web pages over the app. Other people's links go through `openLink`. */
export const openInAppBrowser = (address: string) =>
  void openBrowserAsync(address).catch((error) => logger.error("Opening a page failed:", error));
