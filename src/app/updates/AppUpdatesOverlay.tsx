import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { ProgressOverlay } from "./ProgressOverlay";
import { UpdatesBuildStatus } from "@/core/services/updates/updatesState";
import { useUpdatesSync } from "./useUpdatesSync";

const failureTime = 2000;

/** Covers the whole app while a mandatory update comes in, and for a moment when one has failed. */
export function AppUpdatesOverlay() {
  const { status, progress, progressValue, error, hasPendingUpdate, applyPendingUpdate } = useUpdatesSync();
  const isMandatory = status === UpdatesBuildStatus.MANDATORY || status === UpdatesBuildStatus.DOWNLOADING;
  const isFailureShown = useBrokenOff(status, isMandatory);
  if (!isMandatory && !isFailureShown) return null;

  return (
    <View style={styles.layer}>
      <ProgressOverlay
        progressValue={progressValue}
        error={error}
        showReloadButton={status === UpdatesBuildStatus.MANDATORY && hasPendingUpdate && progress >= 100}
        onReload={applyPendingUpdate}
      />
    </View>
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

const styles = StyleSheet.create({ layer: { ...StyleSheet.absoluteFill, zIndex: 9999 } });
