// What an estimate comes to, as the user left it.
import type { CostEstimate, CostMaterialLine } from "@/core/api/costTypes";

export type Charge = { label: string; amount: number; isEdited: boolean };

const charge = (label: string, estimated = 0, edited?: number): Charge => ({
  label,
  amount: edited ?? estimated ?? 0,
  isEdited: typeof edited === "number",
});

/** The line's own price, then a professional's work or else the chosen tools and supplies. */
export function chargesOf(line: CostMaterialLine): [Charge, ...Charge[]] {
  const price = charge(line.name, line.cost, line.edited_price);
  if (line.includeLabor) {
    const hours = line.laborBreakdown ? `, ${line.laborBreakdown.hours} hr` : "";
    return [price, charge(`Labor${hours}`, line.laborCost, line.edited_labor_cost)];
  }
  const chosen = [line.laborTools, line.laborMaterials].flat().filter((item) => item?.selected);
  return [price, ...chosen.map((item) => charge(`DIY: ${item!.name}`, item!.cost, item!.edited_cost))];
}

export const totalOf = ({ materials, permits }: Pick<CostEstimate, "materials" | "permits">) =>
  materials.flatMap(chargesOf).reduce((sum, { amount }) => sum + amount, permits ?? 0);
