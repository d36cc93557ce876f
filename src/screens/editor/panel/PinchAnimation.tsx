/*
 * Plays a pinch animation over the picture for five seconds, once the screen is in front and no
 * toast stands at the top. A stored flag keeps it from coming back on later visits.
 */
import { useIsFocused } from "@react-navigation/native";
import { useEffect, useState, useSyncExternalStore } from "react";
import { Animations } from "@/animations/animations";
import { AnimationView } from "@/animations/AnimationView";
import { getIsPinchAnimationShown, setIsPinchAnimationShown } from "@/core/device/flags";
import { openToasts } from "@/core/overlays";
import { createStyles, view } from "@/theme/createStyles";

const SHOWN_MS = 5000;
/** A tool's first tip comes within this time. */
const TIP_MS = 1000;

/**
 * Returns a plain boolean, so `useSyncExternalStore` rerenders only when the answer changes and
 * not with each change in the list of toasts.
 */
const isHintOpen = () => openToasts.get().some(({ placement }) => placement === "top");

/** Shows once on a device that two fingers zoom the picture, after what else there is to read. */
export function PinchAnimation() {
  const [isShown, setIsShown] = useState(false);
  const isCovered = !useIsFocused();
  const hasToWait = useSyncExternalStore(openToasts.subscribe, isHintOpen) || isCovered;

  useEffect(() => {
    // A toast that opens within the second, or a screen that covers this one, cancels the timer.
    // The full second starts again once the way is free.
    if (hasToWait) return;
    const showIfDue = async () => {
      if (await getIsPinchAnimationShown()) return;
      setIsShown(true);
      await setIsPinchAnimationShown();
    };
    // If the flag can't be read, the animation is simply left out. If it can't be written, the
    // animation still plays and may come again.
    const timer = setTimeout(() => void showIfDue().catch(() => undefined), TIP_MS);
    return () => clearTimeout(timer);
  }, [hasToWait]);
  useEffect(() => {
    if (!isShown) return;
    const timer = setTimeout(() => setIsShown(false), SHOWN_MS);
    return () => clearTimeout(timer);
  }, [isShown]);

  return isShown && <AnimationView source={Animations.Pinch} style={styles.hint} />;
}

const styles = createStyles(() => ({
  hint: view({ position: "absolute", top: 5, width: 130, height: 130, pointerEvents: "none" }),
}));
