// The photos on the device.

export type PhotoAccess = {
  isGranted: boolean;
  /** The user lets the app see only some photos. */
  isLimited: boolean;
  isDenied: boolean;
  canAskAgain: boolean;
};

export type PhotoAlbum = { id: string; title: string };

/** Newest first. `endCursor` asks for the page that follows. */
export type PhotoPage = { photos: { id: string; uri: string }[]; endCursor: number; hasNextPage: boolean };

type PhotoDetails = { uri: string; width: number; height: number; fileName: string; type: string };

export type PhotoLibrary = {
  /** Without asking the user. */
  getAccess(): Promise<PhotoAccess>;
  requestAccess(): Promise<PhotoAccess>;
  getAlbums(): Promise<PhotoAlbum[]>;
  /** Without an album, of all the photos that the app may see. */
  getPhotos(query: { albumId?: string; first: number; after?: number }): Promise<PhotoPage>;
  getDetails(photoId: string): Promise<PhotoDetails>;
};
