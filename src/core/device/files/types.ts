// The app's own files. On Android they lie in the cache folder; in the browser they are object URLs. Whoever makes
// a file removes it when done. Any other file is the user's: it can be read and copied, never changed or removed.

/** `expected` is 0 while the size is not known. */
export type OnProgress = (written: number, expected: number) => void;

export type LocalFiles = {
  /** Whether `uri` can be read without the network. */
  isLocal(uri: string): boolean;
  /** Whether a file that an earlier run of the app held is still there. */
  exists(uri: string): boolean;
  /** As a request's body, too, which needs the file until it was sent. */
  read(uri: string): Promise<Blob>;
  readBase64(uri: string): Promise<string>;
  /** Writes a new file under a random name and resolves with its address. */
  write(base64: string, mediaType: string): Promise<string>;
  /** Resolves with the new file's address; only a 2xx answer that is no web page gives one. */
  download(address: string, onProgress?: OnProgress): Promise<string>;
  /** Resolves with a file of the app's own: this one, or a copy of what another app has handed over. */
  takeOver(uri: string): Promise<string>;
  /**
   * Keeps what `change` has made of the content when it answers true. The file's address changes in a browser. Rejects
   * for a file that is not the app's own.
   */
  edit(uri: string, change: (content: Uint8Array) => boolean): Promise<string>;
  /** Leaves a file alone that is not the app's own. */
  remove(uri: string): void;
  /** Removes the copies of pictures that earlier runs have left, but for those that the text names. */
  removeOld(kept: string): void;
  /** Adds the file's content as a form field. The file may go as soon as this resolves. */
  appendToForm(form: FormData, field: string, uri: string, name?: string): Promise<void>;
};
