import { Platform } from "react-native";
import { useDismissKey } from "@/components/overlays/useDismissKey";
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
  useDismissKey(Platform.OS === "web", () => {
    if (passingScreens.includes(navigationRef.getCurrentRoute()?.name)) goBack();
  });
}
