// How soon the home can be used, and how smoothly it and 200 projects scroll, with the processor slowed four times:
// `node scripts/journeys.mjs home --measure`, on a machine that does nothing else. No part of the tests.
// A browser moves a scrolling list on a thread of its own, so there are two kinds of frames: those on the screen, and
// those of the page's script, which bring new rows and answer presses.
import assert from "node:assert/strict";
import { test } from "node:test";
import type { CDPSession, Page } from "playwright-core";
import { appUrl, journey } from "./browser";
import { markSeen, openAppWithPast } from "./steps";

const RUNS = Number(process.env.RUNS ?? 5);
const SLOWDOWN = 4;
const LONGEST_FRAME_MS = 50;
/** Points a second: a brisk finger. */
const SCROLL_SPEED = Number(process.env.SCROLL_SPEED ?? 1500);

// In the margin: a finger hovers over nothing. A headless browser makes up no touch gestures.
const pointer = { x: 3, y: 700 };

const runs: Record<string, number>[] = [];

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

/** Scrolls the shown list to its end. Answers the time from each frame to the next. */
async function scrollToEnd(page: Page, session: CDPSession) {
  const scroller = await page.evaluateHandle(({ x, y }) => {
    let view = document.elementFromPoint(x, y)!;
    while (view.scrollHeight < view.clientHeight + 100) view = view.parentElement!;
    return view;
  }, pointer);
  const rest = () => scroller.evaluate((view) => view.scrollHeight - view.clientHeight - view.scrollTop);

  await page.evaluate(
    "window.times = []; (function tick(time) { if (time) times.push(time); window.ticking = requestAnimationFrame(tick); })()",
  );
  const screen: number[] = [];
  for (let left = await rest(); left > 1; left = await rest()) {
    screen.push(...(await drag(page, session, left + 20)));
    assert.notEqual(await rest(), left, "the list scrolls");
  }
  const times = await page.evaluate<number[]>("cancelAnimationFrame(ticking), times");
  return { screen, script: gapsOf(times) };
}

const median = (values: number[]) => values.toSorted((one, other) => one - other)[values.length >> 1]!;

const figuresOf = (name: string, frames: number[]) => ({
  [`${name}: frames`]: frames.length,
  [`${name}: usual frame, ms`]: median(frames),
  [`${name}: longest frame, ms`]: Math.max(...frames),
  // Frames come in steps of a sixtieth of a second, and three of them are 50 ms give or take a rounding.
  [`${name}: slow frames`]: frames.filter((frame) => Math.round(frame) > LONGEST_FRAME_MS).length,
});

for (let run = 1; run <= RUNS; run++) {
  journey(`Run ${run}`, async (journey) => {
    const { page } = journey;
    await markSeen(page, ["didShowPinningHelper"]);
    await openAppWithPast(journey, { projects: 200, ownPictures: true });
    await page.getByRole("group", { name: "8 recent projects" }).waitFor();
    const session = await page.context().newCDPSession(page);
    await session.send("Emulation.setCPUThrottlingRate", { rate: SLOWDOWN });

    await page.goto(appUrl, { waitUntil: "commit" });
    const shownAt = async (label: string) => {
      const found = page.waitForFunction(
        (name) => document.querySelector(`[aria-label^="${name}"]`) && performance.now(),
        label,
      );
      return Number(await (await found).jsonValue());
    };
    const start = {
      "home: usable after, ms": await shownAt("Re-imagine your Space"),
      "home: recent projects after, ms": await shownAt("8 recent projects"),
    };
    // What the start still has to do is no part of scrolling.
    await page.waitForTimeout(3000);
    const home = await scrollToEnd(page, session);

    await page.getByRole("tab", { name: "Projects" }).click();
    await page.getByRole("heading", { name: "Today" }).waitFor();
    await page.waitForTimeout(2000);
    const projects = await scrollToEnd(page, session);
    runs.push({
      ...start,
      ...figuresOf("home, screen", home.screen),
      ...figuresOf("home, script", home.script),
      ...figuresOf("projects, screen", projects.screen),
      ...figuresOf("projects, script", projects.script),
    });
  });
}

test(`No frame takes more than ${LONGEST_FRAME_MS} ms in the median run`, () => {
  const table = Object.fromEntries(
    Object.keys(runs[0]!).map((name) => {
      const values = runs.map((run) => Math.round(run[name]!));
      return [name, { median: median(values), runs: values.join(" ") }];
    }),
  );
  console.table(table);
  const missed = Object.keys(table).filter((name) => name.endsWith("slow frames") && table[name]!.median > 0);
  assert.deepEqual(missed, []);
});
