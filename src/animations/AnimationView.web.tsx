// The browser's player. The light build draws everything the documents use, ships whole with the app and is
// loaded with the first animation that shows.
import type { AnimationItem } from "lottie-web";
import { useEffect, useRef } from "react";
import { View } from "react-native";
import { useReducedMotion } from "react-native-reanimated";
import type { AnimationViewProps } from "./types";

export function AnimationView({
  source,
  speed = 1,
  loop = true,
  autoPlay = true,
  style,
}: AnimationViewProps) {
  const box = useRef<View>(null);
  const player = useRef<AnimationItem | null>(null);
  const latestSpeed = useRef(speed);
  const still = useReducedMotion();

  useEffect(() => {
    latestSpeed.current = speed;
    player.current?.setSpeed(speed);
  }, [speed]);

  useEffect(() => {
    let gone = false;
    void import("lottie-web/build/player/lottie_light").then(({ default: lottie }) => {
      if (gone || !box.current) return;
      const item = lottie.loadAnimation({
        container: box.current as unknown as HTMLElement,
        renderer: "svg",
        loop,
        autoplay: autoPlay && !still,
        // The player writes into the document it is given.
        animationData: structuredClone(source),
      });
      item.setSpeed(latestSpeed.current);
      // Some loops begin or end empty, so the still picture is taken from the middle.
      if (still) item.goToAndStop(item.totalFrames / 2, true);
      player.current = item;
    });
    return () => {
      gone = true;
      player.current?.destroy();
      player.current = null;
    };
  }, [source, loop, autoPlay, still]);

  return <View ref={box} aria-hidden style={style} />;
}
