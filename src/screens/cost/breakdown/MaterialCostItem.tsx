// One line of the estimate as a card.
import { memo, useRef, useState } from "react";
import { View } from "react-native";
import { FadingPress } from "@/components/buttons/FadingPress";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import type { CostMaterialLine } from "@/core/api/costTypes";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { createStyles, text, view } from "@/theme/createStyles";
import { PERMITS_TITLE, RENOVATION_COST_FEATURE_FLAGS } from "../estimate/estimateEdits";
import { brandColorsOf, ColorBottomSheet, swatchOf } from "./ColorBottomSheet";
import { EditablePrice } from "./EditablePrice";
import { ExpandableUrlPills } from "./ExpandableUrlPills";
import { LineDetails, type LineProps } from "./LineDetails";

/**
 * Read once, when the module loads. With labour off, the whole foot of the card goes, notes
 * included, because LineDetails holds both.
 */
const { SHOW_LABOR_COSTS, SHOW_MATERIAL_LINKS } = RENOVATION_COST_FEATURE_FLAGS;

/**
 * Kept apart from the map because it is also the fallback for a status the map does not know.
 */
const retained = { label: "Retained", color: "#00C7BE" };
const statuses = new Map([
  ["new", { label: "New", color: "#34C759" }],
  ["modified", { label: "Modified", color: "#007AFF" }],
  ["custom", { label: "Custom", color: "#F97316" }],
  ["retained", retained],
]);

/**
 * With memo, a card renders again from its parent only when a prop changes identity. A parent that
 * passes a new onScrollToView on each render would undo this for every line.
 */
export const MaterialCostItem = memo(function MaterialCostItem(
  props: LineProps & { hasModifiedMaterials: boolean },
) {
  const { material, index, onScrollToView, hasModifiedMaterials } = props;
  const { name, quantity, materialStatus } = material;
  // Lets the price field bring the whole card into sight, not just itself. collapsable is false on
  // that view so that Android keeps a native view behind the ref.
  const card = useRef<View>(null);
  // "New" says nothing where everything is.
  const isMarked = Boolean(materialStatus) && (materialStatus !== "new" || hasModifiedMaterials);
  // Undefined for a status outside the map. Such a line still gets a badge, with the retained
  // label and colour, but no band, since the band also requires a known status. A line with no
  // status at all gets neither.
  const known = statuses.get(materialStatus);
  const status = known ?? retained;

  // The group role with the line's name lets assistive technology tell one card's controls from
  // another's. The card's own ref serves the price, while LineDetails receives onScrollToView
  // through the props and uses it for its notes block.
  return (
    <View ref={card} collapsable={false} role="group" aria-label={name} style={styles.card}>
      {isMarked && known && <View style={[styles.band, { backgroundColor: status.color }]} />}
      <View style={styles.head}>
        <Row gap={8} align="flex-start">
          <Text style={styles.name}>{name}</Text>
          {isMarked && <Text style={[styles.badge, { backgroundColor: status.color }]}>{status.label}</Text>}
        </Row>
        <Row wrap style={styles.facts}>
          <Text style={styles.quantity}>{`Qty: ${quantity ?? ""}`}</Text>
          {brandColorsOf(material.detectedColor).length > 0 && <ColorRow material={material} />}
          {SHOW_MATERIAL_LINKS && <ExpandableUrlPills material={material} />}
          <View style={styles.price}>
            <EditablePrice
              target={{ kind: "material", index }}
              name={`price of ${name}`}
              onFocus={() => onScrollToView(card.current)}
            />
          </View>
        </Row>
      </View>
      {SHOW_LABOR_COSTS && <LineDetails {...props} />}
    </View>
  );
});

/**
 * Rendered only when the detected colour has brand colours to list. The open state lives here, so
 * opening the sheet renders this row again and not the whole card.
 */
function ColorRow({ material }: { material: CostMaterialLine }) {
  const [isShown, setIsShown] = useState(false);
  const show = () => {
    setIsShown(true);
    // The fallback object keeps the destructuring from throwing when there is no detected colour;
    // each value sent is then undefined. The rgb list is sent as one string, so 12, 34 and 56
    // become "12,34,56".
    const { rgb, brandColors } = material.detectedColor ?? {};
    trackEvent("reno_cost_color_details_opened", {
      materialName: material.name,
      rgb: rgb?.join(),
      behr: brandColors?.behr,
      sherwinWilliams: brandColors?.sherwin_williams,
      benjaminMoore: brandColors?.benjamin_moore,
    });
  };
  // The sheet stays mounted and is told through visible when to show, so it is still there to play
  // any closing animation.
  return (
    <>
      <FadingPress heldOpacity={0.6} haptic={false} hitSlop={8} onPress={show} style={styles.colorRow}>
        <View style={[styles.swatch, swatchOf(material.detectedColor)]} />
        <Text style={styles.viewColor}>View Color</Text>
      </FadingPress>
      <ColorBottomSheet visible={isShown} material={material} onClose={() => setIsShown(false)} />
    </>
  );
}

/**
 * Not a material line, so its price target carries no index. It borrows the card's frame and adds
 * the padding that a material card gets from its inner head.
 */
export const PermitsFeesItem = () => (
  <Row gap={8} style={[styles.card, styles.permits]}>
    <Text style={styles.name}>{PERMITS_TITLE}</Text>
    <EditablePrice target={{ kind: "permits" }} name="permits and fees" />
  </Row>
);

/**
 * Hiding the overflow clips the absolutely placed band to the card's rounded corners. The
 * automatic left margin on the price pushes it to the right edge of whichever row it wraps onto.
 */
const styles = createStyles(({ colors, spacing, borderRadius, textVariants, fontFamily }) => ({
  card: view({
    overflow: "hidden",
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: borderRadius.xl,
    backgroundColor: colors.surface,
  }),
  permits: view({ paddingHorizontal: spacing.lg, paddingVertical: spacing.base }),
  band: view({ position: "absolute", top: 0, left: 0, right: 0, height: 3 }),
  head: view({ paddingHorizontal: spacing.lg, paddingTop: 14, paddingBottom: 6, gap: 2 }),
  name: text({ ...textVariants.base, flex: 1, fontFamily: fontFamily.semibold }),
  badge: text({
    fontSize: 11,
    lineHeight: 20,
    marginTop: 2,
    paddingHorizontal: spacing.sm,
    borderRadius: 10,
    fontFamily: fontFamily.bold,
    // White would be too faint on three of the four.
    color: colors.text,
  }),
  facts: view({ columnGap: spacing.sm }),
  quantity: text({ ...textVariants.sm, flexShrink: 1, color: colors.textSecondary }),
  price: view({ marginLeft: "auto" }),
  colorRow: view({ flexDirection: "row", alignItems: "center", gap: 6, minHeight: 28 }),
  swatch: view({ width: 16, height: 16, borderRadius: 4, borderWidth: 1, borderColor: colors.gray[300] }),
  viewColor: text({ fontSize: 13, fontFamily: fontFamily.medium, color: colors.blue[700] }),
}));
