/*
 * Shows a card that invites the user to contact support, with a coloured dot and a line saying
 * whether the team is online. The card as a whole and its first button open the chat, while the
 * second button opens the FAQ through the same function. Online or offline is worked out on the
 * device by `isTeamOnline` from the current time, and it changes only the dot and the words: the
 * chat can be opened either way.
 */
import { Pressable, View } from "react-native";
import { Button } from "@/components/buttons/Button";
import { Row } from "@/components/layout/Row";
import { Picture } from "@/components/pictures/Picture";
import { Text } from "@/components/text/Text";
import { config } from "@/core/config";
import { openLiveChat } from "@/core/services/support/openLiveChat";
import { useNow } from "@/core/useNow";
import { createStyles, image, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { isTeamOnline } from "./isTeamOnline";

/**
 * Wrapped so that the press event is not passed on to `openLiveChat`, which takes options as its
 * argument. The card and the button share it and so cannot drift apart.
 */
const chat = () => openLiveChat();

/** Says whether the support team is at work, as that stood when the user came to the card. */
export function LiveChatWidget({ hideImages = false }: { hideImages?: boolean }) {
  // `isTeamOnline` depends on nothing but the date given to it, so the card needs no request to
  // know its state.
  const isOnline = isTeamOnline(new Date(useNow()));
  return (
    // Its first button does the same for a keyboard or a screen reader.
    <Pressable accessible={false} tabIndex={-1} onPress={chat} style={styles.card}>
      <Text style={styles.title}>Do you have any question?</Text>
      <Row gap={6}>
        <View style={[styles.dot, { backgroundColor: isOnline ? Colors.success[500] : Colors.error[500] }]} />
        <Text style={styles.status}>{`Plinthora team is ${isOnline ? "online" : "offline"}`}</Text>
        {!hideImages && (
          <Row style={styles.faces}>
            {config.supportAgentIds.map((id) => (
              <Picture key={id} source={id} size="iconsize" contentFit="cover" style={styles.face} />
            ))}
          </Row>
        )}
      </Row>
      <Row gap={6}>
        <Button
          label="Chat with Plinthora"
          icon="chatbubble-outline"
          size="sm"
          onPress={chat}
          style={[styles.button, styles.wide]}
        />
        <Button
          label="FAQ"
          icon="search"
          size="sm"
          variant="soft"
          onPress={() => openLiveChat({ openFaq: true })}
          style={styles.button}
        />
      </Row>
    </Pressable>
  );
}

/**
 * The faces overlap like a fan. Each is 28 wide and moved 8 to the left, so the next one starts 20
 * further on, and three of them take 68. The padding of 8 on `faces` makes up for the shift of the
 * first, which would otherwise slide towards the status text. The white border keeps overlapping
 * pictures apart. `wide` gives the chat button the room that the FAQ button leaves.
 */
const styles = createStyles(({ colors, spacing, shadows, fontFamily, textVariants }) => ({
  card: view({
    flex: 1,
    gap: 6,
    padding: spacing.base,
    borderRadius: 14,
    borderWidth: 1,
    borderColor: colors.gray[200],
    backgroundColor: colors.surface,
    ...shadows.sm,
  }),
  title: text({ fontSize: 15, lineHeight: 20, fontFamily: fontFamily.semibold }),
  dot: view({ width: 8, height: 8, borderRadius: 4 }),
  status: text({ ...textVariants.xs, flex: 1, color: colors.gray[600] }),
  faces: view({ paddingLeft: 8 }),
  face: image({
    width: 28,
    height: 28,
    marginLeft: -8,
    borderRadius: 14,
    borderWidth: 2,
    borderColor: "white",
  }),
  button: view({ paddingHorizontal: 10, gap: 5 }),
  wide: view({ flexGrow: 1, flexShrink: 1 }),
}));
