/** The colours of the dark workspaces. */
export const dark = {
  ground: "#0E0E0E",
  sheet: "#18181B",
  raised: "#27272A",
  line: "#3F3F46",
  ink: "#FFFFFF",
  softInk: "#A1A1AA",
  veil: "rgba(0, 0, 0, 0.6)",
};

/** A blurred dark picture, behind what starts a render. */
export const RENDER_BLUR_HASH = "LD1X:$UbpxZ+UupyZikmkQaPkRah";
