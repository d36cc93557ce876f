export type Clipboard = {
  /** True once the text is on the clipboard. */
  copyText(text: string): Promise<boolean>;
  /** Takes any picture reference. True once the picture is on the clipboard. */
  copyPicture(reference: string): Promise<boolean>;
};
