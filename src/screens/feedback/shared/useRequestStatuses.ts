/*
 * Gives components the statuses a post can have, with labels and colours to draw them. The list
 * lives in the session and is loaded through `useBoardList`; this hook supplies what is particular
 * to statuses, above all the colours to fall back on when the service names none.
 */
import { featureRequestAPI } from "@/core/api/featureRequestAPI";
import type { FeedbackStatus } from "@/core/api/sessionTypes";
import {
  selectFeedbackStatuses,
  selectFeedbackStatusesLastFetched,
  selectFeedbackStatusesLoading,
} from "@/store/session/sessionSelectors";
import { setFeedbackStatuses, setFeedbackStatusesLoading } from "@/store/session/sessionSlice";
import { builtInStatusColor, defaultStatusColor } from "./badgeColors";
import { type BoardList, useBoardList } from "./useBoardList";

const statusList: BoardList<FeedbackStatus> = {
  fetch: featureRequestAPI.getRequestStatuses,
  select: selectFeedbackStatuses,
  selectLoading: selectFeedbackStatusesLoading,
  selectLastFetched: selectFeedbackStatusesLastFetched,
  set: setFeedbackStatuses,
  setLoading: setFeedbackStatusesLoading,
};

export const DEFAULT_STATUS_LABEL = "Under Review";

/** Look-ups that never fail: a value that the service does not list gets a default. */
export function useRequestStatuses() {
  const { entries, loading, load, isStale, find, labelOf, activeOptions } = useBoardList(statusList);
  return {
    statuses: entries,
    loading,
    loadStatuses: load,
    shouldRefetchStatuses: isStale,
    getStatusByValue: find,
    // "all" stands first whatever the sort order of the statuses, because it is put in front after
    // sorting.
    getStatusOptions: () => [{ value: "all", label: "All Statuses" }, ...activeOptions()],
    getFormStatusOptions: activeOptions,
    getStatusLabel: labelOf,
    // Asks the service's list first, then the built-in colours by value, then the default.
    // "closed_done" without a colour of its own gets "#15803D" on "#DCFCE7".
    getStatusColor: (value?: string) => find(value)?.color ?? builtInStatusColor(value),
    getStatusConfig: (value?: string) => {
      const status = find(value);
      // Label and colours are taken as a pair from one source: the listed status if it has a
      // colour, otherwise the two defaults. An undefined `value` therefore ends as "Under Review"
      // in "#C2410C" on "#FED7AA".
      const { label, color } = status?.color
        ? status
        : { label: DEFAULT_STATUS_LABEL, color: defaultStatusColor };
      return { label, bgColor: color.bg, textColor: color.color };
    },
  };
}
