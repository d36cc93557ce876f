/*
 * Draws a search field with a button that clears it, and beside it the button that opens the
 * filters. Typing and clearing take the same path: the text goes into the field's own state and
 * then to the host through `onChangeText`. The icon in the clearing button follows from that
 * state, turning from a magnifying glass into a cross as soon as there is text. The filters
 * themselves are kept by the host, which passes in only their number. While an upload runs, the
 * field and both buttons are disabled.
 */
import { useState } from "react";
import { View } from "react-native";
import Animated, { useAnimatedStyle, useDerivedValue, withTiming } from "react-native-reanimated";
import { HIT_SLOPS } from "@/theme/constants";
import { Icon } from "@/components/icons/Icon";
import { Press } from "@/components/buttons/Press";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import { TextInput } from "@/components/fields/TextInput";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { counted } from "@/core/utils/text";
import { createStyles, text, view } from "@/theme/createStyles";
import { theme } from "@/theme/tokens";

const ICON_SIZE = 20;

type SearchFiltersHeaderProps = {
  placeholder: string;
  /** The field holds its own text: a sheet gets its host's values a drawing late, which would drop typed letters. */
  defaultValue: string;
  /**
   * Called at each change of the text, without a delay, and with an empty string when the field is
   * cleared.
   */
  onChangeText: (text: string) => void;
  onOpenFilters: () => void;
  /**
   * Left out, it counts as 0: the badge is hidden and the label is plain "Filters".
   */
  appliedCount?: number;
  isUploading?: boolean;
  /**
   * Names the place in the event sent when the field gets the focus. Without it no event is sent.
   */
  analyticsSource?: string;
};

export function SearchFiltersHeader({
  placeholder,
  defaultValue,
  onChangeText,
  onOpenFilters,
  appliedCount = 0,
  isUploading,
  analyticsSource,
}: SearchFiltersHeaderProps) {
  // `defaultValue` counts only at the first drawing; a host that changes it later does not change
  // the text.
  const [value, setValue] = useState(defaultValue);
  // Sets the field first and then tells the host. The clearing button must come through here too,
  // or the field and the host's search would differ.
  const change = (typed: string) => {
    setValue(typed);
    onChangeText(typed);
  };

  // The badge and the word beside it are hidden from screen readers, because the button's label
  // already says how many filters are applied.
  return (
    <Row gap={8}>
      <View style={[styles.frame, styles.field]}>
        <TextInput
          placeholder={placeholder}
          accessibilityHint="Double tap to search for inspiration images"
          aria-disabled={isUploading}
          editable={!isUploading}
          returnKeyType="search"
          autoCorrect={false}
          value={value}
          onChangeText={change}
          onFocus={() =>
            analyticsSource &&
            trackEvent("workspace_inspo_asset_search_bar_clicked", { source: analyticsSource })
          }
          style={styles.input}
        />
        <Press
          accessibilityLabel="Clear search"
          accessibilityHint="Double tap to clear the search text"
          hitSlop={HIT_SLOPS.medium}
          disabled={isUploading}
          onPress={() => change("")}
        >
          <GlassOrCross hasText={value !== ""} />
        </Press>
      </View>
      <Press
        accessibilityLabel={
          appliedCount > 0 ? `Filters, ${counted(appliedCount, "filter")} applied` : "Filters"
        }
        accessibilityHint="Double tap to open filter options"
        disabled={isUploading}
        onPress={() => onOpenFilters()}
        style={[styles.frame, isUploading && styles.dimmed]}
      >
        <Icon name="options-outline" size={ICON_SIZE} />
        <Text aria-hidden variant="sm" style={styles.label}>
          Filters
        </Text>
        {appliedCount > 0 && (
          <Text aria-hidden style={styles.badge}>
            {appliedCount}
          </Text>
        )}
      </Press>
    </Row>
  );
}

function GlassOrCross({ hasText }: { hasText: boolean }) {
  // Runs between 0 (glass) and 1 (cross) in 200 ms. If the text changes midway, the new animation
  // starts from the value reached, so the icon does not jump.
  const progress = useDerivedValue(() => withTiming(hasText ? 1 : 0, { duration: 200 }));
  // Half way, at 0.5, the box is turned by 90 degrees and scaled to 0.95.
  const box = useAnimatedStyle(() => ({
    transform: [{ rotate: `${progress.get() * 180}deg` }, { scale: 0.9 + 0.1 * progress.get() }],
  }));
  // Fades out and shrinks to 0.8 while the cross does the opposite; the two opacities add up to 1
  // at each moment.
  const glass = useAnimatedStyle(() => ({
    opacity: 1 - progress.get(),
    transform: [{ scale: 1 - 0.2 * progress.get() }],
  }));
  const cross = useAnimatedStyle(() => ({
    opacity: progress.get(),
    transform: [{ scale: 0.8 + 0.2 * progress.get() }],
  }));
  // The glass stays in the layout even when invisible and gives the box its size; the cross lies
  // over it and takes no room.
  return (
    <Animated.View style={box}>
      <Animated.View style={glass}>
        <Icon name="search" size={ICON_SIZE} color={theme.colors.textSecondary} />
      </Animated.View>
      <Animated.View style={[styles.over, cross]}>
        <Icon name="close" size={ICON_SIZE} />
      </Animated.View>
    </Animated.View>
  );
}

/**
 * The badge is at least 20 wide with a line height of 20 and a radius of 10, so a single digit
 * sits in a circle and a longer number stretches it into a pill.
 */
const styles = createStyles(({ colors, spacing, borderRadius, fontSize, fontFamily }) => ({
  frame: view({
    height: 44,
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
    paddingHorizontal: 14,
    borderRadius: borderRadius.full,
    backgroundColor: colors.gray[100],
  }),
  field: view({ flex: 1, paddingLeft: spacing.lg }),
  input: text({ flex: 1, minWidth: 0, alignSelf: "stretch", fontSize: 15 }),
  over: view({ position: "absolute" }),
  dimmed: view({ opacity: 0.5 }),
  label: text({ fontFamily: fontFamily.medium }),
  badge: text({
    minWidth: 20,
    paddingHorizontal: spacing.xs,
    borderRadius: 10,
    backgroundColor: colors.buttonBackground,
    fontSize: fontSize.xs,
    lineHeight: 20,
    textAlign: "center",
    fontFamily: fontFamily.semibold,
    color: colors.background,
  }),
}));
