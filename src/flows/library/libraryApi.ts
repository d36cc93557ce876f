// The library service: the materials and styles that users choose from. Each call resolves with the answer's body and
// rejects as the client does. What a material is, and how it is named, stands in core/api/libraryMaterial.
import { libraryService } from "@/core/api/clients";
import { HttpError } from "@/core/api/createClient";
import type { LibraryMaterial } from "@/core/api/libraryMaterial";
import { keepGood, oneOf, optional, type Shape } from "@/core/api/shape";
import { logger } from "@/core/logger";

/** An upper-case name. The service may know others than the built-in ones. */
export type MaterialCatalog = string;
export type LibraryUpload = LibraryMaterial & { uploaderId: string };
export type LibraryStyle = { id: string; name?: string };
export type UploadChange = { name?: string; attributes?: LibraryMaterial["attributes"] };

type Proposal = { name?: string; catalog?: string };
export type MaterialAnalysis = Proposal & { attributes?: Proposal };

type CollectionAttributes = { attributes?: { catalog?: { values?: MaterialCatalog[] } } };

export const DEFAULT_MATERIAL_CATALOGS: readonly MaterialCatalog[] = [
  "MARBLE",
  "WOOD",
  "TILE",
  "STONE",
  "PAINT",
  "FABRIC",
  "METAL",
  "CONCRETE",
  "OTHER",
];

const materialShape: Shape = { id: "text", url: "text" };
/** An entry without a picture costs its own tile, not the list. */
const listShape: Shape = { data: keepGood({ id: "text" }) };

const read = async <Data>(path: string, expect: Shape, params?: Record<string, unknown>) =>
  (await libraryService.get<Data>(path, { params, expect })).data;

/** The built-in catalogue together with uploaded materials, which carry an `uploaderId`. */
export const fetchAllMaterials = () =>
  read<{ data?: LibraryMaterial[] }>("/materials?showAll=true", listShape);
export const fetchMaterialById = (id: string) =>
  read<LibraryMaterial>(`/materials/${encodeURIComponent(id)}`, materialShape);
export const fetchAllStyles = () => read<{ data?: LibraryStyle[] }>("/styles", listShape);
export const fetchStyleById = (id: string) =>
  read<LibraryStyle>(`/styles/${encodeURIComponent(id)}`, { id: "text" });
export const fetchCollectionAttributes = (collection: string) =>
  read<CollectionAttributes>(`/${encodeURIComponent(collection)}/attributes`, "record");

/** Never fails: the built-in names stand in. */
export async function fetchMaterialCatalogOptions(): Promise<MaterialCatalog[]> {
  try {
    const values = (await fetchCollectionAttributes("materials"))?.attributes?.catalog?.values;
    if (Array.isArray(values) && values.length > 0) return values;
  } catch (error) {
    logger.warn("fetchMaterialCatalogOptions fallback", error);
  }
  return [...DEFAULT_MATERIAL_CATALOGS];
}

/** The form holds "file" and "collection", and may hold "name" and "attributes". */
export async function uploadLibraryAsset(form: FormData) {
  try {
    const options = { headers: { Accept: "application/json" }, expect: oneOf("nothing", materialShape) };
    return (await libraryService.post<LibraryUpload | undefined>("/upload", form, options)).data ?? null;
  } catch (error) {
    const response = error instanceof HttpError && error.response;
    throw response ? new HttpError("Upload failed", { response }) : error;
  }
}

export const fetchMyUploads = (params?: { collection: string }) =>
  read<{ data?: LibraryUpload[] }>("/uploads/me", listShape, params);

export const deleteUploadById = async (id: string) =>
  (await libraryService.delete(`/uploads/${encodeURIComponent(id)}`)).data;

export const updateUploadAttributes = async (id: string, payload: UploadChange) =>
  (await libraryService.patch(`/uploads/${encodeURIComponent(id)}`, payload)).data;

/** Proposes a name and a catalogue for the form's "file". */
export const analyzeLibraryAsset = async (form: FormData) =>
  (await libraryService.post<MaterialAnalysis>("/analyze", form, { expect: { name: optional("text") } }))
    .data;
