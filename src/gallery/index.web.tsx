// For developers: "?gallery" shows the shared pieces, "?gallery/" the doors, "?gallery/creation" those of one feature.
import { lazyComponent } from "@/components/loaders/lazyComponent";
import type { GalleryGateProps } from "./types";

const asked = /^\?gallery(?:\/([\w-]*))?$/.exec(globalThis.location?.search ?? "");
const Gallery = lazyComponent(() => import("./Gallery"), "Gallery");

export const GalleryGate = ({ children }: GalleryGateProps) =>
  asked ? <Gallery feature={asked[1]}>{children}</Gallery> : children;
