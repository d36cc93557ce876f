// A picture with its mask laid over it. The eye takes the mask off and puts it back.
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { Button } from "@/components/buttons/Button";
import { IconButton } from "@/components/buttons/IconButton";
import { Row } from "@/components/layout/Row";
import { ModalCard } from "@/components/overlays/modals/ModalCard";
import { Picture } from "@/components/pictures/Picture";
import { createStyles, image, view } from "@/theme/createStyles";

type OverlayImageModalProps = {
  isVisible: boolean;
  onClose: () => void;
  originalImage: string | undefined;
  /** An address or a data URI. */
  overlayImage: string | undefined;
  /** Width over height. */
  ratio: number;
  title: string;
  description: string;
  /** Offered only when both are given. */
  onDelete?: () => void;
  /**
   * `onDelete` alone, or this alone, draws no button.
   */
  onEdit?: () => void;
};

/**
 * Stacks the picture, the mask and the eye button in one frame. A single flag decides whether the
 * mask is drawn and which icon and label the button carries, so the three cannot disagree.
 */
export function OverlayImageModal(props: OverlayImageModalProps) {
  const { isVisible, onClose, originalImage, overlayImage, ratio, title, description, onDelete, onEdit } =
    props;
  // This state lives outside the `ModalCard`, so it outlasts a close: while the component stays
  // mounted, a mask hidden before `isVisible` turned false is still hidden at the next opening.
  const [showsOverlay, setShowsOverlay] = useState(true);
  const actions = onDelete && onEdit && (
    <Row justify="flex-end" gap={8}>
      <Button label="Delete" icon="trash" size="sm" variant="dangerSoft" onPress={onDelete} />
      <Button label="Edit" icon="create-outline" size="sm" variant="neutral" onPress={onEdit} />
    </Row>
  );

  // The frame gets its height from its width: 320 wide at a ratio of 1.6 makes it 200 high. A
  // ratio of 0, NaN or Infinity, such as a division by an unknown size gives, falls back to a
  // square.
  return (
    <ModalCard visible={isVisible} onClose={onClose} title={title} message={description} footer={actions}>
      <View style={[styles.frame, { aspectRatio: Number.isFinite(ratio) && ratio > 0 ? ratio : 1 }]}>
        <Picture source={originalImage} style={StyleSheet.absoluteFill} />
        {showsOverlay && overlayImage ? (
          <Picture source={overlayImage} alt="Marked areas" contentFit="fill" style={styles.overlay} />
        ) : null}
        <IconButton
          icon={showsOverlay ? "eye-off" : "eye"}
          label={showsOverlay ? "Hide marked areas" : "Show marked areas"}
          tone="dark"
          size={48}
          iconSize={32}
          onPress={() => setShowsOverlay(!showsOverlay)}
          style={styles.eye}
        />
      </View>
    </ModalCard>
  );
}

/**
 * The mask is stretched to the edges of the frame whatever its own proportions, so it should have
 * the same ratio as the picture. Its opacity of 0.75 lets the picture show through the marks.
 */
const styles = createStyles(({ spacing, borderRadius }) => ({
  frame: view({ width: "100%", overflow: "hidden", borderRadius: borderRadius.xl }),
  overlay: image({ ...StyleSheet.absoluteFill, opacity: 0.75 }),
  eye: view({ position: "absolute", right: spacing.lg, bottom: spacing.lg }),
}));
