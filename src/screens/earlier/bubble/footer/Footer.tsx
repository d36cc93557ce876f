/*
 * Chooses what stands at the bottom of the bubble screen from three store flags. The full view
 * wins over the other two; otherwise the results flag swaps the control footer for the photo
 * actions.
 */
import { View } from "react-native";
import { AnimatedPresence } from "@/components/motion/AnimatedPresence";
import {
  selectHideBubbleView,
  selectShowBeforeImage,
  selectTapOnImage,
} from "@/store/bubble/bubbleSelectors";
import { useAppSelector } from "@/store/hooks";
import { createStyles, view } from "@/theme/createStyles";
import { springy } from "../motion";
import { ControlFooter } from "./ControlFooter";
import { PhotoViewingFooter } from "./PhotoViewingFooter";

/** The settings under the ring, the actions under a result, and nothing in the full view. */
export function Footer() {
  const showsResults = useAppSelector(selectHideBubbleView);
  const isComparing = useAppSelector(selectShowBeforeImage);
  // This hook is the last one and runs before the early return, so the order of hooks is the same
  // on each render.
  if (useAppSelector(selectTapOnImage)) return null;
  return (
    <View style={showsResults && isComparing && styles.unseen}>
      {!showsResults && <ControlFooter />}
      <AnimatedPresence
        visible={showsResults}
        initial={{ opacity: 0, translateX: 25 }}
        animate={springy()}
        style={!showsResults && styles.leaving}
      >
        <PhotoViewingFooter />
      </AnimatedPresence>
    </View>
  );
}

/**
 * While the photo actions animate out, the control footer is already mounted. Absolute placement
 * keeps the leaving one from adding height, and it takes no presses.
 */
const styles = createStyles(() => ({
  unseen: view({ opacity: 0 }),
  leaving: view({ position: "absolute", left: 0, right: 0, bottom: 0, pointerEvents: "none" }),
}));
