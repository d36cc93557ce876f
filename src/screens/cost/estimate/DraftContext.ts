import { createContext, use, useSyncExternalStore } from "react";
import { createEstimateDraft, type DraftState } from "./estimateDraft";

export const DraftContext = createContext(createEstimateDraft());

export const useEstimateDraft = () => use(DraftContext);

/** Draws again only when what is picked changes: pick a plain value or a record of the state, never a new one. */
export function useDraftState<Picked>(pick: (state: DraftState) => Picked) {
  const { subscribe, getState } = useEstimateDraft();
  return useSyncExternalStore(subscribe, () => pick(getState()));
}

export const useCurrency = () => useDraftState(({ costData }) => costData?.currency);
