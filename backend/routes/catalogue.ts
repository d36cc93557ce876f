// The catalogues that a render is configured from.
import { Hono } from "hono";
import type { PropsCatalog, Style, StyleCatalog, StyleGroup } from "@/core/api/projectTypes";
import { exteriorColorTones, interiorColorTones } from "../catalogue/colorTones";
import { exteriorPaintColors, interiorPaintColors } from "../catalogue/paintColors";
import { props } from "../catalogue/props";
import { spaceCatalogue } from "../catalogue/spaces";
import { exteriorStyles, interiorStyles, styleGroups, type StyleEntry } from "../catalogue/styles";
import { styleTraits } from "../catalogue/styleTraits";
import {
  flooringStyles,
  flooringSubOptions,
  landscapeStyles,
  landscapingSubOptions,
  roofStyles,
  roofingSubOptions,
  skyStyles,
  skySubOptions,
  wallStyles,
  wallSubOptions,
  type ToolStyleEntry,
} from "../catalogue/toolStyles";
import type { Ask, BackendEnv } from "../http";
import { pictureUrl } from "../pictures/pictureUrl";
import { renderId, scenes, showcaseOf } from "../pictures/scenes";

/**
 * Puts together the styles, surfaces, props and spaces to choose from. The fixed lists come from
 * the catalogue modules, and the helpers here turn their entries into what the app shows, adding
 * preview addresses made for the current request; that is why each helper takes the context. The
 * answer to /styles joins all of this in one object, while /spaces sends its list as it is.
 */
export const catalogueRoutes = new Hono<BackendEnv>();

export const shownStyles = (c: Ask, styles: StyleEntry[]): Style[] =>
  styles.map((style) => {
    const { id, name } = style;
    const preview = renderId(showcaseOf(style), id);
    const traits = styleTraits[name];
    // Traits are looked up by the style's name, not its id. "warm wood" would become "Warm wood.";
    // a style without an entry gets an undefined description, which JSON leaves out.
    const description = traits && `${traits[0]!.toUpperCase()}${traits.slice(1)}.`;
    return { id, name, description, type: "style", previewImage: pictureUrl(c, preview, 300) };
  });

/**
 * The filter relies on shownStyles keeping length and order: the index leads back to the source
 * entry, as the shown form no longer has its groups. A style of two groups appears in both, and a
 * group without styles stays with an empty list.
 */
const grouped = (c: Ask, styles: StyleEntry[]): StyleGroup[] =>
  styleGroups.map((group) => ({
    ...group,
    styles: shownStyles(c, styles).filter((_, index) => styles[index]!.groups.includes(group.id)),
  }));

const tiles = (c: Ask, styles: ToolStyleEntry[]): Style[] =>
  styles.map(({ id, name, prompt, color }) => ({
    id,
    name,
    ...{ prompt, backgroundColor: color },
    previewImage: pictureUrl(c, id, 300),
  }));

/** Looks of one room, for the sections of the home screen. */
const looksOf = (c: Ask, sceneId: string): Style[] => {
  // An unknown scene gives an empty list, not an error, so a renamed scene id would quietly empty
  // its section.
  const room = scenes.find(({ id }) => id === sceneId);
  const styles = interiorStyles.slice(0, 8);
  return room
    ? styles.map(({ id, name }) => ({ id, name, previewImage: pictureUrl(c, renderId(room, id), 300) }))
    : [];
};

/**
 * The set drops repeated categories and keeps the order of their first appearance, behind "All". A
 * prop matches a category when the name is its own or "All", so each prop is listed at least
 * twice.
 */
const propsCatalogue = (c: Ask): PropsCatalog => ({
  categories: ["All", ...new Set(props.map(({ category }) => category))].map((name) => ({
    id: name.toLowerCase(),
    name,
    propIds: props.filter(({ category }) => [category, "All"].includes(name)).map(({ id }) => id),
  })),
  models: props.map(({ id }) => ({
    id,
    previewImage: pictureUrl(c, id, 300),
    objUrl: `${new URL(c.req.url).origin}/main/props/${id}.obj`,
  })),
});

catalogueRoutes.get("/styles", (c) => {
  // Built once because the answer carries these looks in two places, on their own and among the
  // home sections.
  const kitchenLooks = looksOf(c, "scene_kitchen_original");
  // allStyles is taken out here and sent under the name "styles" at the end. The material ids come
  // from the names: "Wood Siding" becomes exterior_wood_siding. Only the first space is replaced,
  // which is enough for the names listed. The keys of homeSwimlaneStyles must equal the ids in
  // dynamicStyleSections, as they tie the looks to their section.
  const { allStyles, ...catalogue }: StyleCatalog = {
    allStyles: shownStyles(c, interiorStyles),
    styleGroups: grouped(c, interiorStyles),
    colorTones: interiorColorTones,
    exteriorStyles: shownStyles(c, exteriorStyles),
    exteriorStyleGroups: grouped(c, exteriorStyles),
    exteriorColorTones,
    exteriorMaterials: [
      { id: "material_none", name: "No Material" },
      ...["Brick", "Wood Siding", "Stucco", "Natural Stone", "Concrete", "Metal Panels"].map((name) => ({
        id: `exterior_${name.toLowerCase().replace(" ", "_")}`,
        name,
      })),
    ],
    readyAssetIds: scenes.map(({ id }) => id),
    skyStyles: tiles(c, skyStyles),
    landscapeStyles: tiles(c, landscapeStyles),
    wallStyles: tiles(c, wallStyles),
    flooringStyles: tiles(c, flooringStyles),
    roofStyles: tiles(c, roofStyles),
    createStyles: shownStyles(c, interiorStyles),
    skySubOptions,
    landscapingSubOptions,
    wallSubOptions,
    flooringSubOptions,
    roofingSubOptions,
    interiorPaintColors,
    exteriorPaintColors,
    props: propsCatalogue(c),
    activeTrendingCategory: "interior",
    kitchenLooks,
    dynamicStyleSections: [
      { id: "kitchen_styles", name: "Kitchen Looks", uploadInstructions: "Take a photo of your kitchen" },
      { id: "bedroom_styles", name: "Bedroom Looks", uploadInstructions: "Take a photo of your bedroom" },
    ],
    homeSwimlaneStyles: {
      kitchen_styles: kitchenLooks,
      bedroom_styles: looksOf(c, "scene_bedroom_original"),
    },
  };
  return c.json({ ...catalogue, styles: allStyles });
});

catalogueRoutes.get("/spaces", (c) => c.json(spaceCatalogue));
