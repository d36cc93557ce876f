import { useAppSelector } from "@/store/hooks";
import { selectObjectsLoading } from "@/store/workspace/progressSelectors";
import { AfterAnalysis } from "./AfterAnalysis";
import { PreserveAreasContainerNonBubble } from "./PreserveAreasContainerNonBubble";

/** For the workspace slice's project. It scrolls itself; its host asks for the objects. */
export function PreserveManager() {
  return (
    <AfterAnalysis isAnalyzing={useAppSelector(selectObjectsLoading)} fontSize={16}>
      <PreserveAreasContainerNonBubble />
    </AfterAnalysis>
  );
}
