/*
 * Loads the stored prompts into the workspace state on mount. An empty list is not dispatched, and
 * a failed read is ignored, so the history in the store stays as it is.
 */
import { useEffect } from "react";
import { getPromptHistoryStorage } from "@/core/device/flags";
import { useAppDispatch } from "@/store/hooks";
import { setPromptHistory } from "@/store/workspace/workspaceActions";

/** Brings back the prompts of earlier visits. */
export function usePromptHistory() {
  const dispatch = useAppDispatch();
  useEffect(() => {
    getPromptHistoryStorage().then(
      (prompts) => {
        if (prompts.length) dispatch(setPromptHistory(prompts));
      },
      () => undefined,
    );
  }, [dispatch]);
}
