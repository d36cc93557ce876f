// The library service: the materials and styles that users choose from. Each call resolves with the answer's body and
// rejects as the client does. What a material is, and how it is named, stands in core/api/libraryMaterial.
import { libraryService } from "@/core/api/clients";
import type { LibraryMaterial } from "@/core/api/libraryMaterial";

/** The built-in catalogue together with uploaded materials, which carry an `uploaderId`. */
export const fetchAllMaterials = async () =>
  (await libraryService.get<{ data?: LibraryMaterial[] }>("/materials?showAll=true")).data;
