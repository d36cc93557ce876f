/*
 * Draws one card of fixed size that hands its own `id` back when pressed, so one handler can serve
 * a whole row of cards. It keeps no state: the picture and both texts come straight from the
 * props. `disabled` does two things, as it goes to the press wrapper and also lays the corner text
 * over the picture.
 */
import { View } from "react-native";
import { Press } from "@/components/buttons/Press";
import { Picture } from "./Picture";
import { Text } from "@/components/text/Text";
import { createStyles, image, text, view } from "@/theme/createStyles";
import { uiKitTheme } from "@/theme/uiKitTheme";

type MagicToolCardProps = {
  id: string;
  imgUrl: string;
  title: string;
  description: string;
  disabled?: boolean;
  /**
   * When left out, a press does nothing, yet the card does not look disabled.
   */
  onCardPress?: (id: string) => void;
};

/** A tool on a tall dark card. One that is disabled says that it is to come. */
export const MagicToolCard = ({
  id,
  imgUrl,
  title,
  description,
  disabled,
  onCardPress,
}: MagicToolCardProps) => (
  <Press disabled={disabled} onPress={() => onCardPress?.(id)} style={styles.card}>
    <View style={styles.frame}>
      <Picture source={imgUrl} size="mid" style={styles.picture} />
      {disabled && <Text style={styles.corner}>Coming Soon</Text>}
    </View>
    <Text style={styles.title}>{title}</Text>
    <Text style={styles.description}>{description}</Text>
  </Press>
);

const { colors, radii, shadow } = uiKitTheme;

/**
 * The height is fixed: 420 less 24 of padding, the picture's 250 and two gaps of 12 leaves 122 for
 * title and description.
 */
const styles = createStyles(({ fontFamily, textVariants }) => ({
  card: view({
    width: 215,
    height: 420,
    marginBottom: 28,
    padding: 12,
    gap: 12,
    borderRadius: radii["2xl"],
    backgroundColor: "#181818",
    ...shadow(7),
  }),
  frame: view({ borderRadius: radii.lg, overflow: "hidden", backgroundColor: colors.gray[300] }),
  picture: image({ width: "100%", height: 250 }),
  corner: text({
    ...textVariants.xs,
    position: "absolute",
    right: 0,
    bottom: 0,
    padding: 8,
    borderTopLeftRadius: radii.xl,
    backgroundColor: "rgba(16,7,32, 0.8)",
    color: "white",
    fontFamily: fontFamily.bold,
  }),
  title: text({ color: "white", fontFamily: fontFamily.bold }),
  description: text({ ...textVariants.xs, color: colors.gray[300] }),
}));
