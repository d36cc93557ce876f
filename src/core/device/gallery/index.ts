/*
 * Asks for leave to add photos, not to read them, and saves a file as a new asset.
 */
import { Asset, requestPermissionsAsync } from "expo-media-library";
import type { Gallery } from "./types";

export const gallery: Gallery = {
  askPermission: async () => (await requestPermissionsAsync(true, ["photo"])).granted,
  save: async (uri) => void (await Asset.create(uri)),
};
