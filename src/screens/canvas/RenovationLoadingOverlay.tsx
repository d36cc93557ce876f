// Says that something is being worked on: a render over the picture, or a picture on its way to become a project. Touches
// pass through it, so the picture beneath can still be moved.
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import Animated, {
  FadeIn,
  FadeOut,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from "react-native-reanimated";
import { Animations } from "@/animations/animations";
import { AnimationView } from "@/animations/AnimationView";
import { iconAssets } from "@/assets/icons";
import { BlurView } from "@/components/layout/BlurView";
import { Picture } from "@/components/pictures/Picture";
import { imageUrl } from "@/core/utils/imageUrl";
import { useAppSelector } from "@/store/hooks";
import {
  selectWorkspaceImageAnalyzerLoading,
  selectWorkspaceOperationLoading,
} from "@/store/workspace/progressSelectors";
import { selectAssetFromSteps, selectUserAssetIdFromSteps } from "@/store/workspace/stepSelectors";
import { createStyles, image, view } from "@/theme/createStyles";
import { pictureToBlur } from "./picture/pictureToBlur";
import { RotatingTexts } from "./RotatingTexts";

/**
 * Both lists live outside the component so that they keep one identity across renders.
 * RotatingTexts compares its list by reference and starts over when it changes, so an array built
 * during render would send it back to the first line each time.
 */
const renderTexts = [
  "Analyzing your space...",
  "Parsing your request...",
  "Comparing options...",
  "Working on it...",
  "Applying your edit...",
];
const uploadTexts = [
  "Analyzing your space...",
  "Understanding layout...",
  "Identifying components...",
  "Almost done...",
];

/**
 * The two flags can be on together. The animation and the texts then follow the render, while the
 * blurred picture still follows the upload. With both off, nothing is mounted.
 */
export function RenovationLoadingOverlay() {
  const isRendering = useAppSelector(selectWorkspaceOperationLoading);
  const isUploading = useAppSelector(selectWorkspaceImageAnalyzerLoading);
  // The asset's own address is preferred, and the address made from the stored id is only the
  // fallback. When neither is there, uploadedUri is falsy and the overlay shows without a picture.
  const asset = useAppSelector(selectAssetFromSteps);
  const storedId = useAppSelector(selectUserAssetIdFromSteps);
  // Of somebody else's picture, such as one of the forum, only the id is known.
  const uploadedUri = asset?.uri ?? (storedId && imageUrl(storedId, "public"));
  // This return has to stay below the selectors, since hooks must run in the same order on each
  // render.
  if (!isRendering && !isUploading) return null;

  return (
    <Animated.View
      entering={FadeIn}
      exiting={FadeOut.duration(1100)}
      pointerEvents="none"
      style={styles.layer}
    >
      <BlurView aria-hidden intensity={25} tint="dark" blurTarget={pictureToBlur} />
      {isUploading && uploadedUri && (
        <Picture source={uploadedUri} contentFit="cover" blurRadius={1} style={styles.picture} />
      )}
      {isRendering && <PulsingIcon />}
      <AnimationView
        source={isRendering ? Animations.AiLoading : Animations.FullScan}
        style={styles.animation}
      />
      <View style={styles.texts}>
        <RotatingTexts texts={isRendering ? renderTexts : uploadTexts} />
      </View>
    </Animated.View>
  );
}

/**
 * Mounted only while a render runs, so its endless animations begin with the render and go away
 * with it.
 */
function PulsingIcon() {
  // Each value starts at one end of its swing, because the repeat runs from the starting value to
  // the target and back.
  const scale = useSharedValue(1.05);
  const rise = useSharedValue(-3);
  useEffect(() => {
    // A count of -1 repeats without end, and true plays every second run backwards. One swing in
    // size takes 1200 ms and one in height 600 ms, so the icon goes up and down twice for each
    // time it shrinks and grows.
    scale.set(withRepeat(withTiming(0.95, { duration: 1200 }), -1, true));
    rise.set(withRepeat(withTiming(3, { duration: 600 }), -1, true));
  }, [scale, rise]);
  // Moving comes before scaling, so the 3 points of travel are not themselves scaled.
  const style = useAnimatedStyle(() => ({
    transform: [{ translateY: rise.get() }, { scale: scale.get() }],
  }));
  return (
    <Animated.View style={[styles.iconPlace, style]}>
      <Picture source={iconAssets.NewIcon} style={styles.icon} />
    </Animated.View>
  );
}

/**
 * The places at the bottom are measured against each other: the icon starts at 20 and is 30 high,
 * so it ends at 50, and the texts begin at 70. A taller icon would use up the 20 points between
 * them.
 */
const styles = createStyles((theme) => ({
  layer: view({
    ...StyleSheet.absoluteFill,
    zIndex: 50,
    alignItems: "center",
    justifyContent: "center",
    overflow: "hidden",
    borderRadius: theme.borderRadius.lg,
  }),
  picture: image({ position: "absolute", width: "95%", height: "63%", borderRadius: theme.borderRadius.xl }),
  animation: view({ width: "50%", height: "50%", opacity: 0.8 }),
  iconPlace: view({ position: "absolute", bottom: 20 }),
  icon: image({ width: 30, height: 30 }),
  texts: view({ position: "absolute", bottom: 70, width: "100%" }),
}));
