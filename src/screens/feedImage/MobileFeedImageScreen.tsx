// One renovation of the feed, beside the room as it was.
import { type RouteProp, useRoute } from "@react-navigation/native";
import { useState } from "react";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import { GestureDetector } from "react-native-gesture-handler";
import Animated, { FadeIn } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { BlurView } from "@/components/layout/BlurView";
import { Button } from "@/components/buttons/Button";
import { ComparisonSlider } from "@/components/pictures/ComparisonSlider";
import { IconButton } from "@/components/buttons/IconButton";
import { Picture } from "@/components/pictures/Picture";
import { useScreenDimensions } from "@/components/layout/useScreenDimensions";
import { shareImage } from "@/core/device/shareImage";
import { goBack } from "@/core/navigation";
import type { RouteParams } from "@/core/routes";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { checkIfAssetIsSaved } from "@/core/utils/checkIfAssetIsSaved";
import { chooseBoardFor } from "@/flows/chooseBoardFor";
import { selectBoards } from "@/store/board/boardSelectors";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { createStyles, view } from "@/theme/createStyles";
import { feedImageSize } from "./feedImageSize";
import { useDragToDismiss } from "./useDragToDismiss";

/**
 * Built once and shared by both bars, so they fade in together, 200 ms after the screen mounts.
 */
const barEntrance = FadeIn.delay(200);
/** Above the buttons, and between them and the system's bar. */
const barPadding = 16;
/**
 * 48 + 2 * 16 = 80. The pictures keep this much clear at the top and at the bottom, on top of the
 * system's insets.
 */
const barHeight = 48 + 2 * barPadding;

/**
 * The route gives the two images and their ratio, and the store tells whether the result is on a
 * board. Close and a long enough drag both leave through goBack.
 */
export function MobileFeedImageScreen() {
  const { imageAssetId, inputImageId, aspectRatio } =
    useRoute<RouteProp<RouteParams, "MobileFeedImageScreen">>().params;
  const dispatch = useAppDispatch();
  const insets = useSafeAreaInsets();
  const window = useScreenDimensions();
  // Worked out from the boards in the store, so the button's label changes once the image is on
  // one.
  const isSaved = useAppSelector((state) => checkIfAssetIsSaved(imageAssetId, selectBoards(state)));
  const [isSharing, setIsSharing] = useState(false);
  const { drag, dragStyle } = useDragToDismiss(goBack);

  // The blurred cover is up from the press until shareImage is done.
  async function onSharePress() {
    trackEvent("feed_image_share");
    setIsSharing(true);
    await shareImage(imageAssetId);
    setIsSharing(false);
  }

  // Saving is handed to chooseBoardFor. The button stays enabled when it says Saved, so the image
  // can be taken there again.
  function onSavePress() {
    trackEvent("feed_save_clicked");
    dispatch(chooseBoardFor(imageAssetId, "feed"));
  }

  // The same padding positions the pictures and is subtracted for their size, so the two must stay
  // in step. In a window of 390 by 844 with insets of 50 and 34, it is 130 above and 114 below,
  // which leaves 600. A ratio of 0.5 then gives 300 by 600, and 1.5 gives 390 by 260.
  const room = { paddingTop: insets.top + barHeight, paddingBottom: insets.bottom + barHeight };
  const size = feedImageSize(aspectRatio, {
    width: window.width,
    height: window.height - room.paddingTop - room.paddingBottom,
  });
  // Both pictures get one size, so that the same spot of the room lies under the divider in each.
  const side = (imageId?: string) => (
    <Picture source={imageId} size="original" transition={200} style={[styles.picture, size]} />
  );

  // The drag covers the whole screen, bars included, and its style moves all of it together. The
  // sharing cover comes last and is therefore drawn over the pictures and the buttons.
  return (
    <GestureDetector gesture={drag}>
      <Animated.View style={[styles.screen, dragStyle]}>
        <View style={[styles.centre, room]}>
          <ComparisonSlider
            before={side(inputImageId)}
            after={side(imageAssetId)}
            width={size.width}
            animateLeftToRightAndMiddle
          />
        </View>
        <Animated.View entering={barEntrance} style={[styles.topBar, { top: insets.top }]}>
          <IconButton
            icon="close-circle"
            label="Close"
            size={32}
            iconSize={32}
            color="black"
            onPress={goBack}
          />
        </Animated.View>
        <Animated.View
          entering={barEntrance}
          style={[styles.bottomBar, { paddingBottom: insets.bottom + barPadding }]}
        >
          <Button label="Share" variant="outline" onPress={() => void onSharePress()} style={styles.button} />
          <Button label={isSaved ? "Saved" : "Save"} onPress={onSavePress} style={styles.button} />
        </Animated.View>
        {isSharing && (
          <View style={styles.centre}>
            <BlurView intensity={10} />
            <ActivityIndicator size="large" accessibilityLabel="Sharing" />
          </View>
        )}
      </Animated.View>
    </GestureDetector>
  );
}

/**
 * The centre style fills the screen twice: for the pictures, with the room's padding added, and
 * for the sharing cover without it.
 */
const styles = createStyles((theme) => ({
  screen: view({ flex: 1, backgroundColor: "white" }),
  centre: view({ ...StyleSheet.absoluteFill, alignItems: "center", justifyContent: "center" }),
  picture: { alignSelf: "center" },
  topBar: view({ position: "absolute", left: 20, paddingTop: theme.spacing.base }),
  bottomBar: view({
    position: "absolute",
    left: 0,
    right: 0,
    bottom: 0,
    flexDirection: "row",
    justifyContent: "center",
    gap: theme.spacing.base,
    paddingTop: barPadding,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    backgroundColor: "white",
    boxShadow: "0px -2px 12px 0px rgba(16, 24, 40, 0.08)",
  }),
  button: view({ minWidth: 120, borderRadius: theme.borderRadius.full }),
}));
