/*
 * Centres a card in an overlay window, over a blurred backdrop, and makes room for the keyboard.
 * It holds no state: it reports a wish to close through `onClose`, and the owner changes
 * `visible`.
 */
import { BlurView } from "expo-blur";
import type { ReactNode } from "react";
import { KeyboardAvoidingView, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { createStyles, view } from "@/theme/createStyles";
import { centred } from "@/components/overlays/centred";
import { OverlayWindow } from "@/components/overlays/OverlayWindow";

export type CustomModalProps = {
  visible: boolean;
  onClose: () => void;
  /**
   * False stops a press outside from closing the card; back still calls `onClose`.
   */
  dismissOnPressOutside?: boolean;
  children?: ReactNode;
  contentContainerStyle?: StyleProp<ViewStyle>;
};

/** A card in the middle of the screen over a dimmed, slightly blurred background. */
export function CustomModal({
  visible,
  onClose,
  dismissOnPressOutside = true,
  children,
  contentContainerStyle,
}: CustomModalProps) {
  // The padding behaviour shrinks the space in which the card is centred, so the card moves up
  // from the keyboard. `contentContainerStyle` comes after the card's own style and can override
  // its width or padding.
  return (
    <OverlayWindow
      visible={visible}
      onRequestClose={onClose}
      onPressOutside={dismissOnPressOutside ? onClose : undefined}
      backdrop={<BlurView intensity={5} style={StyleSheet.absoluteFill} />}
    >
      <KeyboardAvoidingView behavior="padding" style={centred}>
        <View accessibilityViewIsModal style={[styles.card, contentContainerStyle]}>
          {children}
        </View>
      </KeyboardAvoidingView>
    </OverlayWindow>
  );
}

const styles = createStyles(() => ({
  card: view({
    width: "85%",
    maxHeight: "90%",
    padding: 16,
    borderRadius: 24,
    backgroundColor: "white",
    boxShadow: "0px 2px 3.84px 0px rgba(0, 0, 0, 0.25)",
  }),
}));
