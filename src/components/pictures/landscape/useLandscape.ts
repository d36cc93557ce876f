// For a screen that turns with the phone, unlike the rest of the app: held sideways, it shows its picture alone.
import { useIsFocused } from "@react-navigation/native";
import {
  addOrientationChangeListener,
  getOrientationAsync,
  lockAsync,
  Orientation,
  OrientationLock,
  removeOrientationChangeListener,
  unlockAsync,
} from "expo-screen-orientation";
import { useEffect, useState } from "react";
import { logger } from "@/core/logger";
import { noteShownScreen } from "@/core/navigation";
import { pause } from "@/core/utils/pause";
import { isHeldSideways } from "./isHeldSideways";

/** How long the phone takes to turn its screen back. */
const TURN_MS = 1000;

const lockUpright = () => lockAsync(OrientationLock.PORTRAIT_UP);

/** Most browsers leave the turning to the phone: that is no failure. */
const logAs = (message: string) => (error: Error) => {
  if (error.name !== "NotSupportedError") logger.error(message, error);
};

/** Whoever has closed the picture sees the rest until the screen stands upright: a large one turns only with its device. */
let isClosed = false;

export function useLandscape() {
  const [isLandscape, setIsLandscape] = useState(false);
  const isFocused = useIsFocused();

  useEffect(() => {
    if (!isFocused) return;
    unlockAsync().catch(logAs("Failed to unlock orientation:"));
    return () => {
      lockUpright().catch(logAs("Failed to lock orientation on blur:"));
    };
  }, [isFocused]);

  useEffect(() => {
    const follow = (orientation: Orientation) => {
      const isSideways = isHeldSideways(orientation);
      if (!isSideways) isClosed = false;
      setIsLandscape(isSideways && !isClosed);
    };
    getOrientationAsync().then(follow, logAs("Failed to get initial orientation:"));
    const subscription = addOrientationChangeListener(({ orientationInfo }) =>
      follow(orientationInfo.orientation),
    );
    // After the subscription's own `remove` the library would still hold it, and the screen with it.
    return () => removeOrientationChangeListener(subscription);
  }, []);

  const closeLandscape = async () => {
    const isInFront = noteShownScreen();
    isClosed = true;
    setIsLandscape(false);
    // Where the app cannot turn the screen, that is all.
    await lockUpright().then(
      () => pause(TURN_MS),
      () => undefined,
    );
    // Whoever has gone on meanwhile is on a screen that stays upright.
    if (isInFront()) unlockAsync().catch(() => undefined);
  };

  return { isLandscape, closeLandscape };
}
