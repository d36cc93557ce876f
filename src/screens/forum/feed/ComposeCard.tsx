/*
 * Draws the card that leads from the feed to writing a post. It takes no text itself: the prompt
 * only looks like a field, and a press on it or on a chip goes through onCreatePostPress, which
 * puts signing in before the writing screen. The chips differ from the prompt in the options they
 * pass along.
 */
import { View } from "react-native";
import { Button } from "@/components/buttons/Button";
import { Press } from "@/components/buttons/Press";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import { navigate } from "@/core/navigation";
import { type RouteParams, routes } from "@/core/routes";
import { signInFirst } from "@/flows/signInFirst";
import { useAppSelector } from "@/store/hooks";
import { selectUser } from "@/store/session/sessionSelectors";
import { createStyles, text, view } from "@/theme/createStyles";
import { Avatar } from "../post/Avatar";

/**
 * The navigation is wrapped in a function, so signInFirst decides when it runs, and the options
 * are still at hand then. Without options the writing screen opens plain.
 */
const onCreatePostPress = (options?: RouteParams["CreatePost"]) =>
  signInFirst(
    () => navigate(routes.createPost, options),
    "You need to login or sign up to create a post and ask questions in the community.",
  );

/**
 * The label is also the chip's key in the row, so no two may be the same. The options are split
 * off before the rest is spread onto the Button as its props.
 */
const chips = [
  { label: "Anonymous post", icon: "hat", options: { enableAnonymousPost: true } },
  { label: "Photo", icon: "image", options: { enableAddPhoto: true } },
] as const;

export function ComposeCard() {
  const user = useAppSelector(selectUser);
  return (
    <View style={styles.card}>
      <Press activeScale={0.99} onPress={() => onCreatePostPress()} style={styles.row}>
        <Avatar picture={user?.dbData?.profile_picture} />
        <Text style={styles.prompt}>Write something...</Text>
      </Press>
      <Row gap={8}>
        {chips.map(({ options, ...chip }) => (
          <Button
            key={chip.label}
            {...chip}
            variant="neutral"
            size="sm"
            onPress={() => onCreatePostPress(options)}
            style={styles.chip}
          />
        ))}
      </Row>
    </View>
  );
}

/**
 * The prompt is 1 + 9 + 20 + 9 + 1 = 40 high, so its radius of 20 makes the ends round.
 */
const styles = createStyles(({ spacing, colors }) => ({
  card: view({
    gap: spacing.base,
    padding: spacing.lg,
    paddingTop: spacing.sm,
    borderBottomWidth: 6,
    borderColor: colors.gray[100],
  }),
  row: view({ flexDirection: "row", alignItems: "center", gap: 10 }),
  prompt: text({
    flex: 1,
    paddingHorizontal: spacing.lg,
    paddingVertical: 9,
    borderWidth: 1,
    borderRadius: 20,
    borderColor: colors.gray[300],
    fontSize: 15,
    lineHeight: 20,
    color: colors.textSecondary,
  }),
  chip: view({ flex: 1, borderRadius: 18 }),
}));
