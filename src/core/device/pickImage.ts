// A photo from the library or the camera: permission, optional crop, size limit. Nothing comes back when the user
// refuses or leaves, and when the file is too big or no picture, which the user is told. The file that comes back does
// not say where it was taken. It is a copy: one that is not handed on goes at once, the others at a later start.
import { getDocumentAsync } from "expo-document-picker";
import * as ImagePicker from "expo-image-picker";
import { logger } from "@/core/logger";
import { showDialog } from "@/core/overlays";
import { lastSegment } from "@/core/utils/mediaType";
import { showPermissionDialog } from "./appSettings";
import { cropImage } from "./cropper";
import { mark } from "./deviceFlag";
import { localFiles } from "./files";
import { hidePlace } from "./hidePlace";
import { isCutOff } from "./isCutOff";
import { measurePicture, readFileAsBase64 } from "./pictures";
import { saveImageToCameraRoll } from "./useSaveImage";

export type PickedImage = {
  uri: string;
  width: number;
  height: number;
  /** Without a data URL's prefix. */
  base64: string;
  fileName: string;
  fileSize?: number;
  /** The media type's first half. */
  type?: string;
  mimeType?: string;
  assetId?: string | null;
  duration?: number | null;
};

type GalleryOptions = {
  disableCropper?: boolean;
  enforceSquareCrop?: boolean;
  squareCropSize?: number;
};

type CropOptions = { crops: boolean; squareSize?: number };

const sizeLimitMb = 30;
/** In bytes. A file that is too big is never read into memory. */
const sizeLimit = sizeLimitMb * 1024 * 1024;
const defaultSquare = 1080;

/** Stands while a photo for a project is being chosen or taken. */
const awaitsProjectPhoto = mark("awaits_project_photo");
/** Whether the last photo was to come from the camera. */
const isFromCamera = mark("photo_from_camera");
const ignore = () => undefined;

const sources = {
  photos: {
    askPermission: () => ImagePicker.requestMediaLibraryPermissionsAsync(),
    open: ImagePicker.launchImageLibraryAsync,
  },
  camera: { askPermission: ImagePicker.requestCameraPermissionsAsync, open: ImagePicker.launchCameraAsync },
};

/** `true` leaves out the crop step. */
export function selectPhotoFromGallery(options: GalleryOptions | boolean = {}) {
  const { disableCropper, enforceSquareCrop, squareCropSize } =
    typeof options === "boolean" ? { disableCropper: options } : options;
  return pick("photos", {
    crops: !disableCropper,
    squareSize: enforceSquareCrop ? squareCropSize || defaultSquare : undefined,
  });
}

export const takePhoto = (skipCrop = false) => pick("camera", { crops: !skipCrop });

async function pick(
  source: keyof typeof sources,
  { crops, squareSize }: CropOptions,
): Promise<PickedImage | undefined> {
  const { askPermission, open } = sources[source];
  const permission = await askPermission();
  if (!permission.granted) {
    if (!permission.canAskAgain) {
      showPermissionDialog(
        `You need to grant permission to access your ${source}, you can change this in your settings`,
      );
    }
    return undefined;
  }

  await (source === "camera" ? isFromCamera.set(true) : isFromCamera.remove()).catch(ignore);
  const picked = await open({ mediaTypes: ["images"], quality: 1 }).catch(tellIfUnsupported);
  return prepare(picked, { crops, squareSize });
}

/** Android may end the app while the camera or the photos are open. A photo picked in here is then not lost. */
export async function forProject<Photo>(pickPhoto: () => Promise<Photo>) {
  await awaitsProjectPhoto.set(true).catch(ignore);
  return pickPhoto().finally(() => awaitsProjectPhoto.remove().catch(ignore));
}

/**
 * What came of it, for the next start. The picker keeps every photo, but not what it was for. Others go, to the phone's
 * photos if they are not from there.
 */
export async function takeUpProjectPhoto() {
  const isForProject = await awaitsProjectPhoto.get().catch(ignore);
  await awaitsProjectPhoto.remove().catch(ignore);
  const picked = await ImagePicker.getPendingResultAsync().catch(ignore);
  if (!picked || !("assets" in picked)) return undefined;
  if (isForProject) return prepare(picked, { crops: true });
  const isShot = await isFromCamera.get().catch(ignore);
  for (const { uri } of picked.assets ?? []) {
    if (isShot) await saveImageToCameraRoll(uri);
    localFiles.remove(uri);
  }
}

async function prepare(
  picked: ImagePicker.ImagePickerResult | undefined,
  { crops, squareSize }: CropOptions,
): Promise<PickedImage | undefined> {
  const asset = picked?.assets?.[0];
  // A picture of a type that Android does not know comes as it lies in another app.
  const chosen = asset && { ...asset, uri: await localFiles.takeOver(asset.uri) };
  const size = chosen && (chosen.width > 0 && chosen.height > 0 ? chosen : await measureOrTell(chosen.uri));
  if (!chosen || !size) return undefined;
  const fileSize = await sizeOf(chosen);
  // Of a file that is too big, a part may do.
  const mayBeRead = fileSize < sizeLimit;
  if (!mayBeRead && !crops) return tellTooBig(chosen.uri);
  const uri = mayBeRead ? await clean(chosen.uri) : chosen.uri;
  if (!uri) return undefined;
  const { width, height } = size;
  const photo = { ...chosen, uri, width, height, fileSize };
  if (!crops) return describe(photo);

  const { mimeType } = chosen;
  const cropped = await cropImage({ uri, width, height, mimeType, squareSize }).catch(
    (error) => void logger.error("Cropping failed", error),
  );
  if (cropped === undefined) {
    const whole = mayBeRead ? uri : await clean(uri);
    return whole ? describe({ ...photo, uri: whole }) : undefined;
  }
  if (cropped?.uri !== uri) localFiles.remove(uri);
  if (!cropped) return undefined;
  const croppedSize = await sizeOf({ uri: cropped.uri });
  if (croppedSize >= sizeLimit) return tellTooBig(cropped.uri);
  return describe({ ...photo, ...cropped, fileName: undefined, fileSize: croppedSize });
}

function tellNoPicture(): undefined {
  showDialog({
    title: "This file is not a picture",
    message: "It could not be opened as an image. Please choose a photo, such as a JPG, PNG or WebP file.",
  });
}

/** A browser's picker refuses a file by its type. A picker's other failures count as leaving it. */
const tellIfUnsupported = (error: unknown) =>
  /unsupported file type/i.test(String(error)) ? tellNoPicture() : undefined;

const measureOrTell = (uri: string) =>
  measurePicture(uri).catch(() => {
    localFiles.remove(uri);
    return tellNoPicture();
  });

/** Takes the place out of a file. One that ends before its picture does is refused. */
async function clean(uri: string) {
  let isWhole = true;
  const cleaned = await localFiles.edit(uri, (content) => {
    isWhole = !isCutOff(content);
    return isWhole && hidePlace(content);
  });
  if (isWhole) return cleaned;
  localFiles.remove(uri);
  showDialog({
    title: "This picture is incomplete",
    message: "Its file ends before the picture does. Please save it again, or choose another one.",
  });
}

async function describe(asset: ImagePicker.ImagePickerAsset & { fileSize: number }): Promise<PickedImage> {
  const { uri, width, height, fileSize, assetId, duration, mimeType } = asset;
  return {
    uri,
    width,
    height,
    assetId,
    duration,
    mimeType,
    type: "image",
    fileName: asset.fileName || lastSegment(uri),
    fileSize,
    base64: await readFileAsBase64(uri),
  };
}

const sizeOf = async ({ uri, fileSize }: { uri: string; fileSize?: number }) =>
  fileSize ?? (await localFiles.read(uri)).size;

function tellTooBig(uri: string): undefined {
  localFiles.remove(uri);
  showDialog({
    title: "File is too big",
    message: `The file you selected is more than ${sizeLimitMb} MB. Please select a file smaller than ${sizeLimitMb} MB.`,
    buttons: [{ text: "Ok" }],
  });
}

export type PictureFile = { uri: string; name?: string; mimeType?: string };

/** A local picture that came without the picker. Rejects when the file cannot be read. */
export async function readPictureFile({ uri: given, name, mimeType }: PictureFile) {
  const own = await localFiles.takeOver(given);
  const fileSize = await sizeOf({ uri: own });
  if (fileSize >= sizeLimit) return tellTooBig(own);
  const size = await measureOrTell(own);
  const uri = size && (await clean(own));
  return uri ? describe({ uri, ...size, fileName: name, fileSize, mimeType }) : undefined;
}

/** A picture from the device's files, copied into the cache. */
export async function pickImageFile() {
  const picked = await getDocumentAsync({ type: "image/*", copyToCacheDirectory: true, base64: false });
  const file = picked.assets?.[0];
  return file && readPictureFile(file);
}
