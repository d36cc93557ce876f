/*
 * Builds the two lists of staging choices, taking each shown name from its id so that the two
 * cannot drift apart.
 */
import type { Choice } from "@/components/fields/ChoiceChips";
import type { IconName } from "@/components/icons/Icon";
import { capitalizeFirstLetter } from "@/core/utils/text";

/**
 * "home_office" is split at the underscore, each word is capitalized, and the name becomes "Home
 * Office".
 */
const choice = (id: string, icon?: IconName): Choice => ({
  id,
  name: id.split("_").map(capitalizeFirstLetter).join(" "),
  icon,
});

export const roomTypes = [
  choice("living", "sofa"),
  choice("bed", "bed-outline"),
  choice("kitchen", "cooking-pot"),
  choice("dining", "restaurant-outline"),
  choice("bathroom", "shower"),
  choice("home_office", "briefcase-outline"),
  choice("outdoor", "trees"),
  choice("kids_room", "baby"),
];

/**
 * The arrow passes the id alone: with a bare `map(choice)`, the index would arrive as the icon.
 */
export const furnitureStyles = [
  "modern",
  "scandinavian",
  "industrial",
  "midcentury",
  "luxury",
  "farmhouse",
  "coastal",
  "standard",
].map((id) => choice(id));
