// The main road for somebody who does not see the screen: by keyboard, by names, and by what is said.
import assert from "node:assert/strict";
import type { Page } from "playwright-core";
import { journey } from "./browser";
import { chooseFile, photo } from "./pictureFiles";
import { button, canvasHints, heading, markSeen, openApp } from "./steps";

type Role = Parameters<Page["getByRole"]>[0];

/** Tabs to the control that a screen reader calls so. */
async function reach(page: Page, name: string | RegExp, role: Role = "button") {
  // Matches only while the named control itself has the focus, so `count` answers whether Tab has
  // arrived.
  const control = page.getByRole(role, { name, exact: true }).and(page.locator(":focus"));
  // Looks before it presses, so a control that already has the focus is not tabbed past. The bound
  // turns a control out of reach into a failure instead of an endless loop.
  for (let presses = 0; presses < 60; presses++) {
    if (await control.count()) return;
    await page.keyboard.press("Tab");
  }
  assert.fail(`The keyboard did not reach "${name}"`);
}

async function press(page: Page, name: string | RegExp, role?: Role) {
  // `reach` does not wait for anything to appear. Without this, it could use up its presses before
  // the control is drawn.
  await page
    .getByRole(role ?? "button", { name, exact: true })
    .first()
    .waitFor();
  await reach(page, name, role);
  await page.keyboard.press("Enter");
}

/**
 * Announcements may be invisible on the screen, so being in the document is enough.
 */
const hear = (page: Page, words: string) =>
  page.getByTestId("announced").getByText(words, { exact: true }).waitFor({ state: "attached" });

journey("Without sight a photo becomes a saved result", async ({ page }) => {
  await markSeen(page, ["new_canvas_promo_acknowledged_v1", ...canvasHints]);
  await openApp(page);
  await press(page, /^Re-imagine your Space/);
  await button(page, "Photos").waitFor();
  await chooseFile(page, () => press(page, "Photos"), await photo());
  await press(page, "Done");
  await hear(page, "Original");

  await press(page, "Revevoraror Odidira");
  // The focus must move to the dialog itself when it opens, and below, after the choice, back to
  // the button, whose name now tells the style.
  await page.getByRole("dialog", { name: "Revevoraror Odidira" }).and(page.locator(":focus")).waitFor();
  // `getByRole` skips what is hidden from assistive technology, so zero means that a screen reader
  // cannot find the button either.
  assert.equal(await button(page, "Generate renovation").count(), 0, "what lies behind is out of reach");
  await press(page, "Japandi");
  await press(page, "Confirm selection");
  await button(page, "Selected style: Japandi").and(page.locator(":focus")).waitFor();

  await reach(page, "Describe what needs to change", "textbox");
  await page.keyboard.type("Keep the windows");
  await press(page, "Generate renovation");
  await hear(page, "Edit 1");
  // Each press of Enter switches the picture: the first shows the original, the second the
  // renovation again.
  for (const shown of [/^Original image for comparison/, /^Renovated image/]) {
    await press(page, "Compare renovation");
    await page.getByRole("img", { name: shown }).waitFor();
  }
  await press(page, "Undo");
  await hear(page, "Original");
  await press(page, "Redo");
  await hear(page, "Edit 1");

  await press(page, "More options");
  for (const entry of ["Save & Download", "Download Image"]) {
    await page.getByRole("menuitem", { name: entry }).waitFor();
    // Within a menu the arrow keys move the focus, not Tab. The first entry leads to the second,
    // so the search runs once for each.
    for (let presses = 0; presses < 12; presses++) {
      if (await page.getByRole("menuitem", { name: entry }).and(page.locator(":focus")).count()) break;
      await page.keyboard.press("ArrowDown");
    }
    await page.keyboard.press("Enter");
  }
  await heading(page, "Saved to camera roll").waitFor();
});
