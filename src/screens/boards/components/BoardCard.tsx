import Animated, { FadeIn } from "react-native-reanimated";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import type { Board } from "@/core/api/boardTypes";
import { getTimeAgo } from "@/core/utils/elapsed";
import { useAppSelector } from "@/store/hooks";
import { selectEnableBoardCollaborator } from "@/store/session/remoteConfigSelectors";
import { createStyles, text } from "@/theme/createStyles";
import { getPinsText } from "../boardList";
import { BoardImage } from "./BoardImage";
import { GridCard, useCardPictureSize } from "./GridCard";
import { MemberBadges } from "./MemberBadges";

type BoardCardProps = {
  board: Board;
  now: number;
  isChosen?: boolean;
  onPress: (board: Board) => void;
};

export function BoardCard({ board, now, isChosen, onPress }: BoardCardProps) {
  const size = useCardPictureSize();
  const members = board.members ?? [];
  const showsMembers = useAppSelector(selectEnableBoardCollaborator) && members.length > 1;

  return (
    <Animated.View entering={FadeIn}>
      <GridCard
        label={`${board.name}, ${getPinsText(board)}`}
        isChosen={isChosen}
        isChoosable={!board.is_default}
        onPress={() => onPress(board)}
      >
        <BoardImage {...size} images={board.pins?.map(({ asset }) => asset?.asset_id ?? "") ?? []} />
        <Text numberOfLines={1} style={styles.name}>
          {board.name}
        </Text>
        <Row gap={8}>
          {showsMembers && <MemberBadges members={members.slice(0, 3)} size={24} />}
          <Text variant="xs">{getPinsText(board)}</Text>
          <Text variant="xs" style={styles.age}>
            {getTimeAgo(board.updated_at, now)}
          </Text>
        </Row>
      </GridCard>
    </Animated.View>
  );
}

const styles = createStyles((theme) => ({
  name: text({ marginTop: 6, fontSize: 15, lineHeight: 20, fontFamily: theme.fontFamily.bold }),
  age: text({ color: theme.colors.textSecondary }),
}));
