/*
 * Gives tests material lines and one estimate built from them. The grout for 7, which is not
 * selected, and the labour cost of 400 stay out of the total of 1,180.
 */
import type { CostEstimate, CostMaterialLine } from "@/core/api/costTypes";

/**
 * `more` comes last and so overrides the defaults.
 */
export const costLine = (name: string, cost: number, more?: Partial<CostMaterialLine>): CostMaterialLine => ({
  name,
  cost,
  quantity: 1,
  category: "other",
  materialStatus: "new",
  requiresLabor: false,
  ...more,
});

/** Comes to 1,180: tiles 100 with a cutter for 30, a sofa 1,000, permits 50. */
export const estimate: CostEstimate = {
  totalCost: { min: 1000, max: 1500 },
  currency: "$",
  permits: 50,
  detectedChanges: [],
  location: "Home",
  confidence: 0.8,
  materials: [
    costLine("Tile", 100, {
      requiresLabor: true,
      laborCost: 400,
      laborTools: [{ name: "Cutter", cost: 30, selected: true }],
      laborMaterials: [{ name: "Grout", cost: 7, selected: false }],
    }),
    costLine("Sofa", 1000),
  ],
};
