import { navigationRef } from "@/core/navigation";
import { useOnMount } from "@/core/useOnMount";
import { useAppDispatch } from "@/store/hooks";
import { setWorkspaceCollection } from "@/store/workspace/workspaceActions";

/** The project goes with the screen, unless a canvas has taken the screen's place: the open project is then its own. */
export function useCloseProjectOnLeave() {
  const dispatch = useAppDispatch();
  useOnMount(() => () => {
    const isReplaced = navigationRef.current?.getCurrentRoute()?.name === "MobileWorkspaceScreen";
    if (!isReplaced) dispatch(setWorkspaceCollection(undefined));
  });
}
