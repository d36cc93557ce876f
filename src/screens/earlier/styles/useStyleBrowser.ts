import { useState } from "react";
import { useAppSelector } from "@/store/hooks";
import { type CatalogueHolder, selectStyleCatalogue } from "./styleCatalogue";

/** The catalogue, one group at a time. "All" leads the groups and is chosen at first. */
export function useStyleBrowser(holder: CatalogueHolder) {
  const catalogue = useAppSelector(selectStyleCatalogue[holder]);
  const [groupId, selectGroup] = useState("all");
  const groups = [{ id: "all", name: "All", styles: catalogue.styles }, ...(catalogue.groups ?? [])];
  const group = groups.find(({ id }) => id === groupId);
  return { groups, group, selectGroup, shown: group?.styles ?? [], hasGroups: Boolean(catalogue.groups) };
}
