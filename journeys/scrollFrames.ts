// Scrolls a list and times its frames. A browser moves a scrolling list on a thread of its own, so there are two kinds
// of frames: those on the screen, and those of the page's script, which bring new rows and answer presses.
import assert from "node:assert/strict";
import type { CDPSession, Page } from "playwright-core";
import { median } from "./measuring";

const LONGEST_FRAME_MS = 50;
/** Points a second: a brisk finger. */
const SCROLL_SPEED = Number(process.env.SCROLL_SPEED ?? 1500);

// In the margin: a finger hovers over nothing. A headless browser makes up no touch gestures.
const pointer = { x: 3, y: 700 };

const gapsOf = (times: number[]) => times.slice(1).map((time, index) => time - times[index]!);

/** Drags the shown list by that distance. Answers the time from each frame on the screen to the next. */
async function drag(page: Page, session: CDPSession, distance: number) {
  const browser = page.context().browser()!;
  await browser.startTracing(page, { categories: ["viz"] });
  await session.send("Input.synthesizeScrollGesture", {
    ...pointer,
    yDistance: -distance,
    speed: SCROLL_SPEED,
    gestureSourceType: "mouse",
  });
  const trace = JSON.parse(String(await browser.stopTracing())) as {
    traceEvents: { name: string; ts: number }[];
  };
  const draws = trace.traceEvents.filter(({ name }) => name === "Display::DrawAndSwap");
  return gapsOf(draws.map(({ ts }) => ts / 1000).sort((one, other) => one - other));
}

/** Scrolls the shown list to its end, or back to its start. Answers the time from each frame to the next. */
export async function scrollThrough(page: Page, session: CDPSession, to: "end" | "start" = "end") {
  const scroller = await page.evaluateHandle(({ x, y }) => {
    let view = document.elementFromPoint(x, y)!;
    while (view.scrollHeight < view.clientHeight + 100) view = view.parentElement!;
    return view;
  }, pointer);
  const place = () =>
    scroller.evaluate((view) => ({
      start: view.scrollTop,
      end: view.scrollHeight - view.clientHeight - view.scrollTop,
    }));

  await page.evaluate(
    "window.times = []; (function tick(time) { if (time) times.push(time); window.ticking = requestAnimationFrame(tick); })()",
  );
  const screen: number[] = [];
  for (let left = await place(); left[to] > 1; left = await place()) {
    screen.push(...(await drag(page, session, (left[to] + 20) * (to === "end" ? 1 : -1))));
    assert.notDeepEqual(await place(), left, "the list scrolls");
  }
  const times = await page.evaluate<number[]>("cancelAnimationFrame(ticking), times");
  return { screen, script: gapsOf(times) };
}

export type Frames = Awaited<ReturnType<typeof scrollThrough>>;

function figuresOfKind(name: string, frames: number[]) {
  // Frames come in steps of a sixtieth of a second, and three of them are 50 ms give or take a rounding.
  const slow = frames.filter((frame) => Math.round(frame) > LONGEST_FRAME_MS).length;
  return {
    [`${name}: frames`]: frames.length,
    [`${name}: usual frame, ms`]: median(frames),
    [`${name}: longest frame, ms`]: Math.max(...frames),
    [`${name}: slow frames`]: slow,
    [`${name}: slow frames, %`]: (100 * slow) / frames.length,
  };
}

export const figuresOf = (list: string, { screen, script }: Frames) => ({
  ...figuresOfKind(`${list}, screen`, screen),
  ...figuresOfKind(`${list}, script`, script),
});
