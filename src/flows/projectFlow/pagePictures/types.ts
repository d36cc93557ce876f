// Pictures that a browser's user pastes or drops anywhere on the page. A phone has no such page: see
// `DragDropContentView`.
import type { PictureFile } from "@/core/device/pickImage";

export type PagePictureOptions = {
  /** Whether the screen that asks is the one in front. */
  isActive: () => boolean;
  onPaste: (file: PictureFile) => void;
  /** With the first picture of the drop, and whether there were more. */
  onDrop: (file: PictureFile, hadMore: boolean) => void;
};

/** Answers whether a file hangs over the page right now. */
export type UsePagePictures = (options: PagePictureOptions) => boolean;
