import type { Ask } from "../http";

/** The address at which the image proxy shows a stored picture, within a square box. */
export const pictureUrl = (c: Ask, id: string, box = 600) =>
  `${new URL(c.req.url).origin}/images/qix/resize:fit:${box}:${box}:0/watermark:0:sowe:0:0:0.5/plain/s3://plinthora-images/${id}`;
