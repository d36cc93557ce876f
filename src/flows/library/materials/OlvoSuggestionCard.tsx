/*
 * Shows a suggested name and catalogue in a card with an Apply button. Whether `suggestion` is
 * defined decides both if the card is mounted and where one animated value is heading, from which
 * the height and opacity of the room around it follow. The card fills in nothing itself: `onApply`
 * leaves that to the parent.
 */
import { View } from "react-native";
import Animated, { useAnimatedStyle, useDerivedValue, withTiming } from "react-native-reanimated";
import { Button } from "@/components/buttons/Button";
import { Icon } from "@/components/icons/Icon";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import { titleCaseText } from "@/core/utils/text";
import { createStyles, text, view } from "@/theme/createStyles";
import { theme } from "@/theme/tokens";
import type { MaterialForm } from "./materialForm";

/**
 * Used for the card and for the room around it. The room clips what does not fit, so the two must
 * agree.
 */
const CARD_HEIGHT = 60;
const MARGIN = theme.spacing.base;

type OlvoSuggestionCardProps = { suggestion?: Partial<MaterialForm>; onApply: () => void };

/** Makes room for itself as it fades in, so that the form under it does not jump. */
export function OlvoSuggestionCard({ suggestion, onApply }: OlvoSuggestionCardProps) {
  const isShown = suggestion !== undefined;
  // Runs towards 1 in 250 ms when a suggestion arrives and back to 0 in 200 ms when it goes.
  const shown = useDerivedValue(() => withTiming(isShown ? 1 : 0, { duration: isShown ? 250 : 200 }));
  // Halfway, at 0.5, the room has half of `CARD_HEIGHT + MARGIN` and half its opacity.
  const opening = useAnimatedStyle(() => ({
    height: shown.get() * (CARD_HEIGHT + MARGIN),
    opacity: shown.get(),
  }));
  // A name alone, such as "Oak", reads "Oak". A catalogue alone gets a dash in place of the name.
  const line =
    (suggestion?.name ?? "—") + (suggestion?.catalog ? ` · ${titleCaseText(suggestion.catalog)}` : "");

  // The card unmounts as soon as the suggestion goes, so Apply cannot be pressed while the room is
  // still closing.
  return (
    <Animated.View style={[styles.room, opening]}>
      {isShown && (
        <Row gap={10} style={styles.card}>
          <Icon name="sparkles" size={18} color={theme.colors.secondary} />
          <View
            accessible
            accessibilityRole="summary"
            aria-label={`Olvo suggests ${line}. Apply to use this suggestion.`}
            style={styles.words}
          >
            <Text variant="xs" style={styles.caption}>
              Olvo suggests
            </Text>
            <Text variant="sm" numberOfLines={1} style={styles.line}>
              {line}
            </Text>
          </View>
          <Button
            label="Apply"
            accessibilityLabel="Apply Olvo suggestion"
            accessibilityHint="Fills the material name and catalog with the suggested values"
            size="sm"
            onPress={onApply}
          />
        </Row>
      )}
    </Animated.View>
  );
}

const styles = createStyles(({ colors, spacing, fontFamily }) => ({
  room: view({ overflow: "hidden" }),
  card: view({
    height: CARD_HEIGHT,
    marginTop: MARGIN,
    paddingHorizontal: spacing.base,
    borderRadius: 14,
    backgroundColor: colors.indigo[50],
  }),
  words: view({ flex: 1 }),
  caption: text({ fontFamily: fontFamily.medium, color: colors.secondary }),
  line: text({ fontFamily: fontFamily.semibold }),
}));
