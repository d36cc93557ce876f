/*
 * Counts how often the list of output images grows and asks for a toast at the third growth,
 * drawing nothing itself. The counters are refs, so updating them causes no further render.
 */
import { useEffect, useEffectEvent, useRef } from "react";
import { showToast } from "@/core/overlays";
import { useAppSelector } from "@/store/hooks";
import { selectWorkspaceOutputImages } from "@/store/workspace/projectSelectors";
import { selectWorkspaceGlobalToast } from "@/store/workspace/screenSelectors";

/** Shows the service's tip for the workspace once, when results have arrived for the third time since it was mounted. */
export function WorkspaceToastManager() {
  const count = useAppSelector(selectWorkspaceOutputImages).length;
  const tip = useAppSelector(selectWorkspaceGlobalToast);
  // Starting from the count at mount keeps pictures that are already there from passing as a
  // growth.
  const lastCount = useRef(count);
  const growths = useRef(0);

  // An effect event reads the latest tip when it is called, so the tip need not be a dependency of
  // the effect that counts.
  const show = useEffectEvent(() => {
    if (tip?.enabled)
      showToast({
        id: "auto-shade-toast",
        title: tip.title,
        message: tip.description,
        placement: "top",
        duration: 8000,
      });
  });
  useEffect(() => {
    const hasGrown = count > lastCount.current;
    // Falls are stored as well: after 5, 4, 6 the last step counts as a growth, though one of the
    // pictures only fills a gap.
    lastCount.current = count;
    if (!hasGrown) return;
    growths.current += 1;
    // Equality makes this a single chance: if the tip is disabled at the third growth, later
    // growths do not bring it up.
    if (growths.current === 3) show();
  }, [count]);

  return null;
}
