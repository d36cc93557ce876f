// The styles and groups that the open project chooses from: the exterior ones in an exterior mode. A part of the
// catalogue that is no list counts as missing.
import { createSelector } from "@reduxjs/toolkit";
import type { Style, StyleGroup } from "@/core/api/projectTypes";
import { selectBubbleRenovationType } from "@/store/bubble/bubbleSelectors";
import type { BubbleStyleCatalog } from "@/store/bubble/bubbleState";
import type { RootState } from "@/store/rootState";
import { catalogueByMode, offeredStyles } from "@/store/workspace/catalogueByMode";
import { selectWorkspaceRenovationType } from "@/store/workspace/workspaceOptionSelectors";

export type StyleCatalogue = { styles: Style[]; groups: StyleGroup[] | undefined };

const listOf = <Item>(list: Item[] | undefined) => (Array.isArray(list) ? list : undefined);

function catalogueOf(mode: string | undefined, all: BubbleStyleCatalog): StyleCatalogue {
  const { styles, groups } = catalogueByMode(mode, {
    interior: { styles: all.allStyles, groups: all.styleGroups },
    exterior: { styles: all.exteriorStyles, groups: all.exteriorStyleGroups },
  });
  return {
    styles: offeredStyles(listOf(styles)) ?? [],
    groups: listOf(groups)?.map((group) => ({
      id: group.id ?? group.name,
      name: group.name,
      styles: listOf(group.styles) ?? [],
    })),
  };
}

/** By the slice that holds the project. */
export const selectStyleCatalogue = {
  workspace: createSelector(
    [selectWorkspaceRenovationType, ({ workspace }: RootState) => workspace.styles],
    catalogueOf,
  ),
  bubble: createSelector([selectBubbleRenovationType, ({ bubble }: RootState) => bubble.styles], catalogueOf),
};

export type CatalogueHolder = keyof typeof selectStyleCatalogue;
