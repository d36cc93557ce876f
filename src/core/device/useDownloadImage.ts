// The picture downloads in the form in which a screen takes them.
import { downloadImageAsBase64, downloadImageToLocalUri } from "./pictures";

/** A result in its full size, as base64 text. */
export const downloadRenovationAsBase64 = downloadImageAsBase64;

export const useDownloadImageUri = () => downloadImageToLocalUri;
export const useDownloadImageBase64 = () => downloadRenovationAsBase64;
