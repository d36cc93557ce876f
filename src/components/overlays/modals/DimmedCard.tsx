/*
 * Shows scrolling content on a centred card, over a backdrop of 80 percent black. No handler for a
 * press outside is passed on, so closing is left to `onRequestClose` and to the buttons among the
 * children.
 */
import type { ReactNode } from "react";
import { ScrollView, type StyleProp, View, type ViewStyle } from "react-native";
import { createStyles, view } from "@/theme/createStyles";
import { centred } from "@/components/overlays/centred";
import { OverlayWindow } from "@/components/overlays/OverlayWindow";

type DimmedCardProps = {
  visible: boolean;
  /** Back or Escape. */
  onRequestClose: () => void;
  /**
   * Goes to the card, not to the scrolling content, and overrides the card's own values.
   */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** A card over an almost black screen, left by one of its own buttons. Long content scrolls. */
export function DimmedCard({ visible, onRequestClose, style, children }: DimmedCardProps) {
  return (
    <OverlayWindow visible={visible} onRequestClose={onRequestClose} backdropColor="rgba(0, 0, 0, 0.8)">
      <View style={centred}>
        <View accessibilityViewIsModal style={[styles.card, style]}>
          <ScrollView bounces={false} contentContainerStyle={styles.content}>
            {children}
          </ScrollView>
        </View>
      </View>
    </OverlayWindow>
  );
}

/**
 * The padding belongs to the content, so it scrolls along and the text can reach the card's edge.
 * `overflow` then cuts it off at the rounded corners, and `maxHeight` is what makes long content
 * scroll.
 */
const styles = createStyles((theme) => ({
  card: view({
    maxWidth: 480,
    maxHeight: "88%",
    overflow: "hidden",
    borderRadius: theme.borderRadius.xxl,
    backgroundColor: theme.colors.surface,
  }),
  content: view({ gap: theme.spacing.lg, padding: theme.spacing.xl }),
}));
