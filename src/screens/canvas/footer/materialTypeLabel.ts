import type { LibraryMaterial } from "@/core/api/libraryMaterial";

/** What a material is called in a sentence: its catalogue, or else its category. */
export function getMaterialTypeLabel(material: LibraryMaterial | undefined): string {
  const { catalog, category } = material?.attributes ?? {};
  const candidates = [catalog, typeof catalog === "object" ? catalog?.value : undefined, category];
  const named = candidates.find((one): one is string => typeof one === "string" && one.trim() !== "");
  return named?.toLowerCase() ?? "material";
}
