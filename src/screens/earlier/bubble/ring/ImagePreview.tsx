import { useState } from "react";
import { useWindowDimensions, View } from "react-native";
import { Button } from "@/components/buttons/Button";
import { Press } from "@/components/buttons/Press";
import { centred } from "@/components/overlays/centred";
import { OverlayWindow } from "@/components/overlays/OverlayWindow";
import { Picture } from "@/components/pictures/Picture";
import { selectBubbleImageAspectRatio, selectProjectInputImage } from "@/store/bubble/bubbleSelectors";
import { useAppSelector } from "@/store/hooks";
import { createStyles, image, view } from "@/theme/createStyles";

/** The project's photo in the blob. A press shows it whole. */
export function ImagePreview() {
  const photo = useAppSelector(selectProjectInputImage);
  const aspectRatio = useAppSelector(selectBubbleImageAspectRatio) || 1;
  const { height } = useWindowDimensions();
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  return (
    <>
      <Press accessibilityLabel="View your photo" onPress={() => setOpen(true)} style={styles.window}>
        <Picture source={photo} transition={160} style={styles.small} />
      </Press>
      <OverlayWindow
        visible={isOpen}
        onRequestClose={close}
        onPressOutside={close}
        backdropColor="rgba(0, 0, 0, 0.7)"
      >
        <View style={[centred, styles.margin]}>
          <View accessibilityViewIsModal style={styles.card}>
            {photo ? (
              <Picture
                source={photo}
                alt="Your photo"
                contentFit="contain"
                style={[styles.whole, { aspectRatio, maxHeight: height * 0.7 }]}
              />
            ) : null}
            <Button label="Done" size="lg" onPress={close} style={styles.done} />
          </View>
        </View>
      </OverlayWindow>
    </>
  );
}

const styles = createStyles(({ borderRadius }) => ({
  window: view({
    overflow: "hidden",
    borderTopLeftRadius: 80,
    borderTopRightRadius: 64,
    borderBottomRightRadius: 54,
    borderBottomLeftRadius: 120,
  }),
  small: image({ width: 112, height: 112 }),
  margin: view({ padding: 12 }),
  card: view({ width: "100%", gap: 16, padding: 16, borderRadius: 24, backgroundColor: "white" }),
  whole: image({ width: "100%", borderRadius: 12 }),
  done: view({ borderRadius: borderRadius.full, backgroundColor: "#3B82F6" }),
}));
