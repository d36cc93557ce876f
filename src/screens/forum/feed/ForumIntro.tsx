// Welcomes a device to the forum, until its button has been pressed once.
import { useNavigation } from "@react-navigation/native";
import { useEffect, useState } from "react";
import { ScrollView, View } from "react-native";
import { Button } from "@/components/buttons/Button";
import { BlurView } from "@/components/layout/BlurView";
import { centred } from "@/components/overlays/centred";
import { OverlayWindow } from "@/components/overlays/OverlayWindow";
import { Picture } from "@/components/pictures/Picture";
import { Text } from "@/components/text/Text";
import { didShowCommunityIntro, setCommunityIntroShown } from "@/core/device/flags";
import { logger } from "@/core/logger";
import { askForPushPermission } from "@/core/services/push/pushPermission";
import { createStyles, image, text, view } from "@/theme/createStyles";

/**
 * Reading and writing the mark share this handler: a failure of either is logged and the user sees
 * nothing of it.
 */
const warn = (error: unknown) => logger.warn("Failed to reach the mark of the forum's introduction", error);

/**
 * The mark is read once after mounting, and the window opens if it was not set. Only the button
 * sets it; a request to close leaves the forum instead, and the welcome comes again at the next
 * visit.
 */
export function ForumIntro() {
  const navigation = useNavigation();
  // It starts hidden, so a device that has been welcomed sees no flash of the window while the
  // mark is read. If reading fails, it stays hidden.
  const [visible, setVisible] = useState(false);

  useEffect(() => {
    didShowCommunityIntro().then((wasShown) => setVisible(!wasShown), warn);
  }, []);

  function explore() {
    // The request for permission is not awaited, so the window closes whatever comes of it.
    askForPushPermission();
    setVisible(false);
    // The window is closed already when the mark is written. If writing fails, the welcome can
    // appear once more later.
    setCommunityIntroShown().catch(warn);
  }

  return (
    <OverlayWindow
      visible={visible}
      onRequestClose={navigation.goBack}
      backdrop={<BlurView intensity={10} />}
    >
      <View style={centred}>
        <View accessibilityViewIsModal style={styles.card}>
          <ScrollView contentContainerStyle={styles.content}>
            <Text role="heading" aria-level={2} style={styles.title}>
              Welcome to the Plinthora Community
            </Text>
            <Text style={styles.words}>
              Ask for help and advice from our experienced community members, and get expert guidance from our
              Plinthora team. Share your own renovation journey, and learn from others!
            </Text>
            <Picture source="imagcommunitye.png" style={styles.picture} />
          </ScrollView>
          <Button label="Explore Community 👋" onPress={explore} />
        </View>
      </View>
    </OverlayWindow>
  );
}

/**
 * The card takes at most 84% of the height. On a low screen the words and the picture scroll,
 * while the button lies outside the ScrollView and stays in reach. At a width of 180 the picture
 * is about 286 high (180 / 0.63).
 */
const styles = createStyles(({ spacing, colors, fontFamily, textVariants, borderRadius }) => ({
  card: view({
    width: "80%",
    maxWidth: 480,
    maxHeight: "84%",
    gap: spacing.lg,
    padding: spacing.xl,
    borderRadius: borderRadius.xxl,
    backgroundColor: colors.surface,
  }),
  content: view({ alignItems: "center", gap: spacing.base }),
  title: text({ ...textVariants.xl, fontFamily: fontFamily.bold, textAlign: "center" }),
  words: text({ ...textVariants.sm, color: colors.gray[600], textAlign: "center" }),
  picture: image({ width: 180, aspectRatio: 0.63, borderRadius: borderRadius.xl }),
}));
