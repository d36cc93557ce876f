import { View } from "react-native";
import { Button } from "@/components/buttons/Button";
import { centred } from "@/components/overlays/centred";
import { OverlayWindow } from "@/components/overlays/OverlayWindow";
import { Picture } from "@/components/pictures/Picture";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import type { PictureFile } from "@/core/device/pickImage";
import { createStyles, image, text, view } from "@/theme/createStyles";

type ConfirmDroppedAssetModalProps = {
  visible: boolean;
  asset?: PictureFile;
  /** The drop held more pictures than this one. */
  isMultiple: boolean;
  onConfirm: () => void;
  onCancel: () => void;
};

export function ConfirmDroppedAssetModal({
  visible,
  asset,
  isMultiple,
  onConfirm,
  onCancel,
}: ConfirmDroppedAssetModalProps) {
  if (!asset) return null;
  return (
    <OverlayWindow visible={visible} onRequestClose={onCancel} backdropColor="rgba(0, 0, 0, 0.4)">
      <View style={[centred, styles.margins]}>
        <View role="dialog" aria-label="Use this image?" accessibilityViewIsModal style={styles.card}>
          <Text role="heading" aria-level={2} style={styles.title}>
            Use this image?
          </Text>
          <Text style={styles.message}>
            {isMultiple
              ? "We detected multiple images. You can continue with this one or upload a different image."
              : "You can continue with this image or cancel and upload another one."}
          </Text>
          <Picture source={asset.uri} contentFit="cover" style={styles.preview} />
          <Row gap={8} justify="flex-end">
            <Button label="Cancel" variant="neutral" onPress={onCancel} />
            <Button label="Continue" onPress={onConfirm} />
          </Row>
        </View>
      </View>
    </OverlayWindow>
  );
}

const styles = createStyles((theme) => ({
  margins: view({ padding: theme.spacing.xl }),
  card: view({
    // A drop from another app finds this one in half of the screen: there the picture gives way to the buttons.
    flexShrink: 1,
    width: "100%",
    maxWidth: 420,
    gap: theme.spacing.base,
    padding: theme.spacing.xl,
    borderRadius: theme.borderRadius.xxl,
    backgroundColor: theme.colors.surface,
  }),
  title: text({ ...theme.textVariants.xl, fontFamily: theme.fontFamily.semibold }),
  message: text({ fontSize: 15, lineHeight: 22, color: theme.colors.gray[600] }),
  preview: image({ flexShrink: 1, width: "100%", aspectRatio: 4 / 3, borderRadius: theme.borderRadius.xl }),
}));
