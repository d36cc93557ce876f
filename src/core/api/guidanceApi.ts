import { service } from "./clients";

type GuidanceWish = { project_id?: string; image_description?: string; user_input: string };

/** The guidance that the assistant writes for a project, going on from what the user has begun. */
export async function completeGuidance(wish: GuidanceWish) {
  const { data } = await service.post<{ guidance: string }>("copilot/guidanceAutoComplete", wish, {
    expect: { guidance: "text" },
  });
  return data.guidance;
}
