/*
 * Converts a library record into the form that the opener of the library expects.
 */
import type { ChosenAsset } from "@/core/routes";
import { captionOf, type ImageRecord, pictureOf } from "@/flows/library/community/imageRecords";

/** A record does not say how large its picture is. */
const ASSUMED_SIZE = { width: 1000, height: 1000 };

/**
 * A web address is passed on as `remoteUri`; anything else, such as a file path, becomes a local
 * asset of the assumed 1000 by 1000.
 */
export function toChosenAsset(record: ImageRecord): ChosenAsset {
  const uri = pictureOf(record) ?? "";
  if (/^https?:\/\//.test(uri)) return { remoteUri: uri };
  const fileName = captionOf(record) || "inspiration_image";
  return { localAsset: { uri, ...ASSUMED_SIZE, fileName, type: "image", assetId: record.id, base64: "" } };
}
