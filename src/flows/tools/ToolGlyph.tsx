import Svg, { Path } from "react-native-svg";
import type { HomeToolEntry } from "./tools";
import { toolGlyphs } from "./toolGlyphs";

type ToolGlyphProps = { icon: HomeToolEntry["icon"]; size?: number; color: string };

/** The plain glyph that a tool's row names. The row's own drawing is a `ToolIcon`. */
export function ToolGlyph({ icon, size = 24, color }: ToolGlyphProps) {
  if (!(icon in toolGlyphs)) return null;
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24" aria-hidden>
      <Path d={toolGlyphs[icon as keyof typeof toolGlyphs]} fill={color} />
    </Svg>
  );
}
