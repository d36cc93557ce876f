// What stays behind when the canvas is opened and left, 20 times with 20 projects: `node scripts/journeys.mjs memory --measure`.
// The first visits load code and fill caches, so growth is counted over the last ten.
import type { CDPSession, Page } from "playwright-core";
import { slowDown } from "./browser";
import { measure, median } from "./measuring";
import { canvasHints, markSeen, openAppWithPast } from "./steps";

const VISITS = 20;

const limits = [
  { of: /^heap, kB: growth/, under: 30 },
  { of: /^(elements|listeners): growth/, under: 1 },
];

async function heldNow(session: CDPSession) {
  await session.send("HeapProfiler.collectGarbage");
  await session.send("HeapProfiler.collectGarbage");
  const { usedSize } = await session.send("Runtime.getHeapUsage");
  const { nodes, jsEventListeners } = await session.send("Memory.getDOMCounters");
  return { "heap, kB": usedSize / 1024, elements: nodes, listeners: jsEventListeners };
}

/** By the page's own means: the driver keeps elements alive that it has looked at. */
async function press(page: Page, path: string) {
  const found = `document.evaluate(${JSON.stringify(path)}, document, null, 9).singleNodeValue`;
  await page.waitForFunction(`Boolean(${found}?.checkVisibility())`);
  await page.waitForTimeout(600);
  await page.evaluate(`${found}.click()`);
}

measure("Twenty visits to the canvas", limits, async (journey) => {
  const { page } = journey;
  await markSeen(page, ["new_canvas_promo_acknowledged_v1", "didShowPinningHelper", ...canvasHints]);
  await openAppWithPast(journey, { projects: VISITS, ownPictures: true });
  const session = await slowDown(page);
  await press(page, '//*[@role="tab"][@aria-label="Projects"]');

  const held: Awaited<ReturnType<typeof heldNow>>[] = [];
  for (let visit = 1; visit <= VISITS; visit++) {
    await press(page, `(//*[contains(@aria-label, " result")])[${visit}]`);
    await press(page, '//*[@aria-label="Go back"]');
    await press(page, '//*[text()="Back to Projects"]');
    await page.waitForTimeout(1000);
    held.push(await heldNow(session));
  }

  const kinds = Object.keys(held[0]!) as (keyof (typeof held)[0])[];
  return Object.fromEntries(
    kinds.flatMap((kind) => {
      const values = held.map((one) => one[kind]);
      const steps = values.slice(-10).map((value, place) => value - values.at(place - 11)!);
      return [
        ...[1, 10, VISITS].map((visit) => [`${kind}: after visit ${visit}`, values[visit - 1]!]),
        [`${kind}: growth with a visit`, median(steps)],
      ];
    }),
  );
});
