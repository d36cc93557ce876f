// The styles that the library lists, each under the name of its group.
import { createSelector } from "@reduxjs/toolkit";
import type { Style } from "@/core/api/projectTypes";
import { capitalizeFirstLetter } from "@/core/utils/text";
import {
  selectCollectionCustomStyles,
  selectStyleGroupsForWorkspace,
  selectStylesForWorkspace,
} from "@/store/workspace/workspaceOptionSelectors";

type StyleEntry = Style & { group: string };

const OWN_GROUP = "Created by Me";
const NO_GROUP = "Other";

const under = (group: string, styles?: Style[]) =>
  (styles ?? []).map((style): StyleEntry => ({ ...style, group }));

/** The project's own styles, then group after group, then the rest. A style of two groups is listed under each. */
export const selectStyleEntries = createSelector(
  [selectCollectionCustomStyles, selectStyleGroupsForWorkspace, selectStylesForWorkspace],
  (own, groups, all) => {
    const grouped = (groups ?? []).flatMap(({ name, styles }) => under(name, styles));
    const groupedIds = new Set(grouped.map(({ id }) => id));
    const rest = all?.filter(({ id }) => !groupedIds.has(id));
    return [...under(OWN_GROUP, own), ...grouped, ...under(NO_GROUP, rest)];
  },
);

/** The service always has some: without any, its catalogue has not arrived. */
export const selectIsCatalogueThere = createSelector([selectStyleEntries], (entries) =>
  entries.some(({ group }) => group !== OWN_GROUP),
);

export const selectStyleGroupNames = createSelector(
  [selectCollectionCustomStyles, selectStyleGroupsForWorkspace],
  (own, groups) => [
    ...(own.length > 0 ? [OWN_GROUP] : []),
    ...(groups ?? []).flatMap(({ name }) => name || []),
    NO_GROUP,
  ],
);

/** `groups` are named as the filters show them, with a capital; none means all. */
export function narrowStyles(entries: StyleEntry[], groups: string[], searchTerm: string) {
  const term = searchTerm.toLowerCase();
  return entries.filter(
    ({ name, style_name, group }) =>
      (groups.length === 0 || groups.includes(capitalizeFirstLetter(group))) &&
      [name, style_name, group].some((text) => text?.toLowerCase().includes(term)),
  );
}
