// Fills a hole with patches from around it, coarse to fine: each patch in the hole looks for the most alike patch
// outside (by its neighbours' finds and by chance), and each pixel becomes what the patches over it say.
import { boundsOf, grown, layOver, mapped, type Area } from "./area";
import { clamp, cut, numbersOver, sizeWithin, stretched, wholeOf, type Raster, type Size } from "./raster";

/** From a patch's middle to its edge. */
const REACH = 3;
/** The hole and its surroundings are worked on with at most this many pixels along an edge. */
const FINEST_EDGE = 560;
/** At the coarsest level the hole is about this many pixels across. */
const COARSEST_HOLE = 48;

/** What a patch from another surface costs on top. */
const FOREIGN = 60_000;
/** And one from the whole height away: what lies at the same height is mostly as far from the camera. */
const OTHER_ROW = 30_000;

/** `surfaces` holds a number for each pixel. A hole is filled from pixels of its own number where there are any. */
type Holed = Raster & { hole: Area; surfaces: Uint8Array };

/** `sources` holds, for a pixel near the hole, the pixel whose patch stands for its own; -1 elsewhere. */
type Level = Holed & { sources: Int32Array };

function halved({ width, height, data, hole, surfaces }: Holed): Holed {
  const [from, to] = [
    { width, height },
    { width: Math.ceil(width / 2), height: Math.ceil(height / 2) },
  ];
  const touched = mapped(stretched(hole, from, wholeOf(from), to), (share) => (share > 0 ? 1 : 0));
  return {
    ...cut({ ...from, data }, wholeOf(from), to),
    hole: touched,
    surfaces: numbersOver(to, (x, y) => surfaces[y * 2 * width + x * 2]!),
  };
}

/** A first guess. Rows count for more than columns, as skirting boards and horizons run across. */
function smear({ width, height, data, hole, surfaces }: Level) {
  for (let at = 0; at < hole.length; at++) {
    if (!hole[at]) continue;
    const sums = [0, 0, 0];
    let total = 0;
    for (const [dx, dy, pull] of [
      [-1, 0, 30],
      [1, 0, 30],
      [0, -1, 1],
      [0, 1, 1],
    ] as const) {
      let [x, y, way] = [at % width, Math.floor(at / width), 0];
      const inside = () => x >= 0 && y >= 0 && x < width && y < height;
      while (inside() && hole[y * width + x]) [x, y, way] = [x + dx, y + dy, way + 1];
      if (!inside()) continue;
      const weight = (surfaces[y * width + x] === surfaces[at] ? pull : pull / 1000) / way ** 3;
      total += weight;
      for (const channel of [0, 1, 2]) sums[channel]! += data[(y * width + x) * 3 + channel]! * weight;
    }
    if (total)
      data.set(
        sums.map((sum) => sum / total),
        at * 3,
      );
  }
}

function unlikeness({ width, data, surfaces }: Level, one: number, other: number, limit: number) {
  let sum =
    (surfaces[one] === surfaces[other] ? 0 : FOREIGN) + (Math.abs(one - other) / surfaces.length) * OTHER_ROW;
  for (let row = -REACH; row <= REACH && sum < limit; row += 2) {
    const start = (row * width - REACH) * 3;
    for (let step = start; step < start + (2 * REACH + 1) * 3; step++) {
      const difference = data[one * 3 + step]! - data[other * 3 + step]!;
      sum += difference * difference;
    }
  }
  return sum;
}

function vote({ width, data, hole, sources }: Level) {
  const sums = new Float32Array(data.length);
  const votes = new Float32Array(hole.length);
  sources.forEach((source, at) => {
    for (let dy = -REACH; source >= 0 && dy <= REACH; dy++) {
      for (let step = dy * width - REACH; step <= dy * width + REACH; step++) {
        votes[at + step]!++;
        for (let c = 0; c < 3; c++) sums[(at + step) * 3 + c]! += data[(source + step) * 3 + c]!;
      }
    }
  });
  votes.forEach((count, at) => {
    for (let c = 0; count && hole[at] && c < 3; c++) data[at * 3 + c] = sums[at * 3 + c]! / count;
  });
}

function refine(level: Level, coarser: Level | undefined, rounds: number) {
  const { width, height, hole, sources } = level;
  const near = grown(hole, level, REACH);
  const fits = (at: number) =>
    at % width >= REACH && at % width < width - REACH && at >= REACH * width && at < (height - REACH) * width;
  const usable = Uint8Array.from(near, (isNear, at) => Number(!isNear && fits(at)));
  const targets = [...near.keys()].filter((at) => near[at] && fits(at));
  const free = [...near.keys()].filter((at) => usable[at]);
  // The same request gives the same picture.
  let seed = 1;
  const chance = () => (seed = (seed * 48271) % 2147483647) / 2147483647;

  if (coarser) layOver(level, hole, cut(coarser, wholeOf(coarser), level));
  else smear(level);
  if (!free.length) return;
  for (const at of targets) {
    const [x, y] = [at % width, Math.floor(at / width)];
    const found = coarser?.sources[(y >> 1) * coarser.width + (x >> 1)] ?? -1;
    const row = coarser ? Math.floor(found / coarser.width) * 2 + (y & 1) : 0;
    const inherited = coarser && found >= 0 ? row * width + (found % coarser.width) * 2 + (x & 1) : -1;
    sources[at] = usable[inherited] ? inherited : free[Math.floor(chance() * free.length)]!;
  }
  for (let round = 0; round < rounds; round++) {
    const way = round % 2 ? -1 : 1;
    for (const at of way > 0 ? targets : targets.toReversed()) {
      let best = unlikeness(level, at, sources[at]!, Infinity);
      const attempt = (source: number) => {
        const cost = usable[source] ? unlikeness(level, at, source, best) : Infinity;
        if (cost < best) [best, sources[at]] = [cost, source];
      };
      attempt(sources[at - way]! + way);
      attempt(sources[at - way * width]! + way * width);
      attempt(at + Math.round((chance() * 2 - 1) * width * 0.5));
      for (let radius = width; radius >= 1; radius /= 3) {
        const stray = () => Math.round((chance() * 2 - 1) * radius);
        attempt(sources[at]! + stray() * width + stray());
      }
    }
    // The first round only finds its feet.
    if (round) vote(level);
  }
}

function filled(picture: Holed, span: number, rounds: number): Level {
  const isCoarsest = span <= COARSEST_HOLE || Math.min(picture.width, picture.height) < REACH * 10;
  const level = { ...picture, sources: new Int32Array(picture.hole.length).fill(-1) };
  refine(level, isCoarsest ? undefined : filled(halved(picture), span / 2, Math.min(rounds + 2, 6)), rounds);
  return level;
}

/** `surfaceAt` tells, for a place in fractions, the number of the surface that should show there. */
export function inpaint(raster: Raster, hole: Area, surfaceAt = (_x: number, _y: number) => 0) {
  const bounds = boundsOf(hole, raster);
  if (!bounds) return;
  const margin = Math.round(clamp(Math.sqrt(bounds.width * bounds.height) * 0.6, 40, 200));
  const [left, top] = [Math.max(0, bounds.left - margin), Math.max(0, bounds.top - margin)];
  const box = {
    left,
    top,
    width: Math.min(raster.width, bounds.left + bounds.width + margin) - left,
    height: Math.min(raster.height, bounds.top + bounds.height + margin) - top,
  };
  const size: Size = sizeWithin(box, FINEST_EDGE);
  const scale = size.width / box.width;
  const surfaces = numbersOver(size, (x, y) =>
    surfaceAt((left + x / scale) / raster.width, (top + y / scale) / raster.height),
  );
  const part = {
    ...cut(raster, box, size),
    surfaces,
    hole: grown(stretched(hole, raster, box, size), size, 1),
  };
  const result = filled(part, Math.min(bounds.width, bounds.height) * scale, 2);
  const back = {
    left: -left * scale,
    top: -top * scale,
    width: raster.width * scale,
    height: raster.height * scale,
  };
  layOver(raster, hole, cut(result, back, raster));
}
