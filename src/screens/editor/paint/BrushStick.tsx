// The paint tools' brush: a ring on a stick, so that the finger does not hide what it paints. It draws once the finger
// has been held for a while. Its strokes are a preview, and go with it.
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from "react-native-reanimated";
import { scheduleOnRN } from "react-native-worklets";
import { FingerLayer } from "@/components/marking/brush/FingerLayer";
import type { Stroke } from "@/components/marking/brush/strokes";
import { StrokeSheet } from "@/components/marking/brush/StrokeSheet";
import { useLiveStroke } from "@/components/marking/brush/useLiveStroke";
import { runHaptic } from "@/core/device/haptics";
import type { Point } from "@/core/utils/geometry";
import { useAppSelector } from "@/store/hooks";
import { selectPaintBrushSize, selectPanelSelectedPaintColor } from "@/store/workspace/paintSelectors";
import { createStyles, view } from "@/theme/createStyles";
import { useCanvas } from "../canvas/CanvasFrame";
import { rgbText } from "../rgbText";

/**
 * Used for the drawn stick and for the fill that rises in it. With the multiplier below, the
 * ring's lower edge sits 45 * 1.7 = 76.5 above the finger.
 */
const paintStickHeight = 45;
const PAINT_STICK_HEIGHT_MULTIPLIER = 1.7;
/** From the finger up to the ring's lower edge. */
const REACH = paintStickHeight * PAINT_STICK_HEIGHT_MULTIPLIER;
/**
 * The hold before painting starts. The stick fills over this time, so the user sees how long is
 * left.
 */
const HOLD_MS = 1300;
const LET_GO_MS = 300;

export function BrushStick() {
  const { box, zoom } = useCanvas();
  const size = useAppSelector(selectPaintBrushSize);
  const ink = rgbText(useAppSelector(selectPanelSelectedPaintColor)?.rgb) ?? "white";
  // Diameter of the ring and width of the stroke alike, so the ring shows what will be painted. A
  // size of 10 gives the minimum of 20, a size of 60 gives 40.
  const paintStickWidth = size < 20 ? 20 : size / 1.5;
  const [strokes, setStrokes] = useState<Stroke[]>([]);
  const { live, begin, extend, finish, drop } = useLiveStroke({
    box,
    strokes,
    // Finished strokes live only in this component's state, so they vanish when it unmounts. This
    // brush has no eraser, hence the fixed `erases: false`.
    onStroke: (stroke) => setStrokes((earlier) => [...earlier, { ...stroke, erases: false }]),
  });
  // The finger's last position, in the canvas's own coordinates. Until the first touch the brush
  // stands around the middle of the box.
  const anchor = useSharedValue<Point>({ x: box.width / 2, y: box.height / 2 });
  // How far the stick has filled, from 0 to `paintStickHeight`.
  const activationStickHeight = useSharedValue(0);

  // The centre of the ring, where paint is laid. With a ring of 40 and the finger at y = 300 it is
  // 300 - 76.5 - 20 = 203.5. It has to agree with `stickStyle`, which puts the ring's top at
  // 183.5; change one and the paint no longer lands inside the ring.
  const tip = (): Point => {
    "worklet";
    return { x: anchor.get().x, y: anchor.get().y - REACH - paintStickWidth / 2 };
  };
  // Runs when the fill animation ends for whatever reason. Reanimated passes true only if it got
  // to its end; when `letGo` starts another animation on the same value, the flag is false and no
  // stroke begins.
  const onBrushStickActivate = (isHeldToTheEnd?: boolean) => {
    "worklet";
    if (!isHeldToTheEnd) return;
    scheduleOnRN(runHaptic, "heavy");
    begin(tip(), paintStickWidth);
  };
  const onBrushPaintLongPress = (point: Point) => {
    "worklet";
    anchor.set(point);
    scheduleOnRN(runHaptic, "light");
    activationStickHeight.set(withTiming(paintStickHeight, { duration: HOLD_MS }, onBrushStickActivate));
  };
  // The brush follows the finger while the stick is still filling too. The anchor is set first
  // because `tip` reads it.
  const onStickMove = (point: Point) => {
    "worklet";
    anchor.set(point);
    extend(tip());
  };
  // Besides emptying the stick, this cancels a fill that is still running, so a finger lifted
  // early does not start a stroke later.
  const letGo = () => {
    "worklet";
    activationStickHeight.set(withTiming(0, { duration: LET_GO_MS }));
  };
  const onBrushPaintPressOut = () => {
    "worklet";
    finish();
    letGo();
    scheduleOnRN(runHaptic, "light");
  };
  // An interrupted touch discards the live stroke where a normal lift finishes it, and gives no
  // haptic.
  const onBreak = () => {
    "worklet";
    drop();
    letGo();
  };

  const stickStyle = useAnimatedStyle(() => ({
    transform: [
      { translateX: anchor.get().x - paintStickWidth / 2 },
      { translateY: anchor.get().y - REACH - paintStickWidth },
    ],
  }));
  // Moves the fill down by the part still missing, and the stick's `overflow: hidden` cuts that
  // off. At 0 it is shifted by the full 45 and cannot be seen; at 45 it covers the stick, so the
  // colour rises from below.
  const fillStyle = useAnimatedStyle(() => ({
    transform: [{ translateY: paintStickHeight - activationStickHeight.get() }],
  }));

  return (
    <FingerLayer
      label="Brush area"
      hint="Hold your finger still, then drag it to paint"
      zoom={zoom}
      onDown={onBrushPaintLongPress}
      onMove={onStickMove}
      onUp={onBrushPaintPressOut}
      onBreak={onBreak}
    >
      <View style={styles.sheet}>
        <StrokeSheet {...{ box, ink, strokes, live }} />
      </View>
      <Animated.View style={[styles.brush, stickStyle]}>
        <View style={[styles.ring, { width: paintStickWidth, height: paintStickWidth }]} />
        <View style={styles.stick}>
          <Animated.View style={[styles.fill, { backgroundColor: ink }, fillStyle]} />
        </View>
      </Animated.View>
    </FingerLayer>
  );
}

/**
 * The brush takes no pointer events, so it cannot catch touches meant for the layer beneath it.
 */
const styles = createStyles(({ borderRadius }) => ({
  sheet: view({ ...StyleSheet.absoluteFill, opacity: 0.7 }),
  brush: view({ position: "absolute", left: 0, top: 0, alignItems: "center", pointerEvents: "none" }),
  ring: view({ borderWidth: 1, borderColor: "black", borderRadius: borderRadius.full }),
  stick: view({ width: 4, height: paintStickHeight, overflow: "hidden", backgroundColor: "black" }),
  fill: view({ flex: 1, opacity: 0.8 }),
}));
