// The events of the breakdown, and what each carries. A note's own words are private and go with none.
import { trackEvent } from "@/core/services/analytics/trackEvent";

type Action = { action: "expand" | "collapse" };
type Line = { materialName?: string };
type Notes = Line & { notesLength: number };
type Count = { materialCount: number };
/**
 * Shared by the three price events; each adds the other price, as newCost or revertedFromCost.
 */
type Price = { itemType: "material" | "labor" | "permits"; itemName: string; originalCost: number };

/**
 * Works in two steps: the first call fixes the event's name and the payload's type, the second
 * sends. The type is checked at compile time only, and the payload goes on unchanged, so a caller
 * that passes a wider object sends its further fields too.
 */
const tracker =
  <Payload extends Record<string, unknown>>(event: string) =>
  (payload: Payload) =>
    trackEvent(event, payload);

/**
 * Takes the state being moved to, not the one being left: true gives "expand".
 */
export const actionOf = (isOpening: boolean) => (isOpening ? "expand" : "collapse");

export const trackComponentsCostsToggle = tracker<Action>("reno_cost_components_toggled");
export const trackMaterialsExpansion = tracker<Action & Count & { displayedCount: number }>(
  "reno_cost_materials_expanded",
);
/**
 * Carries the names in both orders, so the array from before the sort has to be kept: sorting in
 * place would leave the two alike.
 */
export const trackMaterialsSorting = tracker<Count & { originalOrder: string[]; sortedOrder: string[] }>(
  "reno_cost_materials_sorted",
);

export const trackCostEdit = tracker<Price & { newCost: number }>("reno_cost_edited");
/**
 * Has the same payload as trackCostEdit; the event's name alone tells the two apart.
 */
export const trackAutoCommit = tracker<Price & { newCost: number }>("reno_cost_auto_committed");
export const trackCostRevert = tracker<Price & { revertedFromCost: number }>("reno_cost_price_reverted");

export const trackNotesExpansion = tracker<Line & Action & { hasNotes: boolean; hasLabor: boolean }>(
  "reno_cost_notes_expanded",
);
/**
 * isEmpty belongs to this event and wasEmpty to the saved one. They are separate fields, and the
 * types reject a mix-up.
 */
export const trackNotesUpdate = tracker<Notes & { isEmpty: boolean }>("reno_cost_notes_updated");
export const trackNotesSaved = tracker<Notes & { wasEmpty: boolean }>("reno_cost_notes_saved");
export const trackNotesDeleted = tracker<Notes>("reno_cost_notes_deleted");
export const trackNotesLinkClicked = tracker<Line & { url: string }>("reno_cost_notes_link_clicked");

/**
 * Partial makes materialCount optional here, so a caller without the whole list at hand can still
 * send the event.
 */
export const trackSupplierLink = tracker<Line & Partial<Count> & { supplierUrl: string; sourceName: string }>(
  "reno_cost_supplier_link_clicked",
);
export const trackUrlsExpansion = tracker<Line & Action & { urlCount: number; maxVisiblePills: number }>(
  "reno_cost_urls_expanded",
);

export const trackChangesSaved = tracker<Count & { hasLabor: boolean; hasPermits: boolean }>(
  "reno_cost_changes_saved",
);
export const trackChangesDiscarded = tracker<Count>("reno_cost_changes_discarded");
