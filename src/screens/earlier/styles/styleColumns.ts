// The style strip as data: columns of two cards, the chips above them, and the column at which each chip's styles begin.
import { createSelector } from "@reduxjs/toolkit";
import type { Style } from "@/core/api/projectTypes";
import { splitArray } from "@/core/utils/splitArray";
import { selectCollectionCustomStyles } from "@/store/workspace/workspaceOptionSelectors";
import { selectStyleCatalogue, type StyleCatalogue } from "./styleCatalogue";

export type StyleCategory = { id: string; name: string; firstColumn: number };

/** A column of two categories counts for that of its top card. */
export type StyleColumn = { topItem: Style; bottomItem?: Style; categoryId: string };

export function layOutStyles(own: Style[], { styles, groups = [] }: StyleCatalogue) {
  const groupedIds = new Set(groups.flatMap((group) => group.styles.map(({ id }) => id)));
  const sections = [
    { id: "custom", name: "Created by Me", styles: own },
    ...groups.map((group) => ({ ...group, id: `group-${group.id}` })),
    { id: "other", name: "Other", styles: styles.filter(({ id }) => !groupedIds.has(id)) },
  ];
  const entries = sections.flatMap(({ id, styles }) => styles.map((style) => ({ style, categoryId: id })));

  const categories = sections.map(({ id, name }): StyleCategory => {
    const first = entries.findIndex(({ categoryId }) => categoryId === id);
    // "Other" is the end of the strip even when it is empty; any other empty category leads to the start.
    const fallback = id === "other" ? entries.length - 1 : 0;
    return { id, name, firstColumn: Math.floor(Math.max(0, first < 0 ? fallback : first) / 2) };
  });
  const columns = splitArray(entries, 2).map(([top, bottom]): StyleColumn => ({
    topItem: top!.style,
    bottomItem: bottom?.style,
    categoryId: top!.categoryId,
  }));
  const categoryOf = (styleId: string) => entries.find(({ style }) => style.id === styleId)?.categoryId;
  return { categories, columns, categoryOf };
}

export const selectStyleStrip = createSelector(
  [selectCollectionCustomStyles, selectStyleCatalogue.workspace],
  layOutStyles,
);
