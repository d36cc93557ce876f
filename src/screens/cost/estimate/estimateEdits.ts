// Everything that can be done to an estimate, and what it then comes to. Each edit gives a new record and shares the
// lines that it left alone. The user's prices stand beside the service's; 0 is a price, only a missing one falls back.
import type { CostDiyItem, CostEstimate, CostMaterialLine, PriceRefreshResult } from "@/core/api/costTypes";
import { DEFAULT_CURRENCY } from "@/core/utils/money";

export const RENOVATION_COST_FEATURE_FLAGS = { SHOW_LABOR_COSTS: true, SHOW_MATERIAL_LINKS: false };
export const PERMITS_TITLE = "Permits & Fees";

export type DiyList = "laborTools" | "laborMaterials";
export type ItemTarget = { kind: DiyList; index: number; item: number };

/** One price of an estimate. `index` is a line's position, `item` that of a tool or supply within its list. */
export type PriceTarget = { kind: "permits" } | { kind: "material" | "labor"; index: number } | ItemTarget;

export const isItem = (target: PriceTarget): target is ItemTarget => "item" in target;

export const diyItems = (line: CostMaterialLine) => [
  ...(line.laborTools ?? []),
  ...(line.laborMaterials ?? []),
];
const itemAmount = (item: CostDiyItem) => item.edited_cost ?? item.cost ?? 0;
const laborAmount = (line: CostMaterialLine) => line.edited_labor_cost ?? line.laborCost ?? 0;
export const sumOfItems = (items: CostDiyItem[]) => items.reduce((sum, item) => sum + itemAmount(item), 0);

export const hasLaborBlock = (line: CostMaterialLine) =>
  Boolean(line.requiresLabor) && ((line.laborCost ?? 0) > 0 || diyItems(line).length > 0);

/** A professional's work or the ticked tools and supplies, never both. */
export function calculateMaterialLaborCost(line: CostMaterialLine) {
  if (!RENOVATION_COST_FEATURE_FLAGS.SHOW_LABOR_COSTS) return 0;
  return line.includeLabor
    ? laborAmount(line)
    : sumOfItems(diyItems(line).filter(({ selected }) => selected));
}

export const totalOf = ({ materials, permits }: CostEstimate) =>
  materials.reduce(
    (sum, line) => sum + (line.edited_price ?? line.cost ?? 0) + calculateMaterialLaborCost(line),
    RENOVATION_COST_FEATURE_FLAGS.SHOW_LABOR_COSTS ? (permits ?? 0) : 0,
  );

const priced = (name = "", estimated?: number, edited?: number) => ({
  name,
  estimated: estimated ?? 0,
  amount: edited ?? estimated ?? 0,
  isEdited: typeof edited === "number",
});

/** Permits have no second field: what they were is known from the baseline alone. */
export function priceOf(estimate: CostEstimate, target: PriceTarget, baseline = estimate) {
  if (target.kind === "permits") {
    const [now, before] = [estimate.permits ?? 0, baseline.permits ?? 0];
    return priced(PERMITS_TITLE, before, now === before ? undefined : now);
  }
  const line = estimate.materials[target.index];
  if (isItem(target)) {
    const item = line?.[target.kind]?.[target.item];
    return priced(item?.name, item?.cost, item?.edited_cost);
  }
  return target.kind === "labor"
    ? priced(line?.name, line?.laborCost, line?.edited_labor_cost)
    : priced(line?.name, line?.cost, line?.edited_price);
}

const patchAt = <Row>(rows: Row[], index: number, patch: (row: Row) => Partial<Row>) =>
  rows.map((row, at) => (at === index ? { ...row, ...patch(row) } : row));

const changeLine = (
  estimate: CostEstimate,
  index: number,
  patch: (line: CostMaterialLine) => Partial<CostMaterialLine>,
): CostEstimate => ({ ...estimate, materials: patchAt(estimate.materials, index, patch) });

const changeItem = (
  estimate: CostEstimate,
  { kind, index, item }: ItemTarget,
  patch: (item: CostDiyItem) => Partial<CostDiyItem>,
) => changeLine(estimate, index, (line) => ({ [kind]: line[kind] && patchAt(line[kind], item, patch) }));

export function setPrice(
  estimate: CostEstimate,
  target: PriceTarget,
  amount: number | undefined,
): CostEstimate {
  if (target.kind === "permits") return { ...estimate, permits: amount ?? 0 };
  if (isItem(target)) return changeItem(estimate, target, () => ({ edited_cost: amount }));
  const field = target.kind === "labor" ? "edited_labor_cost" : "edited_price";
  return changeLine(estimate, target.index, () => ({ [field]: amount }));
}

export const revertPrice = (estimate: CostEstimate, target: PriceTarget, baseline: CostEstimate) =>
  setPrice(estimate, target, target.kind === "permits" ? baseline.permits : undefined);

export const toggleItem = (estimate: CostEstimate, target: ItemTarget) =>
  changeItem(estimate, target, ({ selected }) => ({ selected: !selected }));

export const setNotes = (estimate: CostEstimate, index: number, notes: string) =>
  changeLine(estimate, index, () => ({ notes: notes || undefined }));

/** Hiring somebody unticks the tools and supplies; doing it oneself again brings back the ticks as they were. */
export function setLabor(estimate: CostEstimate, index: number, includeLabor: boolean) {
  const follow = (item: CostDiyItem) =>
    includeLabor
      ? { ...item, selectedBeforeLabor: Boolean(item.selected), selected: false }
      : { ...item, selected: item.selectedBeforeLabor ?? true };
  return changeLine(estimate, index, (line) => ({
    includeLabor,
    laborCostRevealed: includeLabor || line.laborCostRevealed,
    laborTools: line.laborTools?.map(follow),
    laborMaterials: line.laborMaterials?.map(follow),
  }));
}

/** A refresh knows lines by their names, so a second "Tile" becomes "Tile 2". */
export function addLine(estimate: CostEstimate, line: CostMaterialLine): CostEstimate {
  const taken = new Set(estimate.materials.map(({ name }) => name));
  let name = line.name;
  for (let count = 2; taken.has(name); count++) name = `${line.name} ${count}`;
  return { ...estimate, materials: [...estimate.materials, { ...line, name }] };
}

const namesake = <Row extends { name: string }>(rows: Row[] | undefined, { name }: { name: string }) =>
  rows?.find((row) => row.name === name);

const changesCurrency = (estimate: CostEstimate, answer: PriceRefreshResult) =>
  (estimate.currency || DEFAULT_CURRENCY) !== (answer.currency || DEFAULT_CURRENCY);

const ownLinesBeside = (estimate: CostEstimate, answer: PriceRefreshResult) =>
  estimate.materials.filter((line) => line.materialStatus === "custom" && !namesake(answer.materials, line));

const withChoices = (fresh: CostDiyItem[] | undefined, own: CostDiyItem[] | undefined, keepsCosts: boolean) =>
  fresh?.map((item) => {
    const { selected, edited_cost, selectedBeforeLabor } = namesake(own, item) ?? item;
    return { ...item, selected, selectedBeforeLabor, edited_cost: keepsCosts ? edited_cost : undefined };
  });

/**
 * New prices drop the edited ones. Notes, choices and the user's own lines stay, and so does what was typed for a tool
 * or a supply while the currency is the same.
 */
export function mergeRefresh(estimate: CostEstimate, answer: PriceRefreshResult): CostEstimate {
  const keepsCosts = !changesCurrency(estimate, answer);
  const repriced = answer.materials.map((line) => {
    const own = namesake(estimate.materials, line);
    if (!own) return line;
    return {
      ...line,
      edited_price: undefined,
      edited_labor_cost: undefined,
      notes: own.notes || line.notes,
      includeLabor: own.includeLabor ?? line.includeLabor,
      laborCostRevealed: own.laborCostRevealed || line.laborCostRevealed,
      laborTools: withChoices(line.laborTools, own.laborTools, keepsCosts),
      laborMaterials: withChoices(line.laborMaterials, own.laborMaterials, keepsCosts),
    };
  });
  const added = ownLinesBeside(estimate, answer);
  const { totalCost, location, currency } = answer;
  return { ...estimate, materials: [...repriced, ...added], totalCost, location, currency };
}

/** What the answer has neither a price for nor a rate: each name, and the amounts that stay as they are. */
function amountsLeftBy(answer: PriceRefreshResult, estimate: CostEstimate): [name: string, ...number[]][] {
  const lines = ownLinesBeside(estimate, answer).map((line): [string, ...number[]] => [
    line.name,
    line.edited_price ?? line.cost,
    laborAmount(line),
    ...diyItems(line).map(itemAmount),
  ]);
  return estimate.permits ? [...lines, [PERMITS_TITLE, estimate.permits]] : lines;
}

/**
 * What keeps its number under another currency's sign. `earlier` holds the estimate before each move, the last one
 * first: a number that is still what it last was in this currency is right again.
 */
export function unconvertedBy(
  estimate: CostEstimate,
  answer: PriceRefreshResult,
  earlier: CostEstimate[] = [],
) {
  if (!changesCurrency(estimate, answer)) return [];
  const before = earlier.find((past) => !changesCurrency(past, answer));
  const known = new Set(before && amountsLeftBy(answer, before).map(String));
  const changed = amountsLeftBy(answer, estimate).filter((amounts) => !known.has(String(amounts)));
  return changed.map(([name]) => name);
}

/** What a user can change in a line, and in a tool or a supply of it. */
const lineChoices = [
  "edited_price",
  "edited_labor_cost",
  "notes",
  "includeLabor",
  "laborCostRevealed",
] as const;
const itemChoices = ["edited_cost", "selected", "selectedBeforeLabor"] as const;

const chosen = <Row>(row: Row, fields: readonly (keyof Row)[]) => fields.map((field) => row[field] ?? "");

/** All that a user can change, by hand or by moving, as one text. */
const choicesOf = ({ materials, permits, location, totalCost }: CostEstimate) =>
  JSON.stringify([
    location,
    totalCost,
    permits ?? 0,
    materials.map((line) => [
      chosen(line, lineChoices),
      diyItems(line).map((item) => chosen(item, itemChoices)),
    ]),
  ]);

export const differs = (estimate: CostEstimate, baseline: CostEstimate) =>
  choicesOf(estimate) !== choicesOf(baseline);
