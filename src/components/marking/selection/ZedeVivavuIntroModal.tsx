/*
 * Shows a welcome card in an overlay window, with a heading, a sentence and a button. The parent
 * owns the visibility: the component draws from the flag it is given and keeps no state. The
 * button and the window's own close request both run `close`, which hands `false` to the parent's
 * setter, and the card stays until the parent passes that back.
 */
import { View } from "react-native";
import { Button } from "@/components/buttons/Button";
import { centred } from "@/components/overlays/centred";
import { OverlayWindow } from "@/components/overlays/OverlayWindow";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";

type IntroProps = {
  showZedeVivavuIntroModal: boolean;
  setShowZedeVivavuIntroModal: (isShown: boolean) => void;
};

export function ZedeVivavuIntroModal({ showZedeVivavuIntroModal, setShowZedeVivavuIntroModal }: IntroProps) {
  const close = () => setShowZedeVivavuIntroModal(false);
  return (
    <OverlayWindow visible={showZedeVivavuIntroModal} onRequestClose={close} backdropColor={Colors.overlay}>
      <View style={centred}>
        <View accessibilityViewIsModal style={styles.card}>
          <Text role="heading" style={styles.title}>
            Welcome to Zede Vivavu
          </Text>
          <Text style={styles.body}>
            Learn how to use Zede Vivavu to transform specific areas of your space.
          </Text>
          <Button label="Get Started" onPress={close} />
        </View>
      </View>
    </OverlayWindow>
  );
}

/**
 * The card takes 85% of its parent until the cap applies: 340 points in a parent 400 wide, and 360
 * from about 424 on.
 */
const styles = createStyles((theme) => ({
  card: view({
    width: "85%",
    maxWidth: 360,
    gap: theme.spacing.lg,
    padding: theme.spacing.xl2,
    borderRadius: theme.borderRadius.xxl,
    backgroundColor: theme.colors.background,
  }),
  title: text({ ...theme.textVariants.xl, fontFamily: theme.fontFamily.bold, textAlign: "center" }),
  body: text({ ...theme.textVariants.base, color: theme.colors.textSecondary, textAlign: "center" }),
}));
