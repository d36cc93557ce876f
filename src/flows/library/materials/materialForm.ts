/*
 * Turns what a picture's analysis found into values for the material form, fitting the catalogue
 * to the options on offer, and asks before a material is discarded.
 */
import { askToDiscard } from "@/core/useLeaveQuestion";
import type { MaterialAnalysis, MaterialCatalog } from "../libraryApi";

export type MaterialForm = { name: string; catalog: MaterialCatalog };

export const askToDiscardMaterial = (discard: () => void) =>
  askToDiscard("Discard this material?", "Its picture and its name will be lost.", discard);

/**
 * Gives "OTHER" for an empty list too, so there is always a catalogue.
 */
export const getDefaultCatalog = (options: MaterialCatalog[]) =>
  options.includes("OTHER") ? "OTHER" : (options[0] ?? "OTHER");

/**
 * Among WOOD and OTHER, "wood" becomes WOOD and "glass" becomes OTHER.
 */
const normalizeCatalog = (proposed: string, options: MaterialCatalog[]) =>
  options.includes(proposed.toUpperCase()) ? proposed.toUpperCase() : getDefaultCatalog(options);

/** The fields that the analysis has something for; none when it has nothing. */
export function suggestionOf(
  analysis: MaterialAnalysis | undefined,
  options: MaterialCatalog[],
): Partial<MaterialForm> | undefined {
  const name = analysis?.name ?? analysis?.attributes?.name;
  const proposed = analysis?.catalog ?? analysis?.attributes?.catalog;
  const catalog = typeof proposed === "string" && proposed && normalizeCatalog(proposed, options);
  // Fields without a value are left out, not set to undefined.
  return name || catalog ? { ...(name && { name }), ...(catalog && { catalog }) } : undefined;
}
