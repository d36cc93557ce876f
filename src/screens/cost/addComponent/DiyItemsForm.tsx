// The tools and supplies of a new line. Every keystroke changes its item at once.
import { useState } from "react";
import { View } from "react-native";
import { Button } from "@/components/buttons/Button";
import { IconButton } from "@/components/buttons/IconButton";
import { TextInput } from "@/components/fields/TextInput";
import { Icon } from "@/components/icons/Icon";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import { amountInput, filterAmount } from "@/core/utils/money";
import { newUUID } from "@/core/utils/newUUID";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { ConfirmButton } from "../components/ConfirmButton";
import { diyLists } from "../components/diyLists";
import type { TypedItem, TypedItems } from "./componentForm";

/**
 * `ComponentForm` includes both lists, so the parent hands over its whole form and its own
 * `onChange` unchanged.
 */
type DiyItemsFormProps = {
  lists: TypedItems;
  currency: string;
  /**
   * Carries the one list that was touched, as a complete replacement for it. The other list is
   * absent from the change and has to be kept by the receiver.
   */
  onChange: (lists: Partial<TypedItems>) => void;
};

/**
 * Returns an array of groups, one for each entry of `diyLists`, with no wrapper around them. Their
 * order on screen is the order of that list, and a group with a `place` above 0 gets a dividing
 * line on top.
 */
export function DiyItemsForm({ lists, currency, onChange }: DiyItemsFormProps) {
  // One id serves both lists, so at most one item is open at a time, and pressing the pencil of
  // another closes the first. Nothing is lost by that, because the typed text is already in the
  // form.
  const [editedId, setEditedId] = useState<string>();
  return diyLists.map(({ kind, noun, icon, fill, border }, place) => {
    const items = lists[kind];
    // Adding, changing and removing all end here with a new array; the old one is not mutated.
    // Changing and removing find their item by object identity, which works because `item` and
    // `items` come from the same render.
    const put = (next: TypedItem[]) => onChange({ [kind]: next });
    return (
      <View key={kind} style={[styles.group, place > 0 && styles.divided]}>
        <Row gap={6}>
          <Icon name={icon} size={16} color={Colors.gray[600]} />
          <Text style={styles.title}>{`${noun}s`}</Text>
          <Button
            label={`Add ${noun}`}
            icon="plus"
            variant="plain"
            size="sm"
            // Each press adds another one, however quick.
            leadsOn={false}
            onPress={() => put([...items, { id: newUUID(), name: `New ${noun}`, cost: "" }])}
            style={styles.add}
          />
        </Row>
        {items.length === 0 && <Text style={styles.none}>{`No ${noun.toLowerCase()}s added`}</Text>}
        <Row wrap gap={8}>
          {items.map((item) => (
            <Row
              key={item.id}
              gap={6}
              style={[
                styles.pill,
                { backgroundColor: fill, borderColor: border },
                item.id === editedId && styles.wide,
              ]}
            >
              {item.id === editedId ? (
                <ItemEditor
                  {...{ item, currency }}
                  onChange={(changed) => put(items.map((other) => (other === item ? changed : other)))}
                  onClose={() => setEditedId(undefined)}
                />
              ) : (
                <ItemLabel
                  {...{ item, currency }}
                  onEdit={() => setEditedId(item.id)}
                  onRemove={() => put(items.filter((other) => other !== item))}
                />
              )}
            </Row>
          ))}
        </Row>
      </View>
    );
  });
}

type ItemProps = { item: TypedItem; currency: string };

/**
 * With 3 of slop on both sides a 28 button takes presses over 34, which fits into the 36 that a
 * pill of 40 has left inside its two borders of 2.
 */
const small = { size: 28, iconSize: 16, hitSlop: 3 };

/**
 * The resting look of an item. The name is cut to one line and may shrink, so a long one gives way
 * to the cost and the buttons. An empty cost is left out altogether, while a typed "0" is shown,
 * because the test is on the text and not on the amount.
 */
const ItemLabel = ({
  item,
  currency,
  onEdit,
  onRemove,
}: ItemProps & { onEdit: () => void; onRemove: () => void }) => (
  <>
    <Text numberOfLines={1} style={[styles.words, styles.name]}>
      {item.name}
    </Text>
    {item.cost !== "" && <Text style={styles.words}>{`(${currency}${item.cost})`}</Text>}
    <IconButton {...small} icon="pencil" label={`Edit ${item.name}`} onPress={onEdit} />
    <IconButton {...small} icon="close" label={`Remove ${item.name}`} onPress={onRemove} />
  </>
);

/**
 * Keeps no copy of the item: a keystroke goes up as a new object and comes back as `item`. The
 * spread has to preserve `id`, since the pill's key and `editedId` both depend on it; with a new
 * id the editor would close after the first letter. `onClose` merely ends editing, so there is
 * nothing to cancel. A name that is emptied here stays in the list, and `itemsOf` drops it when
 * the line is made.
 */
const ItemEditor = ({
  item,
  currency,
  onChange,
  onClose,
}: ItemProps & { onChange: (item: TypedItem) => void; onClose: () => void }) => (
  <>
    <TextInput
      accessibilityLabel="Item name"
      placeholder="Name"
      autoFocus
      selectTextOnFocus
      value={item.name}
      onChangeText={(name) => onChange({ ...item, name })}
      style={[styles.words, styles.field, styles.nameField]}
    />
    <Text style={styles.words}>{currency}</Text>
    <TextInput
      {...amountInput}
      accessibilityLabel="Item cost"
      placeholder="0"
      value={item.cost}
      onChangeText={(cost) => onChange({ ...item, cost: filterAmount(cost) })}
      style={[styles.words, styles.field]}
    />
    <ConfirmButton label="Confirm item" size={26} onPress={onClose} />
  </>
);

/**
 * Later entries of a style array win, so `nameField` has to follow `field`: its `flex` then takes
 * the free width in place of the fixed 68, which stays for the cost. `wide` gives the open item a
 * full row of its own, as the two fields and the button need more room than a pill.
 */
const styles = createStyles(({ colors, spacing, textVariants, fontFamily }) => ({
  group: view({ gap: spacing.xs, paddingBottom: spacing.base }),
  divided: view({ paddingTop: spacing.xs, borderTopWidth: 1, borderTopColor: colors.gray[200] }),
  title: text({ ...textVariants.sm, flex: 1, fontFamily: fontFamily.semibold }),
  add: view({ paddingHorizontal: 0, gap: spacing.xs }),
  none: text({ fontSize: 13, fontStyle: "italic", color: colors.gray[500] }),
  pill: view({
    maxWidth: "100%",
    height: 40,
    paddingLeft: 10,
    paddingRight: 6,
    borderWidth: 2,
    borderRadius: 12,
  }),
  wide: view({ width: "100%" }),
  words: text({ fontSize: 13, color: "#000000" }),
  name: text({ flexShrink: 1, fontFamily: fontFamily.medium }),
  field: text({
    width: 68,
    height: 28,
    paddingHorizontal: 6,
    borderWidth: 1,
    borderColor: "#000000",
    borderRadius: 6,
    backgroundColor: "#FFFFFF",
  }),
  nameField: text({ flex: 1, minWidth: 60 }),
}));
