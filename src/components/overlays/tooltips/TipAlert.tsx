/*
 * Shows a bulb button and, once it is pressed, a card with advice that hangs below it. One piece
 * of local state decides whether the card is there, and both the bulb and the card's own close
 * button flip it. Nothing is remembered beyond the component's life: mounted anew, it is folded
 * again.
 */
import { useState } from "react";
import { useWindowDimensions, View } from "react-native";
import { Press } from "@/components/buttons/Press";
import { Icon } from "@/components/icons/Icon";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import { spokenAs } from "@/components/text/spokenAs";
import { createStyles, text, view } from "@/theme/createStyles";
import { uiKitTheme } from "@/theme/uiKitTheme";

const { breakpoints, colors, radii, shadow } = uiKitTheme;

/** A white light bulb that unfolds advice on the photo. */
export function TipAlert() {
  const [isOpen, setIsOpen] = useState(false);
  // Follows the window as it turns or is resized: the card is 240 wide below the `md` breakpoint
  // and 400 from there on.
  const { width } = useWindowDimensions();
  // The close button exists just while the card is open, so there the same toggle can do nothing
  // but close.
  const toggle = () => setIsOpen(!isOpen);
  return (
    <View style={styles.holder}>
      <Press accessibilityLabel="Tip" accessibilityState={{ expanded: isOpen }} onPress={toggle}>
        <Icon name="lightbulb-o" color="white" />
      </Press>
      {isOpen && (
        <View {...spokenAs("alert")} style={[styles.alert, { width: width < breakpoints.md ? 240 : 400 }]}>
          <Row gap={8}>
            <Icon name="information-circle" size={18} color={colors.secondary[700]} />
            <Text style={styles.title}>How to use ?</Text>
            <Press accessibilityLabel="Close" hitSlop={10} onPress={toggle}>
              <Icon name="close" size={18} color={colors.coolGray[600]} />
            </Press>
          </Row>
          <Text style={styles.advice}>
            Take or select a photo of your room. Make sure the entire room is visible so AI can generate best
            results for you. And select the room type that matches to your room. Select any style you like!
          </Text>
        </View>
      )}
    </View>
  );
}

/**
 * The card is positioned absolutely, so opening it moves nothing around it. `top: "100%"` puts it
 * under the holder, the negative `left` lets it reach to the left of the bulb, and the holder's
 * `zIndex` lifts both above its siblings.
 */
const styles = createStyles(({ fontFamily, textVariants }) => ({
  holder: view({ paddingVertical: 12, zIndex: 99999 }),
  alert: view({
    position: "absolute",
    top: "100%",
    left: -180,
    padding: 12,
    gap: 4,
    borderRadius: radii.lg,
    backgroundColor: colors.secondary[50],
    ...shadow(8),
  }),
  title: text({ flex: 1, color: colors.coolGray[800], fontFamily: fontFamily.medium }),
  advice: text({ ...textVariants.sm, color: colors.coolGray[600] }),
}));
