// Visual product search: what stands out in a picture, and products that look like a part of it.
import { Hono } from "hono";
import { materials } from "../catalogue/materials";
import { readForm, readJson, requireText, signedIn, type BackendEnv } from "../http";
import { storeFile } from "../pictures/incoming";
import { findObjects } from "../pictures/objects";
import { pictureUrl } from "../pictures/pictureUrl";
import { pictureById } from "../projectAccess";

export const productSearchRoutes = new Hono<BackendEnv>();

productSearchRoutes.post("/productSearch/objects", async (c) => {
  signedIn(c);
  const form = await readForm(c);
  const file = form.get("image");
  const { id, data, width, height } =
    file instanceof File ? await storeFile(file) : await pictureById(form.get("imageId"));
  return c.json({
    result: await findObjects(data),
    imageWidth: width,
    imageHeight: height,
    sourceImageId: id,
  });
});

type CropArea = Record<"top" | "bottom" | "left" | "right", string>;

productSearchRoutes.post("/productSearch/visualSearch", async (c) => {
  signedIn(c);
  const { imageInfo } = await readJson<{ imageInfo: { imageId: string; cropArea?: CropArea } }>(c);
  await pictureById(requireText(imageInfo?.imageId, "imageId"));
  // Another part of the picture gives other products.
  const start = Math.round(Number(imageInfo?.cropArea?.left ?? 0) * materials.length);
  const value = [...materials.slice(start), ...materials.slice(0, start)]
    .slice(0, 12)
    .map(({ id, name }) => ({
      name: `${name} Sample`,
      thumbnailUrl: pictureUrl(c, `materials/${id}`, 300),
      thumbnail: { width: 300, height: 300 },
      hostPageUrl: `https://shop.example.com/${id}`,
      hostPageDisplayUrl: `https://shop.example.com/${id}`,
      friendlyHostName: "Example Home",
      hostPageDomainFriendlyName: "Example Home",
    }));
  return c.json({ value });
});
