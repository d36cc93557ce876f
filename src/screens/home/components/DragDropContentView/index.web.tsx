import type { DragDropContentViewProps } from "./types";

/** In a browser the whole page takes drops: see `usePagePictures`. */
export const DragDropContentView = (_: DragDropContentViewProps) => null;
