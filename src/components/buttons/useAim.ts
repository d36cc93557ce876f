// A press belongs to what it was aimed at. By the second tap of a double tap the first may have brought up another
// screen or dialog, or uncovered what lay beneath: that tap does nothing there. Nor does it on a control that leads on,
// which may stand for the next page by then. Quick presses on anything else that has stayed in front all count.
import { useEffect, useState } from "react";
import type { GestureResponderEvent, HostInstance } from "react-native";
import { shownScreenKey } from "@/core/navigation";

/** From one release to the next, in milliseconds. Nobody reads what has just appeared, and presses it, sooner. */
const SECOND_TAP_TIME = 450;
/** How far apart the two taps of a finger fall, in points. */
const SECOND_TAP_REACH = 48;

/** `leadsOn` tells that it leads to another page, on which it may stand too. */
type Control = { tapsBefore: number; leadsOn: boolean };
type Tap = {
  time: number;
  x: number;
  y: number;
  screen?: string;
  uncovered: number;
  count: number;
  control?: Control;
};

let uncovered = 0;
let pressed: HostInstance | null = null;

/** The control that was pressed last, on a phone. */
export const lastPressed = () => pressed;
/** The latest that counted. */
let last: Tap = { time: -Infinity, x: 0, y: 0, uncovered, count: 0 };

/** For what lies over a screen while `isShown`: when it goes, that screen is in front again. */
export const useUncovering = (isShown: boolean) =>
  useEffect(() => (isShown ? () => void uncovered++ : undefined), [isShown]);

/** Only a phone says in the touch itself when it was: its handler may run much later. */
const timeOf = ({ nativeEvent, timeStamp }: GestureResponderEvent) => nativeEvent.timestamp ?? timeStamp;

function isMeant(event: GestureResponderEvent, control: Control) {
  // A browser hands on a key's press on a menu's entry, a tab or the like without one. It is no tap.
  if (!event.nativeEvent) return true;
  const { pageX: x, pageY: y } = event.nativeEvent;
  const count = last.count + 1;
  const tap: Tap = { time: timeOf(event), x, y, screen: shownScreenKey(), uncovered, count, control };
  const isSecond =
    tap.time - last.time < SECOND_TAP_TIME && Math.hypot(x - last.x, y - last.y) < SECOND_TAP_REACH;
  const isNew =
    control.tapsBefore === last.count || tap.screen !== last.screen || uncovered !== last.uncovered;
  if (isSecond && (isNew || (control.leadsOn && control === last.control))) return false;
  last = tap;
  pressed = event.currentTarget;
  return true;
}

/** For a control: tells of each press whether it was meant. */
export function useAim(leadsOn = false) {
  const [control] = useState((): Control => ({ tapsBefore: last.count, leadsOn }));
  return (event: GestureResponderEvent) => isMeant(event, control);
}
