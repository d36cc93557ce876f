// The image proxy: a stored picture by id, scaled into a box.
import { Hono } from "hono";
import sharp from "sharp";
import { refuse, type BackendEnv } from "../http";
import { findPicture } from "../pictures/pictureStore";
import { UPSCALED_EDGE } from "../pictures/tools/upscale";
import "../pictures/onboardingPictures";
import "../pictures/stepPictures";
import "../pictures/toolPictures";

/**
 * Serves stored pictures in a bounded size. The handler takes the box and the id out of the path,
 * `cached` finds or starts the work for that pair, and `scale` reads and re-encodes the picture.
 * The cache holds promises, not finished buffers, so requests that arrive while a picture is being
 * scaled share one run.
 */
export const imageRoutes = new Hono<BackendEnv>();

type Scaled = { data: Buffer; type: string };
const CACHE_ENTRIES = 600;
const cache = new Map<string, Promise<Scaled>>();

async function scale(id: string, box: number): Promise<Scaled> {
  const picture = await findPicture(id);
  if (!picture) return refuse(404, "No such picture");
  const { format, hasAlpha, pages = 1 } = await sharp(picture.data).metadata();
  // Animations travel as they are.
  if (format === "gif" || pages > 1) return { data: picture.data, type: `image/${format}` };
  // The rotation is applied to the pixels before resizing, because the encoded result carries no
  // orientation tag that a browser could follow.
  const scaled = sharp(picture.data)
    .autoOrient()
    .resize(box, box, { fit: "inside", withoutEnlargement: true });
  return hasAlpha
    ? { data: await scaled.png().toBuffer(), type: "image/png" }
    : { data: await scaled.jpeg({ quality: 84, mozjpeg: false }).toBuffer(), type: "image/jpeg" };
}

function cached(id: string, box: number): Promise<Scaled> {
  const key = `${box}/${id}`;
  const known = cache.get(key);
  if (known) return known;
  const made = scale(id, box);
  cache.set(key, made);
  // A failure must not stay cached, or every later request for this key would get the same
  // rejection.
  made.catch(() => cache.delete(key));
  // A Map lists its keys in insertion order, so the first is the oldest. A hit does not move it.
  const oldest = cache.keys().next().value;
  if (cache.size > CACHE_ENTRIES && oldest) cache.delete(oldest);
  return made;
}

imageRoutes.get("/*", async (c) => {
  const [options = "", source = ""] = new URL(c.req.url).pathname.split("/plain/s3://");
  // "/resize:fit:640:0:" gives 640. Without a match the result is NaN, which is refused below just
  // as 0 is.
  const box = Number(/\/resize:fit:(\d+):\d+:/.exec(options)?.[1]);
  // "bucket/id" or, in the library's bucket, "bucket/folder/id"
  const id = decodeURIComponent(source.split("/").slice(1).join("/"));
  if (!box || !id) return refuse(400, "Not the address of a stored picture");
  const { data, type } = await cached(id, Math.min(box, UPSCALED_EDGE));
  return c.body(new Uint8Array(data), 200, {
    "Content-Type": type,
    "Cache-Control": "public, max-age=31536000, immutable",
  });
});
