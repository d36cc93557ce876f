// The tools and supplies of a line, for somebody who does the work alone. They rest while a professional is hired.
import { useState } from "react";
import { View } from "react-native";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import type { CostDiyItem, CostMaterialLine } from "@/core/api/costTypes";
import { formatPrice } from "@/core/utils/money";
import { createStyles, text, view } from "@/theme/createStyles";
import { Disclosure } from "../components/Disclosure";
import { type DiyListLook, diyLists } from "../components/diyLists";
import { useCurrency, useEstimateDraft } from "../estimate/DraftContext";
import { diyItems, type ItemTarget, sumOfItems, toggleItem } from "../estimate/estimateEdits";
import { EditablePrice } from "./EditablePrice";
import { TickBox } from "./TickBox";

/** Key it by `includeLabor`: it starts closed with labour, and open without. */
export function DiyCard({ material, index }: { material: CostMaterialLine; index: number }) {
  // A line that says nothing about labour counts as not hired.
  const isHired = Boolean(material.includeLabor);
  // The initial value is read at mount only. When `includeLabor` changes on a mounted card, this
  // state would stay as it was; the new key remounts the card and so applies the default again.
  const [isOpen, setIsOpen] = useState(!isHired);
  const currency = useCurrency();
  // While a professional is hired the sum covers all items, ticked or not, and is struck through
  // as a cost that does not apply. Otherwise it covers the ticked ones. With 20 ticked and 15
  // unticked, that is a struck 35 against a plain 20.
  const total = sumOfItems(diyItems(material).filter(({ selected }) => selected || isHired));
  // Closed, this is empty, so nothing is drawn below the header. Open, a kind whose list is
  // missing or empty is left out along with its title.
  const lists = diyLists.filter(({ kind }) => isOpen && material[kind]?.length);
  return (
    <View style={styles.card}>
      <Disclosure title="Hidden DIY Costs" isOpen={isOpen} onToggle={() => setIsOpen(!isOpen)}>
        <Text style={[styles.total, isHired && styles.struck]}>{formatPrice(total, currency)}</Text>
      </Disclosure>
      {lists.map((list) => (
        <View key={list.kind} style={styles.group}>
          <Text style={styles.groupTitle}>{`${list.noun}s`}</Text>
          <Row wrap gap={6}>
            {material[list.kind]?.map((item, at) => (
              <DiyItem key={at} {...{ item, list, isHired }} target={{ kind: list.kind, index, item: at }} />
            ))}
          </Row>
        </View>
      ))}
    </View>
  );
}

/**
 * `target` names the item by kind, line index and position. The position has to come from the
 * unfiltered list, as it does above, or a press would change another item.
 */
type DiyItemProps = { item: CostDiyItem; list: DiyListLook; target: ItemTarget; isHired: boolean };

/**
 * With a professional hired, both controls are disabled but stay in view, and the ticks keep their
 * state. The edited look tests for a number rather than for truth, so a price that was changed to
 * 0 is still marked as edited.
 */
function DiyItem({ item, list, target, isHired }: DiyItemProps) {
  const draft = useEstimateDraft();
  // Shared by label and price, so both are struck together. `struck` comes second because its grey
  // has to win over the black of `words`.
  const words = [styles.words, !item.selected && styles.struck];
  return (
    <Row
      gap={8}
      style={[
        styles.item,
        { backgroundColor: list.fill, borderColor: item.selected ? list.border : list.fill },
        typeof item.edited_cost === "number" && styles.editedItem,
        !item.selected && styles.dropped,
      ]}
    >
      <TickBox
        label={item.name}
        checked={Boolean(item.selected)}
        disabled={isHired}
        size={16}
        color="#000000"
        textStyle={words}
        onPress={() => draft.update((estimate) => toggleItem(estimate, target))}
      />
      <EditablePrice target={target} name={`cost of ${item.name}`} disabled={isHired} textStyle={words} />
    </Row>
  );
}

/**
 * `editedItem` has a border thinner by 1 and a vertical padding larger by 1: 3 + 1 equals 2 + 2,
 * so an item does not change height when its price is edited. It also follows the inline colours
 * in the style array, which lets its blue border replace that of the list.
 */
const styles = createStyles(({ colors, spacing, borderRadius, textVariants, fontFamily }) => ({
  card: view({
    paddingHorizontal: spacing.base,
    borderRadius: borderRadius.lg,
    backgroundColor: colors.gray[50],
  }),
  total: text({ ...textVariants.sm, fontFamily: fontFamily.semibold, color: colors.success[700] }),
  group: view({ gap: 6, paddingBottom: spacing.base }),
  groupTitle: text({ ...textVariants.xs, fontFamily: fontFamily.medium, color: colors.gray[500] }),
  item: view({
    maxWidth: "100%",
    paddingHorizontal: spacing.sm,
    paddingVertical: 2,
    borderWidth: 2,
    borderRadius: 10,
  }),
  editedItem: view({
    paddingHorizontal: 9,
    paddingVertical: 3,
    borderWidth: 1,
    borderColor: colors.blue[400],
  }),
  dropped: view({ opacity: 0.5 }),
  words: text({ fontSize: 13, color: "#000000" }),
  struck: text({ color: colors.gray[500], textDecorationLine: "line-through" }),
}));
