// Every way to a picture of the device. Nothing comes back when the user leaves, refuses or was told why not.
import { hasCopiedPicture, readCopiedPicture } from "@/core/device/clipboard";
import { localFiles } from "@/core/device/files";
import { gallery } from "@/core/device/gallery";
import {
  type PickedImage,
  type PictureFile,
  pickImageFile,
  readPictureFile,
  selectPhotoFromGallery,
  takePhoto,
} from "@/core/device/pickImage";
import { saveImageToCameraRoll } from "@/core/device/useSaveImage";
import { logger } from "@/core/logger";
import { showDialog } from "@/core/overlays";
import { parseDataUrl } from "@/core/utils/dataUrl";

export type PictureSource = "photos" | "camera" | "files" | "clipboard" | "drop";

export const sorryTitle = "Something went wrong. Please try again later.";

/**
 * `satisfies` makes a source without an entry a type error, yet each entry keeps its own
 * parameters, so `clipboard` may be called with or without a file.
 */
export const pictureSources = {
  photos: (skipCrop: boolean) => selectPhotoFromGallery(skipCrop),

  async camera(skipCrop: boolean) {
    const photo = await takePhoto(skipCrop);
    // Not awaited: the caller gets the photo while it is still being saved.
    if (photo) void saveImageToCameraRoll(photo.uri);
    return photo;
  },

  files: () => orTell(pickImageFile, "error reading a file", sorryTitle),

  /** `pasted` is a picture that the browser has handed over already. */
  clipboard: (pasted?: PictureFile) =>
    orTell(
      () => (pasted ? readPasted(pasted) : readClipboard()),
      "error pasting from clipboard",
      "Error",
      "Could not paste image from clipboard.",
    ),

  drop: (file: PictureFile) => orTell(() => takeDrop(file), "error dropping assets", sorryTitle),
} satisfies Record<PictureSource, (...settings: never[]) => Promise<PickedImage | undefined>>;

/**
 * Returning undefined lets a caller end with `return tell(...)`, which shows the message and
 * yields no picture.
 */
function tell(title: string, message?: string): undefined {
  showDialog({ title, message });
}

async function orTell(
  obtain: () => Promise<PickedImage | undefined>,
  report: string,
  title: string,
  message?: string,
) {
  try {
    // The `await` matters: without it a rejected promise would leave the `try` unhandled, with
    // neither log nor dialog.
    return await obtain();
  } catch (error) {
    logger.error(report, error);
    return tell(title, message);
  }
}

/**
 * Only image/jpeg is named .jpg; any other type, or none, gets .png, while `mimeType` itself is
 * passed on unchanged.
 */
const readPasted = ({ uri, mimeType }: PictureFile) =>
  readPictureFile({
    uri,
    mimeType,
    name: `clipboard_${Date.now()}.${mimeType === "image/jpeg" ? "jpg" : "png"}`,
  });

async function readClipboard() {
  if (!(await hasCopiedPicture())) return tell("No Image", "There is no image in your clipboard to paste.");
  const copied = await readCopiedPicture();
  if (!copied) return tell("Error", "Could not read image from clipboard.");
  const picture = parseDataUrl(copied);
  // `\w+` takes image/png but not image/svg+xml, because of the plus sign. Text that is no data
  // URL, or one with empty data, ends here too.
  if (!picture?.base64 || !/^image\/\w+$/.test(picture.mediaType))
    return tell("Error", "Unsupported clipboard image format.");

  const { base64, mediaType } = picture;
  return readPasted({ uri: await localFiles.write(base64, mediaType), mimeType: mediaType });
}

async function takeDrop(file: PictureFile) {
  const isGranted = await gallery
    .askPermission()
    .catch((error) => void logger.error("error requesting media library permissions", error));
  // Undefined means that the request itself failed, which is logged but not shown; a refusal is
  // false and gets the dialog below.
  if (isGranted === undefined) return undefined;
  return isGranted ? readPictureFile(file) : tell("Permission to access the asset is required");
}
