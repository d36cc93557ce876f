// Real touches in the browser: drags, pinches and presses that are held.
import type { Locator, Page } from "playwright-core";

export type Point = { x: number; y: number };

/** Moves each finger along its own line, from its first point to its last. */
export async function touch(
  page: Page,
  fingers: [from: Point, to: Point][],
  { steps = 12, hold = 0, rest = 0 } = {},
) {
  const session = await page.context().newCDPSession(page);
  const at = (part: number) =>
    fingers.map(([from, to], id) => ({
      id,
      x: from.x + (to.x - from.x) * part,
      y: from.y + (to.y - from.y) * part,
    }));
  const send = (type: "touchStart" | "touchMove" | "touchEnd", touchPoints: ReturnType<typeof at>) =>
    session.send("Input.dispatchTouchEvent", { type, touchPoints });

  await send("touchStart", at(0));
  await page.waitForTimeout(hold);
  for (let step = 1; step <= steps; step++) {
    await send("touchMove", at(step / steps));
    await page.waitForTimeout(16);
  }
  await page.waitForTimeout(rest);
  await send("touchEnd", []);
  await session.detach();
}

export async function middleOf(target: Locator): Promise<Point> {
  await target.scrollIntoViewIfNeeded();
  const box = await target.boundingBox();
  if (!box) throw new Error("Nothing to touch there");
  return { x: box.x + box.width / 2, y: box.y + box.height / 2 };
}

export async function drag(target: Locator, { x, y }: Partial<Point>) {
  const from = await middleOf(target);
  await touch(target.page(), [[from, { x: from.x + (x ?? 0), y: from.y + (y ?? 0) }]]);
}

/** Two fingers on the target that move apart, or together, until their distance has grown by `scale`. */
export async function pinch(target: Locator, scale: number, distance = 60) {
  const { x, y } = await middleOf(target);
  const finger = (side: 1 | -1): [Point, Point] => [
    { x: x + (side * distance) / 2, y },
    { x: x + (side * distance * scale) / 2, y },
  ];
  await touch(target.page(), [finger(-1), finger(1)]);
}

/** A finger rests on the target until that has brought this up. */
export async function hold(target: Locator, shown: Locator) {
  const touchPoints = [await middleOf(target)];
  const session = await target.page().context().newCDPSession(target.page());
  await session.send("Input.dispatchTouchEvent", { type: "touchStart", touchPoints });
  await shown.waitFor();
  await session.send("Input.dispatchTouchEvent", { type: "touchEnd", touchPoints: [] });
  await session.detach();
}

type Line = [fromX: number, fromY: number, toX: number, toY: number];

/** Straight strokes, in shares of the area. */
export async function draw(page: Page, area: string, ...lines: Line[]) {
  const surface = page.getByLabel(area);
  await surface.hover();
  const box = (await surface.boundingBox())!;
  const at = (x: number, y: number) => ({ x: box.x + x * box.width, y: box.y + y * box.height });
  for (const [a, b, c, d] of lines) await touch(page, [[at(a, b), at(c, d)]], { steps: 5 });
}
