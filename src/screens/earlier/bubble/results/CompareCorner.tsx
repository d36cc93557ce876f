/*
 * Reports a press and its release to the parent, which owns `isComparing` and shows the original.
 * Beside its icon it keeps a hint that comes out once the picture has been selected for two
 * seconds, unless a flag stored for the input image says that it is known. The first hold stores
 * that flag, so the hint's timer and the hold meet only through device storage.
 */
import { useEffect, useState } from "react";
import { Pressable } from "react-native";
import { useHold } from "@/components/buttons/useHold";
import { Icon } from "@/components/icons/Icon";
import { Row } from "@/components/layout/Row";
import { AnimatedPresence } from "@/components/motion/AnimatedPresence";
import { Text } from "@/components/text/Text";
import {
  getDidShowOutputImageHelperByProjectId,
  setDidShowOutputImageHelperByProjectId,
} from "@/core/device/flags";
import { runHaptic } from "@/core/device/haptics";
import { selectInputImageId } from "@/store/bubble/bubbleSelectors";
import { useAppSelector } from "@/store/hooks";
import { colors } from "@/theme/colors";
import { createStyles, text, view } from "@/theme/createStyles";
import { springy } from "../motion";

const HINT_AFTER_MS = 2000;

type CompareCornerProps = { isSelected: boolean; isComparing: boolean; onHold: (isHeld: boolean) => void };

/** Held to see the original. It says so until it has been used once on this photo. */
export function CompareCorner({ isSelected, isComparing, onHold }: CompareCornerProps) {
  const inputId = useAppSelector(selectInputImageId) ?? "";
  // Nothing here sets it back to false: a hint that is out stays while the corner is mounted, and
  // merely changes its words during a hold.
  const [hasHint, setHasHint] = useState(false);

  // Leaving the page before the two seconds are over clears the timer, so leafing quickly past
  // pictures brings out no hints. The flag is read when the timer fires, not before, and so a hold
  // made in the meantime can still prevent the hint. If the read fails, no hint is shown.
  useEffect(() => {
    if (!isSelected) return;
    const offerHint = (isKnown: boolean) => !isKnown && setHasHint(true);
    const timer = setTimeout(
      () => void getDidShowOutputImageHelperByProjectId(inputId).then(offerHint, () => undefined),
      HINT_AFTER_MS,
    );
    return () => clearTimeout(timer);
  }, [isSelected, inputId]);

  // Press and release both reach the parent, but the haptic and the flag belong to the press
  // alone. A failed write is ignored; the comparison does not depend on it.
  const hold = useHold(isComparing, (isHeld) => {
    onHold(isHeld);
    if (!isHeld) return;
    runHaptic();
    setDidShowOutputImageHelperByProjectId(inputId).catch(() => undefined);
  });

  return (
    <Pressable
      role="button"
      aria-label="Compare with the original"
      {...hold}
      // Without it a long hold would open a browser's own menu.
      onLongPress={() => undefined}
      style={styles.corner}
    >
      <Row gap={6} style={styles.box}>
        <AnimatedPresence
          visible={hasHint}
          initial={{ opacity: 0, scaleY: 0 }}
          animate={springy()}
          style={styles.hintPlace}
        >
          <Text style={styles.hint}>
            {isComparing ? "Viewing original image" : "Tap and hold to compare"}
          </Text>
        </AnimatedPresence>
        <Icon name="compare" size={18} color="white" />
      </Row>
    </Pressable>
  );
}

/**
 * The wide left and top padding makes the area that can be held larger than the visible box.
 */
const styles = createStyles(({ fontFamily }) => ({
  corner: view({
    position: "absolute",
    right: 0,
    // On a narrow picture the hint wraps, clear of the thumbs.
    maxWidth: "85%",
    bottom: 0,
    paddingTop: 24,
    paddingRight: 16,
    paddingBottom: 12,
    paddingLeft: 60,
  }),
  box: view({ padding: 7, borderRadius: 10, backgroundColor: colors.overlay }),
  hintPlace: view({ flexShrink: 1 }),
  hint: text({ fontSize: 11, lineHeight: 16, fontFamily: fontFamily.medium, color: "white" }),
}));
