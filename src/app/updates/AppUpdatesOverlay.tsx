import { useEffect, useState } from "react";
import { OverlayWindow } from "@/components/overlays/OverlayWindow";
import { ProgressOverlay } from "./ProgressOverlay";
import { Colors } from "@/theme/tokenColors";
import { UpdatesBuildStatus } from "@/core/services/updates/updatesState";
import { useUpdatesSync } from "./useUpdatesSync";

const failureTime = 2000;
const failure = "You can go on with the app as it is.";

/** Covers the whole app while a mandatory update comes in, and for a moment when one has failed. */
export function AppUpdatesOverlay() {
  const { status, progress, progressValue, hasPendingUpdate, applyPendingUpdate } = useUpdatesSync();
  const isMandatory = status === UpdatesBuildStatus.MANDATORY || status === UpdatesBuildStatus.DOWNLOADING;
  const isFailureShown = useBrokenOff(status, isMandatory);

  return (
    <OverlayWindow coversApp visible={isMandatory || isFailureShown} backdropColor={Colors.gray[900]}>
      <ProgressOverlay
        progressValue={progressValue}
        error={isFailureShown ? failure : null}
        showReloadButton={status === UpdatesBuildStatus.MANDATORY && hasPendingUpdate && progress >= 100}
        onReload={applyPendingUpdate}
      />
    </OverlayWindow>
  );
}

/** True for a moment after an update that the user was watching has failed; silent ones fail silently. */
function useBrokenOff(status: UpdatesBuildStatus, isMandatory: boolean) {
  const [wasWatching, setWasWatching] = useState(false);
  if (isMandatory && !wasWatching) setWasWatching(true);
  const isError = status === UpdatesBuildStatus.ERROR;
  if (wasWatching && !isMandatory && !isError) setWasWatching(false);
  useEffect(() => {
    if (!isError) return;
    const timer = setTimeout(() => setWasWatching(false), failureTime);
    return () => clearTimeout(timer);
  }, [isError]);
  return isError && wasWatching;
}
