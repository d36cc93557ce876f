/*
 * Keeps the board's sort choices, category order and create button wording in one place for its
 * controls.
 */
import type { PickerOption } from "../shared/FilterModal";
import type { Option } from "../shared/useBoardList";

export const SORT_OPTIONS = [
  { value: "new", label: "New", icon: "sparkles" },
  { value: "top", label: "Most Voted", icon: "trending-up" },
] as const satisfies PickerOption[];

/** The categories that lead the tabs and make up the sheet, in their order, with the sheet's line about each. */
export const mainCategories = [
  { value: "general_feedback", description: "Share general thoughts" },
  { value: "feature_request", description: "Suggest new features" },
  { value: "bug", description: "Report an issue" },
  { value: "question", description: "Ask questions" },
];

const leading = ["all", ...mainCategories.map(({ value }) => value)];
/**
 * "all" ranks 0, "bug" 3, and any category outside the list 5, so those follow the main ones.
 */
const rank = ({ value }: Option) => (leading.includes(value) ? leading.indexOf(value) : leading.length);

/**
 * Sorts a copy, as sort changes its array in place; equal ranks keep the order they came in.
 */
export const inTabOrder = (categories: Option[]) => [...categories].sort((a, b) => rank(a) - rank(b));

export const CREATE_A_POST = "Create A New Post";

export function getSubmitButtonText(category: string, options: Option[]) {
  if (category === "bug") return "Report an Issue";
  const option = options.find(({ value }) => value === category);
  // A category without an option gets the general wording, just as "all" does.
  return option && category !== "all" ? `Create New ${option.label}` : CREATE_A_POST;
}
