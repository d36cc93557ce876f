import { useEffect } from "react";
import { StyleSheet } from "react-native";
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from "react-native-reanimated";
import { Picture } from "@/components/Picture";
import { FADE_MS, FadingPicture } from "./FadingPicture";

type CanvasPictureProps = {
  inputImageId: string;
  resultImageId: string | undefined;
  isComparing: boolean;
};

/** The shown result, or the project's own picture. While a result is shown the other one waits above it, loaded. */
export function CanvasPicture({ inputImageId, resultImageId, isComparing }: CanvasPictureProps) {
  const compared = useSharedValue(0);
  useEffect(() => {
    compared.set(withTiming(isComparing ? 1 : 0, { duration: FADE_MS }));
  }, [isComparing, compared]);
  const inputStyle = useAnimatedStyle(() => ({ opacity: compared.get() }));

  return (
    <>
      <FadingPicture imageId={resultImageId ?? inputImageId} />
      {resultImageId && (
        <Animated.View style={[StyleSheet.absoluteFill, inputStyle]}>
          <Picture source={inputImageId} contentFit="contain" style={StyleSheet.absoluteFill} />
        </Animated.View>
      )}
    </>
  );
}
