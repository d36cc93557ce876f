/** Puts a picture on the clipboard: any reference. Rejects when it is not there. */
export type PutPicture = (reference: string) => Promise<void>;
