// A person's pace. The app takes a second press on the same place, right after one that has brought up another screen, for
// the end of a double tap; nobody else presses so soon.
import { setTimeout as pause } from "node:timers/promises";
import type { Locator, Page } from "playwright-core";

const READING_TIME = 500;
/** Wider than a finger's, since what has just opened may still be moving. */
const REACH = 120;

type Place = { x: number; y: number };

/** Where a click lands: in the middle, unless it says at which `position` of the element. */
async function placeOf(locator: Locator, position?: Place): Promise<Place | undefined> {
  const box = await locator.boundingBox();
  if (!box) return undefined;
  const { x, y } = position ?? { x: box.width / 2, y: box.height / 2 };
  return { x: box.x + x, y: box.y + y };
}

const paced = new WeakSet<object>();

/**
 * From now on a click where the latest one was waits until a person would have read what stands there. So does "Enter",
 * which has no place.
 */
export function takeTime(page: Page) {
  const locators: Locator = Object.getPrototypeOf(page.locator("html"));
  if (paced.has(locators)) return;
  paced.add(locators);
  const { click } = locators;
  const keys: Page["keyboard"] = Object.getPrototypeOf(page.keyboard);
  const { press } = keys;
  let last: { time: number; place?: Place } = { time: 0 };
  const read = () => pause(Math.max(0, last.time + READING_TIME - Date.now()));
  keys.press = async function (this: typeof keys, key, options) {
    if (key !== "Enter") return press.call(this, key, options);
    await read();
    await press.call(this, key, options);
    last = { time: Date.now() };
  };
  locators.click = async function (this: Locator, options) {
    // What stands further down is scrolled to first: its place is the one that is clicked. A forced trial would click.
    if (!options?.force) await click.call(this, { ...options, trial: true });
    const place = await placeOf(this, options?.position);
    const isElsewhere =
      place && last.place && Math.hypot(place.x - last.place.x, place.y - last.place.y) > REACH;
    if (!isElsewhere) await read();
    await click.call(this, options);
    last = { time: Date.now(), place };
  };
}
