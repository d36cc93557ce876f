/*
 * Draws a row of small marks under the picture: first the finished renders, then the ones still
 * loading. The finished ones zoom in and out as the list in the store changes, and the one whose
 * asset is the current output turns black. It only reads the store and is hidden from screen
 * readers.
 */
import Animated, { ZoomIn, ZoomOut } from "react-native-reanimated";
import { Animations } from "@/animations/animations";
import { AnimationView } from "@/animations/AnimationView";
import { Row } from "@/components/layout/Row";
import { selectLoadingChips } from "@/flows/workspace/renovation/renovationSelectors";
import { useAppSelector } from "@/store/hooks";
import {
  selectTempOutputsToConfirm,
  selectWorkspaceRenovationGridOutput,
} from "@/store/workspace/projectSelectors";
import { createStyles, view } from "@/theme/createStyles";

const zoomIn = ZoomIn.duration(500);

/** A dot for each render that waits, and a spinner for each that is under way. */
export function RenderDots() {
  const waiting = useAppSelector(selectTempOutputsToConfirm);
  const loadingChips = useAppSelector(selectLoadingChips);
  const currentOutput = useAppSelector(selectWorkspaceRenovationGridOutput);
  return (
    <Row aria-hidden gap={6} style={styles.row}>
      {waiting.map(({ output_id, asset }) => (
        <Animated.View
          key={output_id}
          entering={zoomIn}
          exiting={ZoomOut}
          style={[styles.size, styles.dot, asset.asset_id === currentOutput && styles.current]}
        />
      ))}
      {loadingChips.map((_, place) => (
        <AnimationView key={place} source={Animations.SmallSpinner} style={styles.size} />
      ))}
    </Row>
  );
}

/**
 * The row's fixed height of 28 is the `dots` figure in the grid's `ROOM_BELOW`, so the two must
 * change together.
 */
const styles = createStyles(({ colors }) => ({
  row: view({ height: 28 }),
  size: view({ width: 8, height: 8 }),
  dot: view({ borderRadius: 4, backgroundColor: colors.gray[300] }),
  current: view({ backgroundColor: "black" }),
}));
