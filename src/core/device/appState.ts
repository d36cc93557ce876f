// Reactions to the app leaving the screen and coming back.
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { AppState } from "react-native";

export const ApplicationState = { FOREGROUND: "foreground", BACKGROUND: "background" } as const;
export type ApplicationState = (typeof ApplicationState)[keyof typeof ApplicationState];

const known = (state: string | null | undefined) => state || "unknown";
const isAway = (state: string) => /unknown|inactive|background/.test(state);

/** Tells the latest `onChange` of every change of the app's state; a return counts only after the app had really left. */
export function useChangeAppState(onChange?: (state: ApplicationState) => void) {
  const [appState, setAppState] = useState(() => known(AppState.currentState));
  const last = useRef(appState);
  const report = useEffectEvent((state: ApplicationState) => onChange?.(state));
  useEffect(() => {
    const subscription = AppState.addEventListener("change", (state) => {
      const isReturn = isAway(last.current) && state === "active";
      last.current = known(state);
      setAppState(last.current);
      report(isReturn ? ApplicationState.FOREGROUND : ApplicationState.BACKGROUND);
    });
    return () => subscription.remove();
  }, []);
  return { appState };
}

const useReport = (wanted: ApplicationState, callback?: () => void) =>
  useChangeAppState((state) => {
    if (state === wanted) callback?.();
  });

export const useReturnToForeground = (callback?: () => void) =>
  void useReport(ApplicationState.FOREGROUND, callback);

export const useWentToBackground = (callback?: () => void) =>
  void useReport(ApplicationState.BACKGROUND, callback);

export function useInForeground() {
  const [isInForeground, setIsInForeground] = useState(AppState.currentState === "active");
  useChangeAppState((state) => setIsInForeground(state === ApplicationState.FOREGROUND));
  return isInForeground;
}

/** Runs it now, or when the app is next active; then answers whether it succeeded. */
export async function runInForeground<Result>(
  run: () => Result | Promise<Result>,
): Promise<Result | boolean> {
  if (AppState.currentState === "active") return run();
  await new Promise<void>((resolve) => {
    const subscription = AppState.addEventListener("change", (state) => {
      if (state !== "active") return;
      subscription.remove();
      resolve();
    });
  });
  try {
    await run();
    return true;
  } catch {
    return false;
  }
}
