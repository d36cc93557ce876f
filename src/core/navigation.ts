// Navigation for code outside screens, and the few moves that a plain `navigate` gets wrong. Before the container
// is ready every one of them does nothing.
import { use, useEffect, useEffectEvent, useRef, useSyncExternalStore } from "react";
import {
  CommonActions,
  NavigationContext,
  StackActions,
  createNavigationContainerRef,
  useNavigation,
} from "@react-navigation/native";
import type { RouteName, RouteParams, TabName } from "@/core/routes";

export const navigationRef = createNavigationContainerRef<RouteParams>();

type Params<Name extends RouteName> = undefined extends RouteParams[Name]
  ? [params?: RouteParams[Name]]
  : [params: RouteParams[Name]];

/** Opens a screen on top of the shown one. */
export function navigate<Name extends RouteName>(name: Name, ...[params]: Params<Name>) {
  if (navigationRef.isReady()) navigationRef.dispatch(CommonActions.navigate(name, params));
}

export function goBack() {
  if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.goBack();
}

/** Puts a screen in the place of the shown one. */
export function replace<Name extends RouteName>(name: Name, ...[params]: Params<Name>) {
  if (navigationRef.isReady()) navigationRef.dispatch(StackActions.replace(name, params));
}

/** Goes back to a screen that is in the stack already, or opens it. */
export function returnTo<Name extends RouteName>(name: Name, ...[params]: Params<Name>) {
  if (navigationRef.isReady()) navigationRef.dispatch(CommonActions.navigate(name, params, { pop: true }));
}

/** Brings the tabs forward on one of them, whatever lies above. */
export function openTab<Name extends TabName>(tab: Name, params?: RouteParams[Name]) {
  returnTo("BottomTabNavigator", { screen: tab, params });
}

/** With the `key` of a screen that is in the stack, that screen stays mounted. */
export type ResetRoute = {
  [Name in RouteName]: { name: Name; key?: string; params?: RouteParams[Name] };
}[RouteName];

/** Replaces the whole stack; the last of the routes is shown. */
export function resetTo(...stack: ResetRoute[]) {
  if (navigationRef.isReady())
    navigationRef.dispatch(CommonActions.reset({ index: stack.length - 1, routes: stack }));
}

const stack = () => (navigationRef.isReady() ? navigationRef.getRootState() : undefined);

/** Whether a screen is open, be it beneath others. */
export const isInStack = (name: RouteName) => Boolean(stack()?.routes.some((route) => route.name === name));

/**
 * Closes the screens of these names wherever they lie in the stack; the others stay mounted. The lowest screen of the
 * stack gives its place to the tabs. None of them asks its user first (`useLeaveQuestion`).
 */
export function closeScreens(names: readonly string[]) {
  const { key: target, routes: open = [] } = stack() ?? {};
  const routes: { name: string; key?: string }[] = open.filter(({ name }) => !names.includes(name));
  if (routes.length === open.length) return;
  const tabs = "BottomTabNavigator";
  if (routes[0] !== open[0] && routes[0]?.name !== tabs) routes.unshift({ name: tabs });
  const action = { ...CommonActions.reset({ routes }), target, isForced: true };
  navigationRef.dispatch(action);
}

/** The shown screen, of which the stack may hold several by the same name. */
export const shownScreenKey = () =>
  navigationRef.isReady() ? navigationRef.getCurrentRoute()?.key : undefined;

/** Call it before a wait: what it returns tells afterwards whether the user is on the same screen. */
export function noteShownScreen() {
  const noted = shownScreenKey();
  return () => shownScreenKey() === noted;
}

/**
 * The moves that a screen makes by itself, after an answer or a pause. Each happens only while `isInFront` says so: what
 * the user has gone on to stays, and a screen closes once.
 */
const ownMoves = (isInFront: () => boolean, leave = goBack) => ({
  isInFront,
  close: () => isInFront() && leave(),
  replace: <Name extends RouteName>(name: Name, ...params: Params<Name>) =>
    isInFront() && replace(name, ...params),
});

/** For what a press begins: call it before the first wait. */
export const shownScreen = () => ownMoves(noteShownScreen());

/** For the calling screen, or what is drawn in it. */
export function useOwnScreen() {
  const navigation = useNavigation();
  return ownMoves(
    () => navigation.isFocused(),
    () => navigation.canGoBack() && navigation.goBack(),
  );
}

const watchScreens = (onChange: () => void) => navigationRef.addListener("state", onChange);

/** Draws again when another screen comes to the front. */
export const useShownScreenKey = () => useSyncExternalStore(watchScreens, shownScreenKey);

/** Whether the screen that the calling component stands on is in front. What the root draws always is. */
export function useIsInFront() {
  const navigation = use(NavigationContext);
  return useSyncExternalStore(watchScreens, () => navigation?.isFocused() ?? true);
}

/**
 * For what is not drawn in the screen that it belongs to: it closes when another one comes to the front. The answer closes
 * the screen itself.
 */
export function useCloseWithScreen(isOpen: boolean, close: () => void) {
  const screen = useRef<ReturnType<typeof shownScreen>>(undefined);
  const onLeave = useEffectEvent(close);
  useEffect(() => {
    if (!isOpen) return;
    const { isInFront } = (screen.current = shownScreen());
    return navigationRef.addListener("state", () => isInFront() || onLeave());
  }, [isOpen]);
  return () => screen.current?.close();
}

/** For what a link asks while the app is still starting: runs now, or as soon as there are screens and an account. */
export function whenNavigationReady(go: () => void) {
  if (navigationRef.isReady()) return go();
  const stop = navigationRef.addListener("ready", () => {
    stop();
    go();
  });
}
