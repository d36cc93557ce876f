// The road of a material of the user's own: pick a picture, have it named, upload it.
import { SaveFormat } from "expo-image-manipulator";
import { HttpError } from "@/core/api/createClient";
import { appendFile } from "@/core/api/filePart";
import { getMaterialDisplayName } from "@/core/api/libraryMaterial";
import type { Material } from "@/core/api/projectTypes";
import { queryClient } from "@/core/api/queryClient";
import { localFiles } from "@/core/device/files";
import { selectPhotoFromGallery } from "@/core/device/pickImage";
import { rewritePicture } from "@/core/device/rewritePicture";
import { logger } from "@/core/logger";
import { showToast } from "@/core/overlays";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { lastSegment } from "@/core/utils/mediaType";
import { analyzeLibraryAsset, type LibraryUpload, type uploadLibraryAsset } from "../libraryApi";
import { materialsQuery } from "../useMaterials";
import type { MaterialForm } from "./materialForm";

/** A little under the 15 MB that the user is told. */
const MAX_BYTES = 14.5 * 1024 * 1024;
const UPLOAD_FAILED = "Upload failed. Try again.";

const fromMaterials = { source: "materials" };
const notice = { duration: 5000 };

/** None when the user leaves, and when the picture is too large, which the user is told. */
export async function pickMaterialPicture() {
  trackEvent("workspace_inspo_asset_upload_started", fromMaterials);
  const picture = await selectPhotoFromGallery({ enforceSquareCrop: true });
  if (!picture) return undefined;
  trackEvent("workspace_inspo_asset_upload_picked", fromMaterials);
  if ((picture.fileSize ?? 0) <= MAX_BYTES) return picture;
  showToast({
    ...notice,
    preset: "error",
    title: "File too large",
    message: "The maximum file size is 15 MB. Please choose a smaller image.",
  });
  return undefined;
}

/** A new JPEG file, 1024 pixels wide, which is the caller's to remove. */
const compressImageForUpload = (uri: string) =>
  rewritePicture(uri, { format: SaveFormat.JPEG, compress: 0.7 }, (context) =>
    context.resize({ width: 1024 }),
  );

async function pictureForm(original: string) {
  const { uri } = await compressImageForUpload(original);
  const form = new FormData();
  try {
    await appendFile(form, "file", uri, `${lastSegment(uri).replace(/\.[^.]*$/, "") || "image"}.jpg`);
  } finally {
    localFiles.remove(uri);
  }
  form.append("collection", "materials");
  return form;
}

export const analyzeMaterialPicture = async (uri: string) => analyzeLibraryAsset(await pictureForm(uri));

type UploadHost = {
  uploadAsset: typeof uploadLibraryAsset;
  onMaterialUploaded?: (material: Material) => void;
};

/** Never fails: it tells the user how it ended, also when the tab has been left meanwhile. */
export async function handleMaterialUpload(
  picture: { uri: string },
  { name, catalog }: MaterialForm,
  { uploadAsset, onMaterialUploaded }: UploadHost,
) {
  let upload: LibraryUpload | null;
  try {
    const form = await pictureForm(picture.uri);
    if (name) form.append("name", name);
    form.append("attributes", JSON.stringify({ catalog }));
    upload = await uploadAsset(form);
  } catch (error) {
    trackEvent("workspace_inspo_asset_upload_failed", fromMaterials);
    showToast({ ...notice, preset: "error", title: UPLOAD_FAILED });
    return logger.error(
      UPLOAD_FAILED,
      error instanceof HttpError && error.response ? error.response.data : error,
    );
  }
  trackEvent("workspace_inspo_asset_upload_succeeded", {
    ...fromMaterials,
    material_id: upload?.id,
    materialName: upload?.attributes?.name ?? upload?.filename ?? name,
    materialCatalog: upload?.attributes?.catalog ?? catalog,
  });
  void queryClient.invalidateQueries({ queryKey: materialsQuery.queryKey });
  showToast({ ...notice, preset: "done", title: "Material uploaded" });
  // A service that takes the picture without an answer has still taken it: the reloaded list shows it.
  if (!upload) return;
  onMaterialUploaded?.({
    material_id: upload.id,
    material_name: getMaterialDisplayName(upload),
    image_url: upload.url,
  });
}
