/*
 * Lays out a header row from an icon button, a one-line title and an optional pill button. The
 * title's box takes the room that the other two leave, so it grows when there is no pill. The
 * component holds no state: both buttons hand their presses straight to the caller.
 */
import { View } from "react-native";
import { colors } from "@/theme/colors";
import { createStyles, text, view } from "@/theme/createStyles";
import { AnimatedPressable } from "@/components/buttons/AnimatedPressable";
import { HIT_SLOPS } from "@/theme/constants";
import { Icon } from "@/components/icons/Icon";
import { Press } from "@/components/buttons/Press";
import { Text } from "@/components/text/Text";

type GenericHeaderProps = {
  title?: string;
  onBackPress?: () => void;
  /**
   * Also decides what a screen reader says: "Back" for the chevron, "Close" for the cross.
   */
  leftIcon?: "chevron-left" | "x";
  /** Shows a pill button on the right. */
  rightText?: string;
  /**
   * Has no effect without `rightText`, as the pill is then not drawn.
   */
  onRightPress?: () => void;
  titleFontSize?: number;
  /**
   * Shifts a short title to the left by half its amount, because the text is centred together with
   * its margin: 20 moves it by 10.
   */
  titleMarginRight?: number;
};

/** The title stands in the middle of the space between the icon and the pill, not of the screen. */
export function GenericHeader({
  title,
  onBackPress,
  leftIcon = "chevron-left",
  rightText,
  onRightPress,
  titleFontSize = 14,
  titleMarginRight = 0,
}: GenericHeaderProps) {
  return (
    <View style={styles.row}>
      <Press
        accessibilityLabel={leftIcon === "chevron-left" ? "Back" : "Close"}
        hitSlop={HIT_SLOPS.small}
        onPress={onBackPress}
      >
        <Icon name={leftIcon} size={24} color="black" />
      </Press>
      <View style={styles.middle}>
        <Text
          role="heading"
          aria-level={1}
          numberOfLines={1}
          style={[styles.title, { fontSize: titleFontSize, marginRight: titleMarginRight }]}
        >
          {title}
        </Text>
      </View>
      {rightText ? (
        <AnimatedPressable accessibilityLabel={rightText} onPress={onRightPress} style={styles.pill}>
          <Text style={styles.pillText}>{rightText}</Text>
        </AnimatedPressable>
      ) : null}
    </View>
  );
}

/**
 * `flex: 1` on `middle` is what pushes the pill to the right end. The pill's radius is far more
 * than half its height, which gives fully round ends at any text size.
 */
const styles = createStyles((theme) => ({
  row: view({ flexDirection: "row", alignItems: "center" }),
  middle: view({ flex: 1, alignItems: "center" }),
  title: text({ fontFamily: theme.fontFamily.bold }),
  pill: view({
    paddingHorizontal: 12,
    paddingVertical: 10,
    borderRadius: 1000,
    backgroundColor: colors.primary,
  }),
  pillText: text({ color: "white", fontFamily: theme.fontFamily.bold }),
}));
