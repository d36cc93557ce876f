// Asks whether the project's room wants furniture more than a renovation, and says so once for each project.
import { useEffect, useState } from "react";
import { service } from "@/core/api/clients";
import { mark } from "@/core/device/deviceFlag";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useManagedTimeouts } from "@/core/useManagedTimeouts";
import { imageUrl } from "@/core/utils/imageUrl";
import { useAppSelector, useAppStore } from "@/store/hooks";
import { selectInputImageId, selectWorkspaceProjectCollectionId } from "@/store/workspace/projectSelectors";
import { selectWorkspaceActiveSmartPopup } from "@/store/workspace/screenSelectors";
import { setWorkspaceActiveSmartPopup } from "@/store/workspace/workspaceActions";
import { selectWorkspaceRenovationType } from "@/store/workspace/workspaceOptionSelectors";

const POP_UP_DELAY = 1500;

/**
 * Resolves to the flag in the answer. A failed request rejects, and the catch in the effect below
 * takes it.
 */
async function suggestsStaging(imageId = "") {
  const { data } = await service.post<{ virtual_staging: boolean }>(
    "project/smart_suggestion",
    { imageUri: imageUrl(imageId, "public") },
    { expect: { virtual_staging: "boolean" } },
  );
  return data.virtual_staging;
}

export function useStagingCheck() {
  const { dispatch, getState } = useAppStore();
  const projectId = useAppSelector(selectWorkspaceProjectCollectionId);
  // Both conditions are folded into one boolean, so the effect runs again when the answer flips
  // and not at each change of the store.
  const isDue = useAppSelector(
    (state) => selectWorkspaceRenovationType(state) === "renovate" && !selectWorkspaceActiveSmartPopup(state),
  );
  const [hasRaised, setHasRaised] = useState(false);
  const { scheduleTimeout } = useManagedTimeouts();

  useEffect(() => {
    if (!projectId || !isDue || hasRaised) return;
    let isCurrent = true;
    const wasShown = mark(`showedStagingPopup-${projectId}`);
    const raise = () => {
      // Read again when the timer fires, because the user may have opened another project during
      // the 1500 ms.
      if (selectWorkspaceProjectCollectionId(getState()) === projectId)
        dispatch(setWorkspaceActiveSmartPopup("staging"));
    };
    const checkVirtualStaging = async () => {
      // The stored mark is read before the request, so a project that has had its pop-up costs no
      // call.
      if (await wasShown.get()) return;
      // An answer is dropped if the effect was cleaned up while it was awaited, through another
      // project, a lost isDue or an unmount.
      if (!(await suggestsStaging(selectInputImageId(getState()))) || !isCurrent) return;
      // This runs the effect again and so clears isCurrent, but the last test of isCurrent is
      // already behind, so the mark and the timer below still go ahead.
      setHasRaised(true);
      trackEvent("smart_popup_staging_shown");
      // Awaited before the timer is set: if the mark cannot be written, the rejection ends the
      // check and no pop-up is raised.
      await wasShown.set(true);
      scheduleTimeout(raise, POP_UP_DELAY);
    };
    checkVirtualStaging().catch(() => undefined);
    return () => {
      isCurrent = false;
    };
  }, [dispatch, getState, scheduleTimeout, projectId, isDue, hasRaised]);
}
