import { useEscapeKey } from "@/components/browser/useEscapeKey";
import { goBack, navigationRef } from "@/core/navigation";
import type { RouteName } from "@/core/routes";

/** Screens that lie over another like a sheet, and hold no work that a stray key would lose. */
const passingScreens: (RouteName | undefined)[] = [
  "AfterSaveScreen",
  "AssetsScreen",
  "BoardSelectionScreen",
  "MobileFeedImageScreen",
];

/** In a browser Escape closes those, once no overlay is open. A phone's back action closes every screen by itself. */
export function useEscapeGoesBack() {
  useEscapeKey(true, () => {
    if (passingScreens.includes(navigationRef.getCurrentRoute()?.name)) goBack();
  });
}
