import { useState } from "react";
import { Doorway } from "./Doorway";
import { GalleryScreen } from "./GalleryScreen";
import type { GalleryGateProps } from "./types";

/** With a `feature`, even an empty one, it starts on the doors. */
export function Gallery({ feature, children }: GalleryGateProps & { feature?: string }) {
  const [showsDoors, setShowsDoors] = useState(feature !== undefined);
  if (showsDoors) return <Doorway feature={feature}>{children}</Doorway>;
  return <GalleryScreen onShowDoors={() => setShowsDoors(true)} />;
}
