// Draws a square of a material: grain, veins, joints or weave over its colours.
import sharp from "sharp";

export type Texture =
  "wood" | "marble" | "tile" | "stone" | "paint" | "fabric" | "metal" | "concrete" | "grass" | "sky";

/**
 * The wood drawing is written for this size: its four boards of 160 and its lines to 640 do not
 * follow a change here.
 */
const SIZE = 640;

type Drawing = (base: string, second: string) => string;

/**
 * The colour matrix drops the noise's own colours, sets red, green and blue to `tone`, and makes
 * the opacity from the noise's green: green * 2.4 * strength - strength. At strength 0.5, a green
 * of 0.5 gives 0.1, and below about 0.42 nothing is drawn, so the base shows through. Two
 * frequencies stretch the grain along the axis with the lower one. A drawing that calls this twice
 * needs two ids.
 */
const noise = (id: string, frequency: string, octaves: number, tone: string, strength: number, seed = 3) => `
  <filter id="${id}" x="0" y="0" width="100%" height="100%">
    <feTurbulence type="fractalNoise" baseFrequency="${frequency}" numOctaves="${octaves}" seed="${seed}"/>
    <feColorMatrix values="0 0 0 0 ${tone}  0 0 0 0 ${tone}  0 0 0 0 ${tone}  0 ${strength * 2.4} 0 0 ${-strength}"/>
  </filter><rect width="100%" height="100%" filter="url(#${id})"/>`;

/**
 * The lines run along the tile's top and left edges, where the pattern clips half of the stroke: a
 * width of 8 shows as 4.
 */
const joints = (step: number, color: string, width: number, rows = step) => `
  <pattern id="joints" width="${step}" height="${rows}" patternUnits="userSpaceOnUse">
    <path d="M0 0H${step}M0 0V${rows}" stroke="${color}" stroke-width="${width}"/></pattern>
  <rect width="100%" height="100%" fill="url(#joints)"/>`;

const drawings: Record<Texture, Drawing> = {
  // Each row's upright joint is shifted by 131, to x = 120, 251, 382 and 513, so that no two line
  // up.
  wood: (_, second) =>
    noise("grain", "0.008 0.12", 4, "0.12", 0.5) +
    [0, 160, 320, 480]
      .map(
        (y, row) => `<path d="M0 ${y}H640M${120 + row * 131} ${y}v160" stroke="${second}" stroke-width="3"/>`,
      )
      .join(""),
  marble: () => noise("veins", "0.006 0.011", 6, "0.35", 0.75, 8) + noise("cloud", "0.02", 3, "0.75", 0.4, 2),
  tile: (_, second) => noise("glaze", "0.01", 2, "1", 0.25) + joints(160, second, 8),
  stone: (_, second) => noise("grit", "0.05", 5, "0.15", 0.5) + joints(213, second, 9, 160),
  paint: () => noise("roller", "0.5", 2, "1", 0.12),
  fabric: (_, second) =>
    `<pattern id="weave" width="8" height="8" patternUnits="userSpaceOnUse">
      <path d="M0 2H4M4 6H8" stroke="${second}" stroke-width="2.4" opacity=".6"/></pattern>
    <rect width="100%" height="100%" fill="url(#weave)"/>` + noise("fluff", "0.3", 3, "0.1", 0.3),
  metal: () => noise("brushed", "0.004 0.7", 2, "1", 0.5) + noise("dark", "0.002 0.5", 2, "0", 0.3, 5),
  concrete: () => noise("stain", "0.008", 5, "0.2", 0.45) + noise("pores", "0.25", 2, "0.1", 0.3),
  grass: () => noise("blades", "0.09 0.03", 4, "0.1", 0.6) + noise("light", "0.12", 2, "0.9", 0.3, 9),
  sky: (_, second) =>
    `<linearGradient id="air" x2="0" y2="1"><stop offset=".3" stop-color="${second}" stop-opacity="0"/>
      <stop offset="1" stop-color="${second}"/></linearGradient><rect width="100%" height="100%" fill="url(#air)"/>` +
    noise("clouds", "0.005 0.012", 5, "1", 0.6, 7),
};

/**
 * No drawing uses `base` itself: it is the fill laid down first, which the half-clear layers tint.
 */
export function drawSwatch(texture: Texture, base: string, second = "#3b3129"): Promise<Buffer> {
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${SIZE}" height="${SIZE}">
    <rect width="100%" height="100%" fill="${base}"/>${drawings[texture](base, second)}</svg>`;
  return sharp(Buffer.from(svg)).jpeg({ quality: 86 }).toBuffer();
}
