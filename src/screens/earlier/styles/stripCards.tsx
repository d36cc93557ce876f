// The cards of the style strip.
import { StyleSheet, View } from "react-native";
import { Animations } from "@/animations/animations";
import { AnimationView } from "@/animations/AnimationView";
import { Press } from "@/components/buttons/Press";
import { Icon } from "@/components/icons/Icon";
import { Text } from "@/components/text/Text";
import type { Style } from "@/core/api/projectTypes";
import { windowWidth } from "@/core/constants";
import { createStyles, text, view } from "@/theme/createStyles";
import { StylePicture } from "./StylePicture";

/**
 * Four columns fill the window's width: at 400 a card's cell is 100 wide, padding included.
 */
export const CARD_WIDTH = windowWidth / 4;

/**
 * Shared by the veil and the name band, which meet without overlapping. Laid over each other, two
 * layers of 0.4 would darken the picture by 0.64.
 */
const SHADE = "rgba(0, 0, 0, 0.4)";

/**
 * Unlike a tile of the grid, a card reports only the style's id.
 */
type StyleCardProps = { style: Style; isSelected: boolean; onPress: (id: string) => void };

/**
 * The children are painted in order: the picture at the bottom, then the veil with its mark, the
 * badge for a style of type "image", and the name band. The press plays no haptic of its own,
 * which leaves that to whoever handles it.
 */
export function StyleCard({ style, isSelected, onPress }: StyleCardProps) {
  // An empty name counts as missing too, which the ?? operator would let through. The result is
  // both shown and read out.
  const name = style.name || style.style_name;
  return (
    <Press
      accessibilityLabel={name}
      aria-selected={isSelected}
      haptic={false}
      onPress={() => onPress(style.id)}
      style={styles.cell}
    >
      <View style={styles.card}>
        <StylePicture style={style} />
        {isSelected && (
          <View style={styles.veil}>
            <Icon name="radio-button-on" color="white" style={styles.mark} />
          </View>
        )}
        {style.type === "image" && (
          <View style={styles.badge}>
            <Icon name="shuffle" size={14} />
          </View>
        )}
        <View style={[styles.band, isSelected && styles.selectedBand]}>
          <Text numberOfLines={1} style={styles.name}>
            {name}
          </Text>
        </View>
      </View>
    </Press>
  );
}

/**
 * Spans both rows of the strip. While a style is being crafted it cannot be pressed, and a spinner
 * takes the icon's place. Its haptic is off because WorkspaceControlBar plays one when it opens
 * the sheet.
 */
export function StyleTransferCard({ isCrafting, onPress }: { isCrafting: boolean; onPress: () => void }) {
  // One text for the face and the screen reader, so the two change together.
  const label = isCrafting ? "Crafting.." : "Style Transfer";
  return (
    <Press
      accessibilityLabel={label}
      disabled={isCrafting}
      haptic={false}
      onPress={onPress}
      style={[styles.cell, styles.tallCell]}
    >
      <View style={[styles.card, styles.transfer]}>
        <View style={styles.transferFace}>
          {isCrafting ? (
            <AnimationView source={Animations.BlackSpinner} style={styles.loading} />
          ) : (
            <Icon name="shuffle" size={30} />
          )}
          <Text style={styles.transferLabel}>{label}</Text>
        </View>
        <View style={[styles.band, styles.transferBand]}>
          <Text style={styles.transferHint}>Use inspiration image</Text>
        </View>
      </View>
    </Press>
  );
}

/**
 * The tall cell is 2 higher than two cards, and its bottom padding takes up those 2. At a card
 * width of 100 it measures 202, yet its face ends where the lower of two stacked cards does. The
 * veil's bottom of 30% must follow the absoluteFill spread, which would otherwise reset it to 0,
 * and it matches the band's height. The transfer band's 20% wins over the band's 30% because it
 * comes later in the style array.
 */
const styles = createStyles(({ spacing, borderRadius, fontFamily, colors }) => ({
  cell: view({ width: CARD_WIDTH, height: CARD_WIDTH, padding: spacing.xs }),
  tallCell: view({ height: 2 * CARD_WIDTH + 2, paddingBottom: spacing.xs + 2 }),
  card: view({ flex: 1, justifyContent: "flex-end", overflow: "hidden", borderRadius: borderRadius.xl }),
  veil: view({
    ...StyleSheet.absoluteFill,
    bottom: "30%",
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: SHADE,
  }),
  mark: text({ opacity: 0.7 }),
  badge: view({
    position: "absolute",
    top: 6,
    left: 6,
    padding: 3,
    borderRadius: borderRadius.full,
    backgroundColor: "white",
  }),
  band: view({
    height: "30%",
    justifyContent: "center",
    paddingHorizontal: spacing.xs,
    backgroundColor: SHADE,
  }),
  selectedBand: view({ backgroundColor: colors.selected }),
  name: text({ fontSize: 11, fontFamily: fontFamily.bold, textAlign: "center", color: "white" }),
  transfer: view({ backgroundColor: "#FACC15" }),
  transferFace: view({ flex: 1, alignItems: "center", justifyContent: "center", gap: spacing.xs }),
  loading: view({ width: 48, height: 48 }),
  transferLabel: text({ maxWidth: 72, fontSize: 13, fontFamily: fontFamily.bold, textAlign: "center" }),
  transferBand: view({ height: "20%", backgroundColor: "rgba(0, 0, 0, 0.12)" }),
  transferHint: text({ fontSize: 10, lineHeight: 12, fontFamily: fontFamily.medium, textAlign: "center" }),
}));
