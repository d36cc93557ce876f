import { usePreventRemove } from "@react-navigation/native";

/** While enabled, every attempt to remove the calling screen is dropped: back button, gesture or action. */
export function useBlockBackNavigation({ enabled = true }: { enabled?: boolean } = {}) {
  usePreventRemove(enabled, () => undefined);
}
