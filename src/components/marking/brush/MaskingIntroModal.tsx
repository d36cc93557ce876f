/*
 * Shows a card that explains the Shading Tool, with a button to close it. It holds no state: the
 * caller's flag decides whether the card is visible, and closing only hands `false` back. The card
 * stays up until the caller passes that value in again as the flag.
 */
import { assetUrls } from "@/core/strings";
import { createStyles, image, text, view } from "@/theme/createStyles";
import { DimmedCard } from "@/components/overlays/modals/DimmedCard";
import { MobileGeneralButton } from "@/components/buttons/MobileGeneralButton";
import { Picture } from "@/components/pictures/Picture";
import { Text } from "@/components/text/Text";

type MaskingIntroModalProps = {
  showMaskIntroModal: boolean;
  /**
   * Called here with `false` alone; showing the card is up to the caller.
   */
  setShowMaskIntroModal: (isShown: boolean) => void;
};

export function MaskingIntroModal({ showMaskIntroModal, setShowMaskIntroModal }: MaskingIntroModalProps) {
  // Serves both the button and the card's own request to close, so the caller can't tell them
  // apart.
  const close = () => setShowMaskIntroModal(false);
  return (
    <DimmedCard visible={showMaskIntroModal} onRequestClose={close} style={styles.card}>
      <Text role="heading" aria-level={2} style={styles.title}>
        Shading Tool
      </Text>
      <Text style={styles.text}>
        By using the Shading Tool, you can precisely select and protect important details, such as furniture,
        fixtures, or architectural elements. These protected areas won&apos;t be modified by the AI, ensuring
        that the desired features remain untouched
      </Text>
      <Picture source={assetUrls.maskingIntro} style={styles.picture} />
      <MobileGeneralButton label="Got it" onPress={close} />
    </DimmedCard>
  );
}

const styles = createStyles((theme) => ({
  card: view({ width: "80%" }),
  title: text({ ...theme.textVariants.xl, fontFamily: theme.fontFamily.bold, textAlign: "center" }),
  text: text({ ...theme.textVariants.sm, color: theme.colors.gray[600], textAlign: "center" }),
  picture: image({ width: "100%", height: 200, borderRadius: theme.borderRadius.xl }),
}));
