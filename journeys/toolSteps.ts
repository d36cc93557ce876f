// Steps of the journeys through the tools: opening one on a photo, and looking at the pixels that it made.
import assert from "node:assert/strict";
import { readFile } from "node:fs/promises";
import type { Page } from "playwright-core";
import sharp from "sharp";
import { type Point, touch } from "./gestures";
import { choosePhoto, type PictureFile } from "./pictureFiles";
import { button, heading, markSeen, openApp } from "./steps";

/** The photo of an example room: "living-room", "kitchen", "facade", "garden"… */
export const roomPhoto = async (room: string): Promise<PictureFile> => ({
  name: `${room}.jpg`,
  mimeType: "image/jpeg",
  buffer: await readFile(`backend/pictures/library/${room}/original.jpg`),
});

/** The middle of a photo, cut out upright. */
export const upright = async (photo: PictureFile): Promise<PictureFile> => ({
  ...photo,
  buffer: await sharp(photo.buffer).resize(600, 800).jpeg({ quality: 92 }).toBuffer(),
});

const tipsOfTools = [
  "paintInterior",
  "paintExterior",
  "landscaping",
  "flooring",
  "removeObject",
  "transform",
];

/** The device has shown every tool's first-run hint. */
export const skipToolHints = (page: Page) =>
  markSeen(page, [
    ...tipsOfTools.map((tool) => `isToolTipShown-${tool}`),
    "isPinchAnimationShown",
    "isPaintTapAnimationShown",
  ]);

export async function openAppForTools(page: Page) {
  await skipToolHints(page);
  await openApp(page);
}

export async function givePhoto(page: Page, photo: PictureFile) {
  await choosePhoto(page, photo);
  await button(page, "Done").click();
  await canvasPicture(page).waitFor();
}

/** From the home's row of tools, past the tool's intro. */
export async function startTool(page: Page, name: string) {
  const row = await page.getByLabel("legacy tools. Swipe").elementHandle();
  // The row draws only the tiles near the window: it goes round until this one is there.
  await page.waitForFunction(
    ([lane, label]) => {
      const tile = lane!.querySelector(`[aria-label="${label}"]`);
      if (tile) tile.scrollIntoView({ block: "center", inline: "center" });
      else if (lane!.scrollLeft + lane!.clientWidth >= lane!.scrollWidth - 1) lane!.scrollLeft = 0;
      else lane!.scrollLeft += 200;
      return tile;
    },
    [row, `${name} tool`] as const,
    { polling: 100 },
  );
  await button(page, `${name} tool`).click();
  await button(page, "Start").click();
}

export async function openTool(page: Page, name: string, photo: PictureFile) {
  await startTool(page, name);
  await givePhoto(page, photo);
}

/** Places in the example living room, in shares of its picture. */
export const livingRoom = {
  cushion: { x: 0.437, y: 0.553 },
  lamp: { x: 0.27, y: 0.405 },
  backWall: { x: 0.65, y: 0.3 },
  floor: { x: 0.9, y: 0.93 },
  ceiling: { x: 0.5, y: 0.05 },
};

export const canvasPicture = (page: Page) => page.getByRole("img", { name: "background image" });
export const comparison = (page: Page) => page.getByRole("slider", { name: "Compare before and after" });

/** Where a place of the picture, in shares of it, is on the screen, whatever the zoom. */
export async function onScreen(page: Page, { x, y }: Point): Promise<Point> {
  const box = (await canvasPicture(page).boundingBox())!;
  return { x: box.x + x * box.width, y: box.y + y * box.height };
}

export const stroke = async (page: Page, from: Point, to: Point, hold = 0) =>
  touch(page, [[await onScreen(page, from), await onScreen(page, to)]], { hold });

/** Presses "Save", returns to the tool, and gives the file that was saved. */
export async function saveResult(page: Page) {
  const download = page.waitForEvent("download");
  await button(page, "Save").first().click();
  const saved = await readFile(await (await download).path());
  await heading(page, "Saved to camera roll").waitFor();
  await button(page, "Close").click();
  await heading(page, "Saved to camera roll").waitFor({ state: "hidden" });
  return saved;
}

const [GRID, REACH] = [200, 3];

/** How far two pictures are apart around a place, from 0 to 255. */
async function differenceAt(one: Buffer, other: Buffer, { x, y }: Point) {
  const around = {
    left: Math.round(x * GRID) - REACH,
    top: Math.round(y * GRID) - REACH,
    width: 2 * REACH,
    height: 2 * REACH,
  };
  const patch = (picture: Buffer) =>
    sharp(picture).resize(GRID, GRID, { fit: "fill" }).extract(around).removeAlpha().raw().toBuffer();
  const [first, second] = await Promise.all([patch(one), patch(other)]);
  return first.reduce((sum, value, at) => sum + Math.abs(value - second[at]!), 0) / first.length;
}

/** Saving as a JPEG moves a pixel by less than `same`. */
const difference = { same: 3, other: 8 };

export async function assertPixels(
  before: Buffer,
  after: Buffer,
  { changed = [], kept = [] }: Record<string, Point[]>,
) {
  for (const place of changed) {
    const apart = await differenceAt(before, after, place);
    assert.ok(apart > difference.other, `${JSON.stringify(place)} changed by only ${apart}`);
  }
  for (const place of kept) {
    const apart = await differenceAt(before, after, place);
    assert.ok(apart < difference.same, `${JSON.stringify(place)} changed by ${apart}`);
  }
}
