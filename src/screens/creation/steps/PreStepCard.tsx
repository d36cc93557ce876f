/*
 * Draws one mode as a card: up to three round pictures, a title, a short description, a chevron
 * and, if given, a badge. It keeps no state; the caller supplies the words and receives the press.
 * What a screen reader announces is put together on the card itself from title, badge and
 * description.
 */
import { View } from "react-native";
import { Card } from "@/components/layout/Card";
import { Icon } from "@/components/icons/Icon";
import { Picture } from "@/components/pictures/Picture";
import { Text } from "@/components/text/Text";
import { createStyles, image, text, view } from "@/theme/createStyles";

type PreStepCardProps = {
  /**
   * The side pictures are drawn only when given. The centre one is rendered in any case and stands
   * alone when both sides are missing.
   */
  leftImage?: string;
  centerImage?: string;
  rightImage?: string;
  title: string;
  description: string;
  onPress: () => void;
  badgeText?: string;
  disabled?: boolean;
};

/** One mode to choose. The whole card is the control; its button only shows that it is one. */
export function PreStepCard({
  leftImage,
  centerImage,
  rightImage,
  title,
  description,
  onPress,
  badgeText,
  disabled,
}: PreStepCardProps) {
  // The hint carries the whole description, while the visible text is cut after three lines. A
  // badge joins the label, as in "Create, Soon".
  return (
    <Card
      accessibilityLabel={badgeText ? `${title}, ${badgeText}` : title}
      accessibilityHint={`Double tap to choose this mode. ${description}`}
      disabled={disabled}
      onPress={onPress}
      style={styles.card}
    >
      <View style={styles.pictures}>
        {leftImage && <Picture source={leftImage} size="smallpreview" style={styles.side} />}
        <Picture source={centerImage} size="smallpreview" style={styles.centre} />
        {rightImage && <Picture source={rightImage} size="smallpreview" style={styles.side} />}
      </View>
      <View style={styles.words}>
        <Text style={styles.title}>{title}</Text>
        <Text numberOfLines={3} style={styles.description}>
          {description}
        </Text>
      </View>
      <View style={styles.button}>
        <Icon name="chevron-right" size={18} color="white" />
      </View>
      {badgeText && (
        <View style={styles.badge}>
          <Text style={styles.badgeText}>{badgeText}</Text>
        </View>
      )}
    </Card>
  );
}

/**
 * The fixed height keeps cards level whatever the length of their text, and `words` grows into the
 * spare room, which holds the button at the foot. The centre picture's margin of -10 lets it
 * overlap both neighbours, and its `zIndex` keeps it above the right one, which is drawn later.
 * The widths add up to 25 + 32 + 25 = 82%, so three fit side by side, and the maximum widths stop
 * them growing on wide cards. The badge's negative offsets set it slightly beyond the corner.
 */
const styles = createStyles(({ spacing, borderRadius, colors, fontFamily }) => ({
  card: view({
    width: "45%",
    height: 230,
    alignItems: "center",
    padding: 0,
    paddingVertical: spacing.lg,
    borderWidth: 1,
    borderColor: colors.gray[100],
  }),
  pictures: view({ width: "100%", flexDirection: "row", alignItems: "center", justifyContent: "center" }),
  side: image({ width: "25%", maxWidth: 56, aspectRatio: 1, borderRadius: borderRadius.full }),
  centre: image({
    zIndex: 1,
    width: "32%",
    maxWidth: 72,
    aspectRatio: 1,
    marginHorizontal: -10,
    borderRadius: borderRadius.full,
    borderWidth: 2,
    borderColor: colors.gray[25],
  }),
  words: view({ flex: 1, gap: spacing.xs, paddingTop: spacing.base, paddingHorizontal: spacing.sm }),
  title: text({ fontSize: 15, lineHeight: 20, fontFamily: fontFamily.bold, textAlign: "center" }),
  description: text({ fontSize: 11, lineHeight: 15, color: colors.textSecondary, textAlign: "center" }),
  button: view({
    width: "80%",
    height: 36,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: borderRadius.lg,
    backgroundColor: colors.secondary,
  }),
  badge: view({
    position: "absolute",
    top: -6,
    right: -4,
    paddingHorizontal: 10,
    paddingVertical: 3,
    borderRadius: borderRadius.full,
    backgroundColor: colors.text,
  }),
  badgeText: text({ fontSize: 13, fontFamily: fontFamily.bold, color: "white" }),
}));
