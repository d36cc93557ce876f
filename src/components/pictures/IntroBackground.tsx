// The intro video behind the sign-in and name screens, blurred while something over it needs reading.
import { useIsFocused } from "@react-navigation/native";
import { StatusBar } from "expo-status-bar";
import { StyleSheet, View } from "react-native";
import { videoAssets } from "@/assets/videos";
import { BlurView } from "@/components/layout/BlurView";
import { VideoPlayer } from "./VideoPlayer";
import { VideoShade } from "./VideoShade";

/**
 * Later children lie over earlier ones, so the shade covers the blur as well as the video, and the
 * blur never hides the shade.
 */
export function IntroBackground({ isBlurred }: { isBlurred: boolean }) {
  // A navigator can keep a covered screen mounted. Without this check its light status bar would
  // still be asked for there.
  const isFocused = useIsFocused();
  return (
    <View style={StyleSheet.absoluteFill} aria-hidden>
      <VideoPlayer
        source={videoAssets.AppIntro}
        resizeMode="cover"
        fullScreen
        shouldPlay
        isMuted
        volume={0}
      />
      {isBlurred && <BlurView />}
      <VideoShade />
      {isFocused && <StatusBar style="light" />}
    </View>
  );
}
