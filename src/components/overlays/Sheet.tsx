// A sheet that rises from the bottom while `visible`; dragging it down, pressing beside it or going back closes it.
// As tall as its content, or as `snapPoints` say. Long content scrolls. Lists of many rows pass `scrollable={false}`
// and use the sheet library's own list.
import {
  BottomSheetBackdrop,
  type BottomSheetBackdropProps,
  BottomSheetModal,
  BottomSheetScrollView,
  BottomSheetView,
} from "@gorhom/bottom-sheet";
import { type ReactNode, useEffect, useRef } from "react";
import { type StyleProp, View, type ViewStyle } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { createStyles, text, view } from "@/theme/createStyles";
import { IconButton } from "../IconButton";
import { Text } from "../Text";
import { focusIn } from "./focusIn";
import { useDismissKey } from "./useDismissKey";

export type SheetProps = {
  visible: boolean;
  /** Called once the sheet was closed by the user, or asked to close. */
  onClose: () => void;
  /** Called whenever the sheet has gone from the screen. */
  onClosed?: () => void;
  title?: string;
  /** Heights as points or parts of the window, smallest first. */
  snapPoints?: (number | string)[];
  /** False for a sheet that only its own buttons close. */
  dismissible?: boolean;
  /** False when a press beside the sheet is not to close it. */
  closesBeside?: boolean;
  scrollable?: boolean;
  contentStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

export function Sheet({
  visible,
  onClose,
  onClosed,
  title,
  snapPoints,
  dismissible = true,
  closesBeside = dismissible,
  scrollable = true,
  contentStyle,
  children,
}: SheetProps) {
  const sheet = useRef<BottomSheetModal>(null);
  const presented = useRef(false);
  const insets = useSafeAreaInsets();

  useEffect(() => {
    const modal = sheet.current;
    if (!visible || !modal) return;
    modal.present();
    presented.current = true;
    // Dismissed when it is not on screen, it would refuse to open afterwards.
    return () => {
      if (presented.current) modal.dismiss();
    };
  }, [visible]);

  useDismissKey(visible, () => dismissible && onClose());

  const Content = scrollable ? BottomSheetScrollView : BottomSheetView;
  return (
    <BottomSheetModal
      ref={sheet}
      accessible={false}
      snapPoints={snapPoints}
      enableDynamicSizing={!snapPoints}
      enablePanDownToClose={dismissible}
      topInset={insets.top + 12}
      keyboardBehavior="interactive"
      keyboardBlurBehavior="restore"
      android_keyboardInputMode="adjustResize"
      backdropComponent={closesBeside ? PressableBackdrop : StillBackdrop}
      backgroundStyle={styles.background}
      handleIndicatorStyle={styles.handle}
      onDismiss={() => {
        presented.current = false;
        if (visible) onClose();
        onClosed?.();
      }}
    >
      <Content style={!scrollable && styles.fill}>
        <View
          ref={focusIn}
          tabIndex={-1}
          role="dialog"
          aria-label={title}
          style={[
            styles.content,
            { paddingBottom: insets.bottom + 20 },
            !scrollable && styles.fill,
            contentStyle,
          ]}
        >
          {title && (
            <View style={styles.header}>
              <Text role="heading" aria-level={2} style={styles.title}>
                {title}
              </Text>
              {dismissible && (
                <IconButton icon="close" label="Close" size={32} tone="soft" onPress={onClose} />
              )}
            </View>
          )}
          {children}
        </View>
      </Content>
    </BottomSheetModal>
  );
}

const PressableBackdrop = (props: BottomSheetBackdropProps) => (
  <BottomSheetBackdrop
    {...props}
    appearsOnIndex={0}
    disappearsOnIndex={-1}
    opacity={0.45}
    accessibilityLabel="Close"
  />
);

const StillBackdrop = (props: BottomSheetBackdropProps) => (
  <BottomSheetBackdrop
    {...props}
    appearsOnIndex={0}
    disappearsOnIndex={-1}
    opacity={0.45}
    pressBehavior="none"
    accessible={false}
  />
);

const styles = createStyles((theme) => ({
  background: view({
    borderTopLeftRadius: 28,
    borderTopRightRadius: 28,
    backgroundColor: theme.colors.surface,
  }),
  handle: view({ width: 40, height: 4, backgroundColor: theme.colors.gray[300] }),
  fill: view({ flex: 1 }),
  content: view({ paddingHorizontal: theme.spacing.xl, paddingTop: theme.spacing.xs, gap: theme.spacing.lg }),
  header: view({ flexDirection: "row", alignItems: "center", gap: theme.spacing.base }),
  title: text({ flex: 1, ...theme.textVariants.xl, fontFamily: theme.fontFamily.semibold }),
}));
