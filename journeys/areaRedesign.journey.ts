/*
 * Walks through the redesign of a marked part of a photo, from choosing the picture to accepting,
 * undoing or saving the result. `openOn` brings a fresh page to the selection rectangle, and
 * `download` fetches the picture as it stands, so that pixels before and after can be compared.
 * Faults are planted through `control` shortly before the step that meets them, and only once the
 * page has talked to the backend, whose requests give `control` the account.
 */
import assert from "node:assert/strict";
import { readFile } from "node:fs/promises";
import type { Page } from "playwright-core";
import { journey } from "./browser";
import { drag, touch } from "./gestures";
import { choosePhoto } from "./pictureFiles";
import { button, enterBy, openApp } from "./steps";
import { assertPixels, roomPhoto, upright } from "./toolSteps";

const instruction = (page: Page) =>
  page.getByRole("textbox", { name: "Describe what the area should become" });
const rectangle = (page: Page) => page.getByLabel("Selection area. Drag to move");

/**
 * The wait for the download begins before the click, as the event could otherwise pass before
 * anybody listens.
 */
async function download(page: Page) {
  const started = page.waitForEvent("download");
  await button(page, "Download").click();
  await page.getByText("Saved to Photos").first().waitFor();
  return readFile(await (await started).path());
}

/**
 * Ends with the rectangle on the photo but not yet placed: Generate stays disabled until the
 * caller moves or taps it.
 */
async function openOn(page: Page, photo: Parameters<typeof choosePhoto>[1]) {
  await openApp(page);
  await button(page, "Zede Vivavu tool").click();
  await button(page, "Start").click();
  await choosePhoto(page, photo);
  await button(page, "Done").click();
  await rectangle(page).waitFor();
}

journey("Mark an area, describe it, and only that area changes", async ({ page, picture, control }) => {
  await openOn(page, await roomPhoto("living-room"));
  const before = await download(page);
  await instruction(page).fill("Make the sofa emerald");
  assert.ok(await button(page, "Generate").isDisabled(), "The rectangle has not been placed yet");
  await picture("unplaced");

  await drag(button(page, "Resize selection"), { x: -50, y: -90 });
  // The area has to end over the sofa's point and clear of the points in `around`, which are
  // compared further down.
  await drag(rectangle(page), { x: 20, y: 80 });
  // The first try fails, and the instruction must survive it, because the next Generate sends it
  // without typing it again.
  await control("faults", { path: "tools/transform", kind: "web-page" });
  await button(page, "Generate").click();
  await page.getByText("Area Not Redesigned").waitFor();
  assert.equal(await instruction(page).inputValue(), "Make the sofa emerald");

  // `picture` waits 400 ms before its screenshot, so a delay of 1500 ms leaves about a second in
  // which generating is still on screen.
  await control("faults", { path: "tools/transform", delayMs: 1500 });
  await button(page, "Generate").click();
  await picture("generating");
  await button(page, "Generate More").click();
  await button(page, "Result 2").waitFor();
  await picture("results");
  await button(page, "Result 1").click();
  await button(page, "Accept result").click();
  assert.equal(await instruction(page).inputValue(), "");
  const sofa = { x: 0.5, y: 0.6 };
  // Two x values with three y values each give six points, from (0.1, 0.15) to (0.9, 0.92), on
  // both sides of the sofa at (0.5, 0.6).
  const around = [0.1, 0.9].flatMap((x) => [0.15, 0.6, 0.92].map((y) => ({ x, y })));
  await assertPixels(before, await download(page), { changed: [sofa], kept: around });

  await button(page, "Undo").click();
  await assertPixels(before, await download(page), { kept: [sofa] });
});

journey(
  "An upright photo can be marked all over on a small phone, with the tips at hand",
  async ({ page, picture }) => {
    await openOn(page, await upright(await roomPhoto("bedroom")));
    await picture("rectangle");
    await button(page, "Writing tips").click();
    await picture("tips");
    await button(page, "Warm walnut wood paneling").click();
    // A tap without any drag is enough to place the rectangle. The instruction came from the
    // chosen tip, so nothing has been typed here.
    await rectangle(page).tap();
    assert.ok(await button(page, "Generate").isEnabled());
    await button(page, "Lasso").click();
    assert.ok(await button(page, "Generate").isDisabled(), "Another tool starts without an area");

    const { x, y, width, height } = (await page.getByLabel("Selection area. Draw around").boundingBox())!;
    // The drawing surface may reach down to the top edge of the instruction field, but not beneath
    // it.
    assert.ok(y + height <= (await instruction(page).boundingBox())!.y);
    // One stroke from corner to corner, 2 pixels inside the edges so that it begins and ends on
    // the surface.
    await touch(page, [
      [
        { x: x + 2, y: y + 2 },
        { x: x + width - 2, y: y + height - 2 },
      ],
    ]);
    await page.getByText("Area too large").waitFor();
    assert.ok(await button(page, "Generate").isDisabled());
  },
  { screen: "small" },
);

journey(
  "A redesigned area is saved into the project that it came from",
  async ({ page, picture, control }) => {
    await enterBy(page, "guided", "Zede Vivavu, on a project");
    await instruction(page).fill("Navy walls");
    await rectangle(page).tap();
    await button(page, "Generate").click();
    await button(page, "Result 1").waitFor();
    await button(page, "Back").click();
    await page.getByText("You can save image to the project").waitFor();
    await button(page, "Cancel").click();

    // The fault is used up by the first press. The result has to stay in place after it, so that
    // the second press can save.
    await control("faults", { path: "project/outputs", status: 500 });
    await button(page, "Save to Project").click();
    await page.getByText("An error occurred").waitFor();
    await button(page, "Save to Project").click();
    await button(page, "Result 1").waitFor({ state: "detached" });
    await page.getByText("Edit", { exact: true }).waitFor();
    await picture("saved");
  },
);
