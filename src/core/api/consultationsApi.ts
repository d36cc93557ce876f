// The design-consultation service's records and calls.
import type { ConsultationImageUpload } from "@/core/device/consultationImages";
import { designConsultationService as client } from "./clients";
import { keepGood, keepGoodParts, optional, sentLength } from "./shape";

export type ConsultationStatus = "draft" | "processing" | "ready" | "failed";

export type Consultant = {
  id: string;
  name: string;
  title: string;
  style: string;
  description: string;
  /** The designer's own statement. */
  dialogue: string;
  image: string;
  rating?: number | null;
  reviews?: number | null;
  /** Minutes to an answer. */
  averageTime?: number | null;
};

/** Each picture is an address or a stored picture's id. */
export type ConsultationRender = { original_image_url: string; rendered_image_url: string };

/** The text is Markdown. */
export type ConsultationReport = { text?: string; renders?: ConsultationRender[] };

export type ConsultationStatusInfo = { status: ConsultationStatus; revisionNumber: number };

/** A list leaves out the budget, the consultant and the report. */
export type Consultation = ConsultationStatusInfo & {
  id: string;
  title?: string;
  updatedAt: string;
  roomType?: string;
  previewImage?: string;
  budget?: string;
  consultant?: Consultant;
  report?: ConsultationReport;
};

export type ConsultationImage = Omit<ConsultationImageUpload, "uri">;
export type ConsultationImageCategory = ConsultationImage["category"];

export type ConsultationCreateRequest = {
  consultantId?: string;
  title?: string;
  complaint: string;
  images: ConsultationImage[];
};

export type ConsultationCreateResult = {
  consultation: { id: string };
  /** In any order, except that within a category they follow the request's images. */
  uploads: { category: ConsultationImageCategory; presigned_url?: string }[];
};

export type ConsultationPage = { limit: number; offset: number };

const maybeText = optional("text");
const maybeNumber = optional("number");
const consultant = { id: "text", name: maybeText, image: maybeText } as const;
const statusInfo = { status: "text", revisionNumber: maybeNumber } as const;
const entry = { ...statusInfo, id: "text", title: maybeText, previewImage: maybeText } as const;
const renders = optional(keepGoodParts({ original_image_url: maybeText, rendered_image_url: maybeText }));

/** An id may come from a link, and travels with the user's token: it must stay one segment of the path. */
function pathOf(id: string, rest = "") {
  if (/^\.{0,2}$/.test(id)) throw new Error("Not the id of a consultation");
  return encodeURIComponent(id) + rest;
}

export async function fetchConsultants() {
  const expect = { consultants: keepGood(consultant) };
  return (await client.get<{ consultants: Consultant[] }>("consultants", { expect })).data;
}

/** `length` is that of the page as it was sent. */
export async function fetchConsultations(params?: ConsultationPage) {
  const expect = { consultations: keepGood(entry) };
  const { consultations } = (await client.get<{ consultations: Consultation[] }>("/", { params, expect }))
    .data;
  return { consultations, length: sentLength(consultations) };
}

export async function fetchConsultationById(id: string) {
  const expect = { ...entry, consultant: optional(consultant), report: optional({ renders }) };
  return (await client.get<Consultation>(pathOf(id), { expect })).data;
}

export async function fetchConsultationStatus(id: string) {
  return (await client.get<ConsultationStatusInfo>(pathOf(id, "/status"), { expect: statusInfo })).data;
}

export async function createConsultation(request: ConsultationCreateRequest) {
  const expect = { consultation: { id: "text" }, uploads: ["record"] } as const;
  return (await client.post<ConsultationCreateResult>("", request, { expect })).data;
}

export async function confirmConsultationImages(id: string) {
  await client.post(pathOf(id, "/images/confirm"));
}

export async function submitConsultation(id: string) {
  const expect = { consultation_id: "text" } as const;
  return (await client.post<{ consultation_id: string }>(pathOf(id, "/submit"), undefined, { expect })).data;
}

export async function createConsultationFollowUp(id: string, payload: { message: string }) {
  const expect = { revision_number: "number" } as const;
  return (await client.post<{ revision_number: number }>(pathOf(id, "/follow-up"), payload, { expect })).data;
}
