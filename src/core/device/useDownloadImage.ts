// The picture downloads in the form in which a screen takes them.
import { downloadImageAsBase64, downloadImageToLocalUri } from "./pictures";

/** A result in its full size, as base64 text. */
export const downloadRenovationAsBase64 = (reference: string) => downloadImageAsBase64(reference);

export const useDownloadImageUri = () => downloadImageToLocalUri;
export const useDownloadImageBase64 = () => downloadRenovationAsBase64;
