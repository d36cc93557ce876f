// The estimate that the overview works on, with what is being typed and what was last stored. It lives outside React:
// every change is applied at once to the latest estimate, so that edits committed together all arrive.
import { Keyboard } from "react-native";
import type { CostEstimate } from "@/core/api/costTypes";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { amountText, readAmount } from "@/core/utils/money";
import { showInvalidCostAlert } from "@/flows/cost/costAlerts";
import { type ComponentForm, emptyForm, holdsData } from "../addComponent/componentForm";
import {
  differs,
  isItem,
  priceOf,
  type PriceTarget,
  revertPrice,
  setLabor,
  setNotes,
  setPrice,
} from "./estimateEdits";
import {
  trackAutoCommit,
  trackChangesSaved,
  trackCostEdit,
  trackCostRevert,
  trackNotesUpdate,
} from "./renovationCostAnalytics";

type OpenEdit = { target: PriceTarget; tempValue: string };

export type DraftState = {
  costData?: CostEstimate;
  /** The baseline: the estimate as it came, or as it was last stored. */
  originalCostData?: CostEstimate;
  /** One price is typed at a time. */
  edit?: OpenEdit;
  /** The texts of the open notes editors, by their lines' positions. A line may close meanwhile. */
  tempNotes: Record<number, string | undefined>;
  /** A line of the user's own that is not added yet. */
  component: ComponentForm;
};

/** What a visit leaves for the next one: all that was typed, and the estimate that it was typed over. */
export type KeptEdits = Required<Pick<DraftState, "costData" | "originalCostData">>;

const keyOf = (target: PriceTarget) => Object.entries(target).sort().join();
export const isOpenOn = (edit: OpenEdit | undefined, target: PriceTarget): edit is OpenEdit =>
  edit !== undefined && keyOf(edit.target) === keyOf(target);

/** For a tool or a supply, what is no number counts as 0. */
const typedAmount = ({ target, tempValue }: OpenEdit) =>
  readAmount(tempValue) ?? (isItem(target) ? 0 : undefined);

/**
 * `keep` is handed the edits after each change, for a later draft's `kept`, and nothing once there are none. They come back
 * only to the estimate that they were made in: the picture may have a newer one by then.
 */
export function createEstimateDraft(
  initial?: CostEstimate,
  isStoredAlready = false,
  { kept, keep }: { kept?: KeptEdits; keep?: (edits: KeptEdits | undefined) => void } = {},
) {
  let isStored = isStoredAlready;
  const isSame = kept && JSON.stringify(kept.originalCostData) === JSON.stringify(initial);
  let state: DraftState = {
    costData: isSame ? kept.costData : initial,
    originalCostData: initial,
    tempNotes: {},
    component: emptyForm,
  };
  const listeners = new Set<() => void>();
  let isComplaining = false;
  let isCancelling = false;

  function set(change: Partial<DraftState>) {
    state = { ...state, ...change };
    keep?.(editsAsTyped());
    listeners.forEach((listener) => listener());
  }

  function update(change: (estimate: CostEstimate) => CostEstimate) {
    if (state.costData) set({ costData: change(state.costData) });
  }

  /** What the open editor would change: nothing while it reads as it did when it opened. */
  function pendingPrice() {
    const { costData, edit } = state;
    if (!costData || !edit) return undefined;
    const [price, newCost] = [priceOf(costData, edit.target), typedAmount(edit)];
    const isChanged = newCost !== undefined && amountText(newCost) !== amountText(price.amount);
    return isChanged ? { ...price, ...edit, newCost } : undefined;
  }

  function closeEdit(by: "user" | "app") {
    const pending = pendingPrice();
    set({ edit: undefined });
    if (!pending) return;
    const { target, name, estimated, amount, newCost } = pending;
    update((estimate) => setPrice(estimate, target, newCost));
    if (isItem(target)) return;
    const change = { itemType: target.kind, itemName: name, newCost };
    if (by === "user") trackCostEdit({ ...change, originalCost: estimated });
    else trackAutoCommit({ ...change, originalCost: amount });
  }

  /** The tick also takes the focus from the field: whichever comes second finds the edit closed. */
  function saveEdit(target: PriceTarget) {
    if (!isOpenOn(state.edit, target) || isCancelling || isComplaining) return;
    if (typedAmount(state.edit) !== undefined) return closeEdit("user");
    // The alert takes the focus too.
    isComplaining = true;
    showInvalidCostAlert(() => (isComplaining = false));
  }

  const commitInProgressEdits = () => closeEdit("app");

  function handleNotesChange(index: number, text: string) {
    const materialName = state.costData?.materials[index]?.name;
    update((estimate) => setNotes(estimate, index, text));
    trackNotesUpdate({ materialName, notesLength: text.length, isEmpty: !text });
  }

  const setTempNotes = (index: number, text: string | undefined) =>
    set({ tempNotes: { ...state.tempNotes, [index]: text } });

  /** An emptied editor deletes nothing: that is the bin's work. */
  function pendingNotes(index: number) {
    const text = state.tempNotes[index]?.trim();
    return text && text !== state.costData?.materials[index]?.notes ? text : undefined;
  }

  function commitTempNotes(index: number) {
    const text = pendingNotes(index);
    setTempNotes(index, undefined);
    if (text) handleNotesChange(index, text);
  }

  const notesPositions = () => Object.keys(state.tempNotes).map(Number);

  /** As if every editor had been closed, if that changes anything. */
  function editsAsTyped(): KeptEdits | undefined {
    const { originalCostData } = state;
    let { costData } = state;
    if (!costData || !originalCostData) return undefined;
    const price = pendingPrice();
    if (price) costData = setPrice(costData, price.target, price.newCost);
    for (const index of notesPositions()) {
      const notes = pendingNotes(index);
      if (notes) costData = setNotes(costData, index, notes);
    }
    return differs(costData, originalCostData) ? { costData, originalCostData } : undefined;
  }

  return {
    getState: () => state,
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    update,

    startEditing(target: PriceTarget) {
      if (state.edit) saveEdit(state.edit.target);
      if (state.edit || !state.costData) return;
      set({ edit: { target, tempValue: amountText(priceOf(state.costData, target).amount) } });
    },
    setTempValue: (tempValue: string) => set({ edit: state.edit && { ...state.edit, tempValue } }),
    saveEdit,
    commitInProgressEdits,
    /** While a press that will cancel is held, the blur that it causes stores nothing. */
    expectCancel: (isExpected: boolean) => void (isCancelling = isExpected),
    cancelEditing() {
      isCancelling = false;
      set({ edit: undefined });
      Keyboard.dismiss();
    },

    revert(target: PriceTarget) {
      const { costData, originalCostData } = state;
      if (!costData || !originalCostData) return;
      const { name: itemName, estimated, amount } = priceOf(costData, target, originalCostData);
      set({ costData: revertPrice(costData, target, originalCostData) });
      if (isItem(target)) return;
      trackCostRevert({ itemType: target.kind, itemName, originalCost: estimated, revertedFromCost: amount });
    },

    /** The reveal calls this late: by then a refresh may have put the line elsewhere. */
    handleToggleLaborInclusion(name: string, position: number, includeLabor: boolean) {
      const lines = state.costData?.materials ?? [];
      const index = lines[position]?.name === name ? position : lines.findIndex((line) => line.name === name);
      // The line's tools and supplies fold away, and an open field with them.
      if (state.edit && isItem(state.edit.target) && state.edit.target.index === index)
        commitInProgressEdits();
      update((estimate) => setLabor(estimate, index, includeLabor));
    },

    handleNotesChange,
    /** Opens an editor, follows its text, and closes it with undefined. */
    setTempNotes,
    commitTempNotes,

    /** Closes every editor and keeps what was typed. Returns the estimate as it then is. */
    saveAllChanges() {
      commitInProgressEdits();
      notesPositions().forEach(commitTempNotes);
      return state.costData;
    },

    typeComponent: (change: Partial<ComponentForm>) => set({ component: { ...state.component, ...change } }),
    discardComponent() {
      trackEvent("reno_cost_add_component_canceled", { hadData: holdsData(state.component) });
      set({ component: emptyForm });
    },

    hasUnsavedChanges: () =>
      holdsData(state.component) ||
      Boolean(editsAsTyped() || (state.costData && state.originalCostData && !isStored)),
    discard: () => set({ costData: state.originalCostData, edit: undefined, tempNotes: {} }),

    /** Once the service has it. What was changed while the request ran stays unsaved. */
    setOriginalData(stored: CostEstimate) {
      isStored = true;
      set({ originalCostData: stored });
      trackChangesSaved({
        materialCount: stored.materials.length,
        hasLabor: Boolean(stored.labor),
        hasPermits: Boolean(stored.permits),
      });
    },
  };
}
