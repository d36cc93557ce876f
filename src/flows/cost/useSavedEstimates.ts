// A project's saved estimates. Everyone who asks at the same time shares one request.
import { skipToken, useQuery } from "@tanstack/react-query";
import { loadSavedEstimates } from "@/core/api/costEstimates";
import { useAppSelector } from "@/store/hooks";
import { selectUser } from "@/store/session/sessionSelectors";
import { selectWorkspaceProjectCollectionId } from "@/store/workspace/projectSelectors";
import { selectWorkspaceLastEstimateSavedTimestamp } from "@/store/workspace/screenSelectors";

const none: never[] = [];

/** Loads whenever its caller shows, and again after each save. */
export function useSavedEstimates(projectId: string | undefined) {
  const user = useAppSelector(selectUser);
  const savedAt = useAppSelector(selectWorkspaceLastEstimateSavedTimestamp);
  const { data, isFetching, isError, refetch } = useQuery({
    queryKey: ["savedEstimates", projectId, user?.id, savedAt],
    queryFn: projectId ? () => loadSavedEstimates(projectId, user) : skipToken,
    // The cards stay while the same project's list loads again.
    placeholderData: (list, earlier) => (earlier?.queryKey[1] === projectId ? list : undefined),
    retry: false,
    networkMode: "always",
  });
  return {
    estimates: data ?? none,
    loading: isFetching,
    error: isError ? "Failed to load saved estimates" : undefined,
    refetch: () => void refetch(),
  };
}

/** Which cost actions a picture of the open project is offered. Both false without a picture, and after a failure. */
export function useEstimateChecks(imageId: string | undefined) {
  const projectId = useAppSelector(selectWorkspaceProjectCollectionId);
  const { estimates } = useSavedEstimates(imageId ? projectId : undefined);
  return {
    hasEstimates: estimates.length > 0,
    alreadyEstimated: estimates.some(({ afterImageId }) => afterImageId === imageId),
  };
}
