import type { ComponentType, ReactNode } from "react";

/** The children are the app's screens. */
export type GalleryGateProps = { children: ReactNode };

export type GalleryRoute = { name: "GalleryStage"; component: ComponentType<any> };
