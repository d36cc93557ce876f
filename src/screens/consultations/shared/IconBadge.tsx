import type { ReactNode } from "react";
import { View, type ViewProps } from "react-native";
import { look } from "./look";

type IconBadgeProps = { size: number; tint: string; label?: string; children: ReactNode };

/** A tinted circle around an icon; an ornament unless it has a label. */
export function IconBadge({ size, tint, label, children }: IconBadgeProps) {
  const spoken: ViewProps = label
    ? { accessible: true, role: "img", "aria-label": label }
    : { "aria-hidden": true };
  return (
    <View
      {...spoken}
      style={[look.middle, { width: size, height: size, borderRadius: size / 2, backgroundColor: tint }]}
    >
      {children}
    </View>
  );
}
