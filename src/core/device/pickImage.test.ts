/*
 * Runs the picker's path from permission to finished photo, with expo's picker mocked and object
 * URLs of small blobs as the files. Each case of the table sets the permission, the picked asset
 * and the crop, then checks the returned content and the newest dialog's title together. A
 * separate test follows a file's bytes, to show what is left of the place in it.
 */
import { launchImageLibraryAsync, requestMediaLibraryPermissionsAsync } from "expo-image-picker";
import { Image } from "react-native";
import { logger } from "@/core/logger";
import { hideDialog, openDialogs } from "@/core/overlays";
import { provideCropper, type Cropper } from "./cropper";
import { selectPhotoFromGallery } from "./pickImage";

jest.mock("expo-image-picker");
jest.mock("./useSaveImage", () => ({}));
// Measuring fails throughout, so an asset without a usable size of its own counts as no picture.
jest.spyOn(Image, "getSize").mockImplementation((_uri, _measured, fail) => fail?.(new Error("No picture")));

/**
 * Repeats the limit that `pickImage` keeps to itself; the two must change together.
 */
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
    // Open dialogs are shared between cases: one left over would be read below as this case's own.
    openDialogs.get().forEach(({ id }) => hideDialog(id));
    jest.mocked(requestMediaLibraryPermissionsAsync).mockResolvedValue(permission as never);
    // A width of 0 sends `prepare` to measure the file, which fails here; 4 by 3 is taken as
    // given. A stated `fileSize` is believed, so five bytes can pass for 30 MB.
    const assets = [{ uri: file("whole"), width: isPicture ? 4 : 0, height: 3, fileSize }];
    jest.mocked(launchImageLibraryAsync).mockResolvedValue({ canceled: false, assets });
    if (crop) provideCropper(crop);

    const picked = await selectPhotoFromGallery({ disableCropper: !crop });
    expect([picked && atob(picked.base64), openDialogs.get().at(-1)?.title]).toEqual([content, dialog]);
  },
);

test("no photo says where it was taken", async () => {
  const toPlace = [0x88, 0x25, 0, 4, 0, 0, 0, 1, 0, 0, 0, 26];
  const place = [0, 1, 0, 5, 0, 1, 0, 0, 0, 1, 7, 0, 0, 0];
  const details = [0x4d, 0x4d, 0, 0x2a, 0, 0, 0, 8, 0, 1, ...toPlace, 0, 0, 0, 0, ...place];
  jest.mocked(requestMediaLibraryPermissionsAsync).mockResolvedValue({ granted: true } as never);
  const uri = URL.createObjectURL(new Blob([new Uint8Array(details)]));
  const assets = [{ uri, width: 4, height: 3 }];
  jest.mocked(launchImageLibraryAsync).mockResolvedValue({ canceled: false, assets });

  const picked = await selectPhotoFromGallery(true);
  const sent = new Uint8Array(await (await fetch(picked!.uri)).arrayBuffer());
  // The place is blanked, not cut out: the length stays, the first nine bytes survive and each
  // later one is zero.
  expect([...sent]).toEqual([...details.slice(0, 9), ...Array(details.length - 9).fill(0)]);
  // The base64 text has to come from the cleaned file, not from the one that was chosen.
  expect(atob(picked!.base64)).toBe(String.fromCharCode(...sent));
});
