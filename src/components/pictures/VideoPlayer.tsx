// The one video component: the app's own clips and remote ones. A reference to it is the platform's player, which takes
// play and pause directly.
import {
  useVideoPlayer,
  type VideoPlayer as Player,
  type VideoSource,
  VideoView,
  type VideoViewProps,
} from "expo-video";
import { memo, type Ref, useEffect, useImperativeHandle } from "react";
import { Platform } from "react-native";

type VideoPlayerProps = Omit<VideoViewProps, "player" | "contentFit" | "ref"> & {
  ref?: Ref<Player>;
  source: VideoSource;
  fullScreen?: boolean;
  loop?: boolean;
  shouldPlay?: boolean;
  /** 0 to 1. */
  volume?: number;
  isMuted?: boolean;
  playbackRate?: number;
  resizeMode?: VideoViewProps["contentFit"];
  onPlaybackStatusUpdate?: (update: { isLoaded: boolean; status: Player["status"] }) => void;
};

/** In a browser nobody hears of a refused `play()`, which would end as an unhandled rejection; the status tells of it. */
function quietenPlay(view: VideoView | null) {
  const video: { play?: () => Promise<void> } | null | undefined = view?.nativeRef.current;
  const play = video?.play?.bind(video);
  if (video && play) video.play = () => play().catch(() => undefined);
}

export const VideoPlayer = memo(function VideoPlayer({
  ref,
  source,
  fullScreen,
  loop = false,
  shouldPlay = false,
  volume = 1,
  isMuted = false,
  playbackRate = 1,
  resizeMode = "contain",
  nativeControls = false,
  onPlaybackStatusUpdate,
  style,
  ...props
}: VideoPlayerProps) {
  const settings = { loop, volume, muted: isMuted, playbackRate };
  const player = useVideoPlayer(source, (created) => {
    Object.assign(created, settings);
    if (shouldPlay) created.play();
  });
  useImperativeHandle(ref, () => player, [player]);

  useEffect(() => {
    Object.assign(player, { loop, volume, muted: isMuted, playbackRate });
  }, [player, loop, volume, isMuted, playbackRate]);

  useEffect(() => {
    if (shouldPlay) player.play();
    else player.pause();
  }, [player, shouldPlay]);

  useEffect(() => {
    if (!onPlaybackStatusUpdate) return;
    const listener = player.addListener("statusChange", ({ status }) =>
      onPlaybackStatusUpdate({ isLoaded: status === "readyToPlay", status }),
    );
    return () => listener.remove();
  }, [player, onPlaybackStatusUpdate]);

  return (
    <VideoView
      ref={Platform.OS === "web" ? quietenPlay : undefined}
      player={player}
      contentFit={resizeMode}
      nativeControls={nativeControls}
      surfaceType="textureView"
      {...props}
      style={[fullScreen && { width: "100%", height: "100%" }, style]}
    />
  );
});
