import { View } from "react-native";
import Animated, { FadeIn } from "react-native-reanimated";
import { Icon } from "@/components/icons/Icon";
import { Press } from "@/components/buttons/Press";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import { useScreenDimensions } from "@/components/layout/useScreenDimensions";
import type { Board } from "@/store/board/boardState";
import { useAppSelector } from "@/store/hooks";
import { selectEnableBoardCollaborator } from "@/store/session/remoteConfigSelectors";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { getPinsText, getTimeAgo } from "../boardList";
import { BoardImage } from "./BoardImage";

type BoardCardProps = {
  board: Board;
  /** Given only while the user chooses boards. */
  isChosen?: boolean;
  onPress: (board: Board) => void;
};

export function BoardCard({ board, isChosen, onPress }: BoardCardProps) {
  const { name, pins = [], members = [], is_default, updated_at } = board;
  const { width } = useScreenDimensions();
  const showsMembers = useAppSelector(selectEnableBoardCollaborator) && members.length > 1;
  const isChoosing = isChosen !== undefined;
  const isLocked = isChoosing && Boolean(is_default);

  return (
    <Animated.View entering={FadeIn}>
      <Press
        accessibilityRole={isChoosing ? "checkbox" : "button"}
        accessibilityLabel={`${name}, ${getPinsText(board)}`}
        aria-checked={isChosen}
        activeScale={0.98}
        disabled={isLocked}
        onPress={() => onPress(board)}
        style={[styles.card, isLocked && styles.locked]}
      >
        <BoardImage
          width={width / 2 - 20}
          height={width > 1000 ? 300 : 150}
          images={pins.map(({ asset }) => asset?.asset_id ?? "")}
        />
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        <Row gap={8}>
          {showsMembers && (
            <Row style={styles.members}>
              {members.slice(0, 3).map(({ id, user }) => (
                <Text key={id} style={styles.member}>
                  {user.name.charAt(0).toUpperCase()}
                </Text>
              ))}
            </Row>
          )}
          <Text variant="xs">{getPinsText(board)}</Text>
          <Text variant="xs" style={styles.age}>
            {getTimeAgo(updated_at)}
          </Text>
        </Row>
        {isChoosing && !isLocked && (
          <View style={styles.badge}>
            <Icon name={isChosen ? "checkmark-circle" : "ellipse-outline"} color={Colors.secondary} />
          </View>
        )}
      </Press>
    </Animated.View>
  );
}

const styles = createStyles((theme) => ({
  card: view({ paddingHorizontal: 4, paddingVertical: 8, gap: theme.spacing.xs2 }),
  locked: view({ opacity: 0.5 }),
  name: text({ marginTop: 6, fontSize: 15, lineHeight: 20, fontFamily: theme.fontFamily.bold }),
  age: text({ color: theme.colors.textSecondary }),
  members: view({ paddingLeft: 6 }),
  member: text({
    width: 22,
    marginLeft: -6,
    borderRadius: 11,
    borderWidth: 1,
    borderColor: "white",
    overflow: "hidden",
    backgroundColor: theme.colors.gray[200],
    fontSize: 11,
    lineHeight: 20,
    textAlign: "center",
  }),
  badge: view({ position: "absolute", top: 16, right: 12, borderRadius: 12, backgroundColor: "white" }),
}));
