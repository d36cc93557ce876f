import { queryOptions } from "@tanstack/react-query";
import { type ConsultationPage, fetchConsultations } from "@/core/api/consultationsApi";
import { HttpError } from "@/core/api/createClient";

/** An answer that asking again would not change. */
export const isRefusal = (error: Error | null) =>
  error instanceof HttpError && (error.response?.status ?? 500) < 500;

/** Every wait ends soon: offline a request fails rather than pauses, and what was refused is not asked again. */
export const consultationFetching = {
  networkMode: "always",
  refetchOnReconnect: true,
  retry: (failures: number, error: Error) => failures < 2 && !isRefusal(error),
} as const;

export const consultationListQuery = (page?: ConsultationPage) =>
  queryOptions({
    ...consultationFetching,
    queryKey: ["consultations", page?.limit ?? 20, page?.offset ?? 0],
    queryFn: () => fetchConsultations(page),
  });
