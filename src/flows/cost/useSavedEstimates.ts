import { useQuery } from "@tanstack/react-query";
import { loadSavedEstimates } from "@/core/api/costEstimates";
import { useAppSelector } from "@/store/hooks";
import { selectUser } from "@/store/session/sessionSelectors";
import { selectWorkspaceCollectionId } from "@/store/workspace/projectSelectors";
import { selectWorkspaceLastEstimateSavedTimestamp } from "@/store/workspace/screenSelectors";

const none: Awaited<ReturnType<typeof loadSavedEstimates>> = [];

/**
 * The open project's saved estimates, asked for only while a result is shown. Everyone who asks shares one request.
 */
export function useSavedEstimates(imageId: string | undefined) {
  const projectId = useAppSelector(selectWorkspaceCollectionId);
  const user = useAppSelector(selectUser);
  const savedAt = useAppSelector(selectWorkspaceLastEstimateSavedTimestamp);
  const isWanted = Boolean(projectId && imageId);
  const { data } = useQuery({
    queryKey: ["savedEstimates", projectId, user?.id, savedAt],
    queryFn: () => loadSavedEstimates(projectId!, user, projectId),
    enabled: isWanted,
    staleTime: 60_000,
  });
  return (isWanted && data) || none;
}
