import type { UsePagePictures } from "./types";

export const usePagePictures: UsePagePictures = () => false;
