import { useState } from "react";
import { shouldShowStyleSelectorHelper } from "@/core/device/flags";
import { useOnMount } from "@/core/useOnMount";
import { STYLE_SELECTOR_HELPER_DELAY } from "@/theme/constants";

/** Whether the footer's first-run hint is shown. The timers of `scheduleTimeout` must go with the footer. */
export function useStyleSelectorHelper(scheduleTimeout: (action: () => void, delay: number) => unknown) {
  const [showStyleSelectorHelper, setShow] = useState(false);

  useOnMount(() => {
    let isOpen = true;
    const show = (isDue: boolean) =>
      isDue && isOpen && scheduleTimeout(() => setShow(true), STYLE_SELECTOR_HELPER_DELAY);
    shouldShowStyleSelectorHelper().then(show, () => undefined);
    return () => {
      isOpen = false;
    };
  });

  return { showStyleSelectorHelper, handleStyleSelectorHelperClose: () => setShow(false) };
}
