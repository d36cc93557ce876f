import { service } from "@/core/api/clients";
import { projectShape } from "@/core/api/projectShapes";
import type { Project } from "@/core/api/projectTypes";
import { createAppThunk } from "../createAppThunk";
import { selectBubbleProjectId } from "./bubbleSelectors";

/** Keeps a palette with the project. The slice knows its outcomes by their names, so the start does not load it. */
export const saveColorTone = createAppThunk(
  "bubble/saveColorTone",
  async ({ colors }: { colors: string[] }, { getState }) => {
    const body = { project_id: selectBubbleProjectId(getState()), colors };
    const expect = { project: projectShape };
    return (await service.post<{ project: Project }>("project/colorTones", body, { expect })).data.project;
  },
);
