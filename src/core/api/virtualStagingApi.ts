import { service } from "./clients";
import { appendFile } from "./filePart";
import { stagingProjectShape } from "./projectShapes";
import type { VirtualStagingProject } from "./sessionTypes";

/** Of a picture stored earlier, named by its record, or of a local file. */
export async function createVirtualStagingProject(picture: { assetId?: string; fileUri?: string }) {
  const body = picture.fileUri ? new FormData() : { asset_id: picture.assetId, project_name: "" };
  if (body instanceof FormData) await appendFile(body, "image", picture.fileUri!);
  const { data } = await service.post<VirtualStagingProject>("/virtual-staging/project", body, {
    expect: stagingProjectShape,
  });
  return data;
}
