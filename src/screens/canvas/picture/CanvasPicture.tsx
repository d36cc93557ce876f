/*
 * Stacks the project's own picture over the shown one and fades it in while comparing. The
 * isComparing prop drives a shared value, which the animated style reads as opacity.
 */
import { useEffect } from "react";
import { StyleSheet } from "react-native";
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from "react-native-reanimated";
import { Picture } from "@/components/pictures/Picture";
import { FADE_MS, FadingPicture } from "@/components/pictures/FadingPicture";

type CanvasPictureProps = { inputImageId: string; shownImageId: string; isComparing: boolean };

/** The shown picture. Over a result waits the project's own picture, loaded, for the moment it is asked for. */
export function CanvasPicture({ inputImageId, shownImageId, isComparing }: CanvasPictureProps) {
  // At 0 the upper picture is invisible but still mounted, so comparing needs no new load. When
  // the shown picture is the input itself, the upper layer is left out.
  const compared = useSharedValue(0);
  useEffect(() => {
    compared.set(withTiming(isComparing ? 1 : 0, { duration: FADE_MS }));
  }, [isComparing, compared]);
  const inputStyle = useAnimatedStyle(() => ({ opacity: compared.get() }));

  return (
    <>
      <FadingPicture imageId={shownImageId} />
      {shownImageId !== inputImageId && (
        <Animated.View style={[StyleSheet.absoluteFill, inputStyle]}>
          <Picture source={inputImageId} contentFit="contain" style={StyleSheet.absoluteFill} />
        </Animated.View>
      )}
    </>
  );
}
