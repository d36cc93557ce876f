import { useEffect, useRef } from "react";
import { navigationRef, resetTo } from "@/core/navigation";
import { useAppSelector } from "@/store/hooks";
import { selectUserId } from "@/store/session/sessionSelectors";
import { workspaceScreens } from "./screenGroups";

/** The open project leaves with its account, and so do the screens that showed it, wherever they lie in the stack. */
export function useCloseProjectScreens() {
  const userId = useAppSelector(selectUserId);
  const shownFor = useRef(userId);
  useEffect(() => {
    const state = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
    if (shownFor.current === userId || !state) return;
    shownFor.current = userId;
    const routes = state.routes.filter(({ name }) => !workspaceScreens.some((entry) => entry.name === name));
    if (routes.length === 0) resetTo({ name: "BottomTabNavigator" });
    else if (routes.length < state.routes.length)
      navigationRef.resetRoot({ ...state, routes, index: routes.length - 1 });
  }, [userId]);
}
