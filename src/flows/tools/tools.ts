// The single-purpose tools, in display order. Whoever offers tools reads this table and opens a row with
// `onQuickActionPress` of `useProjectFlow`.
import { iconAssets } from "@/assets/icons";
import type { ToolId } from "@/core/api/projectTypes";
import { imageUrl } from "@/core/utils/imageUrl";
import type { ToolDrawingName } from "./ToolDrawing";
import type { toolGlyphs } from "./toolGlyphs";

export type HomeToolEntry = {
  id: ToolId;
  name: string;
  /** A glyph of Material Icons, or of the community's set when `iconSource` says so. */
  icon: keyof typeof toolGlyphs | "";
  iconSource?: "materialCommunityIcons";
  /** The address of the tile's picture. */
  image: string;
  /** The tool's own icon: a drawing's name, or one of the app's pictures. */
  svgIcon: ToolDrawingName | number;
  isNew?: boolean;
  subText?: string;
  /** Set by callers only: shown as coming soon. */
  soon?: boolean;
  /** Set by callers only: not shown. */
  disabled?: boolean;
};

/** The name of a tool or mode, marked while it cannot be started yet. */
export const announced = (name: string, soon?: boolean) => (soon ? `${name} (Soon)` : name);

const community = { iconSource: "materialCommunityIcons" } as const;

const tile = (picture: string) => imageUrl(picture, "mid");

const tools = [
  {
    id: "vizoLive",
    name: "Vizo Live",
    icon: "camera",
    image: tile("vizolive.png"),
    svgIcon: iconAssets.Capture,
    isNew: true,
  },
  {
    id: "transform",
    name: "Zede Vivavu",
    icon: "auto-fix-high",
    image: tile("spotv2.jpg"),
    svgIcon: "Spot",
    isNew: true,
  },
  {
    id: "paintInterior",
    name: "Paint Interior",
    icon: "format-paint",
    image: tile("paintInteriorv2.jpg"),
    svgIcon: "PaintInterior",
    isNew: true,
  },
  {
    id: "paintExterior",
    name: "House Color",
    icon: "house-siding",
    image: tile("houseColorv2.jpg"),
    svgIcon: "HouseColor",
  },
  {
    id: "findColors",
    name: "Color Finder",
    icon: "palette",
    image: tile("colorFinderv2.jpg"),
    svgIcon: "ColorFinder",
    isNew: false,
  },
  {
    id: "paintWalls",
    name: "Walls & Decor",
    icon: "wall",
    ...community,
    image: tile("walldecorv2.jpg"),
    svgIcon: "Walls",
  },
  {
    id: "creative",
    name: "Create Space",
    icon: "",
    image: tile("createv2.jpg"),
    svgIcon: "Create",
    subText: "Create new spaces",
  },
  {
    id: "clarityUpscaler",
    name: "Upscale",
    icon: "blur-linear",
    ...community,
    image: tile("upscalev2.jpg"),
    svgIcon: "Upscale",
    isNew: false,
  },
  {
    id: "paintCabinets",
    name: "Kitchen Cabinets",
    icon: "kitchen",
    image: tile("kitchenCabinetsv2.jpg"),
    svgIcon: "KitchenCabinets",
  },
  {
    id: "landscaping",
    name: "Landscaping",
    icon: "local-florist",
    image: tile("landscapingv2.jpg"),
    svgIcon: "Landscaping",
  },
  {
    id: "removeObject",
    name: "Clean Up",
    icon: "eraser",
    ...community,
    image: tile("cleanupv2.jpg"),
    svgIcon: "Cleanup",
  },
  {
    id: "flooring",
    name: "Flooring",
    icon: "auto-awesome-mosaic",
    image: tile("flooringv2.jpg"),
    svgIcon: "Flooring",
  },
  {
    id: "floorPlan",
    name: "AI Floor Plan",
    icon: "vector-polyline",
    ...community,
    image: tile("floorPlanv2.jpg"),
    svgIcon: "FloorPlan",
  },
  {
    id: "replaceSky",
    name: "Sky Palette",
    icon: "cloud",
    image: tile("skyPalettev2.jpg"),
    svgIcon: "SkyPalette",
  },
] as const satisfies readonly HomeToolEntry[];

export const Tools: readonly HomeToolEntry[] = tools;

/** The tools that the home offers, in its own order. The others have their place elsewhere. */
const isOnHome: Record<(typeof tools)[number]["id"], boolean> = {
  transform: true,
  paintInterior: true,
  paintExterior: true,
  paintCabinets: true,
  landscaping: true,
  flooring: true,
  paintWalls: true,
  clarityUpscaler: true,
  removeObject: true,
  findColors: true,
  floorPlan: true,
  vizoLive: false,
  creative: false,
  replaceSky: false,
};

export const homeTools = Object.entries(isOnHome).flatMap(([id, isShown]) =>
  isShown ? Tools.filter((tool) => tool.id === id) : [],
);
