import type { PhotoLibrary } from "./types";

/** A browser asks for each file by itself. */
const access = { isGranted: true, isLimited: false, isDenied: false, canAskAgain: false };

export const photoLibrary: PhotoLibrary = {
  getAccess: async () => access,
  requestAccess: async () => access,
};
