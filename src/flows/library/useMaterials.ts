import { useQuery } from "@tanstack/react-query";
import type { LibraryMaterial } from "@/core/api/libraryMaterial";
import { fetchAllMaterials } from "./libraryApi";

const none: LibraryMaterial[] = [];

/** The library's materials in the service's order; none while there is no answer. */
export const useMaterials = () =>
  useQuery({ queryKey: ["materials"], queryFn: fetchAllMaterials }).data?.data ?? none;
