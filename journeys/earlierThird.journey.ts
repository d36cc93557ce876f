// The third workspace, which only the gallery opens.
import assert from "node:assert/strict";
import type { Page } from "playwright-core";
import { journey } from "./browser";
import { drag, middleOf } from "./gestures";
import { bodySentTo, button, enterBy, heading, projectCards, tab } from "./steps";

/**
 * The name alone is not enough: the button must also carry aria-pressed="true", so waiting for it
 * proves both that the result exists and that it is the selected one.
 */
const current = (page: Page, name: string) => button(page, name).and(page.locator('[aria-pressed="true"]'));
const shown = (page: Page, name: string) => page.getByRole("img", { name, exact: true });

/** A finger that rests on the picture, until the system takes the touch away. */
async function compareUntilCancelled(page: Page) {
  // The point is measured before the touch starts, because the renovated picture gives way to the
  // original while the finger is down.
  const touchPoints = [await middleOf(shown(page, "Renovated image"))];
  // Playwright's own touchscreen can only tap. A finger that stays down needs raw input events,
  // sent through Chromium's debugging protocol.
  const session = await page.context().newCDPSession(page);
  await session.send("Input.dispatchTouchEvent", { type: "touchStart", touchPoints });
  await shown(page, "Original image").waitFor();
  // A cancelled touch lists no remaining points. The comparison has to end here just as it would
  // for a lifted finger, or the original picture would stay on screen.
  await session.send("Input.dispatchTouchEvent", { type: "touchCancel", touchPoints: [] });
  await shown(page, "Renovated image").waitFor();
}

journey(
  "The tour, a style, a render and a saved result in the third workspace",
  async ({ page, picture }) => {
    await enterBy(page, "third", "Third workspace");
    const steps = [
      "upload a reference",
      "style templates",
      "preserve any area",
      "Spectrum is",
      "to 4K",
      "similar",
    ];
    // The order of the list is the order of the tour: each text must appear before Next is
    // pressed, so a missing or moved step ends in a timeout.
    for (const words of steps) {
      await page.getByRole("dialog").getByText(words).waitFor();
      if (words === "to 4K") await picture("tour");
      await button(page, "Next").click();
    }
    // By now Next has been pressed six times, once for each listed text.
    await button(page, "Finish").click();
    await current(page, "Result 1").waitFor();

    await button(page, "Trending").click();
    await button(page, "Japandi").click();
    await button(page, "Styles: Japandi").waitFor();
    await picture("style chosen");

    await button(page, "Preserve areas").click();
    await button(page, "Sofa").click();
    await button(page, "Preserved Area").waitFor();
    await picture("preserved");

    await page.getByRole("textbox", { name: "Describe your vision" }).fill("More plants");
    // The wait for the request is set up before the press, since the request may leave before a
    // later wait would begin.
    const [sent] = await Promise.all([bodySentTo(page, "/renovate"), button(page, "Renovate").click()]);
    // Of the masks only the number is compared: the single press on Sofa must give exactly one id.
    assert.deepEqual(
      [sent.styleId, sent.overrideDescription, sent.selectedMaskLabelIds.length],
      ["style_japandi", "More plants", 1],
    );
    await page.getByRole("progressbar", { name: "Rendering" }).waitFor();
    await picture("rendering");
    await button(page, "Result 5").waitFor();
    // The list has grown to a fifth result, yet the selected one must be the first.
    await current(page, "Result 1").waitFor();
    await compareUntilCancelled(page);

    await button(page, "4K").click();
    await current(page, "Result 1, 4K").waitFor();
    await picture("result");

    await Promise.all([page.waitForEvent("download"), button(page, "Save").click()]);
    await page.getByText("Saved to camera roll").waitFor();
    await page.keyboard.press("Escape");

    await button(page, "See All").click();
    await page.getByRole("checkbox", { name: "Renovation 1" }).click();
    await page.getByRole("checkbox", { name: "Renovation 3" }).click();
    await page.getByText("2 selected").waitFor();
    await picture("all photos");
    await button(page, "Delete").click();
    // Both limits are needed: the search stays inside the dialog because a Delete button was
    // pressed outside it, and the exact match passes over longer texts that contain the word.
    await page.getByRole("dialog", { name: "Choose an action" }).getByText("Delete", { exact: true }).click();
    // Two were ticked and 3 are left, which agrees with the five results seen after the render.
    await page.getByText("3 Renovations").waitFor();
    await button(page, "Close").click();
    // The upscaled one was among them.
    await current(page, "Result 1").waitFor();

    await button(page, "Back").click();
    await button(page, "Discard").click();
    await projectCards(page).first().waitFor();
  },
);

journey(
  "A level that is dragged onto the tools opens the editor, on a small phone",
  async ({ page, picture }) => {
    await enterBy(page, "third", "Third workspace, without results");
    await button(page, "Next").waitFor();
    await picture("no results");
    await button(page, "Skip").click();
    await button(page, "Renovation level: Renovate").click();
    await heading(page, "Renovation Spectrum").waitFor();
    await picture("levels");
    await drag(tab(page, "Renovate"), { x: -195 });
    await heading(page, "EDITOR").waitFor();
    // Going back from the editor must lead to this workspace again with the level still at
    // Renovate, so the drag may not have changed it.
    await page.goBack();
    await button(page, "Renovation level: Renovate").waitFor();
  },
  { screen: "small" },
);
