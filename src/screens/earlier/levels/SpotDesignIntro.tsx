/*
 * Presents a feature in a modal: a muted, looping video in a square frame, then a title, a text
 * and a button. Whether it shows is up to the host, which has to set `visible` to false in
 * `onClose`.
 */
import { View } from "react-native";
import { videoAssets } from "@/assets/videos";
import { Button } from "@/components/buttons/Button";
import { CustomModal } from "@/components/overlays/modals/CustomModal";
import { VideoPlayer } from "@/components/pictures/VideoPlayer";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";

/** Shows what circling an area does, the first time that level is chosen. */
export function SpotDesignIntro({ visible, onClose }: { visible: boolean; onClose: () => void }) {
  // The button and the modal's own ways to close share one handler, so the host cannot tell them
  // apart.
  return (
    <CustomModal visible={visible} onClose={onClose} contentContainerStyle={styles.card}>
      <View style={styles.frame}>
        <VideoPlayer source={videoAssets.Spot} fullScreen isMuted loop shouldPlay resizeMode="cover" />
      </View>
      <Text role="heading" aria-level={2} style={styles.title}>
        New Zede Vivavu!
      </Text>
      <Text style={styles.body}>
        Highlight any area and transform it instantly - from small tweaks to dream features, make every detail
        perfect.
      </Text>
      <Button label="Let's Get Started" onPress={onClose} />
    </CustomModal>
  );
}

/**
 * `overflow: "hidden"` clips the video to the frame's round corners. `flexShrink` lets the frame
 * give way first when height is short, which leaves room for the text and the button.
 */
const styles = createStyles(({ colors, spacing, borderRadius, fontFamily, textVariants }) => ({
  card: view({ maxWidth: 332, gap: spacing.base }),
  frame: view({
    width: "100%",
    aspectRatio: 1,
    flexShrink: 1,
    overflow: "hidden",
    borderRadius: borderRadius.xl,
    backgroundColor: colors.backgroundSecondary,
  }),
  title: text({ ...textVariants.xl, fontFamily: fontFamily.bold, textAlign: "center" }),
  body: text({ ...textVariants.sm, color: colors.textSecondary, textAlign: "center" }),
}));
