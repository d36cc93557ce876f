// A material of the library, and the two rules by which it becomes a material chosen for a render.
import type { Material } from "./projectTypes";
import { queryClient } from "./queryClient";

export type LibraryMaterial = {
  id: string;
  url: string;
  filename?: string | null;
  /** Absent for the built-in catalogue. */
  uploaderId?: string | null;
  catalog?: string;
  attributes?: {
    name?: string | null;
    catalog?: string | { value?: string } | null;
    category?: string;
  } | null;
};

/** From the library as far as it has been loaded. */
export const findLibraryMaterial = (materialId: string | undefined) =>
  queryClient
    .getQueryData<{ data?: LibraryMaterial[] }>(["materials"])
    ?.data?.find(({ id }) => id === materialId);

const isFilled = (text: unknown): text is string => typeof text === "string" && text !== "";

export const getMaterialDisplayName = ({ attributes, filename }: LibraryMaterial) =>
  attributes?.name ?? filename ?? "Material";

export function getCatalogFromLibraryMaterial({ catalog, attributes }: LibraryMaterial): string {
  const tagged = attributes?.catalog;
  const known = [
    catalog,
    tagged,
    typeof tagged === "object" ? tagged?.value : undefined,
    attributes?.category,
  ];
  return known.find(isFilled) ?? "OTHER";
}

export const toChosenMaterial = (material: LibraryMaterial): Material => ({
  material_id: material.id,
  material_name: getMaterialDisplayName(material),
  image_url: material.url,
  catalog: getCatalogFromLibraryMaterial(material),
});
