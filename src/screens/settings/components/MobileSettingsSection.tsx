/*
 * Draws captioned groups of settings rows from plain data. A section renders its caption, then
 * passes each row object on to the row component, which decides from the fields present whether to
 * draw a custom element, a still row or a pressable one. Nothing is stored here: state and
 * handlers belong to the callers, which can also use a row by itself, outside a section.
 */
import type { ReactNode } from "react";
import { View } from "react-native";
import { Press } from "@/components/buttons/Press";
import { Icon } from "@/components/icons/Icon";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";

export type SettingsRowItem = {
  label?: string;
  description?: string;
  onPress?: () => void;
  onLongPress?: () => void;
  /**
   * Colours the label blue instead of black; it has no effect on the background or the press.
   */
  highlight?: boolean;
  /** Wins over `highlight`. */
  labelColor?: string;
  showChevronRight?: boolean;
  /** In the chevron's place. */
  icon?: ReactNode;
  /** In the place of the whole row. */
  component?: ReactNode;
};

/**
 * Falsy entries are allowed so that callers can write `condition && row` directly in the list.
 */
type SectionProps = { title?: string; rows: (SettingsRowItem | false | undefined)[] };

export function MobileSettingsSection({ title, rows }: SectionProps) {
  return (
    <View style={styles.section}>
      <MobileSettingSectionHeader label={title} />
      {rows.map((row, index) => row && <MobileSettingsRow key={index} row={row} />)}
    </View>
  );
}

export function MobileSettingSectionHeader({ label }: { label?: string }) {
  // An empty title is treated like a missing one, so no blank heading is left for screen readers.
  if (!label) return null;
  return (
    <Text role="heading" aria-level={2} style={styles.caption}>
      {label}
    </Text>
  );
}

export function MobileSettingsRow({ row }: { row: SettingsRowItem }) {
  // A custom component ends the matter here: the label, colours and handlers of the same row are
  // ignored.
  if (row.component) return row.component;
  // For the label, `labelColor` comes first, then `highlight`, then black. An icon replaces the
  // chevron unless it is null or undefined.
  const { label, description, highlight, labelColor, showChevronRight, icon, onPress, onLongPress } = row;
  const content = (
    <>
      <View style={styles.words}>
        <Text style={[styles.label, { color: labelColor ?? (highlight ? Colors.blue[500] : "black") }]}>
          {label}
        </Text>
        {description ? <Text style={styles.description}>{description}</Text> : null}
      </View>
      {icon ?? (showChevronRight && <Icon name="chevron-right" size={18} color={Colors.gray[500]} />)}
    </>
  );
  // One handler is enough to make the row pressable. With neither, it stays a plain View, as for
  // rows whose icon is a switch that takes the press itself.
  if (!onPress && !onLongPress) return <View style={styles.row}>{content}</View>;
  return (
    <Press {...{ onPress, onLongPress }} activeScale={0.985} style={styles.row}>
      {content}
    </Press>
  );
}

const styles = createStyles(({ colors, spacing, fontFamily, textVariants }) => ({
  section: view({ gap: 6 }),
  caption: text({
    ...textVariants.sm,
    marginLeft: 4,
    fontFamily: fontFamily.medium,
    color: colors.gray[500],
  }),
  row: view({
    flexDirection: "row",
    alignItems: "center",
    gap: spacing.base,
    paddingHorizontal: spacing.lg,
    paddingVertical: 14,
    borderRadius: 14,
    backgroundColor: "#E8EAED",
  }),
  words: view({ flex: 1, gap: 2 }),
  label: text({ fontSize: 15, lineHeight: 20, fontFamily: fontFamily.medium }),
  description: text({ fontSize: 13, lineHeight: 18, color: colors.blueGray[500] }),
}));
