// The browser's player. The light build draws everything the documents use, ships whole with the app and is
// loaded with the first animation that comes into sight. Out of sight an animation stands still.
import type { AnimationItem } from "lottie-web";
import { useEffect, useRef } from "react";
import { View } from "react-native";
import { useReducedMotion } from "react-native-reanimated";
import { STILL_MOMENT } from "./stillMoment";
import type { AnimationViewProps } from "./types";

export function AnimationView({
  source,
  speed = 1,
  loop = true,
  autoPlay = true,
  style,
}: AnimationViewProps) {
  const view = useRef<View>(null);
  const player = useRef<AnimationItem | null>(null);
  const latestSpeed = useRef(speed);
  const still = useReducedMotion();

  useEffect(() => {
    latestSpeed.current = speed;
    player.current?.setSpeed(speed);
  }, [speed]);

  useEffect(() => {
    const box = view.current as unknown as HTMLElement;
    const plays = autoPlay && !still;
    let loading: Promise<void> | undefined;
    let isInSight = false;
    let isGone = false;

    const load = async () => {
      const { default: lottie } = await import("lottie-web/build/player/lottie_light");
      if (isGone) return;
      const item = lottie.loadAnimation({
        container: box,
        renderer: "svg",
        loop,
        autoplay: plays && isInSight,
        // The player writes into the document it is given.
        animationData: structuredClone(source),
      });
      item.setSpeed(latestSpeed.current);
      if (still) item.goToAndStop(item.totalFrames * STILL_MOMENT, true);
      player.current = item;
    };

    const sight = new IntersectionObserver((entries) => {
      isInSight = entries.at(-1)!.isIntersecting;
      if (isInSight) loading ??= load();
      if (plays) player.current?.[isInSight ? "play" : "pause"]();
    });
    sight.observe(box);
    return () => {
      isGone = true;
      sight.disconnect();
      player.current?.destroy();
      player.current = null;
    };
  }, [source, loop, autoPlay, still]);

  return <View ref={view} aria-hidden style={style} />;
}
