// The tab bar floats over the main tabs' content: how tall it is, and how much room a tab leaves at its end.
import { useSafeAreaInsets } from "react-native-safe-area-context";

export const TAB_BAR_NEW_HEIGHT = 56;
const marginBottom = 20;
const gestureNavigationThreshold = 30;
const buttonNavigationOffset = 10;

/** An inset this large means a bar of navigation buttons, which the tab bar must stand clear of. */
export const tabBarBottomPadding = (inset: number) =>
  inset >= gestureNavigationThreshold ? inset + buttonNavigationOffset : marginBottom;

export function useTabBarSpace() {
  const { bottom } = useSafeAreaInsets();
  return TAB_BAR_NEW_HEIGHT + tabBarBottomPadding(bottom);
}
