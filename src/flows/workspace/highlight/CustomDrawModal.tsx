// Lets the user shade the areas that a style tool may change, and keeps them as the panel's custom mask.
import { View } from "react-native";
import { IconButton } from "@/components/buttons/IconButton";
import { MaskBrusher } from "@/components/marking/brush/MaskBrusher";
import { CustomModal } from "@/components/overlays/modals/CustomModal";
import { Text } from "@/components/text/Text";
import { showDialog } from "@/core/overlays";
import { getFullBase64 } from "@/core/utils/dataUrl";
import { selectEditorActiveImage } from "@/store/editor/editorSelectors";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectPanelBeforeImageId, selectPanelTempAsset } from "@/store/workspace/panelSelectors";
import { setPanelCustomBase64Mask } from "@/store/workspace/workspaceActions";
import { createStyles, text, view } from "@/theme/createStyles";

type CustomDrawModalProps = {
  isVisible: boolean;
  onClose: () => void;
  /**
   * Receives "custom", and only after the new mask is in the store.
   */
  onSubOptionPress: (subOptionId: string) => void;
};

/**
 * The mask goes one way: MaskBrusher hands it to `onComplete`, which either turns it back with a
 * dialog or stores it, selects the "custom" sub-option and closes. Closing by the button or the
 * system stores nothing.
 */
export function CustomDrawModal({ isVisible, onClose, onSubOptionPress }: CustomDrawModalProps) {
  const dispatch = useAppDispatch();
  const tempAsset = useAppSelector(selectPanelTempAsset);
  // The editor's active image wins. The panel's own picture steps in only when that is null or
  // undefined, and a temp asset's `uri` goes before both further down.
  const imageId = useAppSelector(
    (state) => selectEditorActiveImage(state) ?? selectPanelBeforeImageId(state),
  );

  // Turns back a mask that has content but is not marked complete.
  function onComplete(mask: string, complete: boolean) {
    if (mask && !complete) {
      showDialog({
        title: "Oops!",
        message: "Please highlight areas on the image you'd like to renovate before proceeding.",
        buttons: [{ text: "Got it" }],
        cancelable: false,
      });
      // The modal stays open and the mask stored earlier is untouched, so the user can go on
      // drawing.
      return;
    }
    // The mask is stored before the sub-option is reported, so a handler that reads the store
    // finds the mask that "custom" refers to.
    dispatch(setPanelCustomBase64Mask(mask));
    onSubOptionPress("custom");
    onClose();
  }

  return (
    <CustomModal visible={isVisible} onClose={onClose} contentContainerStyle={styles.card}>
      <View style={styles.header}>
        <Text role="heading" aria-level={2} style={styles.title}>
          Highlight to Renovate
        </Text>
        <Text style={styles.description}>
          Draw over areas you wish to transform. Your canvas, your masterpiece.
        </Text>
      </View>
      <MaskBrusher
        isRedraw
        base64={tempAsset?.base64 && getFullBase64(tempAsset.base64)}
        imageId={tempAsset?.uri ?? imageId}
        onComplete={onComplete}
      />
      <IconButton icon="close" label="Close" size={32} tone="soft" onPress={onClose} style={styles.close} />
    </CustomModal>
  );
}

const styles = createStyles(({ spacing, textVariants, fontFamily, colors }) => ({
  card: view({ width: "94%", maxWidth: 640, height: "80%", gap: spacing.base, paddingHorizontal: 0 }),
  header: view({ gap: spacing.sm, paddingHorizontal: spacing.lg }),
  title: text({ ...textVariants.lg, fontFamily: fontFamily.semibold, textAlign: "center" }),
  description: text({ ...textVariants.sm, color: colors.textSecondary, textAlign: "center" }),
  close: view({ position: "absolute", top: 14, right: 14 }),
}));
