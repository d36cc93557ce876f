/*
 * Opens a staging project from a picture, and has a room rendered for a project named by its id.
 * Each call states in `expect` the shape its answer must have, and hands on the body alone.
 */
import { service } from "./clients";
import { appendFile } from "./filePart";
import { stagingProjectShape } from "./projectShapes";
import type { VirtualStagingProject } from "./sessionTypes";

/** Of a picture stored earlier, named by its record, or of a local file. */
export async function createVirtualStagingProject(picture: { assetId?: string; fileUri?: string }) {
  // A local file wins when both are given; only without one does `asset_id` go, in a plain object.
  const body = picture.fileUri ? new FormData() : { asset_id: picture.assetId, project_name: "" };
  // Awaited so that the form holds the picture before it is posted.
  if (body instanceof FormData) await appendFile(body, "image", picture.fileUri!);
  const { data } = await service.post<VirtualStagingProject>("/virtual-staging/project", body, {
    expect: stagingProjectShape,
  });
  return data;
}

export type StageRequest = { room_type: string; style: string; project_id: string };
export type StagedRoom = { project: VirtualStagingProject; newOutput: { output_id: string } };

/** Answers when the render is done. */
export async function stageRoom({ room_type, style, project_id }: StageRequest) {
  const body = { room_type, style, wait_for_completion: true, project_id };
  const { data } = await service.post<StagedRoom>("virtual-staging/stage", body, {
    expect: { project: stagingProjectShape, newOutput: { output_id: "text" } },
  });
  return data;
}
