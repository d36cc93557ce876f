import { queryOptions, useQuery } from "@tanstack/react-query";
import type { LibraryMaterial } from "@/core/api/libraryMaterial";
import { fetchAllMaterials, fetchMaterialCatalogOptions } from "./libraryApi";

export const materialsQuery = queryOptions({ queryKey: ["materials"], queryFn: fetchAllMaterials });

export const catalogOptionsQuery = queryOptions({
  queryKey: ["library", "materials", "catalog-options"],
  queryFn: fetchMaterialCatalogOptions,
  staleTime: 600_000,
});

const none: LibraryMaterial[] = [];

/** The library's materials in the service's order; none while there is no answer. */
export const useMaterials = () => useQuery(materialsQuery).data?.data ?? none;
