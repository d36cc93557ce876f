/*
 * Works out what a report says of a render's material: the user's selection is asked first and the
 * library last, with the workspace's exterior materials in between for the name alone.
 */
import {
  findLibraryMaterial,
  getCatalogFromLibraryMaterial,
  getMaterialDisplayName,
} from "@/core/api/libraryMaterial";
import type { Material } from "@/core/api/projectTypes";
import type { RootState } from "../rootState";

/** The name and catalogue of a render's material for reports, each only when known. */
export function resolveRenovationMaterialAnalytics(
  { workspace }: Pick<RootState, "workspace">,
  selected: Partial<Material> | undefined,
  materialId: string | undefined,
): { materialName?: string; materialCatalog?: string } {
  if (!materialId || materialId === "material_none") return {};
  const inLibrary = findLibraryMaterial(materialId);
  // An empty name counts as missing, so the search goes on to the next source.
  const materialName =
    selected?.material_name ||
    workspace.exteriorMaterials?.find((material) => material.id === materialId)?.name ||
    (inLibrary && getMaterialDisplayName(inLibrary));
  const materialCatalog = selected?.catalog || (inLibrary && getCatalogFromLibraryMaterial(inLibrary));
  // Spreading undefined or an empty string adds nothing, so an unknown value leaves no key behind.
  return { ...(materialName && { materialName }), ...(materialCatalog && { materialCatalog }) };
}
