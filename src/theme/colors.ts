// The flat colour table. Screens read either this or the tokens' colours; `primary` differs between the two.
import { hex } from "./hexColors";
import { rgba } from "./rgbaColors";

function hexToRgba(color: string, alpha: number): string {
  const channel = (start: number) => parseInt(color.slice(start, start + 2), 16);
  return `rgba(${channel(1)}, ${channel(3)}, ${channel(5)}, ${alpha})`;
}

/** The colour with another alpha: a six-digit hex colour or an rgba() text. */
function withOpacity(color: string, alpha: number): string {
  if (color.startsWith("#")) return hexToRgba(color, alpha);
  return color.replace(/(rgba?\([^)]*),[^,)]*\)/, `$1, ${alpha})`);
}

export const colors = {
  primary: "#2563EB",
  primaryLight: "#3730a3",
  primaryDark: "#1D1F20",
  secondary: "#5552FF",
  tertiary: "#7e12ff",
  white: "#FFFFFF",
  black: "#000000",
  transparent: "rgba(0,0,0,0)",
  gray50: "#F9F9F9",
  gray100: "#F3F4F6",
  gray200: "#E5E5E5",
  gray300: "#D3D3D3",
  gray400: "#9CA3AF",
  gray500: "#6B7280",
  gray600: "#4B5563",
  gray700: "#374151",
  gray800: "#1F2937",
  gray900: "#111111",
  placeholder: "#959595",
  placeholderBackground: "#EFEFEF",
  border: "#E2E8F0",
  divider: "#CFD3D7",
  shadow: "#000",
  overlay: "rgba(0,0,0,0.5)",
  success: "#4CAF50",
  warning: "#FFC107",
  error: "#FF3B30",
  info: "#2196F3",
  background: "#FFFFFF",
  backgroundSecondary: "#F3F4F6",
  backgroundTertiary: "#F8FAFC",
  backgroundDark: "#0E0E0E",
  backgroundModal: "#2A3439",
  hex,
  rgba,
  utils: { hexToRgba, withOpacity },
} as const;
