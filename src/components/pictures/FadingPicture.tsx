// Swaps one picture for the next without a flash: the earlier one stays until the next has loaded and faded in over it.
import { useState } from "react";
import { StyleSheet } from "react-native";
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from "react-native-reanimated";
import { scheduleOnRN } from "react-native-worklets";
import { Picture } from "./Picture";

export const FADE_MS = 130;

export function FadingPicture({ imageId }: { imageId: string }) {
  // The last is on top.
  const [layers, setLayers] = useState([imageId]);
  if (layers.at(-1) !== imageId) setLayers([...layers.filter((layer) => layer !== imageId), imageId]);

  const dropBeneath = (layer: string) => setLayers((all) => all.slice(Math.max(0, all.indexOf(layer))));
  return layers.map((layer, place) => (
    <Layer key={layer} imageId={layer} isLowest={place === 0} onShown={() => dropBeneath(layer)} />
  ));
}

type LayerProps = {
  imageId: string;
  /** One that comes with nothing beneath it shows a placeholder while it loads. */
  isLowest: boolean;
  onShown: () => void;
};

function Layer({ imageId, isLowest, onShown }: LayerProps) {
  const [isFirst] = useState(isLowest);
  const opacity = useSharedValue(isFirst ? 1 : 0);
  const style = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  const fadeIn = () =>
    opacity.set(
      withTiming(1, { duration: FADE_MS }, (finished) => {
        if (finished) scheduleOnRN(onShown);
      }),
    );
  return (
    <Animated.View style={[StyleSheet.absoluteFill, style]}>
      <Picture
        source={imageId}
        contentFit="contain"
        {...(!isFirst && { transition: 0 })}
        onLoad={fadeIn}
        // The placeholder then says that this is not the earlier picture any more.
        onError={fadeIn}
        style={StyleSheet.absoluteFill}
      />
    </Animated.View>
  );
}
