/*
 * Draws one palette as a card, its colours as a chain of dots over its name, and makes it the
 * selected palette when pressed. The press goes straight to the store and the highlight is read
 * back from there, so pressing one card clears the mark on another without help from the list
 * around them. The position in the list affects only how the card enters.
 */
import { View } from "react-native";
import { Press } from "@/components/buttons/Press";
import { Row } from "@/components/layout/Row";
import { AnimatedPresence } from "@/components/motion/AnimatedPresence";
import { Text } from "@/components/text/Text";
import type { ColorTone } from "@/core/api/projectTypes";
import { setPalette } from "@/store/bubble/bubbleActions";
import { selectSelectedPalette } from "@/store/bubble/bubbleSelectors";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { colors } from "@/theme/colors";
import { createStyles, text, view } from "@/theme/createStyles";
import { fadeIn } from "../motion";

/** Those in sight at first come one after another. One that is scrolled to is there at once. */
const STAGGERED = 9;

/**
 * Without an index the default falls outside the staggered range and the card is simply visible.
 * Within it the delay grows by 50 per place: index 0 gives 0, index 4 gives 200 and index 8 gives
 * 400, while index 9 no longer waits.
 */
export function PaletteCard({ palette, index = STAGGERED }: { palette: ColorTone; index?: number }) {
  const dispatch = useAppDispatch();
  // Compared by id, so a palette that is loaded again as a new object keeps its mark. With no
  // selection this is false.
  const isSelected = useAppSelector(selectSelectedPalette)?.id === palette.id;
  return (
    <AnimatedPresence
      {...(index < STAGGERED ? fadeIn(250, index * 50) : { visible: true })}
      style={styles.cell}
    >
      <Press
        accessibilityLabel={palette.name}
        aria-selected={isSelected}
        haptic={false}
        onPress={() => dispatch(setPalette(palette))}
        style={[styles.card, isSelected && styles.chosen]}
      >
        <Row justify="center" style={styles.dots}>
          {palette.colors?.map((backgroundColor, place) => (
            <View key={place} style={[place ? styles.nextDot : styles.firstDot, { backgroundColor }]} />
          ))}
        </Row>
        <Text
          numberOfLines={1}
          style={[styles.name, { backgroundColor: isSelected ? colors.primary : colors.overlay }]}
        >
          {palette.name}
        </Text>
      </Press>
    </AnimatedPresence>
  );
}

/**
 * Each later dot is 28 wide with a border of 2, which leaves 24 of colour, the size of the first
 * dot; the negative margin lets it overlap the one before. The card has its border even when not
 * chosen, so choosing changes colours and not the layout.
 */
const styles = createStyles(({ spacing }) => ({
  cell: view({ padding: spacing.xs }),
  card: view({
    height: 70,
    overflow: "hidden",
    borderRadius: 12,
    borderWidth: 1,
    borderColor: "white",
    backgroundColor: "white",
  }),
  chosen: view({ borderColor: colors.primary, backgroundColor: "rgba(0, 0, 0, 0.05)" }),
  dots: view({ flex: 1 }),
  firstDot: view({ width: 24, height: 24, borderRadius: 12 }),
  nextDot: view({
    width: 28,
    height: 28,
    marginLeft: -4,
    borderRadius: 14,
    borderWidth: 2,
    borderColor: "white",
  }),
  name: text({ fontSize: 10.5, lineHeight: 20, textAlign: "center", color: "white" }),
}));
