import { useState } from "react";
import { Row } from "@/components/layout/Row";
import { PopIn } from "@/components/motion/PopIn";
import { Thumbnail } from "@/components/pictures/thumbnail";
import { Text } from "@/components/text/Text";
import type { BoardPin } from "@/core/api/boardTypes";
import { getTimeAgo } from "@/core/utils/elapsed";
import { createStyles, image, text, view } from "@/theme/createStyles";
import { pictureOfPin } from "../boardList";
import { GridCard, useCardPictureSize } from "../components/GridCard";

type PinCardProps = {
  pin: BoardPin;
  now: number;
  /** From 1. */
  position: number;
  /** The first cards fade in one after the other. */
  waitsItsTurn: boolean;
  isChosen?: boolean;
  onPress: () => void;
};

export function PinCard({ pin, now, position, waitsItsTurn, isChosen, onPress }: PinCardProps) {
  const size = useCardPictureSize();
  const [delay] = useState(waitsItsTurn ? position * 100 : 0);
  return (
    <PopIn from={{}} delay={delay}>
      <GridCard label={pin.note || `Idea ${position}`} isChosen={isChosen} onPress={onPress}>
        <Thumbnail source={pictureOfPin(pin)} size="mid" transition={180} style={[styles.picture, size]} />
        <Row gap={8} style={styles.caption}>
          <Text numberOfLines={1} style={styles.note}>
            {pin.note}
          </Text>
          <Text style={styles.age}>{getTimeAgo(pin.updated_at, now)}</Text>
        </Row>
      </GridCard>
    </PopIn>
  );
}

const styles = createStyles(({ spacing, colors, textVariants }) => ({
  picture: image({ borderRadius: 12 }),
  caption: view({ paddingHorizontal: spacing.xs, paddingTop: spacing.xs2 }),
  note: text({ flex: 1, fontSize: 13 }),
  age: text({ ...textVariants.xs, color: colors.textSecondary }),
}));
