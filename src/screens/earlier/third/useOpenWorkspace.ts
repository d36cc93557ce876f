// Keeps the open project current while the screen stands, and closes it when the screen goes.
import { useEffect } from "react";
import { useProjectJobs } from "@/flows/workspace/renovation/useProjectJobs";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import type { RootState } from "@/store/rootState";
import { syncCollectionAsyncThunk } from "@/store/workspace/projectThunks";
import { useCloseProjectOnLeave } from "../shared/useCloseProjectOnLeave";
import { usePreservedObjects } from "./usePreservedObjects";

/** The dialog of all photos deletes from the bubble state's copy of the project alone. */
function selectUnseenChange({ bubble, workspace }: RootState) {
  const changedAt = bubble.project?.updated_at ?? "";
  return Date.parse(changedAt) > Date.parse(workspace.project?.updated_at ?? "") ? changedAt : undefined;
}

export function useOpenWorkspace() {
  const dispatch = useAppDispatch();
  // A render's pictures come through its job.
  useProjectJobs();
  usePreservedObjects();

  const unseenChange = useAppSelector(selectUnseenChange);
  useEffect(() => {
    if (unseenChange) void dispatch(syncCollectionAsyncThunk({ jobIds: [] }));
  }, [dispatch, unseenChange]);

  useCloseProjectOnLeave();
}
