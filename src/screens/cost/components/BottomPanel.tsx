// A panel at the bottom of a window of its own. Unlike a `Sheet` it can lie above a modal, and it does not drag, so
// that its owner can ask before it closes.
import type { ReactNode } from "react";
import { type DimensionValue, useWindowDimensions, View } from "react-native";
import Animated, { Easing, useAnimatedStyle } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { IconButton } from "@/components/buttons/IconButton";
import { useKeyboardHeight } from "@/components/keyboard";
import { Row } from "@/components/layout/Row";
import { AnimatedPresence } from "@/components/motion/AnimatedPresence";
import { OverlayWindow } from "@/components/overlays/OverlayWindow";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";

type BottomPanelProps = {
  visible: boolean;
  title: string;
  onClose: () => void;
  onShow?: () => void;
  /** Of the window. Without `height` it is as high as its content. */
  size: { height?: DimensionValue; maxHeight?: DimensionValue };
  children?: ReactNode;
};

const rising = { transition: { duration: 280, easing: Easing.out(Easing.cubic) } };

export const BottomPanel = (props: BottomPanelProps) => (
  <OverlayWindow
    visible={props.visible}
    onRequestClose={props.onClose}
    onShow={props.onShow}
    onPressOutside={props.onClose}
    backdropColor={Colors.overlay}
  >
    <Panel {...props} />
  </OverlayWindow>
);

function Panel({ visible, title, onClose, size, children }: BottomPanelProps) {
  const { top, bottom } = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  const keyboard = useKeyboardHeight();
  // The keyboard takes its room from the content: the title stays in sight.
  const floor = useAnimatedStyle(() => ({ height: Math.max(bottom, keyboard.get()) }));
  return (
    <View style={[styles.window, { paddingTop: top }]}>
      <AnimatedPresence
        visible={visible}
        initial={{ translateY: height }}
        animate={rising}
        role="dialog"
        aria-label={title}
        style={[styles.panel, size]}
      >
        <View style={styles.handle} />
        <Row justify="space-between" style={styles.header}>
          <Text role="heading" aria-level={2} style={styles.title}>
            {title}
          </Text>
          <IconButton icon="close" label="Close" size={32} tone="soft" onPress={onClose} />
        </Row>
        {children}
        <Animated.View style={floor} />
      </AnimatedPresence>
    </View>
  );
}

const styles = createStyles(({ colors, spacing, textVariants, fontFamily }) => ({
  window: view({ flex: 1, justifyContent: "flex-end", alignItems: "center", pointerEvents: "box-none" }),
  panel: view({
    width: "100%",
    maxWidth: 640,
    borderTopLeftRadius: 28,
    borderTopRightRadius: 28,
    backgroundColor: colors.background,
  }),
  handle: view({
    alignSelf: "center",
    width: 40,
    height: 4,
    marginTop: 10,
    borderRadius: 2,
    backgroundColor: colors.gray[300],
  }),
  header: view({ paddingHorizontal: spacing.xl, paddingVertical: spacing.base }),
  title: text({ ...textVariants.xl, fontFamily: fontFamily.semibold }),
}));
