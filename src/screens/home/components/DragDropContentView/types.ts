import type { PictureFile } from "@/core/device/pickImage";

/** Covers its parent, and takes the files that are dragged there from another app. */
export type DragDropContentViewProps = {
  onEnter: () => void;
  /** Also follows every drop. */
  onExit: () => void;
  onDrop: (assets: PictureFile[]) => void;
};
