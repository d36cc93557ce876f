import type { RootState } from "@/store/rootState";
import {
  selectCollectionCustomStyles,
  selectStyleNameById,
} from "@/store/workspace/workspaceOptionSelectors";

/** The name of a catalogue's style or of one of the project's own, with which most renders here are made. */
export const selectAnyStyleName = (state: RootState, id: string | undefined) =>
  selectStyleNameById(state, id) ||
  (selectCollectionCustomStyles(state).find((style) => style.id === id)?.name ?? "");
