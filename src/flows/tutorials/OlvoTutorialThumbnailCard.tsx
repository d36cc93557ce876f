/*
 * Shows a tutorial as a pressable card with its thumbnail, title and, if there is one, short
 * description. A press hands the whole item back to the caller, who decides how to play it.
 */
import { AnimatedPressable } from "@/components/buttons/AnimatedPressable";
import { Text } from "@/components/text/Text";
import { Thumbnail } from "@/components/pictures/thumbnail";
import type { OlvoTutorialItem } from "@/core/services/remoteConfig/types";
import { createStyles, image, text, view } from "@/theme/createStyles";

type ThumbnailCardProps = {
  item: OlvoTutorialItem;
  /**
   * Set by the caller. The thumbnail follows at 4 to 3, so a card 200 wide has a picture 150 high.
   */
  width: number;
  onPress: (item: OlvoTutorialItem) => void;
};

/**
 * The label joins title and short description with a full stop, and `filter(Boolean)` drops an
 * absent part, so a title alone is read without a trailing ". ".
 */
export function OlvoTutorialThumbnailCard({ item, width, onPress }: ThumbnailCardProps) {
  const { title, description, thumbnailUrl } = item;
  return (
    <AnimatedPressable
      accessibilityLabel={[title, description?.short].filter(Boolean).join(". ")}
      accessibilityHint="Double tap to watch this tutorial"
      onPress={() => onPress(item)}
      style={[styles.card, { width }]}
    >
      <Thumbnail source={thumbnailUrl} transition={190} style={styles.thumbnail} />
      <Text numberOfLines={2} style={styles.title}>
        {title}
      </Text>
      {description?.short ? (
        <Text numberOfLines={2} style={styles.description}>
          {description.short}
        </Text>
      ) : null}
    </AnimatedPressable>
  );
}

/**
 * The minimum height keeps the card easy to hit.
 */
const styles = createStyles((theme) => ({
  card: view({ minHeight: 44, borderRadius: theme.borderRadius.xl }),
  thumbnail: image({
    width: "100%",
    aspectRatio: 4 / 3,
    marginBottom: theme.spacing.sm,
    borderRadius: theme.borderRadius.xl,
  }),
  title: text({ fontSize: 15, lineHeight: 20, fontFamily: theme.fontFamily.semibold }),
  description: text({ fontSize: 13, lineHeight: 18, color: theme.colors.textSecondary }),
}));
