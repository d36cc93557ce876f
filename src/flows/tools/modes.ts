// The ways of starting a project on a whole picture, in display order. Opened like the tools of `tools.ts`; two rows
// stand in both tables.
import { iconAssets } from "@/assets/icons";
import { videoAssets } from "@/assets/videos";
import type { ToolId } from "@/core/api/projectTypes";
import { imageUrl } from "@/core/utils/imageUrl";

export type HomeModeEntry = {
  id: ToolId;
  name: string;
  /** An address, or one of the app's own pictures. */
  image?: string | number;
  /** One of the app's own videos, shown in place of a picture. */
  video?: number;
  subText?: string;
  /** The card takes a whole row. */
  landScapeOnly?: boolean;
  isNew?: boolean;
  /** Announced, but cannot be started yet. */
  soon?: boolean;
};

export const Modes: readonly HomeModeEntry[] = [
  {
    id: "renovate",
    name: "Renovate",
    image: imageUrl("renovate.png", "public"),
    subText: "Transform your space",
    landScapeOnly: true,
  },
  {
    id: "virtualStaging",
    name: "Virtual Staging",
    image: imageUrl("staging.png", "public"),
    landScapeOnly: true,
    isNew: true,
  },
  { id: "renovateSketch", name: "Sketch", image: iconAssets.Sketch, soon: true },
  { id: "creative", name: "Create Space", image: iconAssets.CreateMode, subText: "Create new spaces" },
  {
    id: "clarityUpscaler",
    name: "Creative Upscaler",
    video: videoAssets.CreativeUpscaler2,
    subText: "Achieve new levels of resolution & detail in your photos",
    landScapeOnly: true,
  },
];
