// The vision service's paint. Each request carries every point painted so far, so it keeps nothing between two of them.
import { windowWidth } from "@/core/constants";
import { compVisionService } from "./clients";
import { appendFile } from "./filePart";
import { addressOf, appendFields, type ToolPicture } from "./toolPicture";

/** One answer, kept whole. `base64` is the painted picture without a prefix. */
export type PaintResult = { points: unknown[]; area_size: number; base64: string };

type PaintRequest = {
  picture: ToolPicture;
  points: unknown[];
  paintHistory: PaintResult[];
  color?: number[];
  x?: number;
  y?: number;
  areaSize: number;
  toolId?: string;
  eraseUri?: string;
};

export async function paintAtPoints(request: PaintRequest, signal: AbortSignal) {
  const { picture, points, paintHistory, color, x, y, areaSize, toolId, eraseUri } = request;
  const form = new FormData();
  if (eraseUri) await appendFile(form, "erase_image", eraseUri, "erase_image.jpg");
  appendFields(form, {
    points: JSON.stringify(points),
    paintHistory: JSON.stringify(paintHistory),
    color: color ? JSON.stringify(color) : "",
    display_width: windowWidth,
    image_url: await addressOf(picture),
    x: x ?? "",
    y: y ?? "",
    area_size: areaSize,
    tool_id: toolId ?? "",
  });
  const expect = { points: "list", area_size: "number", base64: "text" } as const;
  return (await compVisionService.post<PaintResult>("/paint", form, { expect, signal })).data;
}
