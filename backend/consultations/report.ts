// What a designer writes back. It goes by single words of the request: the service understands nothing.
import type { StyleEntry } from "../catalogue/styles";
import type { StoredConsultation } from "../stores/consultations";

/**
 * The dollars are what the topic adds to the base sum, before the designer's price level is
 * applied.
 */
type Topic = [words: RegExp, title: string, advice: string, dollars: number];

/**
 * The order here is the order of the advice in the report. Most patterns are bound only at the
 * front of a word, so "light" also catches "lighting" and "clutter" catches "cluttered". Those for
 * children, pets and plants are bound at both ends, which keeps "category" from counting as a cat.
 * None has the `g` flag, so `test` carries no position from one wish to the next.
 */
const topics: Topic[] = [
  [
    /\b(dark|dim|gloom|light|bright|lamp)/i,
    "Light",
    "Use three low, warm lamps in place of one ceiling light, and keep the windows clear.",
    700,
  ],
  [
    /\b(storage|clutter|mess|shel[fv])/i,
    "Storage",
    "Give one wall to closed storage up to the ceiling, so that the others can stay bare.",
    1900,
  ],
  [
    /\b(small|cramped|narrow|tiny)/i,
    "Space",
    "Choose fewer, larger pieces on legs: the more floor you see, the bigger the room feels.",
    900,
  ],
  [
    /\b(cabinet|counter|backsplash|worktop)/i,
    "Cabinets and counters",
    "Keep the carcasses, and spend on new fronts and one continuous worktop.",
    4800,
  ],
  [
    /\b(floor|carpet|tile)/i,
    "Floor",
    "Run a single matt material from wall to wall, laid towards the window.",
    2600,
  ],
  [
    /\b(sofa|couch|seat|guest)/i,
    "Seating",
    "Pull the seats off the walls and group them on one generous rug.",
    1800,
  ],
  [
    /\b(kids?|child|children|dogs?|cats?|pets?)\b/i,
    "Everyday wear",
    "Pick washable covers, rounded corners and a paint that can be scrubbed.",
    500,
  ],
  [
    /\b(warm|co[sz]y|cold|wood|oak)/i,
    "Warmth",
    "Bring in oiled wood, wool and linen, and repeat each of them at least twice.",
    800,
  ],
  [
    /\b(colou?r|paint|wall)/i,
    "Color",
    "Try large samples on two walls, and judge them in the morning and at night.",
    900,
  ],
  [
    /\b(plants?|garden|lawn|greenery)\b/i,
    "Planting",
    "Plant a few kinds in bold groups, with evergreens for the winter.",
    600,
  ],
];

/**
 * Keyed by a style's `look`, not by its name or id. A look without an entry gets the general
 * phrase in `writeReport`.
 */
const looks: Record<string, string> = {
  scandinavian: "pale wood, chalky whites and soft textiles",
  modern: "flat planes, crisp contrast and very little ornament",
  japandi: "low furniture, natural fibres and quiet earth tones",
  "mid-century": "walnut, tapered legs and a few saturated accents",
  industrial: "brick, black steel and worn leather",
  farmhouse: "painted boards, sturdy timber and black ironwork",
  bohemian: "terracotta, woven textures and plenty of plants",
  "art-deco": "deep jewel tones, brass and strong geometry",
  coastal: "sea blues, bleached wood and airy fabrics",
};

/**
 * The sum for a request that raises no topic, before the price level.
 */
const BASE_DOLLARS = 2400;
const MAX_QUOTED = 280;

/** The user's words as one line of plain text: nothing in them may become a link or a heading. */
function quoted(words: string) {
  // Line breaks become spaces because a quote mark covers one line only, and a later line could
  // start a block of its own.
  const line = words.replace(/\s+/g, " ");
  // Cut before escaping, so that the cut cannot part a backslash from its character. The escaped
  // line may therefore be longer than the limit.
  const cut = line.length > MAX_QUOTED ? `${line.slice(0, MAX_QUOTED)}…` : line;
  // The four ranges cover the ASCII punctuation characters, and each one gets a backslash: `*hi*`
  // becomes `\*hi\*` and shows as typed.
  return `> ${cut.replace(/[!-/:-@[-`{-~]/g, "\\$&")}`;
}

const dollars = (sum: number) => `$${(Math.round(sum / 100) * 100).toLocaleString("en-US")}`;

export function writeReport({ designer, wishes, photos, record }: StoredConsultation, style: StyleEntry) {
  // Earlier wishes count as well as the latest, so a revision keeps the topics already raised and
  // its budget does not shrink. Only the quote is limited to the latest wish.
  const raised = topics.filter(([words]) => wishes.some((wish) => words.test(wish)));
  const has = (category: string) => photos.some((photo) => photo.category === category);
  // The room type has to be on the record before the report is written. An unrecognised space is
  // simply called "space".
  const space = record.roomType?.toLowerCase() ?? "space";
  // A missing category leaves `false` in this list, and the `flatMap` below drops it before the
  // lines are joined.
  const changes = [
    ...raised.map(([, title, advice]) => `**${title}.** ${advice}`),
    "**One focal point.** Decide what you want to see first when you arrive, and keep the rest quiet.",
    has("floor_plan") && "**Your plan.** Leave 90 cm for every walkway, and check each piece against it.",
    has("inspiration") && "**Your inspiration.** Take its two main colors and one material, no more.",
  ];
  const text = [
    wishes.length > 1 ? "## What you asked me to change" : "## What you told me",
    quoted(wishes.at(-1)!),
    "## The direction",
    `For your ${space} I suggest a **${style.name}** scheme: ${looks[style.look] ?? "honest materials in a few related tones"}.`,
    "## What I would change",
    changes.flatMap((change) => (change ? `- ${change}` : [])).join("\n"),
    "## Where to start",
    "Do the dusty work first, then paint, and buy furniture last. If something here is not you, ask me for a revision.",
    `*${designer.name}*`,
  ].join("\n\n");
  // "It feels dark and cluttered, and we would like it warmer without losing any seating" raises
  // light, storage, seating and warmth: 2400 + 700 + 1900 + 1800 + 800 = 7600. At price level 1
  // the budget reads $7,600 – $12,200, as 1.6 times the sum is 12,160 and each end is rounded to
  // hundreds by itself.
  const sum = raised.reduce((total, [, , , cost]) => total + cost, BASE_DOLLARS) * designer.priceLevel;
  return { text, budget: `${dollars(sum)} – ${dollars(sum * 1.6)}` };
}
