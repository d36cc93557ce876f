import type { GalleryGateProps, GalleryRoute } from "./types";

/** A phone has no gallery: nothing else of this folder reaches its bundle. */
export const GalleryGate = ({ children }: GalleryGateProps) => children;

export const galleryRoutes: GalleryRoute[] = [];
