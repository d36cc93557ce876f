import type { PhotoLibrary } from "./types";

/** A browser asks for each file by itself, and lists none. */
const access = { isGranted: true, isLimited: false, isDenied: false, canAskAgain: false };

export const photoLibrary: PhotoLibrary = {
  getAccess: async () => access,
  requestAccess: async () => access,
  getAlbums: async () => [],
  getPhotos: async () => ({ photos: [], endCursor: 0, hasNextPage: false }),
  getDetails: () => Promise.reject(new Error("A browser has no photo library")),
};
