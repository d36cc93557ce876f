// The three classic workspaces, each from its door to its way out.
import assert from "node:assert/strict";
import type { Page } from "playwright-core";
import { journey, type Journey } from "./browser";
import { draw, hold } from "./gestures";
import { bodySentTo, button, dismissAlert, field, heading, openDoors, tab } from "./steps";

/**
 * Opens one of the classic workspaces and returns when its Renovate button is there, so callers
 * can act at once. The speed is set between opening the doors and going in, so that it holds from
 * the workspace's start.
 */
async function enter({ page, control }: Pick<Journey, "page" | "control">, door: string) {
  const enterBy = await openDoors(page, "classic");
  await control("speed", { seconds: 1 });
  await enterBy(door);
  await button(page, "Renovate").waitFor();
}

/**
 * Picks a style through the button that opens the list, and waits until the list's heading is
 * hidden so that it covers nothing the caller clicks next.
 */
async function pickStyle(page: Page, opener: string | RegExp, name: string) {
  await button(page, opener).click();
  await button(page, name).click();
  await heading(page, "Styles").waitFor({ state: "hidden" });
}

/** Answers with the request. */
const render = async (page: Page) =>
  (await Promise.all([bodySentTo(page, "/renovate"), button(page, "Renovate").click()]))[0];

/** The first press makes ideas of the gallery's style, and the second renders the first of them. */
async function renderIdeaOf(page: Page, style: string) {
  await pickStyle(page, /^Style Gallery: /, style);
  await button(page, "Renovate").click();
  // The pattern asks for one more word before the style: for Industrial, "Style Gallery:
  // Industrial" does not match, but the same with a word between does. The second press therefore
  // waits until an idea has taken the place of the plain style.
  await button(page, new RegExp(`^Style Gallery: \\w+ ${style}$`)).waitFor();
  // The caller gets the request of the second press; that of the first is not looked at.
  return render(page);
}

async function upscale(page: Page) {
  await button(page, "High Resolution").click();
  await button(page, "Process").click();
}

journey(
  "The classic workspace renders, upscales and deletes one result at a time",
  async ({ page, picture, control }) => {
    await enter({ page, control }, "Classic workspace");
    await page.getByText("1/3").waitFor();
    await picture("1 opened");

    // The question is about the result that is shown, though the render brings another to the front meanwhile.
    await page.route(/\/jobs\?/, (poll) => poll.abort());
    // The object is chosen before the render and has to turn up in the request as its mask label.
    await button(page, "Lamp").click();
    assert.deepEqual((await renderIdeaOf(page, "Industrial")).selectedMaskLabelIds, ["lamp"]);
    // While the polls are aborted the page cannot learn that the render is done, so this text
    // stays for as long as the journey needs it.
    await page.getByText("AI is generating").waitFor();
    await button(page, "Delete").click();
    // With the polls let through, the render arrives while the question is still open. The count
    // goes from 3 to 4, and Ok then brings it back to 3.
    await page.unrouteAll();
    await page.getByText("1/4").waitFor();
    await button(page, "Ok").click();
    await page.getByText("1/3").waitFor();
    // The new render stands first after the deletion. Had the question changed its subject to the
    // newest result, no Industrial one would be left here.
    const result = button(page, /^Result 1: \w+ Industrial$/);

    const original = page.getByAltText("Original room");
    await hold(result, original);
    // The original may be seen during the hold, but has to be gone from the page afterwards.
    await original.waitFor({ state: "detached" });
    await upscale(page);
    // The button being disabled is the sign that this result has been upscaled and cannot be
    // upscaled again.
    await page.getByRole("button", { name: "High Resolution", disabled: true }).waitFor();
    await picture("2 upscaled");
    // The wait for the download is listed first, so it is already listening when the click starts
    // it.
    await Promise.all([page.waitForEvent("download"), button(page, "Download").click()]);

    await button(page, "Back").click();
    await tab(page, "Home").waitFor();
  },
);

journey("Words that were only typed count, and a drawn shade goes after a question", async (walk) => {
  const { page } = walk;
  await enter(walk, "Classic workspace");
  await button(page, "Guide the AI").click();
  await field(page, "Guidance").fill("Warm oak");
  // The guidance is left in its field without being confirmed. Renovate has to send it to be saved
  // all the same, so the listener is for that request and not for the render.
  const saved = bodySentTo(page, "/input/guidance");
  await button(page, "Renovate").click();
  assert.equal((await saved).guidance, "Warm oak");
  await page.getByText("Current Guidance: Warm oak").waitFor();

  await button(page, "Custom Shade").click();
  await draw(page, "Shading area", [0.3, 0.65, 0.7, 0.65]);
  await button(page, "Complete").click();
  await button(page, "Lamp").click();
  // Choosing an object while a shade is drawn raises the question first; Lamp counts as pressed
  // after the alert has been dismissed.
  await dismissAlert(page, "You have already drawn over the image.");
  await button(page, "Lamp").and(page.locator("[aria-pressed=true]")).waitFor();
});

journey("A sketch is rendered by the words that stand under it", async (walk) => {
  await enter(walk, "Renovation studio, of a sketch");
  await field(walk.page, "Sketch Guidance").fill("An oak kitchen");
  // The words typed under the sketch travel within the render request itself, as customGuidance.
  assert.equal((await render(walk.page)).customGuidance, "An oak kitchen");
});

journey(
  "The studio lists a new render, keeps it among the favourites and saves it",
  async ({ page, picture, control }) => {
    await enter({ page, control }, "Renovation studio");
    await button(page, "Settings").click();
    // The state is read from the button's expanded flag, so the next step does not begin while the
    // panel is still closed.
    await page.getByRole("button", { name: "Settings", expanded: true }).waitFor();
    await renderIdeaOf(page, "Bohemian");
    await page.getByRole("progressbar", { name: "Rendering" }).waitFor();
    // The finished render shows up as a button of its own, named by one more word and the style.
    await button(page, /^Open \w+ Bohemian$/).waitFor();
    await button(page, "Settings").click();
    await page.getByRole("button", { name: "Settings", expanded: false }).waitFor();
    await picture("1 rendered");

    await button(page, /Switch to Grid View/).click();
    await button(page, "Add to Favorites").first().click();
    await page.getByText("Added to Favorites").waitFor();
    await picture("2 grid");
    await button(page, "More").first().click();
    // As with the other download, the wait is in place before the click that causes it.
    await Promise.all([page.waitForEvent("download"), button(page, "Save to Photos").click()]);
    await heading(page, "Saved to camera roll").waitFor();
    await button(page, "Close").click();
    await heading(page, "Saved to camera roll").waitFor({ state: "detached" });

    // The first Close belonged to the message about saving, and the wait for its heading to go
    // makes sure that this one reaches the workspace.
    await button(page, "Close").click();
    await button(page, "Discard").click();
    await page.getByText("Did you like the renovations?").waitFor();
  },
  { screen: "small" },
);

journey(
  "The feed workspace follows a render, and its result is upscaled and deleted",
  async ({ page, picture, control }) => {
    await enter({ page, control }, "Feed workspace");
    await pickStyle(page, "Style", "Coastal");
    await button(page, "Color Tone").click();
    await button(page, "Ocean Blues").click();
    await picture("1 chosen");
    // The pattern is tied to the end of the message: the style comes before the colour tone and
    // nothing follows them, while whatever stands before is left open.
    assert.match((await render(page)).operationMessage, /Style: Coastal, Color Tone: Ocean Blues$/);
    // Counting starts at zero, so this is the fourth picture with a web address. It is looked up
    // anew at each use and stands for whichever picture is fourth at that moment.
    const result = page.locator('img[alt="input image"][src^="http"]').nth(3);
    await result.waitFor();
    await page.getByLabel("In progress").waitFor({ state: "detached" });

    // Opens the menu of the result by a long press and picks an entry. The mouse is moved there
    // first because pressing acts where the pointer is, and it is kept down until the entry shows,
    // so no fixed time has to be guessed.
    async function act(name: string) {
      await result.hover();
      await page.mouse.down();
      await button(page, name).waitFor();
      await page.mouse.up();
      await button(page, name).click();
    }

    await act("Tools");
    await heading(page, "AI Toolkit").waitFor();
    await picture("2 toolkit");
    await upscale(page);
    // The toolkit closes by itself after the upscaling, and has to be gone before the next long
    // press can reach the result.
    await heading(page, "AI Toolkit").waitFor({ state: "detached" });
    await act("Delete");
    await button(page, "Ok").click();
    await page.getByText("Deleted renovations").waitFor();

    await button(page, "Back").click();
    await tab(page, "Home").waitFor();
  },
);
