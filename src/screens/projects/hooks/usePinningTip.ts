import { useFocusEffect } from "@react-navigation/native";
import { useCallback } from "react";
import { getShouldShowPinningHelper, setPinningHelperShown } from "@/core/device/flags";
import { showToast } from "@/core/overlays";

const enoughProjects = 4;
const delay = 500;

/** Once on this device, when there is something to sort and its user stays to see it. */
export function usePinningTip(projectCount: number) {
  const isDue = projectCount >= enoughProjects;
  useFocusEffect(
    useCallback(() => {
      if (!isDue) return;
      const timer = setTimeout(() => void offerTip().catch(() => undefined), delay);
      return () => clearTimeout(timer);
    }, [isDue]),
  );
}

async function offerTip() {
  if (!(await getShouldShowPinningHelper())) return;
  await setPinningHelperShown();
  showToast({
    title: "Tip 📌",
    message: "Long press a project to pin it to the top.",
    preset: "done",
    duration: 4000,
  });
}
