/*
 * Draws a strip that offers a sharper version of the render in view and turns into a progress line
 * while that version is made. Two things decide whether it shows: the render must not be upscaled
 * yet, and either the first delay has passed or several renders wait. A tap reads the store,
 * reports the event and dispatches the thunk. The loading flag in the store then swaps the offer
 * for the processing messages and disables the button.
 */
import { useState } from "react";
import { View } from "react-native";
import { Animations } from "@/animations/animations";
import { AnimationView } from "@/animations/AnimationView";
import { Button } from "@/components/buttons/Button";
import { BlurView } from "@/components/layout/BlurView";
import { AnimatedPresence } from "@/components/motion/AnimatedPresence";
import { Text } from "@/components/text/Text";
import { animateNextLayout } from "@/core/device/animateNextLayout";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useManagedTimeouts } from "@/core/useManagedTimeouts";
import { useOnMount } from "@/core/useOnMount";
import { selectShownOutput } from "@/flows/workspace/renovation/renovationSelectors";
import { useAppDispatch, useAppSelector, useAppStore } from "@/store/hooks";
import { getHighResolutionAsyncThunk } from "@/store/workspace/outputThunks";
import { selectWorkspaceFullScreenLoading } from "@/store/workspace/progressSelectors";
import {
  selectTempOutputsToConfirm,
  selectWorkspaceRenovationGridOutput,
} from "@/store/workspace/projectSelectors";
import { createStyles, text, view } from "@/theme/createStyles";
import { AnimatedProcessingMessages } from "./AnimatedProcessingMessages";

/** The first render gets a moment to itself. */
const FIRST_DELAY = 3500;

/** Offers the full quality of the render in view, for as long as renders wait. */
export function FullQualityBanner() {
  const dispatch = useAppDispatch();
  const { getState } = useAppStore();
  // With no render in view this is undefined, which counts as not upscaled.
  const isUpscaled = useAppSelector((state) => selectShownOutput(state)?.is_upscaled);
  // Two or more renders bring the strip up at once; a single one waits out the 3500 ms.
  const isOneOfMany = useAppSelector((state) => selectTempOutputsToConfirm(state).length > 1);
  const isUpscaling = useAppSelector(selectWorkspaceFullScreenLoading);
  // It goes to true once and stays so until the component unmounts, so later renders don't wait
  // again.
  const [hasWaited, setHasWaited] = useState(false);
  const { scheduleTimeout } = useManagedTimeouts();
  useOnMount(() => void scheduleTimeout(() => setHasWaited(true), FIRST_DELAY));

  const viewFullQuality = () => {
    // The flag is read from the store at the moment of the tap, because `isUpscaling` is only as
    // new as the last draw. A second tap before the next draw would otherwise start another
    // request.
    if (selectWorkspaceFullScreenLoading(getState())) return;
    const imageId = selectWorkspaceRenovationGridOutput(getState());
    trackEvent("view_full_quality", { imageId });
    // This has to come before the dispatch, whose loading flag changes what the strip holds and so
    // its layout.
    animateNextLayout();
    void dispatch(getHighResolutionAsyncThunk({ imageId }));
  };

  return (
    <AnimatedPresence
      visible={!isUpscaled && (hasWaited || isOneOfMany)}
      initial={{ opacity: 0 }}
      style={styles.banner}
    >
      <BlurView intensity={90} />
      <View style={styles.content}>
        {!isUpscaling && <AnimationView source={Animations.ArrowsUp} speed={2} style={styles.arrows} />}
        <View style={styles.words}>
          <AnimatedProcessingMessages isVisible={isUpscaling} />
          {!isUpscaling && (
            <Text style={styles.offer}>
              You are currently viewing the preview of the renovation, tap to view full Quality.
            </Text>
          )}
        </View>
        <Button
          label={isUpscaling ? "Processing.." : "View Full Quality"}
          size="sm"
          disabled={isUpscaling}
          onPress={viewFullQuality}
          style={styles.button}
        />
      </View>
    </AnimatedPresence>
  );
}

const styles = createStyles(({ spacing }) => ({
  // With the row of dots it stands 47 under the picture.
  banner: view({ width: "98%", marginTop: 19, borderRadius: 10, overflow: "hidden" }),
  content: view({
    flexDirection: "row",
    alignItems: "center",
    gap: spacing.sm,
    minHeight: 56,
    paddingHorizontal: 10,
    paddingVertical: 6,
    backgroundColor: "rgba(20, 20, 24, 0.8)",
  }),
  arrows: view({ width: 32, height: 40 }),
  words: view({ flex: 1 }),
  offer: text({ fontSize: 11, lineHeight: 14, color: "white" }),
  button: view({ paddingHorizontal: 10 }),
}));
