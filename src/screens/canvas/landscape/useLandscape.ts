// The canvas turns with the phone, unlike the rest of the app: held sideways, it shows the picture alone.
import { useIsFocused } from "@react-navigation/native";
import {
  addOrientationChangeListener,
  getOrientationAsync,
  lockAsync,
  Orientation,
  OrientationLock,
  unlockAsync,
} from "expo-screen-orientation";
import { useEffect, useState } from "react";
import { logger } from "@/core/logger";
import { isHeldSideways } from "./isHeldSideways";

/** How long the phone takes to turn its screen back. */
const TURN_MS = 1000;

const lockUpright = () => lockAsync(OrientationLock.PORTRAIT_UP);

export function useLandscape() {
  const [isLandscape, setIsLandscape] = useState(false);
  const isFocused = useIsFocused();

  useEffect(() => {
    if (!isFocused) return;
    unlockAsync().catch((error) => logger.error("Failed to unlock orientation:", error));
    return () => {
      lockUpright().catch((error) => logger.error("Failed to lock orientation on blur:", error));
    };
  }, [isFocused]);

  useEffect(() => {
    const follow = (orientation: Orientation) => setIsLandscape(isHeldSideways(orientation));
    getOrientationAsync().then(follow, (error) => logger.error("Failed to get initial orientation:", error));
    const subscription = addOrientationChangeListener(({ orientationInfo }) =>
      follow(orientationInfo.orientation),
    );
    return () => subscription.remove();
  }, []);

  const closeLandscape = async () => {
    try {
      await lockUpright();
      await new Promise((resolve) => setTimeout(resolve, TURN_MS));
    } catch {
      // Where the screen cannot be turned by the app, the canvas comes back as it is.
      setIsLandscape(false);
    }
    unlockAsync().catch(() => undefined);
  };

  return { isLandscape, closeLandscape };
}
