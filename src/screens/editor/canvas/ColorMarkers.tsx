// Where the colour finder found each colour. Until it has found any, a veil lies over the picture.
import { StyleSheet, View } from "react-native";
import { Animations } from "@/animations/animations";
import { AnimationView } from "@/animations/AnimationView";
import { Press } from "@/components/buttons/Press";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import {
  selectFindColorsLoading,
  selectPanelDominantColors,
  selectSelectedDominantColorId,
} from "@/store/workspace/paintSelectors";
import { setSelectedDominantColorId } from "@/store/workspace/workspaceActions";
import { HIT_SLOPS } from "@/theme/constants";
import { createStyles, view } from "@/theme/createStyles";
import { rgbText } from "../rgbText";
import { useCanvas } from "./CanvasFrame";

/**
 * The markers are returned without a wrapper, so their `left` and `top` count from the view that
 * holds them. That view must be as large as the canvas box, or the fractions below land in the
 * wrong place.
 */
export function ColorMarkers() {
  const dispatch = useAppDispatch();
  const { box } = useCanvas();
  const colors = useAppSelector(selectPanelDominantColors);
  const selectedId = useAppSelector(selectSelectedDominantColorId);
  const isSearching = useAppSelector(selectFindColorsLoading);

  // An empty list covers both a search that is still running and one that is not. The veil stays
  // in either case, and the animation joins it during a search.
  if (!colors.length) {
    return (
      <View style={styles.veil}>
        {isSearching && <AnimationView source={Animations.Palette} speed={2} style={styles.search} />}
      </View>
    );
  }
  // The position is a pair of fractions of the box, so a marker keeps its place on the picture
  // when the box changes size.
  return colors.map(({ colorId, color, avgPosition: [x, y] }, index) => {
    const selected = colorId === selectedId;
    // Half the size is taken off below so that both sizes share one centre. In a box 300 wide, x =
    // 0.5 gives a left edge of 150 - 18 = 132 when selected and 150 - 12 = 138 otherwise.
    const size = selected ? 36 : 24;
    return (
      <Press
        key={colorId}
        accessibilityLabel={`Place of color ${index + 1}`}
        accessibilityState={{ selected }}
        hitSlop={HIT_SLOPS.small}
        onPress={() => dispatch(setSelectedDominantColorId(colorId))}
        style={[
          styles.marker,
          { width: size, height: size, left: x * box.width - size / 2, top: y * box.height - size / 2 },
          { backgroundColor: rgbText(color), borderColor: selected ? "white" : "rgba(0,0,0,0.34)" },
        ]}
      />
    );
  });
}

const styles = createStyles(({ borderRadius, shadows }) => ({
  veil: view({
    ...StyleSheet.absoluteFill,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: "rgba(255, 255, 255, 0.6)",
  }),
  search: view({ width: 130, height: 130 }),
  marker: view({ position: "absolute", borderWidth: 3, borderRadius: borderRadius.full, ...shadows.lg }),
}));
