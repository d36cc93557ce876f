// How soon each press on the way from a picture to a saved result is answered: `node scripts/journeys.mjs presses --measure`.
// Both times count from the lifting of the finger. "Answered" is the first frame in which anything has changed, be it
// only the pressed control; "done" is the first that shows what the press was for.
import type { CDPSession, Locator, Page } from "playwright-core";
import { slowDown } from "./browser";
import { type Figures, measure, profiled } from "./measuring";
import { button, canvasHints, markSeen, openAppWithPast, projectCards, promptField, tab } from "./steps";

const HOLD_MS = 80;
/** What somebody takes to find the next control. */
const LOOK_MS = 1500;

// Runs in the page. A box that changes its size in every frame is reported after that frame's script and layout. The
// browser's own timing of the events adds the painting, and whatever kept the events waiting.
const watchPress = `(outcome) => new Promise((report) => {
  const times = { events: 0 };
  let lifted, hasChanged;
  addEventListener("pointerup", (event) => (lifted = event.timeStamp), { capture: true, once: true });
  const changes = new MutationObserver(() => (hasChanged ||= lifted !== undefined));
  changes.observe(document.body, { subtree: true, childList: true, attributes: true, characterData: true });
  const events = new PerformanceObserver((list) => {
    for (const { name, duration } of list.getEntries())
      if (name === "pointerup" || name === "click") times.events = Math.max(times.events, duration);
  });
  events.observe({ type: "event", durationThreshold: 16 });

  const box = document.documentElement.appendChild(document.createElement("div"));
  box.style = "position: fixed; contain: strict; height: 1px; width: 1px; pointer-events: none";
  const isShown = () => document.evaluate(outcome, document, null, XPathResult.FIRST_ORDERED_NODE_TYPE)
    .singleNodeValue?.checkVisibility();
  new ResizeObserver(() => {
    if (!box.isConnected) return;
    if (hasChanged) times.answered ??= performance.now() - lifted;
    if (!hasChanged || !isShown())
      return requestAnimationFrame(() => (box.style.width = box.style.width === "1px" ? "2px" : "1px"));
    const done = performance.now() - lifted;
    changes.disconnect();
    setTimeout(() => {
      box.remove();
      events.disconnect();
      const answered = Math.max(times.answered, times.events);
      report({ answered, done: Math.max(answered, done) });
    }, 300);
  }).observe(box);
})`;

const labelled = (label: string) => `//*[starts-with(@aria-label, "${label}")]`;
const saying = (words: string) => `//*[text() = "${words}"]`;

async function timePress(page: Page, session: CDPSession, control: Locator, outcome: string, name: string) {
  await control.waitFor();
  await page.waitForTimeout(LOOK_MS);
  const { x, y, width, height } = (await control.boundingBox())!;
  const touchPoints = [{ x: x + width / 2, y: y + height / 2 }];
  return profiled(session, name, async () => {
    await page.evaluate(`void (window.pressTimes = (${watchPress})(${JSON.stringify(outcome)}))`);
    await session.send("Input.dispatchTouchEvent", { type: "touchStart", touchPoints });
    await page.waitForTimeout(HOLD_MS);
    await session.send("Input.dispatchTouchEvent", { type: "touchEnd", touchPoints: [] });
    const times = await page.waitForFunction("window.pressTimes");
    return (await times.jsonValue()) as { answered: number; done: number };
  });
}

measure("The main road", [{ of: /answered, ms$/, under: 101 }], async (journey) => {
  const { page } = journey;
  await markSeen(page, ["new_canvas_promo_acknowledged_v1", "didShowPinningHelper", ...canvasHints]);
  await openAppWithPast(journey, { projects: 20 });
  const session = await slowDown(page);
  await page.waitForTimeout(LOOK_MS);

  const figures: Figures = {};
  async function press(name: string, control: Locator, outcome: string) {
    const { answered, done } = await timePress(page, session, control, outcome, name);
    Object.assign(figures, { [`${name}: answered, ms`]: answered, [`${name}: done, ms`]: done });
  }
  const entry = (name: string) => page.getByRole("menuitem", { name });
  const canvas = labelled("Generate renovation");

  await press("upload card", button(page, "Re-imagine your Space"), saying("Choose Image"));
  await press("example room", button(page, "Picture 1"), canvas);
  await promptField(page).fill("Make it coastal");
  await press("generate", button(page, "Generate renovation"), labelled("Generating renovation"));
  await button(page, /^Current image: Edit 1/).waitFor();
  await press("undo", button(page, "Undo").first(), labelled("Current image: Original"));
  await press("redo", button(page, "Redo"), labelled("Current image: Edit 1"));
  await press("more options", button(page, "More options"), saying("Save & Download"));
  await press("submenu", entry("Save & Download"), saying("Save to Project"));
  await press("save", entry("Save to Project"), labelled("Enlarged image"));
  await page.getByText("Project Iterations").waitFor();
  await press("close picture", button(page, "Close"), `/html[not(${labelled("Enlarged image")})]`);
  await press("close images", button(page, "Close"), `/html[not(${saying("Project Iterations")})]`);
  await press("go back", button(page, "Go back"), saying("Back to Projects"));
  await press("home", entry("Home"), labelled("Home screen"));
  await press("projects tab", tab(page, "Projects"), saying("Today"));
  await press("project card", projectCards(page).first(), canvas);
  return figures;
});
