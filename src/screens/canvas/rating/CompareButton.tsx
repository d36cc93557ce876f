/*
 * Puts a press-and-hold button in the corner that switches the canvas to comparing and back. The
 * parent owns the comparing state; the hold reports each change to it through the setter. The
 * button shows only while a result is on view and nothing is being rendered, and comparing ends
 * when that changes.
 */
import { useEffect } from "react";
import { Easing } from "react-native-reanimated";
import { AnimatedPresence } from "@/components/motion/AnimatedPresence";
import { GlassButton } from "@/components/buttons/GlassButton";
import { useHold } from "@/components/buttons/useHold";
import { Icon } from "@/components/icons/Icon";
import { runHaptic } from "@/core/device/haptics";
import { selectIsViewingOriginalImage } from "@/flows/workspace/renovation/renovationSelectors";
import { useAppSelector } from "@/store/hooks";
import { selectWorkspaceOperationLoading } from "@/store/workspace/progressSelectors";
import { createStyles, view } from "@/theme/createStyles";

/**
 * The setter has to keep its identity between renders. The effect below depends on it, so a new
 * function on each render would run the cleanup and end the comparison in the middle of a hold.
 */
type CompareButtonProps = { isComparing: boolean; setIsComparing: (isComparing: boolean) => void };

/** Shows the original for as long as it is held. */
export function CompareButton({ isComparing, setIsComparing }: CompareButtonProps) {
  const isOriginal = useAppSelector(selectIsViewingOriginalImage);
  const isRendering = useAppSelector(selectWorkspaceOperationLoading);
  // Also a dependency of the effect: when it flips, the cleanup sets comparing to false, as it
  // does on unmount.
  const isShown = !isOriginal && !isRendering;
  const hold = useHold(isComparing, (isHeld) => {
    // The tap is felt on press and not on release; the button's own haptic is switched off below
    // so that it does not add to this one.
    if (isHeld) runHaptic("light");
    setIsComparing(isHeld);
  });
  // A button that goes while it is held is never let go.
  useEffect(() => () => setIsComparing(false), [isShown, setIsComparing]);
  return (
    <AnimatedPresence
      visible={isShown}
      initial={{ opacity: 0, translateY: 12 }}
      animate={{ transition: { delay: 100, easing: Easing.out(Easing.quad) } }}
      exit={{ opacity: 0, translateY: 12, transition: { easing: Easing.out(Easing.quad) } }}
      style={styles.corner}
    >
      <GlassButton
        accessibilityLabel="Compare renovation"
        accessibilityHint="Press and hold to compare the original image with the renovation"
        haptic={false}
        {...hold}
        style={styles.button}
      >
        <Icon name="compare" size={22} />
      </GlassButton>
    </AnimatedPresence>
  );
}

const styles = createStyles((theme) => ({
  corner: view({ position: "absolute", right: theme.spacing.base, bottom: theme.spacing.base, zIndex: 100 }),
  button: view({
    width: 36,
    height: 36,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: theme.borderRadius.lg,
  }),
}));
