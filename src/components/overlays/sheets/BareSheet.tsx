// The sheet library's modal, shown while `visible` and closed by going back. `Sheet` adds the usual content frame; a
// sheet that lays itself out, such as a fixed header above a recycling list, uses this one.
import { BottomSheetModal, type BottomSheetModalProps, BottomSheetTextInput } from "@gorhom/bottom-sheet";
import { type ComponentType, type ReactNode, useEffect, useRef } from "react";
import { Platform, useWindowDimensions } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { createStyles, view } from "@/theme/createStyles";
import { TextInputBase, type TextInputProps } from "@/components/fields/TextInput";
import { SheetCover } from "@/components/overlays/Cover";
import { useDismissKey } from "@/components/overlays/useDismissKey";
import { SheetGround, SheetHandle, unspoken } from "./sheetParts";

export type SheetPresence = {
  visible: boolean;
  /** Called once the sheet was closed by the user, or asked to close. */
  onClose: () => void;
  /** Called whenever the sheet has gone from the screen. */
  onClosed?: () => void;
  /** False for a sheet that only its own buttons close. */
  dismissible?: boolean;
};

type BareSheetProps = SheetPresence &
  Omit<BottomSheetModalProps, "onDismiss" | "children"> & {
    backgroundColor?: string;
    children: ReactNode;
  };

/** In a wider window the sheet stands in the middle. */
const MAX_WIDTH = 640;

export function BareSheet({
  visible,
  onClose,
  onClosed,
  dismissible = true,
  backgroundColor,
  children,
  ...modalProps
}: BareSheetProps) {
  const sheet = useRef<BottomSheetModal>(null);
  const presented = useRef(false);
  const isWanted = useRef(false);
  const insets = useSafeAreaInsets();
  const { width } = useWindowDimensions();

  useEffect(() => {
    const modal = sheet.current;
    if (!visible || !modal) return;
    modal.present();
    presented.current = isWanted.current = true;
    // Dismissed when it is not on screen, it would refuse to open afterwards.
    return () => {
      isWanted.current = false;
      if (presented.current) modal.dismiss();
    };
  }, [visible]);

  useDismissKey(visible, () => dismissible && onClose());

  return (
    <BottomSheetModal
      ref={sheet}
      {...unspoken}
      containerComponent={SheetCover}
      backgroundComponent={SheetGround}
      handleComponent={SheetHandle}
      enableDynamicSizing={!modalProps.snapPoints}
      enablePanDownToClose={dismissible}
      topInset={insets.top + 12}
      keyboardBehavior="interactive"
      keyboardBlurBehavior="restore"
      // The app is drawn from edge to edge, where Android does not shrink the window for the keyboard.
      android_keyboardInputMode="adjustPan"
      style={{ marginHorizontal: Math.max(0, (width - MAX_WIDTH) / 2) }}
      backgroundStyle={[styles.background, backgroundColor !== undefined && { backgroundColor }]}
      handleIndicatorStyle={styles.handle}
      {...modalProps}
      onChange={(index, position, type) => {
        // Dismissed before it stood, it has risen all the same.
        if (!isWanted.current && index >= 0) sheet.current?.dismiss();
        modalProps.onChange?.(index, position, type);
      }}
      onDismiss={() => {
        presented.current = false;
        if (visible) onClose();
        onClosed?.();
      }}
    >
      <TextInputBase value={sheetField}>{children}</TextInputBase>
    </BottomSheetModal>
  );
}

/** A browser moves a focused field into sight by itself. */
export const sheetField =
  Platform.OS === "web" ? undefined : (BottomSheetTextInput as ComponentType<TextInputProps>);

const styles = createStyles((theme) => ({
  background: view({
    borderRadius: 15,
    borderTopLeftRadius: 28,
    borderTopRightRadius: 28,
    backgroundColor: theme.colors.surface,
  }),
  handle: view({ width: 40, height: 4, backgroundColor: theme.colors.gray[300] }),
}));
