// The design-consultation service's records and calls.
import { designConsultationService } from "./clients";

export type ConsultationStatus = "draft" | "processing" | "ready" | "failed";

/** As a list names it. */
export type Consultation = {
  id: string;
  title?: string;
  status: ConsultationStatus;
  revisionNumber: number;
  updatedAt: string;
  roomType?: string;
  previewImage?: string;
};

export type ConsultationPage = { limit: number; offset: number };

export async function fetchConsultations(params?: ConsultationPage) {
  const { data } = await designConsultationService.get<{ consultations: Consultation[] }>("/", { params });
  return data;
}
