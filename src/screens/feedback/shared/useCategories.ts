/*
 * Gives components the board's categories out of the session, with look-ups for label, colour and
 * icon. `categoryList` ties the request, the selectors and the actions together, `useBoardList`
 * does the loading and finding with them, and the hook renames the results and adds the defaults.
 */
import { featureRequestAPI } from "@/core/api/featureRequestAPI";
import type { FeedbackCategory } from "@/core/api/sessionTypes";
import {
  selectFeedbackCategories,
  selectFeedbackCategoriesLastFetched,
  selectFeedbackCategoriesLoading,
} from "@/store/session/sessionSelectors";
import { setFeedbackCategories, setFeedbackCategoriesLoading } from "@/store/session/sessionSlice";
import { defaultCategoryColor } from "./badgeColors";
import { type BoardList, useBoardList } from "./useBoardList";

const categoryList: BoardList<FeedbackCategory> = {
  fetch: featureRequestAPI.getCategories,
  select: selectFeedbackCategories,
  selectLoading: selectFeedbackCategoriesLoading,
  selectLastFetched: selectFeedbackCategoriesLastFetched,
  set: setFeedbackCategories,
  setLoading: setFeedbackCategoriesLoading,
};

/** Look-ups that never fail: a value that the service does not list gets a default. */
export function useCategories() {
  const { entries, loading, load, isStale, find, labelOf, activeOptions } = useBoardList(categoryList);
  return {
    categories: entries,
    loading,
    loadCategories: load,
    shouldRefetchCategories: isStale,
    // "all" is added here and is not taken from the service's list. The options for forms go
    // without it.
    getCategoryOptions: () => [{ value: "all", label: "All Posts" }, ...activeOptions()],
    getFormCategoryOptions: activeOptions,
    getCategoryLabel: labelOf,
    // The colours can be tokens, as the default's are, so they have to pass through `toHex` before
    // drawing.
    getCategoryColor: (value?: string) => find(value)?.color ?? defaultCategoryColor,
    getCategoryIcon: (value: string) => find(value)?.icon ?? "",
    // The one look-up here without a default: an unlisted category gives undefined, and the caller
    // has to deal with it.
    getCategoryIconColor: (value: string) => find(value)?.iconColor,
  };
}
