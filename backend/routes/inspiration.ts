// Pictures to take ideas from, all made of the example rooms: the inspiration hub, and the posts of the community.
import { Hono } from "hono";
import type { Ask, BackendEnv } from "../http";
import { pictureUrl } from "../pictures/pictureUrl";
import { renderId, scenes, stylesOf } from "../pictures/scenes";

/**
 * Turns the combinations of rooms and styles into two filtered and paged feeds. Both build the
 * full list anew on each request, narrow it with `asksFor` and cut it with `pageOf`. The hub
 * filters the raw pictures and shapes only the page it returns, while the community shapes its
 * posts first, because its filters read derived fields such as `roomType` and `tags`.
 */
export const inspirationHubRoutes = new Hono<BackendEnv>();
export const communityRoutes = new Hono<BackendEnv>();

/**
 * Keyed by a style's `look`. A look without an entry here gets the `homely` palette.
 */
const palettes: Record<string, { colors: string[]; materials: string[] }> = {
  modern: { colors: ["white", "gray"], materials: ["Marble", "Glass"] },
  scandinavian: { colors: ["white", "beige"], materials: ["Oak", "Wool"] },
  japandi: { colors: ["beige", "brown"], materials: ["Bamboo", "Linen"] },
  "mid-century": { colors: ["brown", "orange"], materials: ["Walnut", "Leather"] },
  industrial: { colors: ["gray", "black"], materials: ["Concrete", "Brick", "Iron"] },
  bohemian: { colors: ["orange", "green"], materials: ["Rattan", "Cotton"] },
  "art-deco": { colors: ["green", "gold"], materials: ["Brass", "Marble"] },
};
const homely = { colors: ["white", "brown"], materials: ["Wood", "Stone"] };

const places = ["Lisbon", "Austin", "Copenhagen", "Melbourne", "Toronto", "Kyoto", "Cape Town", "Lyon"];
/**
 * Picked by position modulo five, so the repeated entry makes three posts in five residential.
 * Together with the eight places the pairs recur after 40 posts.
 */
const projectTypes = ["Residential", "Residential", "Hospitality", "Residential", "Commercial"];

/** Every room in every style that fits it, mixed so that neighbours differ in both. */
const allPictures = () =>
  scenes
    .flatMap((scene, room) =>
      stylesOf(scene).map((style, rank, styles) => ({
        id: renderId(scene, style.id),
        title: `${style.name} ${scene.name}`,
        scene,
        style,
        turn: (rank + styles.length - room) % styles.length,
        ...(palettes[style.look] ?? homely),
      })),
    )
    .sort((one, other) => one.turn - other.turn);

/** Whether the query's comma list of that name is absent, or names one of the values. */
function asksFor(c: Ask, name: string, values: string[]) {
  // Case is ignored, but whole names must match: "white,gray" finds "Gray", and "gr" does not. A
  // parameter that is present but empty counts as a list with one empty name, not as absent.
  const wanted = c.req.query(name)?.toLowerCase().split(",");
  return !wanted || values.some((value) => wanted.includes(value.toLowerCase()));
}

function pageOf<Item>(c: Ask, all: Item[]) {
  // Text that is no number, and 0, fall back to `absent`; a negative number becomes 1, and 2.7
  // becomes 2.
  const positive = (name: string, absent: number) =>
    Math.max(1, Math.floor(Number(c.req.query(name))) || absent);
  const page = positive("page", 1);
  const limit = positive("limit", 20);
  const items = all.slice((page - 1) * limit, page * limit);
  // With 45 items, page 2 of 20 holds items 20 to 39 and has a next page, as 40 < 45. Page 3 holds
  // the last five and has none.
  return { items, total: all.length, page, limit, has_next: page * limit < all.length, has_prev: page > 1 };
}

inspirationHubRoutes.get("/images", (c) => {
  const { items, ...paging } = pageOf(
    c,
    allPictures().filter(
      ({ scene, colors }) =>
        asksFor(c, "category", [scene.side]) &&
        asksFor(c, "subcategory", [scene.name]) &&
        asksFor(c, "color_tags", colors),
    ),
  );
  return c.json({
    ...paging,
    data: items.map(({ id, title }) => ({ id, name: title, image_url: pictureUrl(c, id) })),
  });
});

inspirationHubRoutes.get("/categories", (c) => {
  const roomsOf = (side: string) => scenes.filter((scene) => scene.side === side).map(({ name }) => name);
  // The colours come from the pictures themselves, so each tag offered here finds at least one of
  // them.
  return c.json({
    data: {
      color_tags: { available: [...new Set(allPictures().flatMap(({ colors }) => colors))] },
      subcategories: { available: { interior: roomsOf("interior"), exterior: roomsOf("exterior") } },
    },
  });
});

communityRoutes.get("/community/posts", (c) => {
  // `position` is taken before the filter runs, so a post keeps its place and project type
  // whatever the query asks for.
  const posts = allPictures()
    .map(({ id, title, scene, style, colors, materials }, position) => ({
      id: `post_${id}`,
      title,
      images: [pictureUrl(c, id)],
      tags: [projectTypes[position % projectTypes.length]!, ...colors],
      materials,
      location: places[position % places.length],
      roomType: scene.side === "interior" ? scene.name : "Outdoor",
      projectType: style.name,
    }))
    .filter(
      ({ roomType, projectType, tags }) =>
        asksFor(c, "categories", [roomType]) &&
        asksFor(c, "subcategories", [projectType]) &&
        asksFor(c, "tags", tags) &&
        asksFor(c, "color_tags", tags),
    );
  const { items, ...paging } = pageOf(c, posts);
  return c.json({ ...paging, posts: items });
});
