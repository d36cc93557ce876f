// One screenshot on the whole screen. Unlike the app's other zoomable pictures it has no bounds: it stays where it is left.
import { useWindowDimensions, View } from "react-native";
import { Gesture, GestureDetector } from "react-native-gesture-handler";
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from "react-native-reanimated";
import { IconButton } from "@/components/buttons/IconButton";
import { OverlayWindow } from "@/components/overlays/OverlayWindow";
import { Picture } from "@/components/pictures/Picture";
import { clamp } from "@/core/utils/geometry";
import { createStyles, view } from "@/theme/createStyles";

/**
 * Limits while the fingers are down. A pinch can shrink the picture to 0.5, but below 1 it springs
 * back on release, so it comes to rest between 1 and 3.
 */
const SCALE_MIN = 0.5;
const SCALE_MAX = 3;
const SCALE_DEFAULT = 1;

/**
 * `selectedImage` is both the picture and the sign that the window is open. Clearing it unmounts
 * `ZoomableImage`, so the next picture starts centred and at its default size.
 */
export function ImageViewerModal({
  selectedImage,
  onClose,
}: {
  selectedImage?: string;
  onClose: () => void;
}) {
  return (
    <OverlayWindow visible={Boolean(selectedImage)} onRequestClose={onClose}>
      {selectedImage && <ZoomableImage imageUri={selectedImage} onClose={onClose} />}
    </OverlayWindow>
  );
}

function ZoomableImage({ imageUri, onClose }: { imageUri: string; onClose: () => void }) {
  const { width, height } = useWindowDimensions();
  const scale = useSharedValue(SCALE_DEFAULT);
  const baseScale = useSharedValue(SCALE_DEFAULT);
  const translateX = useSharedValue(0);
  const translateY = useSharedValue(0);

  // `event.scale` starts from 1 with each pinch, so it is multiplied by the scale the picture had
  // at the start. From 2, spreading the fingers by 1.8 gives 3.6, which is held to 3; pinching by
  // 0.2 gives 0.4, which is held to 0.5.
  const pinch = Gesture.Pinch()
    .onStart(() => baseScale.set(scale.get()))
    .onUpdate((event) => scale.set(clamp(baseScale.get() * event.scale, SCALE_MIN, SCALE_MAX)))
    .onFinalize(() => {
      // At 1 or above the picture keeps its size and offset. Below that, both go back together.
      if (scale.get() >= SCALE_DEFAULT) return;
      scale.set(withSpring(SCALE_DEFAULT));
      translateX.set(withSpring(0));
      translateY.set(withSpring(0));
    });
  // `changeX` and `changeY` count from the previous event, not from the start of the drag, so they
  // are added up and need no stored starting point.
  const drag = Gesture.Pan().onChange(({ changeX, changeY }) => {
    translateX.set(translateX.get() + changeX);
    translateY.set(translateY.get() + changeY);
  });
  const moved = useAnimatedStyle(() => ({
    transform: [{ scale: scale.get() }, { translateX: translateX.get() }, { translateY: translateY.get() }],
  }));

  // `Simultaneous` lets two fingers zoom and move at once; otherwise the first gesture recognised
  // would cancel the other. `collapsable={false}` keeps a native view for the detector to attach
  // to.
  return (
    <>
      <GestureDetector gesture={Gesture.Simultaneous(pinch, drag)}>
        <View collapsable={false} style={styles.area}>
          <Animated.View style={moved}>
            <Picture
              source={imageUri}
              alt="Screenshot"
              contentFit="contain"
              placeholder={null}
              style={{ width: width - 40, height: height - 100 }}
            />
          </Animated.View>
        </View>
      </GestureDetector>
      <IconButton
        icon="close"
        label="Close"
        tone="white"
        iconSize={24}
        onPress={onClose}
        style={styles.close}
      />
    </>
  );
}

const styles = createStyles(() => ({
  area: view({ flex: 1, alignItems: "center", justifyContent: "center", overflow: "hidden" }),
  close: view({ position: "absolute", top: 60, right: 20 }),
}));
