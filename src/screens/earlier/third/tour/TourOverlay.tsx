/*
 * Draws one step of the tour: a dark layer with a hole round the control, and a white card whose
 * arrow points at it. Every position is worked out on render from the control's rectangle and the
 * window's size. No state is kept here; the buttons and the close request call back to the owner,
 * which moves the tour.
 */
import { type LayoutRectangle, useWindowDimensions, View } from "react-native";
import Svg, { Defs, Mask, Rect } from "react-native-svg";
import { Button } from "@/components/buttons/Button";
import { Row } from "@/components/layout/Row";
import { OverlayWindow } from "@/components/overlays/OverlayWindow";
import { getArrowStyle } from "@/components/overlays/tooltips/placement";
import { Text } from "@/components/text/Text";
import { clamp } from "@/core/utils/geometry";
import { createStyles, text, view } from "@/theme/createStyles";

const MASK = "tour-spotlight";
const HALO = 4;
const MARGIN = 12;
const GAP = 16;
const ARROW = 12;
const CARD_WIDTH = 300;
const CORNERS = 12;

type TourOverlayProps = {
  visible: boolean;
  /** The control that is explained, in the window. */
  spot: LayoutRectangle;
  text: string;
  /** Left out on the last step. */
  onNext?: () => void;
  /**
   * Serves Skip, Finish and the window's close request alike.
   */
  onStop: () => void;
};

/** Darkens all but one control, and explains it on the side that has more room. */
export function TourOverlay({ visible, spot, text, onNext, onStop }: TourOverlayProps) {
  const window = useWindowDimensions();
  const middle = spot.x + spot.width / 2;
  // Centred on the control, but kept inside the margins: in a window 390 wide, a control with its
  // middle at 370 asks for 220 and gets 390 - 12 - 300 = 78.
  const left = clamp(middle - CARD_WIDTH / 2, MARGIN, window.width - MARGIN - CARD_WIDTH);
  const isAbove = spot.y > window.height / 2;
  // Above the control the box spans from the window's top to GAP before it, and `flex-end` sets
  // the card at its lower end. Below, the box has no height and simply starts GAP under the
  // control.
  const room = isAbove ? { top: 0, height: spot.y - GAP } : { top: spot.y + spot.height + GAP };
  // Counted from the card's left edge, and kept off its rounded corners: 370 - 78 = 292 is cut to
  // 300 - 12 - 6 = 282.
  const arrowAt = clamp(middle - left, CORNERS + ARROW / 2, CARD_WIDTH - CORNERS - ARROW / 2);

  return (
    <OverlayWindow
      visible={visible}
      onRequestClose={onStop}
      backdropColor="transparent"
      backdrop={<Spotlight {...spot} />}
    >
      <View style={[styles.room, room, { left }]}>
        <View accessibilityViewIsModal style={styles.card}>
          <View style={getArrowStyle(isAbove ? "top" : "bottom", arrowAt, ARROW, "white")} />
          <Text aria-live="polite" style={styles.text}>
            {text}
          </Text>
          <Row justify="flex-end" gap={4}>
            {onNext && <Button label="Skip" variant="plain" size="sm" onPress={onStop} />}
            <Button label={onNext ? "Next" : "Finish"} size="sm" onPress={onNext ?? onStop} />
          </Row>
        </View>
      </View>
    </OverlayWindow>
  );
}

/**
 * White in the mask keeps the dark layer and black cuts it out, with HALO to spare on each side.
 */
const Spotlight = ({ x, y, width, height }: LayoutRectangle) => (
  <Svg width="100%" height="100%">
    <Defs>
      <Mask id={MASK}>
        <Rect width="100%" height="100%" fill="white" />
        <Rect
          x={x - HALO}
          y={y - HALO}
          width={width + 2 * HALO}
          height={height + 2 * HALO}
          rx={CORNERS}
          fill="black"
        />
      </Mask>
    </Defs>
    <Rect width="100%" height="100%" fill="rgba(0,0,0,0.7)" mask={`url(#${MASK})`} />
  </Svg>
);

const styles = createStyles(({ spacing, textVariants }) => ({
  room: view({ position: "absolute", width: CARD_WIDTH, justifyContent: "flex-end" }),
  card: view({ gap: spacing.base, padding: spacing.lg, borderRadius: CORNERS, backgroundColor: "white" }),
  text: text(textVariants.sm),
}));
