import { queryOptions } from "@tanstack/react-query";
import { type ConsultationPage, fetchConsultations } from "@/core/api/consultationsApi";

export const consultationListQuery = (page: ConsultationPage) =>
  queryOptions({
    queryKey: ["consultations", page.limit, page.offset],
    queryFn: () => fetchConsultations(page),
  });
