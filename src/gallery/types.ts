import type { ReactNode } from "react";

/** The children are the app's screens. */
export type GalleryGateProps = { children: ReactNode };
