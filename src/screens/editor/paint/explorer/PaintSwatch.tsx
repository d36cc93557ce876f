/*
 * Draws one paint colour as a square cell of the grid and makes it the panel's choice when
 * pressed. The press goes out as an action and comes back through the selector, so the cell holds
 * no state and reports nothing to its parent. The column count is exported from here for the grid
 * that lays the cells out.
 */
import { View } from "react-native";
import { Press } from "@/components/buttons/Press";
import { Icon } from "@/components/icons/Icon";
import { Text } from "@/components/text/Text";
import type { PaintColor } from "@/core/api/projectTypes";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectPanelSelectedPaintColorId } from "@/store/workspace/paintSelectors";
import { setPanelPaintSelectedColorId } from "@/store/workspace/workspaceActions";
import { createStyles, text, view } from "@/theme/createStyles";
import { inkOn, rgbText } from "../../rgbText";

export const SWATCH_COLUMNS = 5;

/** It asks the store itself whether it is chosen, so that a choice draws two cells and not the grid. */
export function PaintSwatch({ color: { id, name, vendorColorId, rgb } }: { color: PaintColor }) {
  const dispatch = useAppDispatch();
  // The comparison belongs inside the selector: its boolean changes only for the old and the new
  // choice, whereas a returned id would change for every cell.
  const selected = useAppSelector((state) => selectPanelSelectedPaintColorId(state) === id);
  const color = inkOn(rgb);
  return (
    <Press
      accessibilityLabel={`${name}, ${vendorColorId}`}
      accessibilityState={{ selected }}
      activeScale={0.94}
      onPress={() => dispatch(setPanelPaintSelectedColorId(id))}
      style={styles.cell}
    >
      <View style={[styles.swatch, { backgroundColor: rgbText(rgb) }]}>
        <Text numberOfLines={1} style={[styles.code, { color }]}>
          {vendorColorId}
        </Text>
        {selected && <Icon name="checkmark-circle" size={20} color={color} style={styles.check} />}
      </View>
    </Press>
  );
}

/**
 * The cell fills its column and is kept square by the aspect ratio; its padding makes the gaps
 * between swatches.
 */
const styles = createStyles(({ spacing, borderRadius, fontFamily }) => ({
  cell: view({ width: "100%", aspectRatio: 1, padding: spacing.xs2 }),
  swatch: view({ flex: 1, padding: 6, borderRadius: borderRadius.base }),
  code: text({ fontSize: 10, lineHeight: 12, fontFamily: fontFamily.bold }),
  check: text({ position: "absolute", right: spacing.xs, bottom: spacing.xs }),
}));
