// The vision service: paint on a picture, around the points that the user touched.
import { Hono } from "hono";
import sharp from "sharp";
import { readForm, refuse, requireText, signedIn, type BackendEnv } from "../http";
import { storeReference } from "../pictures/incoming";
import { blendInMask } from "../pictures/mask";

export const visionRoutes = new Hono<BackendEnv>();

const isNumbers = (value: unknown, count: number): value is number[] =>
  Array.isArray(value) && value.length === count && value.every(Number.isFinite);

function parsed(form: FormData, field: string): unknown {
  try {
    return JSON.parse(String(form.get(field)));
  } catch {
    return refuse(400, `"${field}" must be JSON text`);
  }
}

visionRoutes.post("/paint", async (c) => {
  signedIn(c);
  const form = await readForm(c);
  const [points, color] = [parsed(form, "points"), parsed(form, "color")];
  if (!Array.isArray(points) || !points.every((point) => isNumbers(point, 2)) || !isNumbers(color, 3)) {
    return refuse(400, "Paint needs points and a colour");
  }
  const { data, width, height } = await storeReference(requireText(form.get("image_url"), "image_url"));
  const area_size = Number(form.get("area_size")) || 50;

  // Points and brush are measured on the picture as wide as it is shown.
  const scale = width / (Number(form.get("display_width")) || width);
  const dabs = points.map(([x, y]) => `<circle cx="${x}" cy="${y}" r="${area_size}"/>`).join("");
  const mask = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}"><g fill="#fff" transform="scale(${scale})">${dabs}</g></svg>`;
  const [r, g, b] = color;
  const tinted = await sharp(data).autoOrient().tint({ r, g, b }).toBuffer();
  const painted = await blendInMask(data, tinted, Buffer.from(mask));
  return c.json({ points, area_size, base64: painted.toString("base64") });
});
