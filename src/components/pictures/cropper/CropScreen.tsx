import { useState } from "react";
import { useWindowDimensions, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { useSharedValue } from "react-native-reanimated";
import type { CroppedImage, CropRequest } from "@/core/device/cropper";
import { containedSize, type Size } from "@/core/utils/geometry";
import { createStyles, text, view } from "@/theme/createStyles";
import { Button } from "@/components/buttons/Button";
import { IconButton } from "@/components/buttons/IconButton";
import { Picture } from "../Picture";
import { Text } from "@/components/text/Text";
import { CropFrame } from "./CropFrame";
import { firstFrame, toPixels } from "./frameGeometry";
import { cutPicture } from "./cutPicture";

type CropScreenProps = {
  request: CropRequest;
  /** Null when the user leaves without a picture. */
  onFinish: (cropped: CroppedImage | null) => void;
  onFail: (error: unknown) => void;
};

/**
 * What the title, the buttons and the air around the picture take of the window. At the sides, a finger on a corner must
 * not start the system's back gesture, whose strips are some 30 points wide.
 */
const margins = { width: 2 * 40, height: 220 };

const turnedSize = ({ width, height }: Size, turns: number): Size =>
  turns % 2 ? { width: height, height: width } : { width, height };

export function CropScreen({ request, onFinish, onFail }: CropScreenProps) {
  const window = useWindowDimensions();
  // Measured once: a frame half set does not change its place with the window.
  const [area] = useState({ width: window.width - margins.width, height: window.height - margins.height });
  /** Each by 90 degrees. The picture itself is turned only when it is cut. */
  const [turns, setTurns] = useState(0);
  const [isBusy, setIsBusy] = useState(false);
  const picture = turnedSize(request, turns);
  const drawn = containedSize(picture, area);
  const isSquare = request.squareSize !== undefined;
  const frame = useSharedValue(firstFrame(drawn, isSquare));

  const turn = () => {
    const next = (turns + 1) % 4;
    frame.set(firstFrame(containedSize(turnedSize(request, next), area), isSquare));
    setTurns(next);
  };

  const finish = () => {
    const cut = toPixels(frame.get(), drawn, picture);
    const isWhole = cut.width === picture.width && cut.height === picture.height;
    if (isWhole && !isSquare && !turns) return onFinish(request);
    setIsBusy(true);
    cutPicture(request, turns, cut).then(onFinish, onFail);
  };

  return (
    <SafeAreaView style={styles.screen}>
      <Text role="heading" style={styles.title}>
        Zoom or Crop for Precision
      </Text>
      <View style={[styles.fill, styles.centre]}>
        <View style={[drawn, styles.centre]}>
          <Picture
            source={request.uri}
            // The box has the picture's shape. To fill it, a phone would read every pixel of the photo.
            contentFit="contain"
            style={[turnedSize(drawn, turns), { transform: [{ rotate: `${turns * 90}deg` }] }]}
          />
          <CropFrame frame={frame} picture={drawn} isSquare={isSquare} />
        </View>
      </View>
      <View style={styles.buttons}>
        <Button label="Cancel" variant="neutral" onPress={() => onFinish(null)} style={styles.button} />
        <IconButton icon="refresh" label="Turn" tone="dark" size={48} disabled={isBusy} onPress={turn} />
        <Button label="Done" loading={isBusy} onPress={finish} style={styles.button} />
      </View>
    </SafeAreaView>
  );
}

const styles = createStyles((theme) => ({
  screen: view({ flex: 1, padding: theme.spacing.lg, gap: theme.spacing.lg }),
  title: text({
    ...theme.textVariants.base,
    fontFamily: theme.fontFamily.semibold,
    color: "white",
    textAlign: "center",
    paddingVertical: theme.spacing.base,
  }),
  fill: view({ flex: 1 }),
  centre: view({ alignItems: "center", justifyContent: "center" }),
  buttons: view({ flexDirection: "row", alignItems: "center", gap: theme.spacing.base }),
  button: view({ flex: 1 }),
}));
