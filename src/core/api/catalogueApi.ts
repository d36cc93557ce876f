// The catalogues that a render is configured from. An empty answer is an empty catalogue, so that screens always find
// their lists.
import { logger } from "@/core/logger";
import { service } from "./clients";
import type { SpaceCatalog, StyleCatalog } from "./projectTypes";
import { keepGood, optional } from "./shape";

/**
 * One shared object: each failed fetch returns this very instance, so nobody may change its lists.
 */
const emptyStyleCatalog: StyleCatalog = {
  allStyles: [],
  styleGroups: [],
  colorTones: [],
  exteriorStyles: [],
  exteriorStyleGroups: [],
  exteriorColorTones: [],
  exteriorMaterials: [],
  readyAssetIds: [],
  skyStyles: [],
  landscapeStyles: [],
  wallStyles: [],
  flooringStyles: [],
  roofStyles: [],
  createStyles: [],
  kitchenLooks: [],
  interiorPaintColors: { colorGroups: [], colors: [] },
  exteriorPaintColors: { colorGroups: [], colors: [] },
  props: { categories: [], models: [] },
};

/**
 * The service says `styles` where the app says `allStyles`; the rest has the same names.
 */
type StyleCatalogAnswer = Omit<StyleCatalog, "allStyles"> & { styles: StyleCatalog["allStyles"] };

export async function fetchStyleCatalog(): Promise<StyleCatalog> {
  const { data } = await service.get<StyleCatalogAnswer | undefined>("styles/?colors=v2", {
    expect: optional({
      styles: optional(keepGood({ id: "text" })),
      styleGroups: optional(keepGood({ styles: "list" })),
    }),
  });
  // The groups decide whether an answer counts. Without them the whole answer is dropped, even if
  // it holds styles. A rejected request is not caught here and reaches the caller as an error.
  if (!data?.styleGroups) {
    logger.error("Failed to fetch legacy styles");
    return emptyStyleCatalog;
  }
  // Takes `styles` out, so that the list is not carried along under both names.
  const { styles: allStyles, ...catalogue } = data;
  return { ...catalogue, allStyles };
}

export async function fetchSpaceCatalog(): Promise<SpaceCatalog> {
  const { data } = await service.get<SpaceCatalog | undefined>("spaces", {
    expect: optional({ rooms: keepGood("record"), exteriorTypes: optional(keepGood("record")) }),
  });
  // Unlike the styles, any answer with a body is returned as it came; only a missing one is logged
  // and replaced.
  if (data) return data;
  logger.error("Failed to fetch spaces");
  return { rooms: [], exteriorTypes: [] };
}
