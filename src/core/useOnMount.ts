import { type EffectCallback, useEffect, useEffectEvent } from "react";

/** An effect that runs once, with the values of the first render, and is cleaned up when its owner goes. */
export function useOnMount(effect: EffectCallback) {
  const run = useEffectEvent(effect);
  useEffect(() => run(), []);
}
