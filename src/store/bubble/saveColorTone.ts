/*
 * Posts the colours for the open project and returns the project from the answer; because the type
 * is taken from colorToneSaving, the bubble reducer handles this thunk's actions through that
 * definition and needs no import of this module.
 */
import { service } from "@/core/api/clients";
import { projectShape } from "@/core/api/projectShapes";
import type { Project } from "@/core/api/projectTypes";
import { createAppThunk } from "../createAppThunk";
import { selectBubbleProjectId } from "./bubbleSelectors";
import { colorToneSaving } from "./bubbleOperations";

/** Keeps a palette with the project. */
export const saveColorTone = createAppThunk(
  colorToneSaving.type,
  async ({ colors }: { colors: string[] }, { getState }) => {
    const body = { project_id: selectBubbleProjectId(getState()), colors };
    const expect = { project: projectShape };
    return (await service.post<{ project: Project }>("project/colorTones", body, { expect })).data.project;
  },
);
