// The app's own colour tones for a house or a room: sets of four colours, in the order in which they are shown.

export type Palette = {
  /**
   * The hues take "101" to "140" and the blends "1" to "40", by their place in the lists below.
   */
  id: string;
  /**
   * Not unique: "Dusty Rose" and "Faded Denim" each occur twice among the hues, and "Stormy Skies"
   * is both a hue and a blend. Look a palette up by its id.
   */
  name: string;
  /** Four CSS colours. */
  colors: string[];
};

/**
 * As a colour, each channel runs from 0 to 255; as a step, it may be negative.
 */
type Channels = [red: number, green: number, blue: number];

const css = (channels: number[]) => `rgba(${channels.join(", ")}, 1)`;

/** One hue in four shades: a base, and what each next shade adds to its channels. */
type Shades = [name: string, base: Channels, step?: Channels];

/**
 * Without a step, each shade adds 25 to all three channels. A negative step makes the shades
 * darker: "Misty Dawn" falls from 230 to 191. Only the upper end is capped, so such a base needs
 * room for three steps above zero. Add new hues at the end, since an insertion shifts the ids of
 * those after it.
 */
const hues: Shades[] = [
  ["Smoky Charcoal", [33, 33, 33], [33, 33, 33]],
  ["Misty Dawn", [230, 230, 230], [-13, -13, -13]],
  ["Espresso Gradient", [65, 40, 25], [26, 20, 15]],
  ["Soft Denim", [51, 77, 102]],
  ["Sage Harmony", [123, 148, 115]],
  ["Dusty Rose", [150, 100, 105]],
  ["Twilight Sky", [62, 58, 112]],
  ["Golden Wheat", [176, 137, 62]],
  ["Faded Denim", [82, 101, 128]],
  ["Terracotta Sunset", [204, 85, 51]],
  ["Moss Garden", [74, 93, 52]],
  ["Lavender Mist", [140, 124, 170]],
  ["Slate Gradient", [68, 78, 88]],
  ["Buttercream", [255, 248, 220], [0, -5, -25]],
  ["Steel Blue", [50, 96, 140]],
  ["Forest Floor", [58, 66, 40]],
  ["Peach Sorbet", [230, 145, 110]],
  ["Stormy Sea", [51, 77, 102]],
  ["Dusty Olive", [112, 110, 72]],
  ["Soft Coral", [222, 112, 98]],
  ["Gunmetal", [42, 52, 57]],
  ["Almond Cream", [178, 152, 122]],
  ["Slate Green", [70, 94, 84]],
  ["Dusty Plum", [98, 66, 92]],
  ["Warm Granite", [110, 102, 95]],
  ["Pale Sky", [132, 164, 186]],
  ["Rustic Earth", [120, 68, 42]],
  ["Muted Teal", [62, 112, 114]],
  ["Soft Lilac", [162, 138, 176]],
  ["Warm Ash", [134, 126, 118]],
  ["Antique Brass", [148, 112, 64]],
  ["Faded Indigo", [72, 76, 124]],
  ["Moss Stone", [96, 104, 80]],
  ["Pale Mauve", [166, 134, 150]],
  ["Stormy Skies", [84, 96, 110]],
  ["Desert Sand", [190, 154, 112]],
  ["Faded Denim", [94, 112, 138]],
  ["Muted Olive", [104, 106, 62]],
  ["Dusty Rose", [168, 112, 116]],
  ["Weathered Wood", [116, 98, 82]],
];

/**
 * Four colours of six hex digits, without "#" and with exactly one space between them, because the
 * text is split at each space. Here too the place makes the id, so new blends belong at the end; a
 * 101st would get "101", the id of the first hue.
 */
const blends: [name: string, hexColors: string][] = [
  ["Ocean Breeze", "0077b6 03a7d1 a3e6ff f7fff7"],
  ["Autumn Harvest", "8c2f1b d2691e e9a23b f6dfb0"],
  ["Forest Mist", "1f3d2b 4f7357 9db89f e6efe6"],
  ["Lavender Dreams", "6a4c93 9a7fc7 c9b6e4 f4effa"],
  ["Sunset Glow", "d7263d f46036 ffb35c ffe8c9"],
  ["Arctic Frost", "4a7c95 9cc5d3 d6ecf2 ffffff"],
  ["Cherry Blossom", "b5446e e58bab f9c9d9 fff4f7"],
  ["Midnight Mystery", "0b132b 1c2541 3a506b 5f7fa3"],
  ["Citrus Burst", "f25c05 f9a620 ffd449 a8d54a"],
  ["Serene Meadow", "52796f 84a98c cad2a5 f3f4dc"],
  ["Desert Sands", "a9714b d4a373 e9cba7 faeddb"],
  ["Berry Smoothie", "6d1a4a a3386c d77fa1 f5d3df"],
  ["Tropical Paradise", "00e676 ffd600 00bfff ffffff"],
  ["Urban Chic", "2b2d2f 6b7075 b9a58c efece6"],
  ["Pastel Dream", "ffc8dd bde0fe cdeac0 fff1c1"],
  ["Neon Nights", "ff0066 00ffff ffff00 000000"],
  ["Earthy Tones", "5c4033 8a6242 a3a06a ddd2b8"],
  ["Cool Mint", "2a9d8f 7fd1be c3f0e2 f5fffb"],
  ["Vintage Charm", "7d5a5a b08d79 dbc6a8 f3ece0"],
  ["Cosmic Voyage", "150734 42178c b12aa3 f2a7f0"],
  ["Spring Blossom", "7cb518 f7b2c4 fde68a fffaf0"],
  ["Nautical Adventure", "0a2342 c1292e e9e4d4 ffffff"],
  ["Rustic Charm", "6b2d1f a3623a c9a77c 7a7b5c"],
  ["Electric Dreams", "3a0ca3 7209b7 4cc9f0 f72585"],
  ["Zen Garden", "59635a 9aa58b d0cdb6 f1eee4"],
  ["Chocolate Delight", "3b1f14 6b3e26 a9744f ecd3b9"],
  ["Icy Blue", "5fa8d3 98cde9 cae9f7 f2fbff"],
  ["Golden Hour", "b5651d e5a443 f8d06b fff0c7"],
  ["Monochrome Elegance", "000000 404040 808080 ffffff"],
  ["Bubblegum Pop", "ff5fa2 ff9ecb 8ad7ff fff59d"],
  ["Enchanted Forest", "12372a 436850 7b4b94 adbc9f"],
  ["Bohemian Rhapsody", "8e3b46 d98e04 2f7f79 f0d9b5"],
  ["Retro Vibes", "e4572e f3a712 29858c f5ecd7"],
  ["Stormy Skies", "2e3a46 586b7b 8fa1b0 d3dbe1"],
  ["Candyland", "ff6f91 ffc75f 9bdeac d5b9f2"],
  ["Mediterranean Breeze", "1b5e9b 5fb3ce f2c57c fffdf5"],
  ["Industrial Chic", "33373a 75797c a65d3c d2cdc6"],
  ["Watermelon Fresh", "e63950 ff8fa0 3f9b53 d5f2cf"],
  ["Mystic Twilight", "2c1e4a 5d3f86 a06cb0 e8b4bc"],
  ["Coffee and Cream", "663300 996633 cc9966 fff5eb"],
];

/**
 * The first shade is the base itself, and the others lie one to three steps away. "Terracotta
 * Sunset", [204, 85, 51] with the default step, ends in 279, 160, 126, which the cap turns into
 * `rgba(255, 160, 126, 1)`. Each channel is capped by itself, so the others go on rising once one
 * is full.
 */
const shadesOf = ([, base, step = [25, 25, 25]]: Shades) =>
  [0, 1, 2, 3].map((times) =>
    css(base.map((channel, place) => Math.min(255, channel + times * (step[place] ?? 0)))),
  );

/**
 * Reads two digits for each channel: "0077b6" gives 0, 119 and 182. It is handed straight to
 * `map`, which also passes the place, so an optional second parameter would receive that number.
 */
const fromHex = (hex: string) => css([0, 2, 4].map((place) => parseInt(hex.slice(place, place + 2), 16)));

/**
 * Built once, when the module loads. The hues come first, so the order of the list is not that of
 * the ids.
 */
export const palettes: Palette[] = [
  ...hues.map((hue, place) => ({ id: String(101 + place), name: hue[0], colors: shadesOf(hue) })),
  ...blends.map(([name, colors], place) => ({
    id: String(1 + place),
    name,
    colors: colors.split(" ").map(fromHex),
  })),
];
