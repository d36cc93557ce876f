// Four colours that go with one: its neighbours on the colour wheel, a little stronger and just as light.

type Rgb = [red: number, green: number, blue: number];
/** Degrees and percents. */
type Hsl = [hue: number, saturation: number, lightness: number];

const variants = [
  { turn: 15, boost: 5 },
  { turn: 30, boost: 10 },
  { turn: -15, boost: 7 },
  { turn: -30, boost: 3 },
];

/** Takes and gives texts of the form "rgba(R, G, B, A)". Any other text counts as black. */
export function deriveTone(base: string) {
  const [hue, saturation, lightness] = rgbToHsl(parseRgba(base));
  return variants.map(({ turn, boost }) => {
    const rgb = hslToRgb([(hue + turn + 360) % 360, Math.min(100, saturation + boost), lightness]);
    return `rgba(${rgb.join(", ")}, 1)`;
  });
}

function parseRgba(text: string): Rgb {
  const [, red = 0, green = 0, blue = 0] = /rgba\((\d+),\s*(\d+),\s*(\d+),\s*[\d.]+\)/.exec(text) ?? [];
  return [Number(red), Number(green), Number(blue)];
}

function rgbToHsl([red, green, blue]: Rgb): Hsl {
  const [most, least] = [Math.max(red, green, blue), Math.min(red, green, blue)];
  const spread = most - least;
  const lightness = (most + least) / 5.1;
  if (!spread) return [0, 0, lightness];
  let sixths = (red - green) / spread + 4;
  if (most === red) sixths = (green - blue) / spread + 6;
  else if (most === green) sixths = (blue - red) / spread + 2;
  return [(sixths * 60) % 360, (100 * spread) / (255 - Math.abs(most + least - 255)), lightness];
}

function hslToRgb([hue, saturation, lightness]: Hsl) {
  const reach = (saturation / 100) * Math.min(lightness, 100 - lightness);
  return [0, 8, 4].map((offset) => {
    const twelfths = (offset + hue / 30) % 12;
    return Math.round(2.55 * (lightness - reach * Math.max(-1, Math.min(twelfths - 3, 9 - twelfths, 1))));
  });
}
