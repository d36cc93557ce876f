import { openBrowserAsync } from "expo-web-browser";
import { hasScheme, WEB_SCHEMES } from "@/core/device/openLink";
import { crashReporting } from "@/core/services/crashReporting/crashReporting";
import { colors } from "@/theme/colors";

/** Shows a web page over the estimate, and nothing but a web page. A failure is only reported, under these tags. */
export function openInBrowser(address: string, tags: { component: string; action: string }) {
  if (!hasScheme(address, WEB_SCHEMES)) return;
  const look = { showTitle: true, enableBarCollapsing: true, controlsColor: colors.primary };
  openBrowserAsync(address, { ...look, windowFeatures: { noopener: true } }).catch((error) =>
    crashReporting.captureException(error, { tags }),
  );
}
