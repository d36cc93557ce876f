/*
 * Draws a text and an icon in one pressable, both picked by `singleColumn`. It keeps no state: the
 * caller changes the layout in `onPress`, and the new prop then swaps both.
 */
import { Icon } from "@/components/icons/Icon";
import { Text } from "@/components/text/Text";
import { createStyles, view } from "@/theme/createStyles";
import { Press } from "./Press";

/**
 * `singleColumn` is the layout now on screen: true gives the "grid" icon and "Switch to Grid
 * View".
 */
type LayoutSwitchIconProps = { singleColumn: boolean; onPress: () => void; color?: string };

/** Offers the layout that is not shown: one column, or a grid. */
export const LayoutSwitchIcon = ({ singleColumn, onPress, color = "white" }: LayoutSwitchIconProps) => (
  <Press onPress={onPress} style={styles.row}>
    <Text style={{ fontSize: 12, color }}>
      {singleColumn ? "Switch to Grid View " : " Switch to List View"}
    </Text>
    <Icon name={singleColumn ? "grid" : "reorder-two"} color={color} />
  </Press>
);

const styles = createStyles(() => ({
  row: view({
    flexDirection: "row",
    alignItems: "center",
    alignSelf: "flex-end",
    gap: 4,
    minHeight: 40,
    marginRight: 4,
  }),
}));
