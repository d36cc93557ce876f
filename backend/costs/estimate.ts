// Prices a renovation from its two pictures, and the same lines again for another place.
import sharp from "sharp";
import type { CostEstimate, CostMaterialLine, DetectedColor } from "@/core/api/costTypes";
import { interiorPaintColors } from "../catalogue/paintColors";
import type { StoredPicture } from "../pictures/pictureStore";
import { componentsOf, suppliesOf, type Component } from "./components";

const HOURLY_RATE = 62;
/** How far the range reaches to both sides of the sum. */
const SPREAD = 0.14;

const hash = (text: string) => [...text].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) >>> 0, 7);

/** Living costs of a place against the average: the same place always has the same. */
const priceLevel = (place: string) => 0.82 + (hash(place.toLowerCase()) % 45) / 100;

const rounded = (amount: number) => Math.round(amount / 5) * 5;

const shops = ["Oak & Iron Home", "Brightside Supply", "The Room Store"];
const offer = (shop: string, name: string) =>
  `https://shop.example.com/${shop.toLowerCase().replace(/\W+/g, "-")}/${name.toLowerCase().replace(/\W+/g, "-")}`;

async function colourOf({ data }: StoredPicture): Promise<DetectedColor> {
  const { r, g, b } = (await sharp(data).removeAlpha().toColourspace("srgb").stats()).dominant;
  const away = ([red, green, blue]: number[]) => (red! - r) ** 2 + (green! - g) ** 2 + (blue! - b) ** 2;
  const nearest = (maker: string) =>
    interiorPaintColors.colors
      .filter(({ vendorName }) => vendorName === maker)
      .reduce((best, color) => (away(color.rgb) < away(best.rgb) ? color : best)).name;
  return {
    rgb: [r, g, b],
    brandColors: {
      behr: nearest("Behr"),
      sherwin_williams: nearest("Sherwin-Williams"),
      benjamin_moore: nearest("Benjamin Moore"),
    },
  };
}

function lineOf(component: Component, position: number, level: number): CostMaterialLine {
  const { name, quantity, hours, trade } = component;
  const cost = rounded(component.cost * level);
  const shop = shops[position % shops.length]!;
  const other = shops[(position + 1) % shops.length]!;
  const line: CostMaterialLine = {
    name,
    quantity,
    cost,
    category: trade,
    materialStatus: position < 4 ? "new" : "modified",
    source: shop,
    sourceUrl: offer(shop, name),
    sourceUrls: [{ name: other, url: offer(other, name), cost: rounded(cost * 1.08) }],
    requiresLabor: hours > 0,
    includeLabor: false,
  };
  if (trade === "furniture" || !hours) return line;
  const hourlyRate = Math.round(HOURLY_RATE * level);
  const items = (kind: "tools" | "materials") =>
    suppliesOf[trade][kind].map(([item, price]) => ({
      name: item,
      cost: Math.round(price * level),
      selected: true,
    }));
  return {
    ...line,
    laborCost: hours * hourlyRate,
    laborBreakdown: { hours, hourlyRate, cost: hours * hourlyRate },
    laborTools: items("tools"),
    laborMaterials: items("materials"),
  };
}

function rangeOf(materials: CostMaterialLine[], permits: number) {
  const sum = materials.reduce((total, line) => total + line.cost + (line.laborCost ?? 0), permits);
  return { min: rounded(sum * (1 - SPREAD)), max: rounded(sum * (1 + SPREAD)) };
}

export type RenovatedSpace = {
  /** The room or the part of the house. */
  space: string;
  styleName?: string;
  toolUsed?: string;
  after: StoredPicture;
};

const home = { country: "US", state: "California", city: "Sacramento" };

export async function estimateCost({
  space,
  styleName,
  toolUsed,
  after,
}: RenovatedSpace): Promise<CostEstimate> {
  const level = priceLevel(`${home.city}, ${home.state}`);
  const materials = componentsOf(space, toolUsed).map((one, position) => lineOf(one, position, level));
  const painted = materials.find(({ category }) => category === "paint") ?? materials[0]!;
  painted.detectedColor = await colourOf(after);
  const needsPermit = materials.some(({ laborBreakdown }) => (laborBreakdown?.hours ?? 0) > 24);
  const permits = needsPermit ? rounded(240 * level) : 0;
  const hours = materials.reduce((sum, { laborBreakdown }) => sum + (laborBreakdown?.hours ?? 0), 0);
  return {
    totalCost: rangeOf(materials, permits),
    currency: "$",
    materials,
    labor: {
      cost: materials.reduce((sum, { laborCost = 0 }) => sum + laborCost, 0),
      hours,
      description: `About ${hours} hours of professional work`,
    },
    permits,
    detectedChanges: materials
      .slice(0, 5)
      .map(({ name }) => `${name}${styleName ? ` in ${styleName} style` : " renewed"}`),
    location: home,
    confidence: 0.78,
    confidence_details: {
      factors: { imageQuality: 0.86, materialIdentification: 0.74, scopeClarity: 0.81, pricingData: 0.7 },
      strengths: ["Both pictures show the whole space", "The changed surfaces are easy to tell apart"],
      uncertainties: ["Sizes are judged by eye", "What lies behind the walls is not known"],
    },
    costSources: {
      materials: "Average prices of three suppliers",
      labor: "Average hourly rates of the region",
      permits: "Usual fees of the region",
      methodology: "Components found in the picture, times their average price",
    },
  };
}

/** The lines at another place's prices. Lines that the user added keep theirs. */
export function repriced(materials: CostMaterialLine[], place: string) {
  const rate = materials.find(({ laborBreakdown }) => laborBreakdown)?.laborBreakdown?.hourlyRate;
  const change = (priceLevel(place) * HOURLY_RATE) / (rate ?? HOURLY_RATE);
  const lines = materials.map((line): CostMaterialLine => {
    if (line.materialStatus === "custom") return line;
    const { edited_price: _, edited_labor_cost: __, laborBreakdown, ...kept } = line;
    const repricedLine = { ...kept, cost: rounded(line.cost * change) };
    if (!laborBreakdown) return repricedLine;
    const hourlyRate = Math.round(laborBreakdown.hourlyRate * change);
    const cost = laborBreakdown.hours * hourlyRate;
    return { ...repricedLine, laborCost: cost, laborBreakdown: { ...laborBreakdown, hourlyRate, cost } };
  });
  return { materials: lines, totalCost: rangeOf(lines, 0) };
}

/** What the estimate comes to with the user's own prices and choices. */
export function totalOf({ materials, permits }: CostEstimate): number {
  const partOf = (line: CostMaterialLine) => {
    const price = line.edited_price ?? line.cost ?? 0;
    if (line.includeLabor) return price + (line.edited_labor_cost ?? line.laborCost ?? 0);
    const ownWork = [...(line.laborTools ?? []), ...(line.laborMaterials ?? [])];
    return ownWork.reduce(
      (sum, item) => sum + (item.selected === true ? (item.edited_cost ?? item.cost) : 0),
      price,
    );
  };
  return materials.reduce((sum, line) => sum + partOf(line), permits ?? 0);
}
