/*
 * Draws a few words in a bubble that fades in while growing from 90% of its size. The caller
 * decides when it shows and where it stands; a tap is passed on through onPress, and the bubble
 * does not close by itself.
 */
import type { ReactNode } from "react";
import { Pressable, type StyleProp, View, type ViewStyle } from "react-native";
import { AnimatedPresence } from "@/components/motion/AnimatedPresence";
import { Text } from "@/components/text/Text";
import { colors } from "@/theme/colors";
import { createStyles, text, view } from "@/theme/createStyles";

/**
 * The caller's style is applied after the absolute position, so offsets such as right and bottom
 * are enough to place a bubble.
 */
type HintBubbleProps = {
  visible: boolean;
  /**
   * Renamed to words inside the component, where text is already the style helper.
   */
  text: string;
  /** On a dimmed screen. */
  isLight?: boolean;
  /**
   * A tap on the children counts too, since they share one Pressable with the bubble.
   */
  onPress?: () => void;
  /** Its place on the screen. */
  style: StyleProp<ViewStyle>;
  /** Under the bubble. */
  children?: ReactNode;
};

/** A few words beside a control. This screen can have three up at once, where the app's tooltips take turns. */
export const HintBubble = ({ visible, text: words, isLight, onPress, style, children }: HintBubbleProps) => (
  <AnimatedPresence visible={visible} initial={{ opacity: 0, scale: 0.9 }} style={[styles.place, style]}>
    <Pressable accessible={false} focusable={false} onPress={onPress} style={styles.column}>
      <View role="tooltip" style={[styles.bubble, isLight && styles.light]}>
        <Text style={[styles.words, isLight && styles.onLight]}>{words}</Text>
      </View>
      {children}
    </Pressable>
  </AnimatedPresence>
);

const styles = createStyles((theme) => ({
  place: view({ position: "absolute" }),
  column: view({ alignItems: "center" }),
  bubble: view({
    paddingHorizontal: theme.spacing.base,
    paddingVertical: theme.spacing.sm,
    borderRadius: theme.borderRadius.lg,
    backgroundColor: "rgba(0, 0, 0, 0.8)",
  }),
  light: view({ backgroundColor: colors.white }),
  words: text({ ...theme.textVariants.xs, fontFamily: theme.fontFamily.medium, color: colors.white }),
  onLight: text({ ...theme.textVariants.sm, color: theme.colors.text }),
}));
