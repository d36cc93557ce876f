// The picture's dominant colours, and what three paint makers call the selected one.
import { View } from "react-native";
import { Animations } from "@/animations/animations";
import { AnimationView } from "@/animations/AnimationView";
import { Button } from "@/components/buttons/Button";
import { Press } from "@/components/buttons/Press";
import { Icon } from "@/components/icons/Icon";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import { copyText } from "@/core/device/clipboard";
import { runSuccessHaptic } from "@/core/device/haptics";
import { showToast } from "@/core/overlays";
import { useAppDispatch } from "@/store/hooks";
import { setSelectedDominantColorId } from "@/store/workspace/workspaceActions";
import { createStyles, text, view } from "@/theme/createStyles";
import { rgbText } from "../rgbText";
import { useColorFinder } from "./useColorFinder";

/**
 * Both states share one border width and differ in colour alone, so a circle keeps its size when
 * it is selected.
 */
const SELECTED_BORDER = "#000000";
const UNSELECTED_BORDER = "rgba(0, 0, 0, 0.2)";
const ICON_GRAY = "#636363";
/**
 * Has to hold two lines of a paint name, which take 2 x 18 = 36. The block of matches is a
 * multiple of it, so changing it moves both.
 */
const ROW_HEIGHT = 42;

/**
 * Each pair is a field of the found names and the label shown for it. `as const` keeps the fields
 * as literal types, so the lookup in `names` is checked. The number of pairs also sets the height
 * of the block: 3 x 42 = 126.
 */
const brands = [
  ["behr", "Behr"],
  ["sherwin_williams", "Sherwin Williams"],
  ["benjamin_moore", "Benjamin Moore"],
] as const;

/**
 * The haptic and the toast confirm a copy that worked. When `copyText` reports none, this ends
 * without a message.
 */
async function copy(value: string) {
  if (!(await copyText(value))) return;
  runSuccessHaptic();
  showToast({ id: "color-copied", title: "Copied to clipboard", preset: "done" });
}

export function ColorFinderController() {
  const dispatch = useAppDispatch();
  // A press on a circle dispatches the same action as a press on a marker in ColorMarkers, so the
  // two change one shared selection.
  const { colors, selectedId, names, isSearching, hasFailed, tryAgain } = useColorFinder();
  // The retry button, the search and the names are three separate conditions, not branches of one.
  // What shows together depends on what the hook returns.
  return (
    <View style={styles.control}>
      <Row justify="space-around" style={styles.circles}>
        {colors.map(({ colorId, color }, index) => {
          // The dot under an unselected circle is made transparent instead of being left out, so
          // the column keeps its height and the circles do not shift as the selection moves.
          const selected = colorId === selectedId;
          return (
            <Press
              key={colorId}
              accessibilityLabel={`Color ${index + 1}`}
              accessibilityState={{ selected }}
              onPress={() => dispatch(setSelectedDominantColorId(colorId))}
              style={styles.choice}
            >
              <View
                style={[
                  styles.circle,
                  {
                    backgroundColor: rgbText(color),
                    borderColor: selected ? SELECTED_BORDER : UNSELECTED_BORDER,
                  },
                ]}
              />
              <View style={[styles.mark, !selected && styles.hidden]} />
            </Press>
          );
        })}
      </Row>
      <View style={styles.matches}>
        {hasFailed && (
          <Button label="Try again" size="sm" variant="dark" onPress={tryAgain} style={styles.again} />
        )}
        {isSearching && (
          <>
            <AnimationView source={Animations.AnimationDots} style={styles.search} />
            <Text role="status" style={styles.searching}>
              Searching for colors...
            </Text>
          </>
        )}
        {names &&
          brands.map(([field, brand]) => <BrandRow key={field} brand={brand} value={names[field] ?? ""} />)}
      </View>
    </View>
  );
}

/**
 * A brand without a match gets an empty value: its row keeps its place but is dimmed and cannot be
 * pressed, so an empty text is not copied. The `trim` then drops the space after the brand, giving
 * "Copy Behr".
 */
const BrandRow = ({ brand, value }: { brand: string; value: string }) => (
  <Row justify="space-between" gap={12}>
    <Text style={styles.brand}>{brand}</Text>
    <Press
      accessibilityLabel={`Copy ${brand} ${value}`.trim()}
      disabled={!value}
      onPress={() => void copy(value)}
      style={[styles.copy, !value && styles.empty]}
    >
      <Text numberOfLines={2} style={styles.value}>
        {value}
      </Text>
      <Icon name="copy-outline" size={18} color={ICON_GRAY} />
    </Press>
  </Row>
);

/**
 * Nine choices at 11% fill 99% of the row, and the maximum keeps the circles from growing on a
 * wide screen. In a brand's row the name keeps its full width, and the value shrinks and wraps
 * instead.
 */
const styles = createStyles(({ spacing, borderRadius, textVariants, fontFamily, colors }) => ({
  control: view({ paddingHorizontal: spacing.lg, paddingTop: spacing.base, paddingBottom: spacing.sm }),
  // Both keep their height while they are empty, so that the picture above stands still.
  circles: view({ minHeight: 60 }),
  matches: view({ height: ROW_HEIGHT * brands.length, justifyContent: "center" }),
  choice: view({ width: "11%", maxWidth: 64, alignItems: "center", gap: spacing.xs }),
  circle: view({ width: "100%", aspectRatio: 1, borderWidth: 3, borderRadius: borderRadius.full }),
  mark: view({ width: 6, height: 6, borderRadius: 1, backgroundColor: colors.gray[800] }),
  hidden: view({ opacity: 0 }),
  again: view({ alignSelf: "center" }),
  search: view({ width: "100%", height: 48 }),
  searching: text({ ...textVariants.sm, textAlign: "center", color: colors.textSecondary }),
  brand: text({ flexShrink: 0, ...textVariants.sm, fontFamily: fontFamily.semibold }),
  copy: view({
    flexShrink: 1,
    height: ROW_HEIGHT,
    flexDirection: "row",
    alignItems: "center",
    gap: spacing.sm,
  }),
  empty: view({ opacity: 0.4 }),
  value: text({ flexShrink: 1, fontSize: 13, lineHeight: 18, textAlign: "right", color: ICON_GRAY }),
}));
