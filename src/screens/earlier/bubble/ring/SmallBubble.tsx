// One setting on the ring. Its slot is its tag, not its place in the list.
import { useWindowDimensions, View } from "react-native";
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from "react-native-reanimated";
import { Press } from "@/components/buttons/Press";
import { Icon } from "@/components/icons/Icon";
import { Row } from "@/components/layout/Row";
import { Picture } from "@/components/pictures/Picture";
import { Text } from "@/components/text/Text";
import type { Bubble } from "@/core/api/projectTypes";
import { blurHash } from "@/core/constants";
import { useOnMount } from "@/core/useOnMount";
import { createStyles, image, text, view } from "@/theme/createStyles";
import { BUBBLE_SIZE, useDrift } from "../motion";
import { CircularView } from "./CircularView";
import type { RingMotion } from "./useRingMotion";

/** The widest card. Every bubble stands in a box of this width, so that a long label does not push it aside. */
const BOX_WIDTH = BUBBLE_SIZE * 1.4;
/** The dial's name stands out on its left. */
const DIAL_MARGIN = 28;
const DOT_SIZE = BUBBLE_SIZE / 4;

function nameOf({ bubbleType, status, label, content }: Bubble) {
  const isRemovable = status === "filled" && bubbleType !== "renovation_level";
  return isRemovable ? `Remove ${label ?? content}` : `${label} bubble`;
}

type SmallBubbleProps = { bubble: Bubble; ring: RingMotion; onPress: () => void };

export function SmallBubble({ bubble, ring, onPress }: SmallBubbleProps) {
  const { rotation, count, lift, scale, radiusX, radiusY } = ring;
  const { width } = useWindowDimensions();
  const { driftX, driftY } = useDrift(10);
  const appear = useSharedValue(0);
  useOnMount(() => appear.set(withTiming(1, { duration: 700 })));

  const slot = bubble.index ?? 1;
  const leftmost = bubble.bubbleType === "renovation_level" ? DIAL_MARGIN : -BOX_WIDTH;
  const place = useAnimatedStyle(() => {
    const angle = (slot * 2 * Math.PI) / count.get() + rotation.get();
    const x = width / 2 + radiusX * scale.get() * Math.cos(angle) - BOX_WIDTH / 2 - 5;
    const y = radiusY * scale.get() * Math.sin(angle) - BUBBLE_SIZE / 1.5 + 50;
    return {
      opacity: appear.get(),
      transform: [
        { translateX: Math.max(x, leftmost) + driftX.get() },
        { translateY: y + driftY.get() + lift.get() },
        { scale: appear.get() },
      ],
    };
  });

  return (
    <Animated.View style={[styles.box, place]}>
      <Press accessibilityLabel={nameOf(bubble)} onPress={onPress} style={styles.target}>
        {bubble.bubbleType === "renovation_level" ? (
          <CircularView />
        ) : (
          <>
            <Card {...bubble} />
            <Text numberOfLines={2} style={styles.label}>
              {bubble.label}
            </Text>
          </>
        )}
      </Press>
    </Animated.View>
  );
}

function Card({ bubbleType, contenType, content, status, colors }: Bubble) {
  return (
    <View style={[styles.card, contenType === "text" ? styles.note : styles.disc]}>
      {status === "empty" && <Icon name="plus" size={24} />}
      {bubbleType === "color" && <ColorTheme colors={colors ?? []} />}
      {contenType === "image" && content ? (
        <Picture
          source={content}
          placeholder={{ blurhash: blurHash }}
          transition={160}
          style={styles.picture}
        />
      ) : null}
      {contenType === "text" && (
        <Text numberOfLines={3} style={styles.words}>
          {content}
        </Text>
      )}
      {status === "filled" && (
        <View style={styles.badge}>
          <View style={styles.minus} />
        </View>
      )}
    </View>
  );
}

const ColorTheme = ({ colors }: { colors: string[] }) => (
  <Row>
    {colors.map((backgroundColor, place) => (
      <View key={place} style={[styles.dot, { backgroundColor, marginLeft: place ? -4 : 0 }]} />
    ))}
  </Row>
);

const styles = createStyles(({ borderRadius, fontFamily }) => ({
  box: view({ position: "absolute", left: 0, width: BOX_WIDTH }),
  target: view({ alignItems: "center" }),
  card: view({
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: "white",
    boxShadow: "0px 2px 10px 0px rgba(16, 24, 40, 0.2)",
  }),
  disc: view({ width: BUBBLE_SIZE, height: BUBBLE_SIZE, borderRadius: borderRadius.full }),
  note: view({ width: BOX_WIDTH, padding: 12, borderRadius: 16 }),
  picture: image({ width: BUBBLE_SIZE, height: BUBBLE_SIZE, borderRadius: BUBBLE_SIZE / 2 }),
  words: text({
    fontSize: 10,
    lineHeight: 13,
    fontFamily: fontFamily.bold,
    textAlign: "center",
    color: "black",
  }),
  dot: view({
    width: DOT_SIZE,
    height: DOT_SIZE,
    borderRadius: borderRadius.full,
    borderWidth: 1,
    borderColor: "white",
  }),
  badge: view({
    position: "absolute",
    top: -5,
    left: -5,
    width: 22,
    height: 22,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: borderRadius.full,
    backgroundColor: "#A1A1AA",
  }),
  minus: view({ width: 11, height: 2, borderRadius: 1, backgroundColor: "black" }),
  label: text({
    minHeight: 14,
    marginTop: 5,
    fontSize: 11,
    lineHeight: 14,
    fontFamily: fontFamily.semibold,
    textAlign: "center",
    color: "black",
  }),
}));
