import { useEffect, useEffectEvent } from "react";
import { useOwnScreen } from "@/core/navigation";
import { announce } from "./index";

/** Has a screen reader say what comes by itself, for another `cause` anew, unless the user has left the screen. */
export function useAnnouncement(words: string | undefined, cause?: unknown) {
  const { isInFront } = useOwnScreen();
  const say = useEffectEvent(() => {
    if (words && isInFront()) announce(words);
  });
  useEffect(() => say(), [words, cause]);
}
