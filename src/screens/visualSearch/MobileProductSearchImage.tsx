/*
 * Draws the searched picture in a box of a given size, darkens what lies outside the searched
 * area, and puts a pressable dot on each detected object. `rectangleOf` turns areas into points
 * within the box, so the frame, the hole and the dots share one set of coordinates. A tap writes
 * the object's area to the store, and the same area comes back through the selector as the new
 * frame.
 */
import { ActivityIndicator, StyleSheet, View } from "react-native";
import Svg, { Path } from "react-native-svg";
import { Press } from "@/components/buttons/Press";
import { Picture } from "@/components/pictures/Picture";
import type { ProductSearchCropArea } from "@/core/api/productSearchApi";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import type { Size } from "@/core/utils/geometry";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectPanelType } from "@/store/workspace/panelSelectors";
import {
  selectVisualSearchDetectingObjects,
  selectWorkspaceProductSearchCroppedArea,
  selectWorkspaceProductSearchDetectedObjects,
} from "@/store/workspace/screenSelectors";
import { setWorkspaceProductSearchCropArea } from "@/store/workspace/workspaceActions";
import { createStyles, view } from "@/theme/createStyles";
import { areasOf, rectangleOf } from "./searchAreas";

/**
 * Shared by the picture, the frame and the hole, so the white line follows the edge of the
 * dimming.
 */
const CORNER = 10;
const DOT = 17;
/** The side of what a finger can hit. */
const TARGET = 26;

/**
 * Returns an SVG path for a rounded rectangle, drawn clockwise from the end of its top left
 * corner. At 0, 0 with a size of 100 by 60, it starts at 10, 0, runs 80 across, turns, and runs 40
 * down.
 */
function holeOf({ left, top, width, height }: ReturnType<typeof rectangleOf>) {
  // Capped at half of each side: a width of 12 gives a radius of 6 and a straight run of 0. A
  // larger radius would make the run negative and the outline cross itself.
  const r = Math.min(CORNER, width / 2, height / 2);
  const [across, down] = [width - 2 * r, height - 2 * r];
  // A quarter circle relative to the current point. The signs say which way it ends: 1, 1 is right
  // and down, as at the top right corner.
  const turn = (x: number, y: number) => `a${r} ${r} 0 0 1 ${x * r} ${y * r}`;
  return `M${left + r} ${top}h${across}${turn(1, 1)}v${down}${turn(-1, 1)}h${-across}${turn(-1, -1)}v${-down}${turn(1, -1)}z`;
}

/** The picture, dimmed around the searched area, with a dot on every object. */
export function MobileProductSearchImage({ source, box }: { source: string; box: Size }) {
  const dispatch = useAppDispatch();
  const objects = useAppSelector(selectWorkspaceProductSearchDetectedObjects);
  const searched = useAppSelector(selectWorkspaceProductSearchCroppedArea);
  const isDetecting = useAppSelector(selectVisualSearchDetectingObjects);
  const panelType = useAppSelector(selectPanelType);
  // Without a searched area there is neither frame nor hole, and the whole picture is dimmed.
  const frame = searched && rectangleOf(searched, box);

  function search(area: ProductSearchCropArea) {
    trackEvent("visual_search_dot_clicked");
    trackEvent("tool_used", { tool: "visualSearch", type: panelType });
    dispatch(setWorkspaceProductSearchCropArea(area));
  }

  // The box and the hole are one path, and the even-odd rule leaves the inner shape unpainted. The
  // frame and the dots stand outside the clipped `picture` view, so they are not cut off at the
  // picture's edge.
  return (
    <View style={box}>
      <View style={styles.picture}>
        <Picture
          source={source}
          alt="Searched picture"
          contentFit="contain"
          style={StyleSheet.absoluteFill}
        />
        <Svg {...box} style={StyleSheet.absoluteFill}>
          <Path
            d={`M0 0H${box.width}V${box.height}H0z${frame ? holeOf(frame) : ""}`}
            fill="black"
            fillOpacity={0.55}
            fillRule="evenodd"
          />
        </Svg>
      </View>
      {frame && <View style={[styles.frame, frame]} />}
      {isDetecting && (
        <ActivityIndicator
          accessibilityLabel="Finding objects"
          color="white"
          style={StyleSheet.absoluteFill}
        />
      )}
      {areasOf(objects).map((area, place) => {
        // Centres the target on the object: with left 20 and width 100, it starts at 20 + (100 -
        // 26) / 2 = 57, and its middle is at 70. An object narrower than the target makes the
        // offset negative, which still centres it.
        const { left, top, width, height } = rectangleOf(area, box);
        return (
          <Press
            key={place}
            accessibilityLabel={`Search object ${place + 1}`}
            activeScale={0.85}
            onPress={() => search(area)}
            style={[styles.target, { left: left + (width - TARGET) / 2, top: top + (height - TARGET) / 2 }]}
          >
            <View style={styles.dot} />
          </Press>
        );
      })}
    </View>
  );
}

/**
 * The target is wider than the dot it holds: 26 against 17 leaves 4.5 points on each side that
 * still take a tap.
 */
const styles = createStyles(({ colors, shadows }) => ({
  picture: view({ flex: 1, overflow: "hidden", borderRadius: CORNER }),
  frame: view({ position: "absolute", borderWidth: 1.5, borderColor: "white", borderRadius: CORNER }),
  target: view({
    position: "absolute",
    width: TARGET,
    height: TARGET,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: TARGET / 2,
  }),
  dot: view({
    ...shadows.lg,
    width: DOT,
    height: DOT,
    borderRadius: DOT / 2,
    borderWidth: 3,
    borderColor: "white",
    backgroundColor: colors.blue[400],
  }),
}));
