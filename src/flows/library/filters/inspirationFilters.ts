// A choice of filters, and the groups of pills in which the filters sheet offers it.
import { capitalizeFirstLetter } from "@/core/utils/text";
import { filterCategories } from "./filterCategories";

export type FilterMode = "styles" | "community";

/** Style groups begin with a capital; rooms (`categories`), styles (`subcategories`), types and materials are lower-cased. */
export type InspirationFilters = {
  colorTags?: string[];
  styleGroups?: string[];
  categories?: string[];
  subcategories?: string[];
  tags?: string[];
  materials?: string[];
};

export type AvailableFilters = Omit<InspirationFilters, "subcategories"> & {
  subcategoriesByCategory?: Record<string, string[]>;
};

export const communityOffer: AvailableFilters = {
  categories: filterCategories["Room Type"],
  subcategoriesByCategory: { "Room Type": filterCategories.Style },
  tags: filterCategories["Project Type"],
  materials: filterCategories.Materials,
};

export const countFilters = (filters: InspirationFilters) => Object.values(filters).flat().length;

export type PillGroup = {
  title: string;
  list: keyof InspirationFilters;
  labels: string[];
  /** How a label is kept in the list. */
  valueOf: (label: string) => string;
};

const lowerCased = (label: string) => label.toLowerCase();

const group = (
  title: string,
  list: PillGroup["list"],
  offered: string[] = [],
  valueOf = lowerCased,
): PillGroup => ({
  title,
  list,
  labels: [...new Set(offered.map(capitalizeFirstLetter))],
  valueOf,
});

export const pillGroupsOf = (mode: FilterMode, available: AvailableFilters) =>
  mode === "styles"
    ? [group("Categories", "styleGroups", available.styleGroups, (label) => label)]
    : [
        group("Rooms", "categories", available.categories),
        group("Styles", "subcategories", Object.values(available.subcategoriesByCategory ?? {}).flat()),
        group("Materials", "materials", available.materials),
        group("Types", "tags", available.tags),
      ].filter(({ labels }) => labels.length > 0);
