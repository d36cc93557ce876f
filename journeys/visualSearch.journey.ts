// Finding products that look like what a picture shows.
import assert from "node:assert/strict";
import { EventEmitter, once } from "node:events";
import type { Page } from "playwright-core";
import { journey } from "./browser";
import { drag } from "./gestures";
import { bodySentTo, button, dismissAlert, enterBy } from "./steps";

/**
 * The end of the address, shared by the listeners, the held route and the fault.
 */
const SEARCH = "productSearch/visualSearch";

const dots = (page: Page) => button(page, /^Search object/);
const product = (page: Page, name: string | RegExp) => page.getByRole("link", { name }).first();

async function openPromo(page: Page) {
  await enterBy(page, "creation", "Visual search");
  await button(page, "Try Now!").click();
}

journey("Of two quick taps on different dots, the second counts", async ({ page, picture }) => {
  // Collects the area of each search, in the order sent. The listener is added before the app
  // opens so that none is missed, and it looks at POST only, because other requests to the
  // address, such as a preflight, carry no body to read.
  const areas: object[] = [];
  page.on("request", (sent) => {
    if (sent.method() === "POST" && sent.url().endsWith(SEARCH))
      areas.push(sent.postDataJSON().imageInfo.cropArea);
  });
  await openPromo(page);
  await button(page, "Picture 1").click();
  await dots(page).first().waitFor();
  await product(page, /Sofa/).waitFor();
  // Opening a picture sends exactly one search, for the whole of it. The edges are shares, written
  // as strings.
  assert.deepEqual(areas, [{ top: "0", bottom: "1", left: "0", right: "1" }]);
  await picture("whole picture");

  // The first tap's answer is held back until the second's is on show.
  const release = new EventEmitter();
  // Set up before the taps, so it catches the first tap's request. The route holds just one
  // request, and the second tap's goes through.
  const slow = page.waitForRequest((sent) => sent.method() === "POST" && sent.url().endsWith(SEARCH));
  await page.route(`**/${SEARCH}`, (route) => once(release, "now").then(() => route.continue()), {
    times: 1,
  });
  await dots(page).first().click();
  await dots(page).nth(1).click();
  await page.getByRole("progressbar", { name: "Searching" }).waitFor({ state: "hidden" });
  const shown = await page.getByRole("link").allTextContents();
  // The second answer is on show by now. Reading the first one to its end makes sure that it has
  // arrived before the list is compared again.
  release.emit("now");
  const late = await (await (await slow).response())!.json();
  await picture("second dot");
  assert.ok(!shown[0]!.startsWith(late.value[0].name));
  assert.deepEqual(await page.getByRole("link").allTextContents(), shown);

  await drag(page.getByText("Search", { exact: true }), { y: -450 });
  await picture("sheet raised");
  const shop = page.context().waitForEvent("page");
  await page.getByRole("link").first().click();
  await (await shop).getByText("Nothing is for sale here.").waitFor();
  const feedback = bodySentTo(page, "visualSearch/feedback");
  await button(page, "NO").click();
  assert.equal((await feedback).isUseful, false);
  await page.getByText("Are these results useful?").waitFor({ state: "hidden" });
});

journey(
  "Broken objects and products do no harm",
  async ({ page, picture, control }) => {
    await openPromo(page);
    const corners = [{ y: 0.1 }, { x: 0.6, y: 0.1 }, { x: 0.6, y: 0.5 }];
    // Three objects: one without corners, one with two and one with three. Only the last may get a
    // dot.
    const result = [{}, { vertices: corners.slice(1) }, { vertices: corners }];
    const value = [{ name: "Odd lamp", hostPageUrl: "javascript:alert(1)" }];
    await control("faults", { path: "productSearch/objects", patch: { result } });
    // The fault must outlast one search, since both the whole picture and the dot ask for
    // products.
    await control("faults", { path: SEARCH, status: 200, body: { value }, times: 0 });
    await button(page, "Picture 1").click();
    await product(page, "Odd lamp").waitFor();
    // Without first(), this fails if more than one dot is there.
    await dots(page).waitFor();
    const sent = bodySentTo(page, SEARCH);
    await dots(page).click();
    // The first corner has no x, which counts as 0. The corners span x from 0 to 0.6 and y from
    // 0.1 to 0.5.
    assert.deepEqual((await sent).imageInfo.cropArea, { top: "0.1", bottom: "0.5", left: "0", right: "0.6" });
    await picture("one dot");
    await drag(page.getByText("Search", { exact: true }), { y: -320 });
    await product(page, "Odd lamp").click();
    await dismissAlert(page, "Plinthora does not open this kind of link.");
  },
  { screen: "small" },
);
