import { useState } from "react";
import { useWindowDimensions, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { useSharedValue } from "react-native-reanimated";
import type { CroppedImage, CropRequest } from "@/core/device/cropper";
import { localFiles } from "@/core/device/files";
import { containedSize } from "@/core/utils/geometry";
import { createStyles, image, text, view } from "@/theme/createStyles";
import { Button } from "@/components/buttons/Button";
import { IconButton } from "@/components/buttons/IconButton";
import { Picture } from "../Picture";
import { Text } from "@/components/text/Text";
import { CropFrame } from "./CropFrame";
import { firstFrame, toPixels } from "./frameGeometry";
import { cutPicture, turnPicture } from "./cutPicture";

type CropScreenProps = {
  request: CropRequest;
  /** Null when the user leaves without a picture. */
  onFinish: (cropped: CroppedImage | null) => void;
  onFail: (error: unknown) => void;
};

/** A turned picture takes the other's place at once. */
const plain = { contentFit: "fill", placeholder: null, transition: null } as const;

/** What the title, the buttons and the air around the picture take of the window. */
const margins = { width: 32, height: 220 };

export function CropScreen({ request, onFinish, onFail }: CropScreenProps) {
  const window = useWindowDimensions();
  // Measured once: a frame half set does not change its place with the window.
  const [area] = useState({ width: window.width - margins.width, height: window.height - margins.height });
  const [picture, setPicture] = useState(request);
  /** The turned picture, until it has loaded and can take the place of the other. */
  const [arriving, setArriving] = useState<{ picture: CropRequest; onLoadEnd: () => void }>();
  const [isBusy, setIsBusy] = useState(false);
  const drawn = containedSize(picture, area);
  const isSquare = request.squareSize !== undefined;
  const frame = useSharedValue(firstFrame(drawn, isSquare));

  const run = (task: () => Promise<void>) => {
    setIsBusy(true);
    task()
      .catch(onFail)
      .finally(() => setIsBusy(false));
  };
  const leaveTurned = () => {
    if (picture.uri !== request.uri) localFiles.remove(picture.uri);
  };

  const turn = () =>
    run(async () => {
      const turned = { ...request, ...(await turnPicture(picture)) };
      await new Promise<void>((onLoadEnd) => setArriving({ picture: turned, onLoadEnd }));
      leaveTurned();
      frame.set(firstFrame(containedSize(turned, area), isSquare));
      setPicture(turned);
      setArriving(undefined);
    });

  const finish = () =>
    run(async () => {
      const cut = toPixels(frame.get(), drawn, picture);
      const isWhole = cut.width === picture.width && cut.height === picture.height;
      if (isWhole && !isSquare) return onFinish(picture);
      const cropped = await cutPicture(picture, cut);
      leaveTurned();
      onFinish(cropped);
    });

  return (
    <SafeAreaView style={styles.screen}>
      <Text role="heading" style={styles.title}>
        Zoom or Crop for Precision
      </Text>
      <View style={styles.middle}>
        <View style={drawn}>
          <Picture key={picture.uri} {...plain} source={picture.uri} style={drawn} />
          {arriving && (
            <Picture
              key={arriving.picture.uri}
              {...plain}
              source={arriving.picture.uri}
              onLoadEnd={arriving.onLoadEnd}
              style={[containedSize(arriving.picture, area), styles.arriving]}
            />
          )}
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
  middle: view({ flex: 1, alignItems: "center", justifyContent: "center" }),
  arriving: image({ position: "absolute", opacity: 0 }),
  buttons: view({ flexDirection: "row", alignItems: "center", gap: theme.spacing.base }),
  button: view({ flex: 1 }),
}));
