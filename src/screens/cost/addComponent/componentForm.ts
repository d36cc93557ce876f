// What is typed for a line of the user's own, and the line that it makes.
import type { CostMaterialLine } from "@/core/api/costTypes";
import { readAmount } from "@/core/utils/money";
import type { DiyList } from "../estimate/estimateEdits";

/**
 * `cost` is kept as text so that half-typed amounts survive; "" means none was given. `id` serves
 * the list on screen and does not reach the finished line.
 */
export type TypedItem = { id: string; name: string; cost: string };
export type TypedItems = Record<DiyList, TypedItem[]>;

export type ComponentForm = TypedItems &
  Record<"name" | "quantity" | "cost" | "hours" | "rate", string> & { requiresLabor: boolean };

/**
 * The two arrays are shared by whatever starts from this constant, so lists must be replaced, not
 * pushed to.
 */
export const emptyForm: ComponentForm = {
  name: "",
  quantity: "",
  cost: "",
  requiresLabor: false,
  hours: "",
  rate: "",
  laborTools: [],
  laborMaterials: [],
};

/**
 * Strings and arrays both have a `length`, so one test covers them. The switch is taken out first:
 * flipping it alone does not count as data, whereas a single space does.
 */
export const holdsData = ({ requiresLabor, ...typed }: ComponentForm) =>
  Object.values(typed).some(({ length }) => length > 0);

/**
 * Text without a readable amount counts as 0.
 */
const numberIn = (text: string) => readAmount(text) ?? 0;

/** Two decimals times two make four; what lies beyond is the machine's noise. */
export const laborCostOf = ({ hours, rate }: ComponentForm) =>
  Number((numberIn(hours) * numberIn(rate)).toFixed(4));

/**
 * Items whose name is blank after trimming are dropped, even with a cost. If none is left the
 * result is undefined, not an empty list.
 */
function itemsOf(typed: TypedItem[]) {
  const items = typed.map(({ name, cost }) => ({ name: name.trim(), cost: numberIn(cost), selected: true }));
  const named = items.filter(({ name }) => name);
  return named.length > 0 ? named : undefined;
}

/**
 * Labour is kept apart from `cost`. With labour on, 4 hours at 50 give a `laborCost` of 200 and a
 * breakdown. With the hours left empty it is 0, which is falsy, so there is no breakdown. With
 * labour off it is undefined, whatever hours and rate still hold. The name is not checked here: a
 * blank one yields "".
 */
export function lineOf(form: ComponentForm): CostMaterialLine {
  const laborCost = form.requiresLabor ? laborCostOf(form) : undefined;
  return {
    name: form.name.trim(),
    quantity: form.quantity.trim() || "1",
    cost: numberIn(form.cost),
    category: "other",
    materialStatus: "custom",
    requiresLabor: form.requiresLabor,
    includeLabor: false,
    laborCost,
    laborCostRevealed: true,
    laborBreakdown: laborCost
      ? { hours: numberIn(form.hours), hourlyRate: numberIn(form.rate), cost: laborCost }
      : undefined,
    laborTools: itemsOf(form.laborTools),
    laborMaterials: itemsOf(form.laborMaterials),
  };
}
