/*
 * A button that switches its parent's comparing flag on while it is held and off on release, with
 * a hint bubble beside it. The flag lives in the parent; only the start time of the press and the
 * hint's opening four seconds are kept here.
 */
import { useEffect, useRef, useState } from "react";
import { IconButton } from "@/components/buttons/IconButton";
import { useHold } from "@/components/buttons/useHold";
import { runHaptic } from "@/core/device/haptics";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { createStyles, view } from "@/theme/createStyles";
import { HintBubble } from "./HintBubble";

const HINT_TIME = 4000;

type CompareControlProps = { isComparing: boolean; setIsComparing: (isComparing: boolean) => void };

/** Shows the photo for as long as it is held. Its hint opens whenever it appears: give it a key for each result. */
export function CompareControl({ isComparing, setIsComparing }: CompareControlProps) {
  // A ref, because the time is only read on release and a change of it need not draw anything.
  const comparePressedAt = useRef(0);
  const [showCompareHint, setShowCompareHint] = useState(true);

  const hold = useHold(isComparing, (isHeld) => {
    setIsComparing(isHeld);
    if (isHeld) {
      comparePressedAt.current = Date.now();
      runHaptic();
    } else trackEvent("vizo_live_compare_viewed", { duration_ms: Date.now() - comparePressedAt.current });
  });

  // Needs a setIsComparing that keeps its identity, as a state setter does. A new function on each
  // render would run the cleanup each time, which ends a hold in progress and starts the four
  // seconds over.
  useEffect(() => {
    const timer = setTimeout(() => setShowCompareHint(false), HINT_TIME);
    return () => {
      clearTimeout(timer);
      // A button that goes while it is held is never let go.
      setIsComparing(false);
    };
  }, [setIsComparing]);

  // After its four seconds the bubble comes back for the length of a hold, now reading "Before".
  return (
    <>
      <HintBubble
        visible={showCompareHint || isComparing}
        text={isComparing ? "Before" : "Press & Hold to Compare"}
        style={styles.hint}
      />
      <IconButton
        icon="compare"
        label="Compare with the photo"
        accessibilityHint="Press and hold to see the room before"
        tone="dark"
        haptic={false}
        {...hold}
        style={[styles.button, isComparing && styles.held]}
      />
    </>
  );
}

const styles = createStyles(() => ({
  button: view({ position: "absolute", right: 20, bottom: 180 }),
  held: view({ backgroundColor: "#4f86f7" }),
  hint: view({ right: 68, bottom: 184, pointerEvents: "none" }),
}));
