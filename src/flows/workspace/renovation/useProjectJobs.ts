// Keeps the open project's renders polled for as long as a screen waits for them. However many screens hold it, one
// poller runs. It pauses while the app is away and asks at once when it resumes, so nothing that ended is missed.
import { useEffect } from "react";
import { AppState } from "react-native";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectWorkspaceCollectionId } from "@/store/workspace/projectSelectors";
import { pollProjectJobs } from "@/store/workspace/projectThunks";

const INTERVAL = 1500;

let holders = 0;
let stop = () => {};

function startPolling(poll: () => void) {
  let timer: ReturnType<typeof setInterval> | undefined;
  const follow = (state: string | null) => {
    clearInterval(timer);
    if (state === "background") return;
    poll();
    timer = setInterval(poll, INTERVAL);
  };
  follow(AppState.currentState);
  const subscription = AppState.addEventListener("change", follow);
  return () => {
    clearInterval(timer);
    subscription.remove();
  };
}

export function useProjectJobs() {
  const dispatch = useAppDispatch();
  const projectId = useAppSelector(selectWorkspaceCollectionId);

  // For another project all holders let go before they hold again, which starts a new poller.
  useEffect(() => {
    if (!projectId) return;
    holders += 1;
    if (holders === 1) stop = startPolling(() => void dispatch(pollProjectJobs()));
    return () => {
      holders -= 1;
      if (holders === 0) stop();
    };
  }, [dispatch, projectId]);
}
