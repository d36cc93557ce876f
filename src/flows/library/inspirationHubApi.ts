// The inspiration hub: pictures filed by category, subcategory and colour. It is asked without an identity.
import { createClient } from "@/core/api/createClient";
import { keepGood, optional } from "@/core/api/shape";
import { config } from "@/core/config";

export type InspirationImage = { id: string; name?: string; image_url: string };

/**
 * Each level may be missing, so readers go down with optional chaining and fall back to an empty
 * list.
 */
export type InspirationCategory = {
  data?: {
    color_tags?: { available?: string[] };
    /** By the name of their category. */
    subcategories?: { available?: Record<string, string[]> };
  };
};

type ImageQuery = {
  category?: string;
  subcategory?: string;
  colorTags?: string[];
  page?: number;
  limit?: number;
};

const materialHubService = createClient(config.hosts.inspirationHub);

export async function getInspirationImages(
  category?: string,
  subcategory?: string,
  colorTags?: string[],
  page = 1,
  limit = 100,
) {
  // Empty values become undefined rather than being sent as blank filters: no colours join to "",
  // which turns into undefined, while "red" and "blue" go out as "red,blue".
  const params = {
    category: category || undefined,
    subcategory: subcategory || undefined,
    color_tags: colorTags?.join(",") || undefined,
    page,
    limit,
  };
  return (
    await materialHubService.get<{ data?: InspirationImage[] }>("/api/v1/inspiration/images", {
      params,
      expect: { data: keepGood({ image_url: "text" }) },
    })
  ).data;
}

/**
 * Takes the list out of the answer, or gives an empty one when there is none. A failed request
 * still rejects. An omitted `page` or `limit` falls back to 1 and 100.
 */
export const fetchInspirationImages = async ({
  category,
  subcategory,
  colorTags,
  page,
  limit,
}: ImageQuery = {}) =>
  (await getInspirationImages(category, subcategory, colorTags, page, limit))?.data ?? [];

/**
 * Resolves with the whole body and rejects when the request fails.
 */
export const getCategories = async () =>
  (
    await materialHubService.get<InspirationCategory>("/api/v1/inspiration/categories", {
      expect: { data: optional({ color_tags: optional({ available: optional(["text"]) }) }) },
    })
  ).data;

/**
 * Turns a failure into undefined, from which the two functions below make their empty lists. Each
 * of their calls sends its own request.
 */
const categoriesIfAny = async () => (await getCategories().catch(() => undefined))?.data;

/** None when the hub cannot be asked. */
export const getColorTags = async (): Promise<{ id: string; name: string; hexCode?: string }[]> =>
  ((await categoriesIfAny())?.color_tags?.available ?? []).map((tag) => ({ id: tag, name: tag }));

/** None when the hub cannot be asked. */
export const getSubcategories = async (category: string) =>
  (await categoriesIfAny())?.subcategories?.available?.[category] ?? [];
