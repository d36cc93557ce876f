import { useEffect, useRef } from "react";
import { closeScreens, navigationRef } from "@/core/navigation";
import { useAppSelector } from "@/store/hooks";
import { selectUserId } from "@/store/session/sessionSelectors";
import { workspaceScreens } from "./screenGroups";

/** The open project leaves with its account, and so do the screens that showed it, wherever they lie in the stack. */
export function useCloseProjectScreens() {
  const userId = useAppSelector(selectUserId);
  const shownFor = useRef(userId);
  useEffect(() => {
    if (shownFor.current === userId || !navigationRef.isReady()) return;
    shownFor.current = userId;
    closeScreens(workspaceScreens.map(({ name }) => name));
  }, [userId]);
}
