// Visual product search: what stands out in a picture, and products that look like a part of it.
import { Hono } from "hono";
import { html } from "hono/html";
import type { Product, ProductSearchCropArea } from "@/core/api/productSearchApi";
import { readForm, readJson, refuse, signedIn, type BackendEnv } from "../http";
import { storeFile } from "../pictures/incoming";
import { findObjects } from "../pictures/objects";
import { pictureUrl } from "../pictures/pictureUrl";
import type { Box } from "../pictures/pixels/raster";
import { findProduct, piecesShownIn, productsLike } from "../pictures/products";
import { pictureById } from "../projectAccess";
import { samplePage } from "../samplePage";

/**
 * Searches in two steps and shows the result. The first call stores or finds a picture and returns
 * the outlines in it with the picture's id; the second takes that id with a crop area and lists
 * similar products. Each product links to the page at the end, which needs no sign-in. Passing the
 * id on saves a second upload.
 */
export const productSearchRoutes = new Hono<BackendEnv>();

/**
 * Clockwise from the top left, with y growing downwards: left 0.1, top 0.2, width 0.3 and height
 * 0.4 give (0.1, 0.2), (0.4, 0.2), (0.4, 0.6) and (0.1, 0.6).
 */
const cornersOf = ({ left, top, width, height }: Box) => [
  { x: left, y: top },
  { x: left + width, y: top },
  { x: left + width, y: top + height },
  { x: left, y: top + height },
];

productSearchRoutes.post("/productSearch/objects", async (c) => {
  signedIn(c);
  const form = await readForm(c);
  const file = form.get("image");
  const picture = file instanceof File ? await storeFile(file) : await pictureById(form.get("imageId"));
  // Pieces known to be in the picture take precedence; `findObjects` runs only when there are
  // none.
  const pieces = await piecesShownIn(picture);
  return c.json({
    result: pieces.length
      ? pieces.map(({ box }) => ({ vertices: cornersOf(box) }))
      : await findObjects(picture.data),
    imageWidth: picture.width,
    imageHeight: picture.height,
    sourceImageId: picture.id,
  });
});

/**
 * Each edge is clamped to 0 to 1, so left "0.2" and right "1.3" give a width of 0.8. An edge that
 * is not a text becomes NaN.
 */
function boxOf(area: Partial<ProductSearchCropArea> = {}): Box {
  const edge = (name: keyof ProductSearchCropArea) =>
    typeof area[name] === "string" ? Math.min(1, Math.max(0, Number(area[name]))) : NaN;
  const [left, top] = [edge("left"), edge("top")];
  const [width, height] = [edge("right") - left, edge("bottom") - top];
  // Comparisons with NaN are false, so this one test refuses missing and unreadable edges as well
  // as empty or reversed areas.
  return width > 0 && height > 0
    ? { left, top, width, height }
    : refuse(400, "The crop area must be four fractions, as texts");
}

const shops = ["Example Home", "Sample & Sons", "Placeholder Living"];

productSearchRoutes.post("/productSearch/visualSearch", async (c) => {
  signedIn(c);
  const { imageInfo } = await readJson<{ imageInfo: { imageId: string; cropArea?: ProductSearchCropArea } }>(
    c,
  );
  // A request without a crop area is refused; it does not stand for the whole picture.
  const products = await productsLike(
    await pictureById(imageInfo?.imageId),
    boxOf(imageInfo?.cropArea ?? {}),
  );
  const value = products.map(({ pictureId, name, width, height }): Product => {
    // Resolved against the request's own address, "product" replaces "visualSearch" and the path
    // before it stays. The id is encoded because it may contain a slash.
    const page = new URL(`product?id=${encodeURIComponent(pictureId)}`, c.req.url).href;
    // The length of the name decides, so a product keeps its shop: 12 letters give 12 % 3 = 0, the
    // first one.
    const shop = shops[name.length % shops.length];
    return {
      name,
      thumbnailUrl: pictureUrl(c, pictureId, 400),
      thumbnail: { width, height },
      hostPageUrl: page,
      hostPageDisplayUrl: page,
      friendlyHostName: shop,
      hostPageDomainFriendlyName: shop,
    };
  });
  return c.json({ value });
});

/** Stands for a shop's page. */
productSearchRoutes.get("/productSearch/product", async (c) => {
  const { name, pictureId } = (await findProduct(c.req.query("id") ?? "")) ?? refuse(404, "No such product");
  const content = html`<h1>${name}</h1>
    <p><img src="${pictureUrl(c, pictureId)}" alt="" width="100%" /></p>`;
  return c.html(samplePage(name, "A sample of the local backend. Nothing is for sale here.", content));
});
