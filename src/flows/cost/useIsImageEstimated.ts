import { useQuery } from "@tanstack/react-query";
import { loadSavedEstimates } from "@/core/api/costEstimates";
import { useAppSelector } from "@/store/hooks";
import { selectUser } from "@/store/session/sessionSelectors";
import { selectWorkspaceCollectionId } from "@/store/workspace/projectSelectors";
import { selectWorkspaceLastEstimateSavedTimestamp } from "@/store/workspace/screenSelectors";

/** Whether the open project holds a saved estimate of the picture. Everyone who asks shares one request. */
export function useIsImageEstimated(imageId: string | undefined) {
  const projectId = useAppSelector(selectWorkspaceCollectionId);
  const user = useAppSelector(selectUser);
  const savedAt = useAppSelector(selectWorkspaceLastEstimateSavedTimestamp);
  const { data: estimates } = useQuery({
    queryKey: ["savedEstimates", projectId, user?.id, savedAt],
    queryFn: () => loadSavedEstimates(projectId!, user, projectId),
    enabled: Boolean(projectId && imageId),
    staleTime: 60_000,
  });
  return Boolean(imageId && estimates?.some(({ afterImageId }) => afterImageId === imageId));
}
