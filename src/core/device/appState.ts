// Reactions to the app leaving the screen and coming back.
import { type DependencyList, useEffect, useRef, useState } from "react";
import { AppState } from "react-native";

export const ApplicationState = { FOREGROUND: "foreground", BACKGROUND: "background" } as const;
export type ApplicationState = (typeof ApplicationState)[keyof typeof ApplicationState];

const known = (state: string | null | undefined) => state || "unknown";
const isAway = (state: string) => /unknown|inactive|background/.test(state);

/** Reports every change of the app's state; a return counts only after the app had really left. */
export function useChangeAppState(onChange?: (state: ApplicationState) => void, deps: DependencyList = []) {
  const [appState, setAppState] = useState(() => known(AppState.currentState));
  const last = useRef(appState);
  useEffect(() => {
    const subscription = AppState.addEventListener("change", (state) => {
      const isReturn = isAway(last.current) && state === "active";
      last.current = known(state);
      setAppState(last.current);
      onChange?.(isReturn ? ApplicationState.FOREGROUND : ApplicationState.BACKGROUND);
    });
    return () => subscription.remove();
    // eslint-disable-next-line react-hooks/exhaustive-deps -- the caller names what its callback depends on
  }, [onChange, ...deps]);
  return { appState };
}

const useReport = (wanted: ApplicationState, callback?: () => void, deps?: DependencyList) =>
  useChangeAppState((state) => {
    if (state === wanted) callback?.();
  }, deps);

export const useReturnToForeground = (callback?: () => void, deps?: DependencyList) =>
  void useReport(ApplicationState.FOREGROUND, callback, deps);

export const useWentToBackground = (callback?: () => void, deps?: DependencyList) =>
  void useReport(ApplicationState.BACKGROUND, callback, deps);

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
