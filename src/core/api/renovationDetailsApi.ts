import { service } from "./clients";

/** A description of a result, as Markdown. The service may have nothing to say. */
export async function getRenovationDetails(imageId: string) {
  const { data } = await service.post<{ renovation_details?: string | null }>(
    "copilot/renovation/details",
    { image_id: imageId },
    { expect: { renovation_details: (details) => typeof (details ?? "") === "string" } },
  );
  return data.renovation_details ?? undefined;
}
