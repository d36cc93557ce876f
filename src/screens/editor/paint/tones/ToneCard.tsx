/*
 * Draws one colour tone as a card of overlapping circles above its name and makes it the chosen
 * one when pressed. Each card compares its own id with the store's inside the selector, so a
 * choice redraws only the card that loses it and the one that gains it. The position in the grid
 * affects nothing but the delay of the entry.
 */
import { View } from "react-native";
import { Press } from "@/components/buttons/Press";
import { Row } from "@/components/layout/Row";
import { AnimatedPresence } from "@/components/motion/AnimatedPresence";
import { Text } from "@/components/text/Text";
import type { ColorTone } from "@/core/api/projectTypes";
import { windowWidth } from "@/core/constants";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectSelectedHouseColorToneId } from "@/store/workspace/paintSelectors";
import { setPanelHouseColorToneId } from "@/store/workspace/workspaceActions";
import { colors } from "@/theme/colors";
import { createStyles, text, view } from "@/theme/createStyles";

/**
 * The step between one card and the next as they fade in.
 */
const CARD_DELAY_MS = 50;
/** Only those in sight at first come one after another: a card that is scrolled to must not keep its place empty. */
const STAGGERED_CARDS = 12;

export function ToneCard({ tone, index }: { tone: ColorTone; index: number }) {
  const dispatch = useAppDispatch();
  const selected = useAppSelector((state) => selectSelectedHouseColorToneId(state) === tone.id);
  // Card 3 waits 150 ms and card 11, the last of the staggered ones, 550 ms; from card 12 on there
  // is no wait.
  const delay = index < STAGGERED_CARDS ? index * CARD_DELAY_MS : 0;
  // The fade belongs to the cell and the chosen look to the card within, so the two do not touch
  // the same style. A tone without colours still shows its name and can be chosen.
  return (
    <AnimatedPresence
      visible
      initial={{ opacity: 0 }}
      animate={{ transition: { delay } }}
      style={styles.cell}
    >
      <Press
        accessibilityLabel={tone.name}
        accessibilityState={{ selected }}
        onPress={() => dispatch(setPanelHouseColorToneId(tone.id))}
        style={[styles.card, selected && styles.selected]}
      >
        <Row justify="center" style={styles.circles}>
          {tone.colors?.map((backgroundColor, place) => (
            <View key={place} style={[styles.circle, place > 0 && styles.ringed, { backgroundColor }]} />
          ))}
        </Row>
        <Text numberOfLines={1} style={[styles.name, selected && styles.selectedName]}>
          {tone.name}
        </Text>
      </Press>
    </AnimatedPresence>
  );
}

/**
 * The ring counts towards the width, so 30 less twice 1.5 leaves 27 of colour, as much as the
 * first circle has without a ring. Each further circle adds 30 - 8 = 22, which makes 93 for four.
 * `selected` replaces the card's soft shadow with an outline, as both set `boxShadow`.
 */
const styles = createStyles(({ spacing, borderRadius, fontFamily }) => ({
  cell: view({ alignItems: "center", padding: spacing.xs }),
  card: view({
    width: "100%",
    maxWidth: windowWidth / 3.35,
    height: 70,
    overflow: "hidden",
    borderRadius: borderRadius.lg,
    backgroundColor: "white",
    boxShadow: "0px 1px 4px 0px rgba(16, 24, 40, 0.16)",
  }),
  selected: view({ backgroundColor: "rgba(0, 0, 0, 0.05)", boxShadow: `0px 0px 0px 2px ${colors.primary}` }),
  circles: view({ flex: 1 }),
  circle: view({ width: 27, height: 27, borderRadius: borderRadius.full }),
  ringed: view({ width: 30, height: 30, marginLeft: -8, borderWidth: 1.5, borderColor: "white" }),
  name: text({
    paddingHorizontal: spacing.xs,
    fontSize: 11,
    lineHeight: 20,
    fontFamily: fontFamily.medium,
    textAlign: "center",
    color: "white",
    backgroundColor: "rgba(0, 0, 0, 0.6)",
  }),
  selectedName: text({ backgroundColor: colors.primary }),
}));
