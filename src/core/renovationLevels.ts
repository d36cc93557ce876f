// How far a renovation goes. The order is the order on the level switches.

type Descriptions = { interior: string; exterior: string };

const spot: Descriptions = {
  interior:
    "Zede Vivavu is perfect for small interior updates, like adding a new rug, lamp, or piece of art to refresh your living space.",
  exterior:
    "Zede Vivavu is ideal for small exterior updates, like adding a new mailbox, house numbers, or a fresh coat of paint to enhance your home's curb appeal.",
};

const medium: Descriptions = {
  interior:
    "Renovate your interior with significant changes to room layouts, style themes, and major furniture updates, crafting a fresh, new ambiance while retaining a sense of home",
  exterior:
    "Significantly alters the exterior of your home, incorporating changes like new siding, window replacements, and major landscaping projects for a refreshed look.",
};

/** `icon` names a glyph. `helperId` is the first-use hint that shows on the level. */
export const renovationLevels = [
  { id: "tools", name: "AI Tools", icon: "options-outline", helperId: "tools", descriptions: spot },
  { id: "spot", name: "Zede Vivavu", icon: "lasso", helperId: "spot", descriptions: spot },
  { id: "medium", name: "Renovate", icon: "auto-fix", helperId: undefined, descriptions: medium },
] as const;

/** Those of the bubble workspace. */
export const renovationLevelsBubbleUI = [
  {
    id: "low",
    name: "Tweak",
    descriptions: {
      interior:
        'Ideal for subtle interior refinements, "Tweak" adjusts small details like decor, color accents, and lighting to subtly enhance your living spaces.',
      exterior:
        'Perfect for minor exterior adjustments, "Tweak" enhances your home\'s curb appeal with small changes like new outdoor lighting, door hardware, or garden accents.',
    },
  },
  { id: "medium", name: "Renovate", descriptions: medium },
  {
    id: "high",
    name: "Transform",
    descriptions: {
      interior:
        'For a complete interior reinvention, "Transform" reimagines your spaces with structural modifications and bold design shifts, creating an entirely new living environment.',
      exterior:
        "Offers a comprehensive overhaul of your home's exterior, including structural changes, architectural updates, and complete landscaping redesigns for a dramatic new appearance.",
    },
  },
] as const;
