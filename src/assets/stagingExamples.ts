/**
 * Each entry pairs an `empty` picture with its `staged` one, so a before-and-after view can't mix
 * up rooms as long as it takes both from one entry.
 */
export const stagingExamples = [
  {
    empty: require("./staging/living-room-1-empty.webp"),
    staged: require("./staging/living-room-1-modern-3.webp"),
  },
  {
    empty: require("./staging/bedroom-7-empty.webp"),
    staged: require("./staging/bedroom-7-scandinavian.webp"),
  },
  { empty: require("./staging/kitchen-9-empty.webp"), staged: require("./staging/kitchen-9-modern.webp") },
  {
    empty: require("./staging/living-room-5-empty.webp"),
    staged: require("./staging/living-room-5-modern.webp"),
  },
];

/**
 * A single picture without a counterpart, so it stays out of the pairs.
 */
export const stagingPromo = require("./staging/staging_promo.webp");
