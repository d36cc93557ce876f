import { useEffect, useState } from "react";

const perFrame = 2;

/** Climbs to `count` a little in each frame. A page arrives in the middle of a scroll, which all its tiles at once would hold up. */
export function useGradualCount(count: number) {
  const [reached, setReached] = useState(0);
  useEffect(() => {
    if (reached >= count) return;
    const frame = requestAnimationFrame(() => setReached(Math.min(reached + perFrame, count)));
    return () => cancelAnimationFrame(frame);
  }, [reached, count]);
  return reached;
}
