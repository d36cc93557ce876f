// Android's back gesture begins at the screen's edge, and so may a stroke. The system then takes the finger away, and the
// back that follows only ends the stroke. The next one is meant for the tool.
import { BackHandler, type NativeEventSubscription } from "react-native";

/** A second gesture within this time is no stroke. */
const MEANT_MS = 3000;

let waiting: NativeEventSubscription | undefined;
let endedAt = -Infinity;

/** The system has taken the finger that drew. */
export function loseStroke() {
  if (Date.now() - endedAt > MEANT_MS)
    waiting ??= BackHandler.addEventListener("hardwareBackPress", endTakenStroke);
}

/** Whether this back has ended a stroke, and must close nothing. */
export function endTakenStroke() {
  const isTaken = waiting !== undefined;
  waiting?.remove();
  waiting = undefined;
  if (isTaken) endedAt = Date.now();
  return isTaken;
}
