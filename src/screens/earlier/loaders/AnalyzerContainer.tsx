import { useEffect } from "react";
import { Coverable } from "@/components/overlays/Cover";
import { useAppDispatch } from "@/store/hooks";
import { setWorkspaceCustomInputVisibility } from "@/store/workspace/workspaceActions";
import { AnalyzerLoading } from "./AnalyzerLoading";

/** Stands for a workspace whose project has neither a result nor a style of its own yet. */
export function AnalyzerContainer() {
  const dispatch = useAppDispatch();
  useEffect(() => {
    dispatch(setWorkspaceCustomInputVisibility(true));
    return () => void dispatch(setWorkspaceCustomInputVisibility(false));
  }, [dispatch]);

  return (
    <Coverable>
      <AnalyzerLoading />
    </Coverable>
  );
}
