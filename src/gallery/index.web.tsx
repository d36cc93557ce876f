// For developers: "?gallery" shows the shared pieces, "?gallery/" the doors, "?gallery/creation" those of one feature.
import { lazyComponent } from "@/components/loaders/lazyComponent";
import { Stage } from "./stage";
import type { GalleryGateProps, GalleryRoute } from "./types";

const asked = /^\?gallery(?:\/([\w-]*))?$/.exec(globalThis.location?.search ?? "");
const Gallery = lazyComponent(() => import("./Gallery"), "Gallery");

export const GalleryGate = ({ children }: GalleryGateProps) =>
  asked ? <Gallery feature={asked[1]}>{children}</Gallery> : children;

export const galleryRoutes: GalleryRoute[] = asked ? [{ name: "GalleryStage", component: Stage }] : [];
