/*
 * Turns library materials into tile items and narrows them by catalogue, groups and search term.
 * An item has to pass all the filters that are set.
 */
import {
  getCatalogFromLibraryMaterial,
  getMaterialDisplayName,
  type LibraryMaterial,
} from "@/core/api/libraryMaterial";
import type { MaterialCatalog } from "../libraryApi";

/** One tile of the Materials tab; `group` is its catalogue as the service wrote it. */
export type MaterialItem = { id: string; name: string; group: string };

export const libraryMaterialToMaterialItem = (material: LibraryMaterial): MaterialItem => ({
  id: material.id,
  name: getMaterialDisplayName(material),
  group: getCatalogFromLibraryMaterial(material),
});

type MaterialFilter = { catalog?: MaterialCatalog; groups?: string[]; searchTerm?: string };

export function narrowMaterials(
  materials: LibraryMaterial[],
  { catalog, groups, searchTerm = "" }: MaterialFilter,
) {
  const term = searchTerm.toLowerCase();
  // The group is upper-cased for the catalogue, so "Wood" matches WOOD, but `groups` needs the
  // exact spelling. The search looks in name and group, ignoring case.
  return materials
    .map(libraryMaterialToMaterialItem)
    .filter(
      ({ name, group }) =>
        (!catalog || group.toUpperCase() === catalog) &&
        (!groups?.length || groups.includes(group)) &&
        [name, group].some((text) => text.toLowerCase().includes(term)),
    );
}
