/*
 * Draws one saved estimate as a square picture with its total, an edit button and its date. It
 * keeps no state: both presses hand the whole entry back to the parent, which decides what opening
 * and editing mean. That lets one pair of handlers serve a whole grid.
 */
import { View } from "react-native";
import { Press } from "@/components/buttons/Press";
import { Text } from "@/components/text/Text";
import type { SavedEstimateEntry } from "@/core/api/costTypes";
import { formatTotal } from "@/core/utils/money";
import { SquarePicture } from "@/flows/workspace/layers/SquarePicture";
import { createStyles, text, view } from "@/theme/createStyles";

type SavedEstimateCardProps = {
  item: SavedEstimateEntry;
  onPress: (item: SavedEstimateEntry) => void;
  onEdit: (item: SavedEstimateEntry) => void;
};

export function SavedEstimateCard({ item, onPress, onEdit }: SavedEstimateCardProps) {
  // `Number.isFinite` converts nothing, so a missing total, NaN or a number held as text all give
  // the dash. The accessibility label uses the same text.
  const total = Number.isFinite(item.calculatedTotal)
    ? formatTotal(item.calculatedTotal, item.currency)
    : "–";
  // The edit button is a sibling of the picture's press area, not a child, and comes after it so
  // that it lies on top. A press on it edits without opening the estimate as well. Its `hitSlop`
  // widens the small target by 8 on each side.
  return (
    <>
      <View>
        <Press
          accessibilityLabel={`Estimate of ${total}`}
          onPress={() => requestAnimationFrame(() => onPress(item))}
        >
          <SquarePicture source={item.afterImageUrl} />
          <View style={[styles.pill, styles.total]}>
            <Text style={styles.totalText}>{total}</Text>
          </View>
        </Press>
        <Press
          hitSlop={8}
          onPress={() => requestAnimationFrame(() => onEdit(item))}
          style={[styles.pill, styles.edit]}
        >
          <Text style={styles.editText}>Edit Image</Text>
        </Press>
      </View>
      <Text style={styles.date}>{item.dateCreated}</Text>
    </>
  );
}

/**
 * Both pills are taken out of the layout and laid over the picture, in opposite corners: the total
 * at the top left, the edit button at the bottom right.
 */
const styles = createStyles((theme) => ({
  pill: view({
    position: "absolute",
    paddingHorizontal: 10,
    paddingVertical: 6,
    borderRadius: theme.borderRadius.full,
  }),
  total: view({ top: theme.spacing.sm, left: theme.spacing.sm, backgroundColor: "rgba(0, 0, 0, 0.65)" }),
  totalText: text({ fontSize: 13, lineHeight: 16, fontFamily: theme.fontFamily.bold, color: "white" }),
  edit: view({ right: theme.spacing.sm, bottom: theme.spacing.sm, backgroundColor: theme.colors.surface }),
  editText: text({ ...theme.textVariants.xs, fontFamily: theme.fontFamily.semibold }),
  date: text({ ...theme.textVariants.xs, marginTop: theme.spacing.xs, color: theme.colors.textSecondary }),
}));
