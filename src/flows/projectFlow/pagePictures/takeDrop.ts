import type { PictureFile } from "@/core/device/pickImage";
import { showDialog } from "@/core/overlays";
import type { PagePictureOptions } from "./types";

/** Hands on the first picture among dropped files, or says that there is none. */
export function takeDrop(files: PictureFile[], onDrop: PagePictureOptions["onDrop"]) {
  const [picture, ...others] = files.filter(({ mimeType }) => mimeType?.startsWith("image/"));
  if (picture) onDrop(picture, others.length > 0);
  else showDialog({ title: "Unsupported file", message: "Please drop a single image file to continue." });
}
