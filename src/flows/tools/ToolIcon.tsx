import Svg, { Path } from "react-native-svg";
import type { HomeToolEntry } from "./tools";
import { toolGlyphs } from "./toolGlyphs";

type ToolIconProps = { icon: HomeToolEntry["icon"]; size?: number; color: string };

/** The plain glyph that a tool's row names. The row's own drawing is a `ToolDrawing`. */
export function ToolIcon({ icon, size = 24, color }: ToolIconProps) {
  if (!icon) return null;
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24" aria-hidden>
      <Path d={toolGlyphs[icon]} fill={color} />
    </Svg>
  );
}
