// Finds the room's walls and puts a marker on each. A tap on one paints its wall, or takes the paint off again.
import { useEffect, useEffectEvent, useState } from "react";
import { StyleSheet, View } from "react-native";
import { Animations } from "@/animations/animations";
import { AnimationView } from "@/animations/AnimationView";
import { Button } from "@/components/buttons/Button";
import { Press } from "@/components/buttons/Press";
import { Icon } from "@/components/icons/Icon";
import { AnimatedPresence } from "@/components/motion/AnimatedPresence";
import { Text } from "@/components/text/Text";
import { runHaptic } from "@/core/device/haptics";
import { navigate, useOwnScreen } from "@/core/navigation";
import { showToast } from "@/core/overlays";
import { useManagedTimeouts } from "@/core/useManagedTimeouts";
import type { Point } from "@/core/utils/geometry";
import { detectWallsThunk, paintWallsThunk } from "@/store/editor/wallThunks";
import { useAppDispatch, useAppSelector, useAppStore } from "@/store/hooks";
import {
  selectPaintSelectedAction,
  selectPanelSelectedPaintColor,
  selectWallDetectionData,
  selectWallPaintHistory,
  selectWallPaintLoading,
} from "@/store/workspace/paintSelectors";
import { HIT_SLOPS } from "@/theme/constants";
import { createStyles, text, view } from "@/theme/createStyles";
import { useCanvas } from "./CanvasFrame";

const EXPLORER_DELAY_MS = 280;
const MARKER = 36;
/**
 * Markers appear one after another: the first at once, the third after 200 ms.
 */
const MARKER_DELAY_MS = 100;

export function WallDetections() {
  const walls = useAppSelector(selectWallDetectionData)?.center_locations_ratios;
  const isSmartFill = useAppSelector(selectPaintSelectedAction) === "fillPaint";
  // The hook runs ahead of the early return below, so detection starts on mount even while another
  // action is selected. The walls then wait in the store until smart fill is chosen.
  const { hasFailed, tryAgain } = useWallDetection();

  if (!isSmartFill) return null;
  // Has to come before the check for walls. After a failure there are none either, and the
  // progress cover would stay up for good.
  if (hasFailed) {
    return (
      <View style={styles.failure}>
        <Text role="alert" style={styles.failureText}>
          We could not detect the walls in this image.
        </Text>
        <Button label="Try again" size="sm" variant="dark" onPress={tryAgain} />
      </View>
    );
  }
  if (!walls?.length) {
    return (
      <View accessible role="progressbar" aria-label="Detecting walls" style={styles.cover}>
        <AnimationView source={Animations.FullScan} style={styles.scan} />
      </View>
    );
  }
  // The index is the wall's identity throughout: the paint thunk, the loading state and the paint
  // history all refer to a wall by it.
  return walls.map((place, index) => <WallMarker key={index} index={index} place={place} />);
}

/**
 * Requests the walls unless the store already has some, and keeps track of failure. The request's
 * result is read from the store, and the component above renders from there too.
 */
function useWallDetection() {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const { isInFront } = useOwnScreen();
  const { scheduleTimeout } = useManagedTimeouts();
  const [hasFailed, setHasFailed] = useState(false);

  // As an effect event it can use the latest helpers without being a dependency of the effect. If
  // it were one, a new render could abort a request that is still running.
  const offerColors = useEffectEvent(() => {
    runHaptic();
    scheduleTimeout(() => {
      // Both conditions are tested after the delay and against the store's state at that moment,
      // because the user may have changed the action or left the screen in the meantime.
      const isSmartFill = selectPaintSelectedAction(store.getState()) === "fillPaint";
      if (isSmartFill && isInFront()) navigate("ExploreColorScreen");
    }, EXPLORER_DELAY_MS);
  });

  // `hasFailed` is what drives a retry. Setting it to true reruns the effect, which returns early;
  // `tryAgain` sets it to false, and that change sends the next request.
  useEffect(() => {
    // Reads the store at the time of the call, so the answer is current when the request settles,
    // and the walls need not be a dependency. An empty list counts as no walls.
    const hasWalls = () => selectWallDetectionData(store.getState())?.center_locations_ratios.length;
    if (hasFailed || hasWalls()) return;
    const request = dispatch(detectWallsThunk());
    void request.then((outcome) => {
      // The cleanup below aborts the request, for instance on unmount. That is not a failed
      // detection, so it must not bring up the message.
      if (detectWallsThunk.rejected.match(outcome) && outcome.meta.aborted) return;
      // Success is judged by what the store holds, so a request that completes but finds no wall
      // ends in the failure message as well.
      if (hasWalls()) offerColors();
      else setHasFailed(true);
    });
    return () => request.abort();
  }, [hasFailed, dispatch, store]);

  return { hasFailed, tryAgain: () => setHasFailed(false) };
}

function WallMarker({ index, place }: { index: number; place: Point }) {
  const dispatch = useAppDispatch();
  const { box } = useCanvas();
  // Reduced to a boolean, so changing from one colour to another does not render the marker again.
  const hasColor = useAppSelector((state) => !!selectPanelSelectedPaintColor(state));
  const busy = useAppSelector((state) => selectWallPaintLoading(state)?.index === index);
  // The last entry of the history alone decides: a wall that an earlier entry lists and the last
  // one lacks is unchecked. With an empty history every wall is unchecked.
  const checked = useAppSelector(
    (state) =>
      !!selectWallPaintHistory(state)
        .at(-1)
        ?.indexes.some((wall) => wall.index === index),
  );

  function onPress() {
    // Just the index is sent, so the choice between painting and wiping is left to the thunk.
    if (hasColor) void dispatch(paintWallsThunk({ paintIndex: index }));
    else showToast({ id: "select-color", title: "Select a color first", preset: "error", duration: 1000 });
  }

  // A marker beyond the edge could not be pressed.
  const left = Math.min(place.x * box.width, box.width - MARKER);
  // In a box 300 high, y = 0.98 would put the top at 294. The limit is 300 - 36 = 264, where the
  // marker's lower edge meets the box's.
  const top = Math.min(place.y * box.height, box.height - MARKER);
  return (
    <AnimatedPresence
      visible
      initial={{ opacity: 0 }}
      animate={{ transition: { delay: index * MARKER_DELAY_MS } }}
      style={{ position: "absolute", left, top }}
    >
      <Press
        accessibilityRole="checkbox"
        accessibilityLabel={`Wall ${index + 1}`}
        accessibilityState={{ checked, busy }}
        hitSlop={HIT_SLOPS.small}
        onPress={onPress}
        style={[styles.marker, checked && !busy && styles.painted]}
      >
        {busy ? (
          <AnimationView source={Animations.SmallSpinner} style={styles.spinner} />
        ) : (
          <Icon name={checked ? "check" : "square-outline"} size={23} color={checked ? "white" : "black"} />
        )}
      </Press>
    </AnimatedPresence>
  );
}

/**
 * `cover` clips because `scan` is drawn at 1.1 times its size. `painted` follows `marker` in the
 * marker's style list, and so its black replaces the white.
 */
const styles = createStyles(({ spacing, textVariants, fontFamily, shadows }) => ({
  cover: view({ ...StyleSheet.absoluteFill, overflow: "hidden" }),
  scan: view({ flex: 1, transform: [{ scale: 1.1 }] }),
  failure: view({
    ...StyleSheet.absoluteFill,
    alignItems: "center",
    justifyContent: "center",
    gap: spacing.base,
    padding: spacing.lg,
    backgroundColor: "rgba(255, 255, 255, 0.8)",
  }),
  failureText: text({ ...textVariants.sm, fontFamily: fontFamily.semibold, textAlign: "center" }),
  marker: view({
    width: MARKER,
    height: MARKER,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: MARKER / 2,
    borderWidth: 2,
    borderColor: "white",
    backgroundColor: "white",
    ...shadows.lg,
  }),
  painted: view({ backgroundColor: "black" }),
  spinner: view({ width: 26, height: 26 }),
}));
