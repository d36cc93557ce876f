import { useEffect, useState } from "react";

/** The first tiles come together; each later one brings a full-size picture, and gets a few frames to itself. */
const atOnce = 6;
const pauseMs = 60;

/** Climbs to `count` one by one. A page arrives in the middle of a scroll, which all its tiles at once would hold up. */
export function useGradualCount(count: number) {
  const [reached, setReached] = useState(0);
  useEffect(() => {
    if (reached >= count) return;
    const timer = setTimeout(() => setReached(Math.min(Math.max(reached + 1, atOnce), count)), pauseMs);
    return () => clearTimeout(timer);
  }, [reached, count]);
  return reached;
}
