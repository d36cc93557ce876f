/*
 * Draws one tab icon as two stroked paths in the caller's colour, the detail over the outline.
 * Focus fills the outline with that same colour, so the detail then takes a fixed pale one to stay
 * visible. TabIcon follows the keys of the table, so a new drawing there is at once a valid icon.
 */
import Svg, { Path } from "react-native-svg";

export type TabIcon = keyof typeof drawings;

// Each on a 24 by 24 grid: the outline at rest, its body filled while the tab is focused.
const drawings = {
  house: {
    outline: "M4 10.6 12 4l8 6.6V18a2 2 0 0 1-2 2H6a2 2 0 0 1-2-2Z",
    detail: "M9.5 20v-5a2.5 2.5 0 0 1 5 0v5",
  },
  folder: {
    outline: "M3.5 7a2 2 0 0 1 2-2h3.7l2 2.5h7.3a2 2 0 0 1 2 2V17a2 2 0 0 1-2 2h-13a2 2 0 0 1-2-2Z",
    detail: "M3.5 11h17",
  },
  consultation: {
    outline: "M5.5 5h13a2 2 0 0 1 2 2v8a2 2 0 0 1-2 2H12l-4.5 3.5V17h-2a2 2 0 0 1-2-2V7a2 2 0 0 1 2-2Z",
    detail: "M12 7.8l.9 2.3 2.3.9-2.3.9-.9 2.3-.9-2.3-2.3-.9 2.3-.9Z",
  },
};

export function TabIconDrawing({
  icon,
  isFocused,
  color,
}: {
  icon: TabIcon;
  isFocused: boolean;
  color: string;
}) {
  const { outline, detail } = drawings[icon];
  // Without the const assertion "round" would widen to string, which the props of Path do not
  // accept.
  const stroke = { strokeWidth: 1.6, strokeLinecap: "round", strokeLinejoin: "round" } as const;
  return (
    <Svg width={24} height={24} viewBox="0 0 24 24" fill="none" aria-hidden>
      <Path d={outline} stroke={color} fill={isFocused ? color : "none"} {...stroke} />
      <Path d={detail} stroke={isFocused ? "#EFF6FF" : color} {...stroke} />
    </Svg>
  );
}
