// A window that was closed keeps the focus until it has faded out, and then gives it back to its opener. Whatever wants
// the focus next has to wait for that.
import { useEffect } from "react";
import { Platform } from "react-native";

/** Android does not tell when a window has gone, and raises no keyboard before. */
const SETTLING_TIME = Platform.OS === "web" ? 0 : 200;

let leaving = 0;
const waiting: (() => void)[] = [];

/** Runs the task soon, and not before every window that is closing has gone. */
export function afterWindowsHaveLeft(task: () => void) {
  setTimeout(() => (leaving > 0 ? waiting.push(task) : task()), SETTLING_TIME);
}

/** For a window's content. */
export function useLeavingWindow(isLeaving: boolean) {
  useEffect(() => {
    if (!isLeaving) return;
    leaving += 1;
    return () => {
      leaving -= 1;
      waiting.splice(0).forEach(afterWindowsHaveLeft);
    };
  }, [isLeaving]);
}
