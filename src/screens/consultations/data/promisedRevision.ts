// The revision that the latest follow-up was promised: for a while the service goes on calling the earlier one ready.
import { type QueryClient, skipToken, useQuery } from "@tanstack/react-query";

const keyOf = (consultationId: string) => ["consultation", consultationId, "promised revision"];

export const keepPromise = (queryClient: QueryClient, consultationId: string, revisionNumber: number) =>
  queryClient.setQueryData(keyOf(consultationId), revisionNumber);

export const usePromisedRevision = (consultationId: string) =>
  useQuery<number>({ queryKey: keyOf(consultationId), queryFn: skipToken, gcTime: Infinity }).data;
