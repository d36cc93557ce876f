// The bubble workspace, which only the gallery opens.
import assert from "node:assert/strict";
import type { Page } from "playwright-core";
import type { Bubble } from "@/core/api/projectTypes";
import { journey } from "./browser";
import { drag } from "./gestures";
import { bodySentTo, button, heading, markSeen, openDoors } from "./steps";

/**
 * More than one picture can carry this name, and the last in document order is taken. The locator
 * is looked up anew at each use, so it follows the results as they change.
 */
const result = (page: Page) => page.getByRole("img", { name: "The renovation" }).last();
const sliver = (page: Page, place: number) => page.getByRole("radio", { name: `Result ${place}` });
const sheet = (page: Page) => page.getByRole("region", { name: "Bubble settings" });

/**
 * Opens the sheet by its chip, makes the choice and takes the picture while the sheet is still
 * open. It returns when the sheet has left the page, so that the next click does not land on it.
 */
async function choose(page: Page, chip: RegExp, choice: string, picture: () => Promise<void>) {
  await button(page, chip).click();
  await sheet(page).getByRole("button", { name: choice, exact: true }).click();
  await picture();
  await button(page, "Done").click();
  await sheet(page).waitFor({ state: "detached" });
}

journey(
  "Bubbles become a renovation, which is saved, deleted and left",
  async ({ page, picture, control }) => {
    const enter = await openDoors(page, "bubble");
    await control("speed", { seconds: 0.5 });
    await enter("Bubble workspace");
    await heading(page, "Simplified Experience").waitFor();
    await button(page, "Later").click();

    await button(page, "Add Industrial").click();
    await choose(page, /^Color Tone/, "Soft Denim", () => picture("palettes"));
    await button(page, "Remove Soft Denim").waitFor();
    await picture("ring");

    const sent = bodySentTo(page, "/renovate");
    await button(page, "RENOVATE").click();
    // The order counts in the comparison: Industrial and Soft Denim, which were added here in this
    // order, come after Add Style and Spectrum.
    const labels = (await sent).bubbles.map(({ label }: Bubble) => label);
    assert.deepEqual(labels, ["Add Style", "Spectrum", "Industrial", "Soft Denim"]);
    await result(page).waitFor();
    await picture("result");

    // The next picture comes into view, and is the one that is deleted next.
    for (const left of [2, 1]) {
      await button(page, "Delete photo").click();
      await button(page, "Delete").click();
      // With left at 2 the third sliver has to go, and with left at 1 the second. The numbers
      // close up after a deletion, so it is the highest one that vanishes, whichever picture was
      // deleted.
      await sliver(page, left + 1).waitFor({ state: "detached" });
      await result(page).waitFor();
    }

    await button(page, "Save").click();
    await page.getByText("Save to", { exact: true }).waitFor();
    // Going back from the save dialog leads to the result again, from where the bubbles are still
    // one step away.
    await page.goBack();
    await button(page, "Back to the bubbles").click();
    await button(page, "Back").click();
    await button(page, "Discard").click();
    // The workspace has been left when its main button is gone from the page.
    await button(page, "RENOVATE").waitFor({ state: "detached" });
  },
);

journey(
  "The history brings back a renovation, and a pull past the last one makes another",
  async ({ page, picture, control }) => {
    // This is marked before the workspace is entered, as the journey has no step that would answer
    // the Simplified Experience question.
    await markSeen(page, ["enableOldRenovationExperience"]);
    const enter = await openDoors(page, "bubble");
    await control("speed", { seconds: 0.5 });
    await enter("Bubble history");
    await heading(page, "History").waitFor();
    await picture("history");
    // Several entries can begin with Spectrum; counting starts at zero, so this opens the second.
    await button(page, /^Spectrum, /)
      .nth(1)
      .click();
    // Both conditions have to hold for one element: the sliver for Result 3 exists and is the one
    // selected. Its mere presence would not show that the history opened the right result.
    await sliver(page, 3)
      .and(page.getByRole("radio", { checked: true }))
      .waitFor();

    // A tap on the picture takes the controls away, and going back has to return them instead of
    // leaving the workspace.
    await result(page).tap();
    await button(page, "Modify").waitFor({ state: "detached" });
    await page.goBack();
    await button(page, "Modify").waitFor();

    await sliver(page, 4).click();
    // Result 4 is the last one, so pulling its picture 170 pixels to the left has no neighbour to
    // reach and asks for a new renovation, which arrives selected as Result 5.
    await drag(result(page), { x: -170 });
    await sliver(page, 5)
      .and(page.getByRole("radio", { checked: true }))
      .waitFor();
    await result(page).waitFor();
    await picture("results");
  },
  { screen: "small" },
);
