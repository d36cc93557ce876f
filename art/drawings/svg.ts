// The few pieces of SVG that the drawings share.

export type Drawing = { width: number; height: number; body: string };

/** Most drawings are made on a grid of 96 by 96. */
export const square = (...parts: string[]): Drawing => ({ width: 96, height: 96, body: parts.join("") });

export const fill = (d: string, paint: string) => `<path d="${d}" fill="${paint}"/>`;

export const line = (d: string, paint: string, width: number) =>
  `<path d="${d}" fill="none" stroke="${paint}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;

export const disc = (x: number, y: number, radius: number, paint: string) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${paint}"/>`;

export const box = (x: number, y: number, width: number, height: number, radius: number, paint: string) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${paint}"/>`;

export const group = (transform: string, ...parts: string[]) =>
  `<g transform="${transform}">${parts.join("")}</g>`;

/** The whole square, shaded from its top left corner to the opposite one. */
export function ground(from: string, to: string, radius = 0) {
  const stops = `<stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/>`;
  return `<linearGradient id="ground" x2="1" y2="1">${stops}</linearGradient>${box(0, 0, 96, 96, radius, "url(#ground)")}`;
}

/** A star of four points. */
export function sparkle(x: number, y: number, radius: number, paint: string) {
  const star = "M0-1C.1-.4.4-.1 1 0 .4.1.1.4 0 1-.1.4-.4.1-1 0-.4-.1-.1-.4 0-1Z";
  return group(`translate(${x} ${y}) scale(${radius})`, fill(star, paint));
}
