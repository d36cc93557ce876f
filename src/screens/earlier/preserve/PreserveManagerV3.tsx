import { selectAnalyzeLoading } from "@/store/bubble/bubbleSelectors";
import { useAppSelector } from "@/store/hooks";
import { selectObjectsLoading } from "@/store/workspace/progressSelectors";
import { AfterAnalysis } from "./AfterAnalysis";
import { PreserveAreasContainer } from "./PreserveAreasContainer";

/** For the bubble slice's project. It scrolls itself; its host asks for the objects, through either slice. */
export function PreserveManagerV3({ defaultShowShadeViewer }: { defaultShowShadeViewer?: boolean }) {
  const isAnalyzing = useAppSelector((state) => selectAnalyzeLoading(state) || selectObjectsLoading(state));
  return (
    <AfterAnalysis isAnalyzing={isAnalyzing} fontSize={12}>
      <PreserveAreasContainer defaultShowShadeViewer={defaultShowShadeViewer} />
    </AfterAnalysis>
  );
}
