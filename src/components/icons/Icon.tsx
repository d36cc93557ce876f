// The one way to draw an icon: a glyph of the packaged set by its own name or by one of the short names below.
import Ionicons from "@expo/vector-icons/Ionicons";
import type { StyleProp, TextStyle } from "react-native";
import { Colors } from "@/theme/tokenColors";
import { DrawnIcon, type DrawnIconName, isDrawn } from "./DrawnIcon";
import { Text } from "@/components/text/Text";

type GlyphName = keyof typeof Ionicons.glyphMap;

const shortNames = {
  "chevron-left": "chevron-back",
  "chevron-right": "chevron-forward",
  x: "close",
  check: "checkmark",
  plus: "add",
  minus: "remove",
  more: "ellipsis-horizontal",
  pencil: "pencil-outline",
  trash: "trash-outline",
  undo: "arrow-undo-outline",
  redo: "arrow-redo-outline",
  share: "share-social-outline",
  download: "download-outline",
  camera: "camera-outline",
  image: "image-outline",
  "lightbulb-o": "bulb-outline",
  "auto-fix": "color-wand-outline",
} satisfies Record<string, GlyphName>;

export type IconName = GlyphName | keyof typeof shortNames | DrawnIconName;

export type IconProps = { name: IconName; size?: number; color?: string; style?: StyleProp<TextStyle> };

const fontFamily = Ionicons.getFontFamily();

/** The glyph itself: its font is loaded with the text faces before anything is drawn. */
export function Icon({ name, size = 24, color = Colors.text, style }: IconProps) {
  if (isDrawn(name)) return <DrawnIcon name={name} size={size} color={color} />;
  const glyph = name in shortNames ? shortNames[name as keyof typeof shortNames] : (name as GlyphName);
  const box: TextStyle = {
    fontFamily,
    fontSize: size,
    lineHeight: size,
    width: size,
    textAlign: "center",
    includeFontPadding: false,
    color,
  };
  return (
    <Text accessible={false} aria-hidden selectable={false} style={[box, style]}>
      {String.fromCodePoint(Number(Ionicons.glyphMap[glyph]))}
    </Text>
  );
}
