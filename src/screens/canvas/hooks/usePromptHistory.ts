import { useEffect } from "react";
import { list } from "@/core/device/deviceFlag";
import { useAppDispatch } from "@/store/hooks";
import { setPromptHistory } from "@/store/workspace/workspaceActions";

const stored = list<string>("workspace_prompt_history");

/** Brings back the prompts of earlier visits. */
export function usePromptHistory() {
  const dispatch = useAppDispatch();
  useEffect(() => {
    stored.get().then(
      (prompts) => {
        if (Array.isArray(prompts) && prompts.length) dispatch(setPromptHistory(prompts));
      },
      () => undefined,
    );
  }, [dispatch]);
}
