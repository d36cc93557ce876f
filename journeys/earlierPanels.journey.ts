// What the earlier workspaces share: the preserve panel with its brush, the style picker and the help.
import assert from "node:assert/strict";
import type { Page } from "playwright-core";
import { journey } from "./browser";
import { draw, touch } from "./gestures";
import { bodySentTo, button, dismissAlert, enterBy, heading, promptField } from "./steps";

/**
 * Finds a button by its name and its pressed state together, so waiting for it means waiting for
 * the selection.
 */
const chosen = (page: Page, name: string) => button(page, name).and(page.locator('[aria-pressed="true"]'));

journey("A drawn shade gives way to objects, which a render keeps", async ({ page, picture, control }) => {
  await enterBy(page, "fallback", "Fallback workspace");
  await control("speed", { seconds: 0 });
  await button(page, "Japandi").click();
  await button(page, "Preserve objects").click();
  await button(page, "Custom Shade").click();

  await page.getByLabel("Shading area").waitFor();
  // Completing without a stroke is refused, and the brush stays open for the drawing that follows.
  await button(page, "Complete").click();
  await dismissAlert(page, "Please shade areas before proceeding");
  await draw(page, "Shading area", [0.35, 0.6, 0.7, 0.6]);
  // The fault is set after drawing and before Complete, so it is the saving of the mask that
  // fails. The stroke has to outlast this: the second Complete sends it without drawing again.
  await control("faults", { path: "collection/mask", status: 500 });
  await button(page, "Complete").click();
  await page.getByText("Shade Not Saved").click();
  await picture("brush");
  await button(page, "Complete").click();

  // What cannot be loaded must not be replaced by what is drawn meanwhile.
  await page.route("**/images/**", (route) =>
    route.request().resourceType() === "fetch" ? route.abort() : route.continue(),
  );
  // The route above stops what the page's code fetches but lets picture elements load, so the
  // shade is missing while the room can still be shown.
  await button(page, "Edit Shade").click();
  await page.getByText("Your shade could not be loaded").waitFor();
  // With Complete disabled, the stored shade cannot be overwritten by an empty one.
  assert.ok(await button(page, "Complete").isDisabled());
  await picture("no shade");
  await page.unroute("**/images/**");
  await button(page, "Try again").click();
  await page.getByLabel("Shading area").waitFor();
  // No stroke is made here, yet Complete goes through, unlike at the first opening: the shade that
  // was loaded counts as drawn.
  await button(page, "Complete").click();
  await button(page, "Edit Shade").waitFor();
  await button(page, "Sofa").click();
  await dismissAlert(page, "You have already drawn over the image");
  // Objects and a drawn shade exclude one another, so the preview of the shade has to go before
  // Sofa counts as chosen.
  await page.getByText("Tap to preview").waitFor({ state: "detached" });
  await chosen(page, "Sofa").waitFor();
  await button(page, "Lamp").click();
  await picture("objects");

  const sent = bodySentTo(page, "/renovate");
  await button(page, "Generate").click();
  // The labels come in the order in which the objects were chosen, and the drawn shade has not put
  // them aside.
  assert.deepEqual((await sent).selectedMaskLabelIds, ["sofa", "lamp"]);
  await button(page, "Render 1").waitFor();
  await button(page, "Confirm").click();
  await picture("kept");
});

journey("A style is picked from the whole catalogue", async ({ page, picture }) => {
  await enterBy(page, "panels", "Style picker");
  await button(page, "Scandinavian").waitFor();
  await picture("all");
  await button(page, "Natural & Calm").click();
  // The category narrows the list. Scandinavian leaving it proves that the filter has worked, and
  // Coastal is then picked from what remains.
  await button(page, "Scandinavian").waitFor({ state: "detached" });
  await button(page, "Coastal").click();
  // Picking a style closes the list without a further button, and the choice is read from the name
  // of the button that opens it.
  await heading(page, "Styles").waitFor({ state: "detached" });
  await button(page, /^Selected style: Coastal/).waitFor();
});

journey(
  "The help is read to its end",
  async ({ page, picture }) => {
    await enterBy(page, "panels", "Workspace help");
    await page.getByRole("img", { name: "Choose a style" }).waitFor();
    await picture("first");
    // Past the middle: a shorter swipe turns the page only when it is quick.
    await touch(page, [
      [
        { x: 330, y: 300 },
        { x: 30, y: 300 },
      ],
    ]);
    // The button's next press would close the help.
    await button(page, "Previous").dblclick();
    // On the first page the button for going back is called Close, so this shows that the double
    // press went back one page and the help is still open.
    await button(page, "Close").waitFor();
    // From the first page three presses lead to the last of four, where Next has become Done.
    await button(page, "Next").click();
    await button(page, "Next").click();
    await button(page, "Next").click();
    await button(page, "Done").click();
    await promptField(page).waitFor();
    // The flag is waited for because it may be written after the help has closed.
    await page.waitForFunction(() => localStorage.isSurveyShown === "true");
  },
  { screen: "small" },
);
