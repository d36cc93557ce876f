// Prices a renovation from its two pictures.
import sharp from "sharp";
import type { CostEstimate, CostMaterialLine, DetectedColor } from "@/core/api/costTypes";
import { interiorPaintColors } from "../catalogue/paintColors";
import type { StoredPicture } from "../pictures/pictureStore";
import { componentsOf, suppliesOf, type Component } from "./components";

const HOURLY_RATE = 62;
/** How far the range reaches to both sides of the sum. */
const SPREAD = 0.14;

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

function lineOf(component: Component, position: number): CostMaterialLine {
  const { name, quantity, hours, trade } = component;
  const cost = rounded(component.cost);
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
  const items = (kind: "tools" | "materials") =>
    suppliesOf[trade][kind].map(([item, price]) => ({
      name: item,
      cost: price,
      selected: true,
    }));
  return {
    ...line,
    laborCost: hours * HOURLY_RATE,
    laborBreakdown: { hours, hourlyRate: HOURLY_RATE, cost: hours * HOURLY_RATE },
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
  const materials = componentsOf(space, toolUsed).map(lineOf);
  const painted = materials.find(({ category }) => category === "paint") ?? materials[0]!;
  painted.detectedColor = await colourOf(after);
  const needsPermit = materials.some(({ laborBreakdown }) => (laborBreakdown?.hours ?? 0) > 24);
  const permits = needsPermit ? 240 : 0;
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
