// A sheet that rises from the bottom while `visible`; dragging it down, pressing beside it or going back closes it.
// As tall as its content, or as `snapPoints` say. Long content scrolls; a list of many rows stands in a `BareSheet`.
import {
  BottomSheetBackdrop,
  type BottomSheetBackdropProps,
  BottomSheetScrollView,
  useBottomSheet,
} from "@gorhom/bottom-sheet";
import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { createStyles, text, view } from "@/theme/createStyles";
import { IconButton } from "@/components/buttons/IconButton";
import { Press } from "@/components/buttons/Press";
import { Text } from "@/components/text/Text";
import { BareSheet, type SheetPresence } from "./BareSheet";
import { asDialog } from "@/components/overlays/asDialog";

type SheetProps = SheetPresence & {
  title?: string;
  /** What a screen reader calls it. */
  label?: string;
  /** Heights as points or parts of the window, smallest first. */
  snapPoints?: (number | string)[];
  /** False when a press beside the sheet is not to close it. */
  closesBeside?: boolean;
  backgroundColor?: string;
  contentStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

export function Sheet({
  visible,
  onClose,
  onClosed,
  title,
  label = title,
  snapPoints,
  dismissible = true,
  closesBeside = dismissible,
  backgroundColor,
  contentStyle,
  children,
}: SheetProps) {
  const insets = useSafeAreaInsets();
  return (
    <BareSheet
      {...{ visible, onClose, onClosed, dismissible, snapPoints, backgroundColor }}
      backdropComponent={closesBeside ? PressableBackdrop : StillBackdrop}
    >
      <BottomSheetScrollView keyboardShouldPersistTaps="handled">
        <View
          {...asDialog(label)}
          style={[styles.content, { paddingBottom: insets.bottom + 20 }, contentStyle]}
        >
          {Boolean(title) && (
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
      </BottomSheetScrollView>
    </BareSheet>
  );
}

type BackdropProps = BottomSheetBackdropProps & { opacity?: number; children?: ReactNode };

const StillBackdrop = ({ opacity = 0.45, ...props }: BackdropProps) => (
  <BottomSheetBackdrop
    {...props}
    appearsOnIndex={0}
    disappearsOnIndex={-1}
    opacity={opacity}
    pressBehavior="none"
    accessible={false}
    accessibilityRole="none"
  />
);

/** The library's own would close the sheet on the second tap of the double tap that opened it. */
export function PressableBackdrop(props: BackdropProps) {
  const { close } = useBottomSheet();
  return (
    <StillBackdrop {...props}>
      <Press
        accessibilityLabel="Close"
        activeScale={1}
        haptic={false}
        onPress={() => close()}
        style={StyleSheet.absoluteFill}
      />
    </StillBackdrop>
  );
}

const styles = createStyles((theme) => ({
  content: view({ paddingHorizontal: theme.spacing.xl, paddingTop: theme.spacing.xs, gap: theme.spacing.lg }),
  header: view({ flexDirection: "row", alignItems: "center", gap: theme.spacing.base }),
  title: text({ flex: 1, ...theme.textVariants.xl, fontFamily: theme.fontFamily.semibold }),
}));
