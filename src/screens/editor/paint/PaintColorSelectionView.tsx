// The paint tools' colours: the chosen one, a grid of its palette and the way to all others. In the AI view, the tones.
import { ScrollView, View } from "react-native";
import { Press } from "@/components/buttons/Press";
import { Icon } from "@/components/icons/Icon";
import { Text } from "@/components/text/Text";
import type { PaintColor } from "@/core/api/projectTypes";
import { windowHeight } from "@/core/constants";
import { navigate } from "@/core/navigation";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import {
  selectColorById,
  selectIsPaintedByAi,
  selectPanelSelectedPaintColor,
  selectPanelSelectedPaintColorGroup,
  selectPanelSelectedSubGroupColors,
} from "@/store/workspace/paintSelectors";
import { setPanelPaintSelectedColorId } from "@/store/workspace/workspaceActions";
import { createStyles, text, view } from "@/theme/createStyles";
import { uiKitTheme } from "@/theme/uiKitTheme";
import { inkOn, rgbText } from "../rgbText";
import { firstColorIds } from "./colorLists";
import { HouseColorTonesList } from "./tones/HouseColorTonesList";

/**
 * An eighth of the row, so eight boxes fit side by side until the maximum width takes over. A grid
 * 400 wide has boxes of 50; one 700 wide would have 87.5, is held to 70 and so fits ten.
 */
const COLOR_BOX_WIDTH = "12.5%";
const COLOR_BOX_MAX_WIDTH = 70;
const ASPECT_RATIO = 1;
const ICON_SIZE = 16;
const ICON_POSITION = 2.5;
const FONT_SIZE_SMALL = 10;

/**
 * Waits for the next frame before navigating, so the press handler returns first. `void` drops the
 * frame's handle, as the call is never cancelled.
 */
const navigateToExploreColors = () => void requestAnimationFrame(() => navigate("ExploreColorScreen"));

/**
 * The two views are separate components, so the colour selectors of `ColorFace` are subscribed to
 * only while it is shown, and switching views mounts the other one afresh.
 */
export function PaintColorSelectionView() {
  return useAppSelector(selectIsPaintedByAi) ? <HouseColorTonesList /> : <ColorFace />;
}

function ColorFace() {
  const dispatch = useAppDispatch();
  const color = useAppSelector(selectPanelSelectedPaintColor);
  const group = useAppSelector(selectPanelSelectedPaintColorGroup);
  // The chosen id goes in along with the subgroup's colours. What comes out are ids only; each box
  // looks up its own colour.
  const colorIds = firstColorIds(useAppSelector(selectPanelSelectedSubGroupColors), color?.id);
  // One function for all boxes: each hands back its own id. The choice lives in the store, so the
  // title, the background and the check mark follow from the next render.
  const choose = (id: PaintColor["id"]) => dispatch(setPanelPaintSelectedColorId(id));
  // Undefined when there is no colour to show. The header then falls back to black on white;
  // otherwise `inkOn` picks the text colour from the same rgb value as the background.
  const ground = rgbText(color?.rgb);

  return (
    <View style={{ backgroundColor: ground ?? "white" }}>
      <Text numberOfLines={1} style={[styles.title, { color: ground ? inkOn(color?.rgb) : "black" }]}>
        {color ? `${color.name} (${color.vendorName} / ${color.vendorColorId})` : "Select a color"}
      </Text>
      <View style={styles.body}>
        <ScrollView
          nestedScrollEnabled
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.grid}
        >
          {colorIds.map((id) => (
            <ColorBox key={id} id={id} isSelected={id === color?.id} onPress={choose} />
          ))}
        </ScrollView>
        <Press accessibilityLabel="Change Palette" onPress={navigateToExploreColors} style={styles.palette}>
          <Icon name="color-palette-outline" color={uiKitTheme.colors.blue[600]} />
          <Text style={styles.paletteLabel}>{`Change\nPalette\n(${group?.name || "Default"})`}</Text>
        </Press>
      </View>
    </View>
  );
}

type ColorBoxProps = { id: PaintColor["id"]; isSelected: boolean; onPress: (id: PaintColor["id"]) => void };

/**
 * Reads its colour by id from the store. An id that the store does not know renders nothing, so
 * the grid closes up without a gap. The return comes after the hook, which has to run on every
 * render.
 */
function ColorBox({ id, isSelected, onPress }: ColorBoxProps) {
  const color = useAppSelector((state) => selectColorById(state, id));
  if (!color) return null;
  // A colour whose rgb gives no usable text gets a grey swatch, so it can still be seen and
  // chosen.
  return (
    <Press
      accessibilityLabel={color.name}
      accessibilityState={{ selected: isSelected }}
      activeScale={0.9}
      onPress={() => onPress(id)}
      style={styles.box}
    >
      <View style={[styles.swatch, { backgroundColor: rgbText(color.rgb) ?? uiKitTheme.colors.gray[200] }]}>
        {isSelected && (
          <Icon name="checkmark-sharp" size={ICON_SIZE} color={inkOn(color.rgb)} style={styles.check} />
        )}
      </View>
    </Press>
  );
}

/**
 * The body is a fifth of the window but at most 150 high: a window of 700 gives 140, one of 800
 * stays at 150. The grid scrolls inside that height, while the palette button beside it keeps its
 * fixed width of 76 and stays in view.
 */
const styles = createStyles(({ spacing, textVariants, fontFamily, borderRadius, colors }) => ({
  title: text({
    ...textVariants.xs,
    fontFamily: fontFamily.bold,
    paddingHorizontal: spacing.base,
    paddingVertical: spacing.base,
  }),
  body: view({
    height: Math.min(150, windowHeight / 5),
    flexDirection: "row",
    gap: spacing.sm,
    paddingHorizontal: spacing.sm,
    paddingTop: spacing.sm,
    backgroundColor: "white",
  }),
  grid: view({ flexDirection: "row", flexWrap: "wrap", paddingBottom: spacing.sm }),
  box: view({
    width: COLOR_BOX_WIDTH,
    maxWidth: COLOR_BOX_MAX_WIDTH,
    aspectRatio: ASPECT_RATIO,
    padding: spacing.xs2,
  }),
  swatch: view({
    flex: 1,
    borderRadius: borderRadius.base,
    borderWidth: 1,
    borderColor: "rgba(0, 0, 0, 0.06)",
  }),
  check: text({ position: "absolute", right: ICON_POSITION, bottom: ICON_POSITION }),
  palette: view({
    width: 76,
    alignItems: "center",
    justifyContent: "center",
    gap: spacing.xs,
    marginTop: spacing.xs2,
    marginBottom: spacing.sm,
    padding: spacing.xs,
    borderRadius: borderRadius.lg,
    backgroundColor: colors.gray[100],
  }),
  paletteLabel: text({
    fontSize: FONT_SIZE_SMALL,
    lineHeight: 14,
    fontFamily: fontFamily.medium,
    textAlign: "center",
  }),
}));
