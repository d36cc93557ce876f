// A burst of nine coins: up from below the centre, spinning, down to both sides and gone.
import sharp from "sharp";
import { animation, imageLayer, type Point } from "./lottie";

/**
 * Positions are pixels inside the 459 by 459 burst, not on the final canvas. `image` is an index
 * into SPRITES. Two of the pairs are not places: `turn` holds the angles in degrees at frames 0
 * and 24, `fade` the frames at which the coin starts to vanish and is gone.
 */
type Coin = {
  image: number;
  start: Point;
  peak: Point;
  peakAt: number;
  end: Point;
  turn: Point;
  fade: Point;
  scale: number;
};

const COINS: Coin[] = [
  {
    image: 0,
    start: [230, 268],
    peak: [205, 66],
    peakAt: 12,
    end: [172, 306],
    turn: [84, -740],
    fade: [19, 22],
    scale: 100,
  },
  {
    image: 0,
    start: [231, 268],
    peak: [262, 92],
    peakAt: 11,
    end: [301, 312],
    turn: [-52, 770],
    fade: [18, 22],
    scale: 79,
  },
  {
    image: 1,
    start: [229, 267],
    peak: [150, 118],
    peakAt: 9,
    end: [84, 318],
    turn: [20, -840],
    fade: [16, 21],
    scale: 112,
  },
  {
    image: 1,
    start: [230, 269],
    peak: [311, 126],
    peakAt: 9,
    end: [372, 316],
    turn: [-35, 800],
    fade: [16, 21],
    scale: 100,
  },
  {
    image: 1,
    start: [230, 268],
    peak: [228, 104],
    peakAt: 10,
    end: [236, 300],
    turn: [60, 860],
    fade: [17, 22],
    scale: 60,
  },
  {
    image: 0,
    start: [232, 268],
    peak: [330, 148],
    peakAt: 6,
    end: [397, 320],
    turn: [10, 735],
    fade: [12, 20],
    scale: 60,
  },
  {
    image: 2,
    start: [229, 268],
    peak: [126, 146],
    peakAt: 6,
    end: [51, 319],
    turn: [45, -700],
    fade: [12, 20],
    scale: 79,
  },
  {
    image: 3,
    start: [230, 268],
    peak: [185, 98],
    peakAt: 11,
    end: [128, 310],
    turn: [-70, -820],
    fade: [18, 22],
    scale: 79,
  },
  {
    image: 4,
    start: [231, 268],
    peak: [286, 76],
    peakAt: 12,
    end: [340, 308],
    turn: [15, 880],
    fade: [19, 22],
    scale: 112,
  },
];

/**
 * Width and height in pixels. The place in this list is what a coin's `image` refers to and what
 * the asset's id is made from, so reordering it changes which coin gets which picture.
 */
const SPRITES: Point[] = [
  [41, 28],
  [23, 21],
  [22, 29],
  [27, 23],
  [19, 16],
];

/** A gold coin seen at a slant, its rim below it. */
async function sprite([width, height]: Point, index: number) {
  // The rim's pixels come off the height, so that both ellipses fit: at 41 by 28 it is 4, `ry` is
  // 11.5, and the lower ellipse, centred at 16, ends at 27.5.
  const rim = Math.max(2, Math.round(height * 0.14));
  const [x, rx, ry] = [width / 2, width / 2 - 0.5, (height - rim) / 2 - 0.5];
  const y = ry + 0.5;
  const coin = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">
    <ellipse cx="${x}" cy="${y + rim}" rx="${rx}" ry="${ry}" fill="#C27A0E"/>
    <ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="#FFC83D"/>
    <ellipse cx="${x}" cy="${y}" rx="${rx * 0.68}" ry="${ry * 0.68}" fill="#F5A623"/>
    <ellipse cx="${x - rx * 0.2}" cy="${y - ry * 0.2}" rx="${rx * 0.3}" ry="${ry * 0.24}" fill="#FFE08A"/>
  </svg>`;
  const png = await sharp(Buffer.from(coin)).png({ palette: true, colours: 32 }).toBuffer();
  return {
    id: `image_${index}`,
    w: width,
    h: height,
    u: "",
    p: `data:image/png;base64,${png.toString("base64")}`,
    e: 1,
  };
}

// Keys of the format's older layout: every key holds where it starts and ends, the last one only its frame.
const bend = (leave: Point, arrive: Point) => ({
  o: { x: leave[0], y: leave[1] },
  i: { x: arrive[0], y: arrive[1] },
});
const bends = (leave: Point, arrive: Point) => ({
  o: { x: [leave[0]], y: [leave[1]] },
  i: { x: [arrive[0]], y: [arrive[1]] },
});
/**
 * Takes two `[frame, value]` pairs. Both handles lie on the diagonal, so the value changes at an
 * even pace.
 */
const span = (from: Point, to: Point) => ({
  a: 1,
  k: [{ t: from[0], s: [from[1]], e: [to[1]], ...bends([0.3, 0.3], [0.7, 0.7]) }, { t: to[0] }],
});

/**
 * Two curves that meet at the peak with level tangents, so the coin rounds it without a kink. `to`
 * is relative to the start of a segment, `ti` to its end. The first coin rises 202 pixels: it
 * leaves with [-8.75, -121.2], steeply up, and arrives with [8.75, 0].
 */
function flight({ start, peak, peakAt, end }: Coin) {
  const [rise, drop] = [start[1] - peak[1], end[1] - peak[1]];
  const up = {
    t: 0,
    s: [...start, 0],
    e: [...peak, 0],
    to: [(peak[0] - start[0]) * 0.35, -rise * 0.6, 0],
    ti: [(start[0] - peak[0]) * 0.35, 0, 0],
    ...bend([0.1, 0.3], [0.6, 1]),
  };
  const down = {
    t: peakAt,
    s: [...peak, 0],
    e: [...end, 0],
    to: [(end[0] - peak[0]) * 0.5, 0, 0],
    ti: [(peak[0] - end[0]) * 0.15, -drop * 0.6, 0],
    ...bend([0.4, 0], [0.9, 0.7]),
  };
  // The flight outlasts the coin's `fade`, 23 against 22 for the first coin, so none is seen to
  // stop in the air.
  return { a: 1, k: [up, down, { t: peakAt > 9 ? 23 : 22 }] };
}

export async function coinsEarned() {
  const images = await Promise.all(SPRITES.map(sprite));
  const layers = COINS.map((coin, index) => {
    const size = SPRITES[coin.image]!;
    const placed = imageLayer(
      `coin-${index + 1}`,
      `image_${coin.image}`,
      { anchor: [size[0] / 2, size[1] / 2] },
      50,
    );
    const motion = {
      p: flight(coin),
      r: span([0, coin.turn[0]], [24, coin.turn[1]]),
      o: span([coin.fade[0], 100], [coin.fade[1], 0]),
      s: { a: 0, k: [coin.scale, coin.scale, 100] },
    };
    // `motion` has to come last to replace the still values; the anchor stays, so a coin spins
    // about its own middle. `animation` numbers only the outer layers, hence `ind` here.
    return { ind: index + 1, ...placed, ks: { ...placed.ks, ...motion } };
  });
  // Fits the burst to the canvas: its middle, 229.5, lands on 250, and 459 pixels at 108.93
  // percent make 500. `refId` must equal the asset's id below.
  const burst = {
    ty: 0,
    nm: "burst",
    refId: "burst",
    sr: 1,
    ks: {
      a: { a: 0, k: [229.5, 229.5, 0] },
      p: { a: 0, k: [250, 250, 0] },
      s: { a: 0, k: [108.93, 108.93, 100] },
      r: { a: 0, k: 0 },
      o: { a: 0, k: 100 },
    },
    ao: 0,
    w: 459,
    h: 459,
    ip: 0,
    op: 29,
    st: 0,
  };
  return animation({
    version: "5.5.5",
    rate: 25,
    frames: 28,
    size: [500, 500],
    assets: [...images, { id: "burst", layers }],
    layers: [burst],
  });
}
