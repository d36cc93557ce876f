import type { LibraryMaterial } from "@/core/api/libraryMaterial";

/** What a material is called in a sentence: its catalogue, or else its category. "Other" names nothing. */
export function getMaterialTypeLabel(material: LibraryMaterial | undefined): string {
  const { catalog, category } = material?.attributes ?? {};
  const candidates = [catalog, typeof catalog === "object" ? catalog?.value : undefined, category];
  const names = candidates.flatMap((one) => (typeof one === "string" ? one.toLowerCase() : []));
  return names.find((name) => !["", "other"].includes(name.trim())) ?? "material";
}
