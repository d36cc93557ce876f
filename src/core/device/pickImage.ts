// A photo from the library or the camera: permission, optional crop, size limit. Nothing comes back when the user
// refuses or leaves, and when the file is too big or no picture, which the user is told. What comes back does not say
// where it was taken. It is a copy: one that is not handed on goes at once, the others at a later start.
import { getDocumentAsync } from "expo-document-picker";
import * as ImagePicker from "expo-image-picker";
import { logger } from "@/core/logger";
import { showDialog } from "@/core/overlays";
import { lastSegment } from "@/core/utils/mediaType";
import { showPermissionDialog } from "./appSettings";
import { cropImage } from "./cropper";
import { localFiles } from "./files";
import { hidePlace } from "./hidePlace";
import { isCutOff } from "./isCutOff";
import { measurePicture, readFileAsBase64 } from "./pictures";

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
  exif?: Record<string, unknown> | null;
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
const defaultSquare = 1080;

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

  const picked = await open({ mediaTypes: ["images"], quality: 1, exif: true }).catch(tellIfUnsupported);
  return refuseCutOff(await prepare(picked, { crops, squareSize }));
}

/** Android may end the app while the camera or the photos are open. The next start finds here what came of it. */
export async function takeUpLostPhoto() {
  const picked = await ImagePicker.getPendingResultAsync().catch(() => undefined);
  return picked && "assets" in picked ? refuseCutOff(await prepare(picked, { crops: true })) : undefined;
}

async function prepare(
  picked: ImagePicker.ImagePickerResult | undefined,
  { crops, squareSize }: CropOptions,
): Promise<PickedImage | undefined> {
  const chosen = picked?.assets?.[0];
  const size = chosen && (chosen.width > 0 && chosen.height > 0 ? chosen : await measureOrTell(chosen.uri));
  if (!chosen || !size) return undefined;
  const { uri, mimeType } = chosen;
  const { width, height } = size;
  const asset = { ...chosen, width, height };
  if (!crops) return describeWithinLimit(asset);

  const cropped = await cropImage({ uri, width, height, mimeType, squareSize }).catch(
    (error) => void logger.error("Cropping failed", error),
  );
  if (cropped === undefined) return describe(asset);
  if (cropped?.uri !== uri) localFiles.remove(uri);
  return cropped
    ? describeWithinLimit({ ...asset, ...cropped, fileName: undefined, fileSize: undefined })
    : undefined;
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

async function describe(asset: ImagePicker.ImagePickerAsset): Promise<PickedImage> {
  const { width, height, exif, assetId, duration, mimeType } = asset;
  const uri = await localFiles.edit(asset.uri, hidePlace);
  return {
    uri,
    width,
    height,
    exif,
    assetId,
    duration,
    mimeType,
    type: "image",
    fileName: asset.fileName || lastSegment(uri),
    fileSize: await sizeOf(asset),
    base64: await readFileAsBase64(uri),
  };
}

const sizeOf = async ({ uri, fileSize }: { uri: string; fileSize?: number }) =>
  fileSize ?? (await localFiles.read(uri)).size;

/** The size comes first: a file that is too big is never read into memory. */
async function describeWithinLimit(asset: ImagePicker.ImagePickerAsset) {
  const fileSize = await sizeOf(asset);
  return isTooBig(asset.uri, fileSize) ? undefined : describe({ ...asset, fileSize });
}

/** Tells the user when it is, and removes the copy. */
function isTooBig(uri: string, fileSize: number | undefined) {
  if (!fileSize || fileSize < sizeLimitMb * 1024 * 1024) return false;
  localFiles.remove(uri);
  showDialog({
    title: "File is too big",
    message: `The file you selected is more than ${sizeLimitMb} MB. Please select a file smaller than ${sizeLimitMb} MB.`,
    buttons: [{ text: "Ok" }],
  });
  return true;
}

async function refuseCutOff(picked: PickedImage | undefined) {
  if (!picked) return undefined;
  const content = await (await localFiles.read(picked.uri)).arrayBuffer();
  if (!isCutOff(new Uint8Array(content))) return picked;
  showDialog({
    title: "This picture is incomplete",
    message: "Its file ends before the picture does. Please save it again, or choose another one.",
  });
  return undefined;
}

export type PictureFile = { uri: string; name?: string; mimeType?: string };

/** A local picture that came without the picker. Rejects when the file cannot be read. */
export async function readPictureFile({ uri, name, mimeType }: PictureFile) {
  const fileSize = await sizeOf({ uri });
  if (isTooBig(uri, fileSize)) return undefined;
  const size = await measureOrTell(uri);
  return size && refuseCutOff(await describe({ uri, ...size, fileName: name, fileSize, mimeType }));
}

/** A picture from the device's files, copied into the cache. */
export async function pickImageFile() {
  const picked = await getDocumentAsync({ type: "image/*", copyToCacheDirectory: true, base64: false });
  const file = picked.assets?.[0];
  return file && readPictureFile(file);
}
