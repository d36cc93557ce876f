// The middle of the screen: the photo in its ring of bubbles, or the results.
import { useState } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import Animated, { useAnimatedStyle } from "react-native-reanimated";
import { Animations } from "@/animations/animations";
import { AnimationView } from "@/animations/AnimationView";
import { AnimatedPresence } from "@/components/motion/AnimatedPresence";
import { Text } from "@/components/text/Text";
import { removeBubbleFromWorkspace, setBubbleControl } from "@/store/bubble/bubbleActions";
import {
  selectBubbleImageUploadLoading,
  selectBubbles,
  selectHideBubbleView,
  selectTapOnImage,
} from "@/store/bubble/bubbleSelectors";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { createStyles, text, view } from "@/theme/createStyles";
import { fadeIn, springy, useDrift } from "../motion";
import { OutputImagesV2 } from "../results/OutputImagesV2";
import { ImagePreview } from "./ImagePreview";
import { SmallBubble } from "./SmallBubble";
import { type RingMotion, useRingMotion } from "./useRingMotion";

export function Body() {
  const { height } = useWindowDimensions();
  const showsResults = useAppSelector(selectHideBubbleView);
  const isFullView = useAppSelector(selectTapOnImage);
  const [room, setRoom] = useState(height);
  const ring = useRingMotion(room);
  return (
    <View onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.height)} style={styles.body}>
      {showsResults ? (
        <AnimatedPresence
          visible
          initial={{ opacity: 0, translateY: 25 }}
          animate={springy(800)}
          style={[styles.results, !isFullView && { maxHeight: height - 84 }]}
        >
          <OutputImagesV2 />
        </AnimatedPresence>
      ) : (
        <Ring ring={ring} />
      )}
    </View>
  );
}

function Ring({ ring }: { ring: RingMotion }) {
  const dispatch = useAppDispatch();
  const bubbles = useAppSelector(selectBubbles);
  const isUploading = useAppSelector(selectBubbleImageUploadLoading);
  const { lift, scale, centreScale } = ring;
  const { driftX, driftY } = useDrift(7);
  const centre = useAnimatedStyle(() => ({
    transform: [{ translateY: lift.get() }, { scale: scale.get() * centreScale }],
  }));
  const drift = useAnimatedStyle(() => ({
    transform: [{ translateX: driftX.get() }, { translateY: driftY.get() }],
  }));

  function onBubblePress(index: number) {
    const bubble = bubbles.find((one) => one.index === index);
    if (bubble?.bubbleType === "style" && bubble.status === "empty") dispatch(setBubbleControl("styles"));
    else if (bubble?.bubbleType === "renovation_level") dispatch(setBubbleControl("renovationLevel"));
    else if (bubble?.status === "filled") dispatch(removeBubbleFromWorkspace(index));
  }

  return (
    <>
      <Animated.View style={[styles.centre, centre]}>
        <AnimatedPresence
          visible
          initial={{ opacity: 0, scale: 0, rotate: "290deg" }}
          animate={springy(600)}
          style={StyleSheet.absoluteFill}
        >
          <AnimationView source={Animations.CenterBubble} speed={isUploading ? 10 : 4} style={styles.blob} />
        </AnimatedPresence>
        {isUploading ? (
          <Text style={styles.connecting}>Connecting...</Text>
        ) : (
          <AnimatedPresence {...fadeIn(700)}>
            <Animated.View style={drift}>
              <ImagePreview />
            </Animated.View>
          </AnimatedPresence>
        )}
      </Animated.View>
      {bubbles.map((bubble, position) => (
        <SmallBubble key={position} bubble={bubble} ring={ring} onPress={() => onBubblePress(bubble.index)} />
      ))}
    </>
  );
}

const styles = createStyles(({ fontFamily }) => ({
  body: view({ flex: 1, justifyContent: "center", overflow: "hidden" }),
  results: view({ flex: 1 }),
  centre: view({
    width: 250,
    height: 250,
    alignSelf: "center",
    alignItems: "center",
    justifyContent: "center",
  }),
  blob: view({ width: 250, height: 250 }),
  connecting: text({ fontSize: 11, fontFamily: fontFamily.bold, color: "black" }),
}));
