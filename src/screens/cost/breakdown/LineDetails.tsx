// The foot of a line's card: a row that sums up its labour and notes, and opens on them.
import { useRef, useState } from "react";
import { View } from "react-native";
import { Icon, type IconName } from "@/components/icons/Icon";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import type { CostMaterialLine } from "@/core/api/costTypes";
import { formatPrice } from "@/core/utils/money";
import { createStyles, text, view } from "@/theme/createStyles";
import { Disclosure } from "../components/Disclosure";
import { useCurrency, useEstimateDraft } from "../estimate/DraftContext";
import { calculateMaterialLaborCost, diyItems, hasLaborBlock } from "../estimate/estimateEdits";
import { actionOf, trackNotesExpansion } from "../estimate/renovationCostAnalytics";
import { DiyCard } from "./DiyCard";
import { ExpandableNotes } from "./ExpandableNotes";
import { LaborCostItem } from "./LaborCostItem";

const inks = { plain: "#4B5563", highlighted: "#007AFF" };

/**
 * isShown decides whether the icon appears at all; isHighlighted only changes its colours.
 */
type Mark = { icon: IconName; isShown: boolean; isHighlighted: boolean };

/**
 * Sums up the line for the closed row. Notes are highlighted whenever they exist, labour once its
 * cost was edited. For the items, one selected is enough to show the icon, and one deselected or
 * repriced is enough to highlight it: with two items, one selected and one not, it is shown in
 * blue. If none is selected, it is not shown, whatever was edited.
 */
function marksOf(line: CostMaterialLine) {
  const items = diyItems(line);
  const marks: Mark[] = [
    { icon: "document-text-outline", isShown: Boolean(line.notes), isHighlighted: true },
    {
      icon: "construct-outline",
      isShown: hasLaborBlock(line) && Boolean(line.includeLabor),
      isHighlighted: typeof line.edited_labor_cost === "number",
    },
    {
      icon: "briefcase-outline",
      isShown: items.some(({ selected }) => selected),
      isHighlighted: items.some(
        ({ selected, edited_cost }) => selected === false || typeof edited_cost === "number",
      ),
    },
  ];
  // Dropping hidden marks here lets the caller tell from the length alone whether to draw the pill
  // around them.
  return marks.filter(({ isShown }) => isShown);
}

/**
 * Shared with MaterialCostItem, which hands its own props straight through to LineDetails.
 */
export type LineProps = {
  material: CostMaterialLine;
  /**
   * The line's position, by which the draft's edits address it.
   */
  index: number;
  /** Brings a view whose field took the focus into sight. */
  onScrollToView: (view: View | null) => void;
};

export function LineDetails({ material, index, onScrollToView }: LineProps) {
  const draft = useEstimateDraft();
  const currency = useCurrency();
  const [isOpen, setIsOpen] = useState(false);
  // Handed to onScrollToView when the notes field takes the focus. The view it refers to sets
  // collapsable to false, since Android may otherwise flatten a plain layout view away and leave
  // nothing to measure.
  const notesBlock = useRef<View>(null);
  const marks = marksOf(material);
  // Shown in the heading only when above 0, so a line without labour costs has no amount there.
  const amount = calculateMaterialLaborCost(material);
  const hasLabor = hasLaborBlock(material);
  const hasItems = diyItems(material).length > 0;

  const toggle = () => {
    setIsOpen(!isOpen);
    // isOpen is still the old value, so this runs on closing only. Closing unmounts the notes
    // editor, and with it the Save button, while the typed text lives on in the draft; this call
    // is where the draft settles it.
    if (isOpen) draft.commitTempNotes(index);
    // Read from the material of this render, so notes committed by this same closing are not yet
    // counted.
    const has = { hasNotes: Boolean(material.notes), hasLabor: Boolean(material.laborCost) };
    trackNotesExpansion({ materialName: material.name, action: actionOf(!isOpen), ...has });
  };

  // The content is mounted only while open, so local state inside it starts afresh at each
  // opening. DiyCard is keyed by includeLabor, which also remounts it, and resets its state,
  // whenever labour is taken in or out. The divider needs something above it, hence its condition.
  return (
    <View style={styles.details}>
      <Disclosure title="Details" isOpen={isOpen} onToggle={toggle}>
        {marks.length > 0 && (
          <Row gap={2} style={styles.pill}>
            {marks.map(({ icon, isHighlighted }) => (
              <View key={icon} style={[styles.mark, isHighlighted && styles.highlighted]}>
                <Icon name={icon} size={14} color={isHighlighted ? inks.highlighted : inks.plain} />
              </View>
            ))}
          </Row>
        )}
        {amount > 0 && <Text style={styles.amount}>{formatPrice(amount, currency)}</Text>}
      </Disclosure>
      {isOpen && (
        <View style={styles.content}>
          {hasLabor && <LaborCostItem material={material} index={index} />}
          {hasItems && <DiyCard key={String(material.includeLabor)} material={material} index={index} />}
          {(hasLabor || hasItems) && <View style={styles.divider} />}
          <View ref={notesBlock} collapsable={false} style={styles.notes}>
            <Row gap={6}>
              <Icon
                name="document-text-outline"
                size={16}
                color={material.notes ? inks.highlighted : inks.plain}
              />
              <Text style={styles.notesTitle}>Notes</Text>
            </Row>
            <ExpandableNotes
              material={material}
              index={index}
              onNotesFocus={() => onScrollToView(notesBlock.current)}
            />
          </View>
        </View>
      )}
    </View>
  );
}

/**
 * The highlighted style is laid over mark and adds only a background, so an icon keeps its size
 * when its state changes.
 */
const styles = createStyles(({ colors, spacing, borderRadius, textVariants, fontFamily }) => ({
  details: view({ paddingHorizontal: spacing.lg, borderTopWidth: 1, borderTopColor: colors.gray[100] }),
  pill: view({ padding: 2, borderRadius: borderRadius.base, backgroundColor: colors.gray[100] }),
  mark: view({ padding: spacing.xs, borderRadius: 6 }),
  highlighted: view({ backgroundColor: "#DBEAFE" }),
  amount: text({ ...textVariants.sm, fontFamily: fontFamily.semibold, color: colors.gray[700] }),
  content: view({ gap: spacing.base, paddingBottom: spacing.lg }),
  divider: view({ height: 1, backgroundColor: colors.gray[200] }),
  notes: view({ gap: spacing.sm }),
  notesTitle: text({ ...textVariants.sm, fontFamily: fontFamily.semibold }),
}));
