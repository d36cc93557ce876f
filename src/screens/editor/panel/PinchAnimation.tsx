import { useState } from "react";
import { Animations } from "@/animations/animations";
import { AnimationView } from "@/animations/AnimationView";
import { getIsPinchAnimationShown, setIsPinchAnimationShown } from "@/core/device/flags";
import { useManagedTimeouts } from "@/core/useManagedTimeouts";
import { useOnMount } from "@/core/useOnMount";
import { createStyles, view } from "@/theme/createStyles";

const SHOWN_MS = 5000;

/** Shows once on a device that two fingers zoom the picture. */
export function PinchAnimation() {
  const [isShown, setIsShown] = useState(false);
  const { scheduleTimeout } = useManagedTimeouts();

  async function showIfDue() {
    if (await getIsPinchAnimationShown()) return;
    setIsShown(true);
    scheduleTimeout(() => setIsShown(false), SHOWN_MS);
    await setIsPinchAnimationShown();
  }
  useOnMount(() => void showIfDue().catch(() => undefined));

  return isShown && <AnimationView source={Animations.Pinch} style={styles.hint} />;
}

const styles = createStyles(() => ({
  hint: view({ position: "absolute", top: 5, width: 130, height: 130, pointerEvents: "none" }),
}));
