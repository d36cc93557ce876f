/*
 * Draws the logo from vector paths, with the name as live text in `Inter_600SemiBold`.
 */
import Svg, { Path, Text } from "react-native-svg";

/** The app's mark with its name, fitted into the box at its left. */
export function AppLogo({ width, height }: { width: number; height: number }) {
  // `meet` scales by the smaller ratio: a 304 by 40 box gives scale 1, and the spare 152 stay
  // empty at the right.
  return (
    <Svg
      width={width}
      height={height}
      viewBox="0 0 152 40"
      preserveAspectRatio="xMinYMid meet"
      role="img"
      aria-label="Plinthora logo"
    >
      <Path d="M4 16.5 17 6l13 10.5V20H4Z" fill="#5552FF" />
      <Path d="M8 22h5v8H8ZM14.5 22h5v8h-5ZM21 22h5v8h-5Z" fill="#8A88FF" />
      <Path d="M3 32h28v3H3Z" fill="#111827" />
      <Text x={39} y={28} fontSize={22} fontFamily="Inter_600SemiBold" letterSpacing={-0.6} fill="#111827">
        Plinthora
      </Text>
    </Svg>
  );
}
