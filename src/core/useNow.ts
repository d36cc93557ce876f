import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useState } from "react";
import { useReturnToForeground } from "./device/appState";

/**
 * The time at which the user last came to the screen. A render must not read the clock itself: the React Compiler keeps
 * the answer for as long as nothing else changes. One is enough for a list, which hands it on to its rows.
 */
export function useNow() {
  const [now, setNow] = useState(Date.now);
  const look = useCallback(() => {
    const time = Date.now();
    // The first look follows the first render at once, and needs no second one.
    setNow((last) => (Math.abs(time - last) < 1000 ? last : time));
  }, []);
  useFocusEffect(look);
  useReturnToForeground(look);
  return now;
}
