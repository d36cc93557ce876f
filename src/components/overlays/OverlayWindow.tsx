// A window above everything that is open: dialogs, cards and menus are drawn in it. Back (Escape in a browser)
// asks for its closing, the focus stays inside, and toasts move into it, since it would cover them.
import type { ReactNode } from "react";
import { Modal, StyleSheet, View } from "react-native";
import { GestureHandlerRootView } from "react-native-gesture-handler";
import { colors } from "@/theme/colors";
import { ToastLayer } from "./ToastLayer";

type OverlayWindowProps = {
  visible: boolean;
  /** Back or Escape. */
  onRequestClose?: () => void;
  /** A press beside the content; nothing happens without it. */
  onPressOutside?: () => void;
  backdropColor?: string;
  /** Drawn over the backdrop's colour, under the content. */
  backdrop?: ReactNode;
  children: ReactNode;
};

export function OverlayWindow({
  visible,
  onRequestClose,
  onPressOutside,
  backdropColor = colors.overlay,
  backdrop,
  children,
}: OverlayWindowProps) {
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="fade"
      visible={visible}
      onRequestClose={onRequestClose}
    >
      <GestureHandlerRootView style={styles.fill}>
        <View style={[StyleSheet.absoluteFill, { backgroundColor: backdropColor }]}>{backdrop}</View>
        {/* No pressable: a control here would take the focus that belongs to the content. */}
        <View
          aria-hidden
          testID="overlay-backdrop"
          onStartShouldSetResponder={() => true}
          onResponderRelease={onPressOutside}
          style={StyleSheet.absoluteFill}
        />
        {children}
        <ToastLayer />
      </GestureHandlerRootView>
    </Modal>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
