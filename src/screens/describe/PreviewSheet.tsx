/*
 * Slides a sheet up from the bottom with one result, large and square, and two buttons below it.
 * It holds no state: the parent decides when it is visible, supplies the address and reacts to the
 * callbacks, so a button press doesn't close the sheet by itself.
 */
import { useWindowDimensions, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { Button } from "@/components/buttons/Button";
import { PopIn } from "@/components/motion/PopIn";
import { OverlayWindow } from "@/components/overlays/OverlayWindow";
import { Picture } from "@/components/pictures/Picture";
import { createStyles, view } from "@/theme/createStyles";

type PreviewSheetProps = {
  visible: boolean;
  image: string;
  onClose: () => void;
  onMoreLikeThisPress: () => void;
  onContinuePress: () => void;
};

/**
 * Kept free on both sides of the picture, and added to the safe area below the buttons.
 */
const MARGIN = 15;
/** What a low window must keep for the handle, the buttons and a strip of the backdrop. */
const AROUND_PICTURE = 220;

export function PreviewSheet({
  visible,
  image,
  onClose,
  onMoreLikeThisPress,
  onContinuePress,
}: PreviewSheetProps) {
  const { width, height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  // The smaller limit wins, so the square fits either way round. A 390 by 844 window gives
  // min(360, 624) = 360; turned on its side it gives min(814, 170) = 170. The sheet also starts
  // this far down before it pops in.
  const side = Math.min(width - 2 * MARGIN, height - AROUND_PICTURE);
  return (
    <OverlayWindow
      visible={visible}
      onRequestClose={onClose}
      onPressOutside={onClose}
      outsideLabel="Close preview"
    >
      <PopIn
        from={{ translateY: side }}
        accessibilityViewIsModal
        style={[styles.sheet, { paddingBottom: bottom + MARGIN }]}
      >
        <View style={styles.handle} />
        <Picture source={image} alt="Chosen result" style={{ width: side, height: side, borderRadius: 16 }} />
        <View style={[styles.buttons, { width: side }]}>
          <Button label="More like this" onPress={onMoreLikeThisPress} style={styles.more} />
          <Button label="Save" variant="soft" onPress={onContinuePress} style={styles.save} />
        </View>
      </PopIn>
    </OverlayWindow>
  );
}

/**
 * The automatic top margin pushes the sheet to the bottom edge. The buttons share the picture's
 * width four to one, and without side padding the narrow one keeps more room for its label.
 */
const styles = createStyles(({ spacing, borderRadius, colors }) => ({
  sheet: view({
    marginTop: "auto",
    alignItems: "center",
    gap: spacing.base,
    paddingTop: spacing.base,
    borderTopLeftRadius: borderRadius.xxl,
    borderTopRightRadius: borderRadius.xxl,
    backgroundColor: colors.surface,
  }),
  handle: view({ width: 40, height: 4, borderRadius: 2, backgroundColor: colors.gray[300] }),
  buttons: view({ flexDirection: "row", gap: spacing.sm }),
  more: view({ flex: 4, paddingHorizontal: 0 }),
  save: view({ flex: 1, paddingHorizontal: 0 }),
}));
