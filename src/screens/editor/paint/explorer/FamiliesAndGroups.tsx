// The two rows that narrow the catalogue down: its families, and the groups of the chosen one.
import { type ReactNode, useEffect, useRef } from "react";
import { ScrollView, View } from "react-native";
import { Press } from "@/components/buttons/Press";
import { Icon } from "@/components/icons/Icon";
import { Text } from "@/components/text/Text";
import type { PaintColor, PaintColorGroup } from "@/core/api/projectTypes";
import { windowWidth } from "@/core/constants";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import {
  selectColorById,
  selectPaintColorGroups,
  selectPaintColors,
  selectPaintSubgroupIndex,
  selectPanelSubGroups,
  selectSelectedPaintColorGroupId,
} from "@/store/workspace/paintSelectors";
import { setPaintSubGroupIndex, setPanelPaintSelectedGroupId } from "@/store/workspace/workspaceActions";
import { createStyles, text, view } from "@/theme/createStyles";
import { rgbText } from "../../rgbText";

/**
 * Counted from the latest choice, as `Lane` restarts its timer whenever the chosen index changes.
 */
const SCROLL_DELAY_MS = 500;
/**
 * The width of a family card as well as of a group's cell. `Lane` computes its scroll target from
 * this and `GAP`, so an item of another width would end up off centre.
 */
const ITEM_WIDTH = 84;
const GAP = 8;
/**
 * Four rows of four: each tile is a quarter of the width and 16 high, which fills the mosaic's
 * height of 64.
 */
const MOSAIC_CELLS = 16;

/**
 * The store keeps the chosen family by its id but the chosen group by its position, hence the
 * `findIndex` for the one and the plain index for the other. If no family matches, the index is -1
 * and the lane rests at its start.
 */
export function FamiliesAndGroups() {
  const families = useAppSelector(selectPaintColorGroups) ?? [];
  const familyId = useAppSelector(selectSelectedPaintColorGroupId);
  const groups = useAppSelector(selectPanelSubGroups) ?? [];
  const groupIndex = useAppSelector(selectPaintSubgroupIndex);
  return (
    <View>
      <Lane title="Color Family" chosen={families.findIndex(({ id }) => id === familyId)}>
        {families.map((family) => (
          <ColorFamilyCard key={family.id} family={family} selected={family.id === familyId} />
        ))}
      </Lane>
      <Lane title="Color Group" chosen={groupIndex}>
        {groups.map(({ name, colorId }, index) => (
          <ColorGroupPill key={index} {...{ name, colorId, index }} selected={index === groupIndex} />
        ))}
      </Lane>
    </View>
  );
}

/** Brings the chosen item to its middle, a moment after the choice. */
function Lane({ title, chosen, children }: { title: string; chosen: number; children: ReactNode }) {
  const lane = useRef<ScrollView>(null);
  // Runs at mount too, so the lanes also move to a choice made earlier. The cleanup cancels a
  // pending scroll on the next choice and on unmount; of several quick choices only the last one
  // scrolls.
  useEffect(() => {
    // The centre of the item, less half the window. In a window 390 wide, item 5 gives 5 * 92 + 42
    // + 16 - 195 = 323, while item 0 gives -137 and is held at 0.
    const x = Math.max(0, chosen * (ITEM_WIDTH + GAP) + ITEM_WIDTH / 2 + 16 - windowWidth / 2);
    const timer = setTimeout(() => lane.current?.scrollTo({ x }), SCROLL_DELAY_MS);
    return () => clearTimeout(timer);
  }, [chosen]);
  return (
    <>
      <Text role="heading" aria-level={2} style={styles.heading}>
        {title}
      </Text>
      <ScrollView
        ref={lane}
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.lane}
      >
        {children}
      </ScrollView>
    </>
  );
}

/**
 * Previews a family by the first of its subgroups. The tiles are in the catalogue's order, not the
 * subgroup's, because it is the catalogue that gets filtered. A family without subgroups, or a
 * catalogue that has not arrived, leaves the mosaic white.
 */
function ColorFamilyCard({ family, selected }: { family: PaintColorGroup; selected: boolean }) {
  const dispatch = useAppDispatch();
  const catalogue = useAppSelector(selectPaintColors) ?? [];
  // A set, because the filter below asks it about every colour of the catalogue before the first
  // 16 are cut off. Made from undefined, it is simply empty.
  const firstGroup = new Set(family.subgroups[0]?.colorIds);
  const mosaic = catalogue.filter(({ id }) => firstGroup.has(id)).slice(0, MOSAIC_CELLS);
  return (
    <Press
      accessibilityLabel={family.name}
      accessibilityState={{ selected }}
      onPress={() => dispatch(setPanelPaintSelectedGroupId(family.id))}
      style={[styles.card, selected && styles.chosenCard]}
    >
      <View style={styles.mosaic}>
        {mosaic.map(({ id, rgb }) => (
          <View key={id} style={[styles.tile, { backgroundColor: rgbText(rgb) }]} />
        ))}
      </View>
      <View style={styles.caption}>
        <Text numberOfLines={2} style={[styles.name, { color: selected ? "white" : "black" }]}>
          {family.name}
        </Text>
      </View>
    </Press>
  );
}

type ColorGroupPillProps = { name: string; colorId?: PaintColor["id"]; index: number; selected: boolean };

/**
 * The pill shows no text, so the name reaches the user through the accessibility label alone. It
 * is painted in the colour that `colorId` leads to, or white when there is none. The border has
 * the same colour until the group is chosen: `chosenPill` comes last in the style list and so
 * overrides it with black.
 */
function ColorGroupPill({ name, colorId = "", index, selected }: ColorGroupPillProps) {
  const dispatch = useAppDispatch();
  const color = rgbText(useAppSelector((state) => selectColorById(state, colorId))?.rgb) ?? "white";
  return (
    <Press
      accessibilityLabel={name}
      accessibilityState={{ selected }}
      onPress={() => dispatch(setPaintSubGroupIndex(index))}
      style={styles.group}
    >
      <View
        style={[styles.pill, { backgroundColor: color, borderColor: color }, selected && styles.chosenPill]}
      />
      {selected && <Icon name="chevron-down" size={14} color="black" />}
    </Press>
  );
}

/**
 * A group's cell is 46 high, 32 for the pill and 14 for the chevron, so the row keeps its height
 * wherever the chevron appears.
 */
const styles = createStyles(({ spacing, borderRadius, textVariants, fontFamily, colors, shadows }) => ({
  heading: text({ ...textVariants.sm, fontFamily: fontFamily.semibold, paddingHorizontal: spacing.lg }),
  lane: view({ gap: GAP, paddingHorizontal: spacing.lg, paddingVertical: spacing.sm }),
  card: view({
    width: ITEM_WIDTH,
    overflow: "hidden",
    borderWidth: 2,
    borderColor: colors.gray[200],
    borderRadius: borderRadius.lg,
    backgroundColor: "white",
  }),
  chosenCard: view({ borderColor: "black", backgroundColor: "black" }),
  mosaic: view({
    height: 64,
    flexDirection: "row",
    flexWrap: "wrap",
    alignContent: "flex-start",
    backgroundColor: "white",
  }),
  tile: view({ width: "25%", height: 16 }),
  caption: view({ height: 32, justifyContent: "center", paddingHorizontal: spacing.xs2 }),
  name: text({ fontSize: 10, lineHeight: 13, fontFamily: fontFamily.semibold, textAlign: "center" }),
  group: view({ width: ITEM_WIDTH, height: 46, alignItems: "center" }),
  pill: view({
    alignSelf: "stretch",
    height: 32,
    borderWidth: 2,
    borderRadius: borderRadius.full,
    boxShadow: "0px 0px 0px 1px rgba(0, 0, 0, 0.08)",
  }),
  chosenPill: view({ borderColor: "black", ...shadows.base }),
}));
