// The tools' own icons: strokes on a 24 by 24 grid, in the weight of the packaged glyphs.
import { Image } from "expo-image";
import { LineDrawing } from "@/components/icons/DrawnIcon";
import { Colors } from "@/theme/tokenColors";

/**
 * SVG path data by name. In `Create`, for example, `M4 8V4h4` starts at (4, 8), goes up to (4, 4)
 * and right to (8, 4), which makes one corner of the frame. There is no type annotation, so that
 * the exact keys remain available to `ToolDrawingName`.
 */
const drawings = {
  Spot: "M4 20 14 10M12.5 8.5l3 3M17 3v4M15 5h4M19.5 11v3M18 12.5h3M8 3.5v3M6.5 5h3",
  PaintInterior:
    "M5 4h12a1 1 0 0 1 1 1v3a1 1 0 0 1-1 1H5a1 1 0 0 1-1-1V5a1 1 0 0 1 1-1ZM18 6.5h2.5V12H12v2.5M10.5 14.5h3V20a1 1 0 0 1-1 1h-1a1 1 0 0 1-1-1Z",
  HouseColor: "M3 11.5 12 4l9 7.5M5.5 9.5V20h13V9.5M5.5 13h13M5.5 16.5h13",
  ColorFinder:
    "M12 3.5a8.5 8.5 0 1 0 0 17c1.2 0 1.8-.8 1.8-1.7 0-1.5-1.3-1.6-1.3-2.8 0-.9.7-1.5 1.7-1.5H17a3.5 3.5 0 0 0 3.5-3.5c0-4.2-3.8-7.5-8.5-7.5ZM7.5 12h.01M9.5 8h.01M14.5 8h.01",
  Walls: "M4 5h16v14H4ZM4 9.7h16M4 14.3h16M9.5 5v4.7M15 5v4.7M12 9.7v4.6M9.5 14.3V19M15 14.3V19",
  Create: "M4 8V4h4M16 4h4v4M20 16v4h-4M8 20H4v-4M12 8.5v7M8.5 12h7",
  Upscale: "M13.5 4H20v6.5M20 4l-7.5 7.5M10.5 20H4v-6.5M4 20l7.5-7.5",
  KitchenCabinets: "M4 4h16v16H4ZM4 11.5h16M12 4v16M9.5 7v2M14.5 7v2M9.5 14v2M14.5 14v2",
  Landscaping:
    "M12 21v-9M12 14.5c-3.5 0-5.5-2-5.5-5.5 3.5 0 5.5 2 5.5 5.5ZM12 12c0-4 2-6.5 6-6.5 0 4-2 6.5-6 6.5ZM4 21h16",
  Cleanup:
    "M8.5 19 4 14.5a1.5 1.5 0 0 1 0-2L12.5 4a1.5 1.5 0 0 1 2 0L20 9.5a1.5 1.5 0 0 1 0 2L12.5 19ZM8.5 8l7.5 7.5M8.5 19H20",
  Flooring: "M8 5h8l5 14H3ZM6.3 9.7h11.4M4.7 14.3h14.6M12 5v4.7M9 9.7l-.8 4.6M15 9.7l.8 4.6M12 14.3V19",
  FloorPlan: "M4 4h16v16H4ZM4 11h6M13 11h1.5M14.5 4v7M14.5 15v5",
  SkyPalette:
    "M8 19a4 4 0 0 1-.5-7.97A5.5 5.5 0 0 1 18 12.5 3.3 3.3 0 0 1 17.5 19ZM16.5 3.5v1.5M20.8 5.3l-1 1M21.5 9.5h-1.5M13.7 5.8A3.8 3.8 0 0 1 19 10",
};

/**
 * The tool table types its `svgIcon` with this, so renaming a drawing without its row fails the
 * type check.
 */
export type ToolDrawingName = keyof typeof drawings;

type ToolDrawingProps = {
  /** The `svgIcon` of a tool's row. */
  icon: ToolDrawingName | number;
  /**
   * Side of the square. The default equals the grid on which the paths are drawn.
   */
  size?: number;
  /**
   * Colours the strokes only; an image keeps its own colours.
   */
  color?: string;
};

export function ToolDrawing({ icon, size = 24, color = Colors.text }: ToolDrawingProps) {
  // A number is a bundled picture, such as the one in the Vizo Live row. Returning here also
  // narrows `icon` to a drawing's name, which the lookup below needs. `contain` keeps a picture
  // that isn't square from being cropped.
  if (typeof icon !== "string")
    return <Image source={icon} contentFit="contain" style={{ width: size, height: size }} />;
  return <LineDrawing path={drawings[icon]} size={size} color={color} />;
}
