import { useEffect, useState } from "react";
import {
  getShouldShowVizoLiveMicHelper,
  getShouldShowVizoLiveRetakeHelper,
  setVizoLiveMicHelperShown,
  setVizoLiveRetakeHelperShown,
} from "@/core/device/flags";

type FirstRunHint = {
  isDue: () => Promise<boolean>;
  markShown: () => Promise<unknown>;
  opensAfter: number;
  /** Without it the hint waits for a touch. */
  closesAfter?: number;
};

export const micHint: FirstRunHint = {
  isDue: getShouldShowVizoLiveMicHelper,
  markShown: setVizoLiveMicHelperShown,
  opensAfter: 1000,
};

export const retakeHint: FirstRunHint = {
  isDue: getShouldShowVizoLiveRetakeHelper,
  markShown: setVizoLiveRetakeHelperShown,
  opensAfter: 2000,
  closesAfter: 3000,
};

/** A mark that cannot be read or written only means that the hint comes another time. */
const ignore = () => undefined;

export function useFirstRunHint({ isDue, markShown, opensAfter, closesAfter }: FirstRunHint) {
  const [state, setState] = useState<"waiting" | "open" | "closed">("waiting");

  useEffect(() => {
    if (state === "closed") return void markShown().catch(ignore);
    const open = (due: boolean) => setState((now) => (due && now === "waiting" ? "open" : now));
    const timer =
      state === "waiting"
        ? setTimeout(() => void isDue().then(open, ignore), opensAfter)
        : closesAfter && setTimeout(() => setState("closed"), closesAfter);
    return () => clearTimeout(timer);
  }, [state, isDue, markShown, opensAfter, closesAfter]);

  /** Closed before it has opened, it never does: the user has found the control. */
  return { isOpen: state === "open", close: () => setState("closed") };
}
