// How soon the home can be used, and how smoothly it and 200 projects scroll: `node scripts/journeys.mjs home --measure`.
import { appUrl, slowDown } from "./browser";
import { measure, profiled } from "./measuring";
import { figuresOf, scrollThrough } from "./scrollFrames";
import { markSeen, openAppWithPast } from "./steps";

/**
 * Each pattern has to match at least one figure name, or the test fails. The medians are rounded
 * before they are compared, and have to lie below the value: 0.9 passes the first limit, while
 * 0.96 becomes 1 and misses it.
 */
const limits = [
  { of: /^home, .*: slow frames$/, under: 1 },
  { of: /^projects, .*: slow frames, %$/, under: 5 },
];

measure("The home and 200 projects", limits, async (journey) => {
  const { page } = journey;
  await markSeen(page, ["didShowPinningHelper"]);
  await openAppWithPast(journey, { projects: 200, ownPictures: true });
  await page.getByRole("group", { name: "8 recent projects" }).waitFor();
  const session = await slowDown(page);

  // Waits only until the navigation is committed, so the search for the labels begins while the
  // page is still loading.
  await page.goto(appUrl, { waitUntil: "commit" });
  // The page's own clock counts from the start of its navigation. The labels are awaited one after
  // the other, so the second figure cannot be smaller than the first.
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
  const home = await profiled(session, "home", () => scrollThrough(page, session));

  await page.getByRole("tab", { name: "Projects", exact: true }).click();
  await page.getByRole("heading", { name: "Today" }).waitFor();
  await page.waitForTimeout(2000);
  const projects = await profiled(session, "projects", () => scrollThrough(page, session));
  return { ...start, ...figuresOf("home", home), ...figuresOf("projects", projects) };
});
