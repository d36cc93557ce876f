// The categories and the statuses are the service's. The session keeps each list from its first load on.
import type { UnknownAction } from "@reduxjs/toolkit";
import type { FeedbackStatus } from "@/core/api/sessionTypes";
import { crashReporting } from "@/core/services/crashReporting/crashReporting";
import { useOnMount } from "@/core/useOnMount";
import { useAppSelector, useAppStore } from "@/store/hooks";
import type { RootState } from "@/store/rootState";

/**
 * Five minutes. A list aged exactly this much still counts as fresh, as `isStale` compares with
 * `>`.
 */
const MAX_AGE_MS = 300_000;

export type BoardList<Entry> = {
  fetch: () => Promise<Entry[]>;
  select: (state: RootState) => Entry[];
  selectLoading: (state: RootState) => boolean;
  selectLastFetched: (state: RootState) => number | null;
  set: (entries: Entry[]) => UnknownAction;
  setLoading: (loading: boolean) => UnknownAction;
};

export type Option = { value: string; label: string };

/**
 * Everything particular to a list comes in through `list`, so categories and statuses share the
 * loading and the look-ups.
 */
export function useBoardList<Entry extends FeedbackStatus>(list: BoardList<Entry>) {
  const { getState, dispatch } = useAppStore();
  const entries = useAppSelector(list.select);
  const loading = useAppSelector(list.selectLoading);

  // From the state and the time of the moment, not of the render: cards that appear together send one request.
  const isStale = () => {
    const lastFetched = list.selectLastFetched(getState());
    return lastFetched === null || Date.now() - lastFetched > MAX_AGE_MS;
  };
  const load = (force = false) => {
    // `force` passes over both checks, so a forced load goes out even while another is on its way.
    if (!force && (list.selectLoading(getState()) || !isStale())) return;
    // Has to come before the request, since this flag is what turns back the next caller.
    dispatch(list.setLoading(true));
    list.fetch().then(
      (answer) => dispatch(list.set(answer)),
      (error) => {
        // The entries already in the store stay. Without the reset of the flag below, every later
        // load without `force` would be turned back.
        crashReporting.captureException(error);
        dispatch(list.setLoading(false));
      },
    );
  };

  // Only an empty list is loaded here. A filled one is left alone even when stale; `isStale` and
  // `load` are returned for callers who want it renewed.
  useOnMount(() => {
    if (entries.length === 0) load();
  });

  const find = (value?: string) => entries.find((entry) => entry.value === value);
  return {
    entries,
    loading,
    load,
    isStale,
    find,
    // `||` and not `??`, so an empty label gives way to the value as well.
    labelOf: (value: string) => find(value)?.label || value,
    // `filter` makes a new array, and `sort` works in place on that one. Sorting `entries`
    // directly would reorder the array held in the store.
    activeOptions: (): Option[] =>
      entries
        .filter(({ is_active }) => is_active)
        .sort((a, b) => a.sort_order - b.sort_order)
        .map(({ value, label }) => ({ value, label })),
  };
}
