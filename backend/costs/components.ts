// What a renovation is made of, by space: each component with its price, and the hours that a professional needs.

export type Trade = "paint" | "flooring" | "tiles" | "fixtures" | "garden" | "furniture";

/**
 * `cost` is for the whole quantity, not for one piece: `lineOf` does not multiply it. Zero hours
 * mean that there is no work to hire anybody for.
 */
export type Component = { name: string; quantity: number; cost: number; hours: number; trade: Trade };

/**
 * A tuple keeps the tables below to one line for each component. The fields are told apart by
 * position alone, and three numbers in a row are easily swapped without a type error.
 */
type Row = [name: string, quantity: number, cost: number, hours: number, trade: Trade];

const toComponent = ([name, quantity, cost, hours, trade]: Row): Component => ({
  name,
  quantity,
  cost,
  hours,
  trade,
});

/**
 * Keys are in lower case, as `componentsOf` looks them up. The order of the rows has effects in
 * the estimate: the first four become "new" materials, the first five are listed as detected
 * changes, and the first paint row receives the detected colour. "living room" must stay, since it
 * stands in for unknown spaces.
 */
const bySpace: Record<string, Row[]> = {
  "living room": [
    ["Wall Paint", 4, 232, 11, "paint"],
    ["Wood Flooring", 24, 1680, 18, "flooring"],
    ["Sofa", 1, 1490, 0, "furniture"],
    ["Area Rug", 1, 460, 0, "furniture"],
    ["Coffee Table", 1, 340, 0, "furniture"],
    ["Curtains", 2, 260, 2, "fixtures"],
    ["Ceiling Light", 1, 220, 2, "fixtures"],
  ],
  kitchen: [
    ["Cabinet Fronts", 14, 3850, 22, "fixtures"],
    ["Worktop", 5, 2100, 8, "fixtures"],
    ["Splashback Tiles", 4, 380, 9, "tiles"],
    ["Floor Tiles", 16, 1120, 17, "tiles"],
    ["Wall Paint", 2, 116, 7, "paint"],
    ["Pendant Lights", 3, 390, 3, "fixtures"],
    ["Bar Stools", 3, 420, 0, "furniture"],
  ],
  bedroom: [
    ["Wall Paint", 3, 174, 9, "paint"],
    ["Wood Flooring", 18, 1260, 14, "flooring"],
    ["Bed Frame", 1, 980, 0, "furniture"],
    ["Bedside Tables", 2, 310, 0, "furniture"],
    ["Bedding", 1, 240, 0, "furniture"],
    ["Curtains", 2, 220, 2, "fixtures"],
    ["Wall Lights", 2, 180, 3, "fixtures"],
  ],
  bathroom: [
    ["Wall Tiles", 18, 1350, 24, "tiles"],
    ["Floor Tiles", 6, 480, 9, "tiles"],
    ["Vanity Unit", 1, 890, 5, "fixtures"],
    ["Shower Screen", 1, 640, 4, "fixtures"],
    ["Taps", 2, 310, 3, "fixtures"],
    ["Mirror", 1, 190, 1, "fixtures"],
  ],
  "dining room": [
    ["Wall Paint", 3, 174, 9, "paint"],
    ["Dining Table", 1, 1150, 0, "furniture"],
    ["Dining Chairs", 6, 960, 0, "furniture"],
    ["Pendant Light", 1, 280, 2, "fixtures"],
    ["Area Rug", 1, 390, 0, "furniture"],
    ["Sideboard", 1, 720, 0, "furniture"],
  ],
  exterior: [
    ["Exterior Paint", 18, 1170, 52, "paint"],
    ["Front Door", 1, 1380, 6, "fixtures"],
    ["Window Trim", 6, 540, 14, "fixtures"],
    ["Garden Path", 12, 960, 20, "garden"],
    ["Front Planting", 24, 620, 12, "garden"],
    ["Outdoor Lights", 4, 360, 5, "fixtures"],
  ],
  garden: [
    ["Paving", 22, 1760, 30, "garden"],
    ["Lawn Turf", 45, 540, 10, "garden"],
    ["Shrubs and Perennials", 40, 980, 16, "garden"],
    ["Outdoor Seating", 1, 1250, 0, "furniture"],
    ["Pergola", 1, 1850, 18, "fixtures"],
    ["Outdoor Lights", 6, 520, 6, "fixtures"],
  ],
};

/**
 * Neither pattern has word boundaries, so "greenhouse" counts as outside through the "house" in
 * it.
 */
const outside = /house|façade|facade|exterior|balcony|garage|driveway/;
/**
 * Tested before `outside`, so a place that matches both, such as "house with a garden", gets the
 * garden's components. "Backyard" comes here by its ending.
 */
const green = /yard|garden|patio|deck|terrace|pool|landscap/;

/** Each tool changes what belongs to one trade; the other components stay as they are. */
const tradeOfTool: Record<string, Trade> = {
  paintInterior: "paint",
  paintWalls: "paint",
  paintExterior: "paint",
  paintCabinets: "fixtures",
  flooring: "flooring",
  landscaping: "garden",
};

/**
 * Finds the components of a space and narrows them to the trade of the tool used. The result is
 * never empty, which `estimateCost` relies on when it takes the first line.
 */
export function componentsOf(space: string, toolUsed?: string): Component[] {
  const place = space.toLowerCase();
  // A place that matches neither pattern is itself the key, so "Dining Room" finds its table once
  // it is in lower case.
  const kind = green.test(place) ? "garden" : outside.test(place) ? "exterior" : place;
  const all = (bySpace[kind] ?? bySpace["living room"]!).map(toComponent);
  const trade = toolUsed ? tradeOfTool[toolUsed] : undefined;
  // Without a tool, or with one that has no trade, nothing matches and the full list is returned.
  // The same happens when the space has no component of that trade. Landscaping on a house front
  // leaves "Garden Path" and "Front Planting", while flooring in a dining room leaves all six
  // components.
  const chosen = all.filter((component) => component.trade === trade);
  return chosen.length ? chosen : all;
}

/**
 * Costs are per component line and before the market's factor, which `lineOf` applies. Furniture
 * needs no entry because its lines return before supplies are looked up.
 */
type Supplies = { tools: [name: string, cost: number][]; materials: [name: string, cost: number][] };

/** What somebody needs who does the work without a professional. */
export const suppliesOf: Record<Exclude<Trade, "furniture">, Supplies> = {
  paint: {
    tools: [
      ["Roller and Brush Set", 26],
      ["Drop Cloths", 14],
    ],
    materials: [
      ["Primer", 42],
      ["Painter's Tape", 9],
    ],
  },
  flooring: {
    tools: [
      ["Fitting Kit", 28],
      ["Jigsaw Rental", 45],
    ],
    materials: [
      ["Underlay", 86],
      ["Skirting Boards", 120],
    ],
  },
  tiles: {
    tools: [
      ["Tile Cutter", 54],
      ["Notched Trowel", 13],
    ],
    materials: [
      ["Tile Adhesive", 68],
      ["Grout", 31],
    ],
  },
  fixtures: {
    tools: [
      ["Drill Bit Set", 24],
      ["Spirit Level", 17],
    ],
    materials: [["Screws and Plugs", 12]],
  },
  garden: {
    tools: [
      ["Spade and Rake", 48],
      ["Wheelbarrow Rental", 30],
    ],
    materials: [
      ["Compost", 64],
      ["Gravel Bed", 90],
    ],
  },
};

/** The first component of any space whose name holds these words. */
export const findComponent = (words: string) =>
  Object.values(bySpace)
    .flat()
    .map(toComponent)
    .find(({ name }) => name.toLowerCase().includes(words.toLowerCase()));
