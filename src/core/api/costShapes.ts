// What the app reads of the cost service's answers.
import { keepGood, oneOf, optional } from "./shape";

const text = optional("text");
const amount = optional("number");
const texts = optional(["text"]);
const items = optional([{ name: "text", cost: amount, edited_cost: amount }]);

/**
 * Only `name` must be there. `quantity` may be 3 or "2 rolls", since lines added by the user hold
 * free text.
 */
const line = {
  name: "text",
  quantity: optional(oneOf("text", "number")),
  cost: amount,
  edited_price: amount,
  laborCost: amount,
  edited_labor_cost: amount,
  laborBreakdown: optional({ hours: "number", hourlyRate: "number" }),
  laborTools: items,
  laborMaterials: items,
  notes: text,
  detectedColor: optional({ rgb: optional(["number"]) }),
} as const;

/**
 * An answer without both ends of `totalCost` is refused, and the call fails with ERR_BAD_ANSWER.
 */
export const pricesShape = {
  materials: [line],
  totalCost: { min: "number", max: "number" },
  currency: text,
  location: optional(oneOf("text", { country: text, state: text, city: text })),
} as const;

/**
 * Builds on `pricesShape`, so a field made required there is also required of new estimates and of
 * the saved ones below.
 */
export const estimateShape = {
  ...pricesShape,
  permits: amount,
  confidence: amount,
  detectedChanges: texts,
  confidence_details: optional({ strengths: texts, uncertainties: texts }),
} as const;

/**
 * The list itself may be missing; `loadSavedEstimates` then returns an empty one.
 */
export const estimateListShape = {
  estimates: optional(keepGood({ ...estimateShape, calculatedTotal: amount, dateCreated: text })),
};

/** Base64 of a file that begins with "%PDF-". */
export const isEncodedPdf = (answer: unknown) => typeof answer === "string" && answer.startsWith("JVBERi");
