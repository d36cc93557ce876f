import { withLocalImage } from "@/core/device/pictures";
import { localFiles } from "@/core/device/files";

/**
 * Adds a picture to a multipart form: a stored picture's id, a web address, a data URL or a local file. The request
 * sets no content type of its own.
 */
export const appendFile = (form: FormData, field: string, reference: string, name?: string) =>
  withLocalImage(reference, (uri) => localFiles.appendToForm(form, field, uri, name));
