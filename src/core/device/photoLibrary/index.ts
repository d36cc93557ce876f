/*
 * Reads the device's photos through expo-media-library and reshapes its answers into the plain
 * objects of `PhotoLibrary`. Pages go by offset: the `endCursor` of one is handed back as `after`
 * to get the next.
 */
import {
  Album,
  Asset,
  AssetField,
  getPermissionsAsync,
  MediaType,
  type PermissionResponse,
  Query,
  requestPermissionsAsync,
} from "expo-media-library";
import type { PhotoLibrary } from "./types";

const toAccess = ({ granted, status, canAskAgain, accessPrivileges }: PermissionResponse) => ({
  isGranted: granted,
  isLimited: accessPrivileges === "limited",
  isDenied: status === "denied",
  canAskAgain,
});

export const photoLibrary: PhotoLibrary = {
  // The `false` is for write-only access: reading is wanted too, of photos alone.
  getAccess: async () => toAccess(await getPermissionsAsync(false, ["photo"])),
  requestAccess: async () => toAccess(await requestPermissionsAsync(false, ["photo"])),

  async getAlbums() {
    const albums = await Album.getAll();
    // The titles load side by side in the albums' order; one that fails rejects the whole list.
    return Promise.all(albums.map(async (album) => ({ id: album.id, title: await album.getTitle() })));
  },

  async getPhotos({ albumId, first, after = 0 }) {
    const query = new Query()
      .eq(AssetField.MEDIA_TYPE, MediaType.IMAGE)
      .orderBy({ key: AssetField.MODIFICATION_TIME, ascending: false })
      .offset(after)
      // One more than is wanted tells whether a page follows.
      .limit(first + 1);
    const found = await (albumId ? query.album(new Album(albumId)) : query).exe();
    // On Android a photo's id is its address.
    const photos = found.slice(0, first).map(({ id }) => ({ id, uri: id }));
    // With `first` 20 and `after` 40, 21 found give 20 photos, cursor 60 and a next page; 15 found
    // give 15, cursor 55 and none.
    return { photos, endCursor: after + photos.length, hasNextPage: found.length > first };
  },

  async getDetails(photoId) {
    const { uri, width, height, filename, mediaType } = await new Asset(photoId).getInfo();
    return { uri, width, height, fileName: filename, type: mediaType };
  },
};
