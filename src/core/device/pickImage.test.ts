import { launchImageLibraryAsync, requestMediaLibraryPermissionsAsync } from "expo-image-picker";
import { Image } from "react-native";
import { logger } from "@/core/logger";
import { hideDialog, openDialogs } from "@/core/overlays";
import { provideCropper, type Cropper } from "./cropper";
import { selectPhotoFromGallery } from "./pickImage";

jest.mock("expo-image-picker");
jest.spyOn(Image, "getSize").mockImplementation((_uri, _measured, fail) => fail?.(new Error("No picture")));

const limit = 30 * 1024 * 1024;
const file = (content: string) => URL.createObjectURL(new Blob([content]));

type Case = { isPicture?: boolean; permission?: object; fileSize?: number; crop?: Cropper };

test.each<[what: string, given: Case, content: string | undefined, dialog?: string]>([
  ["a photo just under the limit passes", { fileSize: limit - 1 }, "whole"],
  ["one at the limit does not", { fileSize: limit }, undefined, "File is too big"],
  [
    "the cropped part is what counts",
    { fileSize: limit, crop: async () => ({ uri: file("part"), width: 1, height: 1 }) },
    "part",
  ],
  [
    "a file that is no picture is refused before the crop",
    { isPicture: false, crop: async (whole) => whole },
    undefined,
    "This file is not a picture",
  ],
  ["leaving the crop screen gives nothing", { crop: async () => null }, undefined],
  [
    "a crop that fails gives the whole photo",
    { crop: () => Promise.reject(new Error("No memory")) },
    "whole",
  ],
  ["a refusal just now needs no dialog", { permission: { granted: false, canAskAgain: true } }, undefined],
  [
    "a refusal for good points to the settings",
    { permission: { granted: false } },
    undefined,
    "Permission Required",
  ],
])(
  "%s",
  async (...[, { isPicture = true, permission = { granted: true }, fileSize, crop }, content, dialog]) => {
    jest.spyOn(logger, "error").mockReturnValue();
    openDialogs.get().forEach(({ id }) => hideDialog(id));
    jest.mocked(requestMediaLibraryPermissionsAsync).mockResolvedValue(permission as never);
    const assets = [{ uri: file("whole"), width: isPicture ? 4 : 0, height: 3, fileSize }];
    jest.mocked(launchImageLibraryAsync).mockResolvedValue({ canceled: false, assets });
    if (crop) provideCropper(crop);

    const picked = await selectPhotoFromGallery({ disableCropper: !crop });
    expect([picked && atob(picked.base64), openDialogs.get().at(-1)?.title]).toEqual([content, dialog]);
  },
);
