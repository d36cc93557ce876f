/** The kinds of photo that a consultation takes: `id` in events, `list` in the draft, `kind` in the review. */
export const photoSections = [
  {
    id: "space",
    list: "spacePhotos",
    kind: "space",
    title: "Upload Photos of Your Space",
    subtitle:
      "Use good lighting and try photos from different sides of the room, include a full room photo with good lighting, from multiple angles.",
    isRequired: true,
  },
  {
    id: "floor_plan",
    list: "floorPlanPhotos",
    kind: "floor",
    title: "Floor Plan",
    subtitle:
      "Upload an optional floor plan or hand-drawn sketch with rough dimensions, so the Design Consultant can ensure you get the correct scale for your re-imagined space",
    isRequired: false,
  },
  {
    id: "inspiration",
    list: "inspirationPhotos",
    kind: "inspiration",
    title: "Inspiration Images",
    subtitle:
      "Styles, materials, or spaces you love. You can use Pinterest saves, magazine clippings, or anything that captures the vibe you’re looking for.",
    isRequired: false,
  },
] as const;

/**
 * Derived from the sections above, so the lists are named once: spacePhotos, floorPlanPhotos and
 * inspirationPhotos, each an array of strings. This rests on `as const`; without it `list` would
 * widen to string and the type would accept any key. The picking and review steps walk the same
 * array, so its order is their order on screen.
 */
export type DraftPhotos = Record<(typeof photoSections)[number]["list"], string[]>;
