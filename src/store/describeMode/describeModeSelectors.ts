/*
 * Reads the describe mode state for the screens; the values are handed out as stored, apart from
 * the last selector, which derives a yes or no.
 */
import type { RootState } from "../rootState";

export const selectDescribeModeLoading = ({ describeMode }: RootState) => describeMode.loading;
export const selectDescribeModePrompt = ({ describeMode }: RootState) => describeMode.prompt;
export const selectDescribeModeSelectedStyleId = ({ describeMode }: RootState) =>
  describeMode.selectedStyleId;
export const selectDescribeModeInspirationImages = ({ describeMode }: RootState) =>
  describeMode.inspirationImages;
export const selectDescribeModeResults = ({ describeMode }: RootState) => describeMode.result;
/**
 * Says no for an empty list, even though nothing has been saved then.
 */
export const selectHasUnsavedSpaces = ({ describeMode }: RootState) =>
  describeMode.result.length > 0 && !describeMode.isSaved;
