/** Where the user keeps pictures: the photo gallery, or in the browser the downloads folder. */
export type Gallery = {
  askPermission(): Promise<boolean>;
  /** Takes a local file. Rejects when the picture was not kept. */
  save(uri: string): Promise<void>;
};
