// Keeping a result: the project's images, one of them enlarged, the screen after a download, and what it all costs.
import assert from "node:assert/strict";
import type { Page } from "playwright-core";
import { journey } from "./browser";
import { pinch } from "./gestures";
import {
  bodySentTo,
  button,
  chooseFromMenu,
  coverByKeyboard,
  dismissAlert,
  expectShown,
  generate,
  holdBack,
  openProject,
  promptField,
  tab,
  refuseAll,
} from "./steps";

const layer = (page: Page, name: string) => page.getByRole("region", { name });
const afterSave = (page: Page) => page.getByRole("heading", { name: "Saved to camera roll" });
const overview = (page: Page) => page.getByRole("heading", { name: "Cost Estimate", exact: true });
/**
 * Gives null until the key is written. Storage holds strings, so the journeys compare with "true"
 * and not with a boolean.
 */
const ratingKey = (page: Page) => page.evaluate(() => localStorage.getItem("after_save_rating_dismissed"));

/** Full-size pictures cannot be fetched until the answer is called. */
async function breakDownloads(page: Page) {
  // Requests without this part in their address pass untouched, so pictures fetched in other sizes
  // can still be shown while a download fails.
  const fullSize = /resize:fit:600000/;
  await page.route(fullSize, (route) => route.abort());
  return () => page.unroute(fullSize);
}

const openImages = (page: Page) => chooseFromMenu(page, "More options", "Show Previous Iterations");

/**
 * Expects a project to be open, and leaves it with the saved image as the current one, named "Edit
 * 1".
 */
async function editSavedImage(page: Page) {
  await openImages(page);
  await button(page, "Image 1").click();
  await button(page, "Edit").click();
  await expectShown(page, "Edit 1");
}

const download = (page: Page) => chooseFromMenu(page, "More options", "Save & Download", "Download Image");

journey("A result is enlarged, saved and edited from the project's images", async (walk) => {
  const { page, picture, control } = walk;
  await openProject(walk, { outputs: 4 });
  await openImages(page);
  await page.getByText("Tap an image to preview and edit").waitFor();
  await picture("saved");
  await tab(page, "All, 3").click();
  await picture("all");
  await button(page, "Image 2").click();
  const image = layer(page, "Enlarged image").getByRole("img", { name: "Generated image" });
  await picture("enlarged");
  // The size is remembered because the pinch further down is measured in the original window.
  const folded = page.viewportSize()!;
  await page.setViewportSize({ width: 700, height: 800 });
  // A trial click presses nothing. It checks that the image can be hit 5 pixels from its left edge
  // and 400 from its top, with nothing lying over it.
  await image.click({ position: { x: 5, y: 400 }, trial: true });
  await picture("on the unfolded phone");
  await page.setViewportSize(folded);
  await pinch(image, 5);
  assert.ok((await image.boundingBox())!.width > 600, "the picture grows under two fingers");

  // The delay keeps "Saving..." in sight long enough to be met. The journey counts on the fault
  // being spent on this one request, since the next save must succeed without a reset.
  await control("faults", { path: "project/outputs/save", status: 500, delayMs: 2000 });
  await chooseFromMenu(page, "More actions", "Save to Project");
  await button(page, "Saving...").waitFor();
  await picture("saving");
  // Edit coming back shows that the failed save has ended and left the image open for another try.
  await button(page, "Edit").waitFor();
  await chooseFromMenu(page, "More actions", "Save to Project");
  // The four outputs are now split two and two: one save has taken "All" from 3 to 2. The tab
  // chosen earlier must stay selected.
  await tab(page, "Saved, 2").waitFor();
  assert.equal(await tab(page, "All, 2").getAttribute("aria-selected"), "true");

  await button(page, "Image 1").click();
  const mend = await breakDownloads(page);
  await chooseFromMenu(page, "More actions", "Save to Photos");
  await dismissAlert(page, "Could not download the image");
  // count() does not wait, so this check has a meaning just because the failure has already been
  // reported.
  assert.equal(await page.getByText("Image saved to Photos").count(), 0);
  await mend();
  // The wait for the download is set up along with the press, as the event could be over before a
  // later wait began.
  await Promise.all([page.waitForEvent("download"), chooseFromMenu(page, "More actions", "Save to Photos")]);
  await page.getByText("Image saved to Photos").waitFor();

  // Back closes one layer at a time.
  await page.keyboard.press("Escape");
  await tab(page, "Saved, 2").waitFor();
  await page.keyboard.press("Escape");
  await expectShown(page, "Original");
  await openImages(page);
  await button(page, "Image 1").click();
  await button(page, "Edit").click();
  await page.getByRole("button", { name: /^Current image: Edit \d/ }).waitFor();
});

journey("A new result is saved, rated, and found again from the home", async (walk) => {
  const { page, picture } = walk;
  await openProject(walk);
  await walk.control("speed", { seconds: 1 });
  await generate(page, "Make it coastal");
  await Promise.all([page.waitForEvent("download"), download(page)]);
  await afterSave(page).waitFor();
  await page.getByRole("img", { name: "Before", exact: true }).waitFor();
  await picture("before");
  // No press lies between the two waits, so the picture After has to come up without one.
  await page.getByRole("img", { name: "After", exact: true }).waitFor();

  assert.equal(await ratingKey(page), null);
  await button(page, "Love It!").click();
  await button(page, "Not Now").click();
  // The key is read once, without retrying, so the question must have gone before its value is
  // checked.
  await button(page, "Love It!").waitFor({ state: "hidden" });
  assert.equal(await ratingKey(page), "true");
  await button(page, "Close").click();

  await chooseFromMenu(page, "More options", "Save & Download", "Save to Project");
  await layer(page, "Enlarged image").waitFor();
  // The project's images open beneath it a moment later.
  await page.getByText("Project Iterations").waitFor();
  await button(page, "Close").click();
  await tab(page, "Saved, 1").waitFor();
  await button(page, "Close").click();

  await chooseFromMenu(page, "Go back", "Home");
  await page.getByRole("button", { name: /Project preview image/ }).click();
  await promptField(page).waitFor();
  await editSavedImage(page);
  await download(page);
  await button(page, "See Cost Estimate").waitFor();
  await picture("rated");
  // The button awaited above shows that the screen is drawn. Without that wait, a count of 0 could
  // merely mean that it had not opened yet.
  assert.equal(await button(page, "Love It!").count(), 0);
});

journey("Only a real save celebrates, and a bad rating asks why", async (walk) => {
  const { page, picture, control } = walk;
  await openProject(walk, { outputs: 1 });
  await editSavedImage(page);
  let mend = await breakDownloads(page);
  await download(page);
  await dismissAlert(page, "Could not download the image");
  assert.equal(await afterSave(page).count(), 0);
  await mend();

  const confetti = page.getByTestId("confetti");
  await download(page);
  await confetti.waitFor();
  await picture("confetti");
  // The first confetti must have left the page, or it would be counted as a celebration of the
  // failed save that follows.
  await confetti.waitFor({ state: "detached" });
  mend = await breakDownloads(page);
  await button(page, "Save to gallery").click();
  await page.getByText("Could not download the image").waitFor();
  // Either sign of success would make the count 1 or more, so one check rules out both.
  assert.equal(await confetti.or(page.getByText("Image saved to gallery")).count(), 0);
  await dismissAlert(page, "Could not download the image");
  await mend();
  await button(page, "Save to gallery").click();
  // Awaited side by side, because confetti vanishes by itself and could be gone by the time a wait
  // for the text had ended.
  await Promise.all([confetti.waitFor(), page.getByText("Image saved to gallery").waitFor()]);

  await button(page, "Not Really").click();
  await page.getByRole("textbox", { name: "Tell us what you think..." }).fill("The sofa melted");
  await picture("form");
  await control("faults", { path: "analytics/rating", status: 500 });
  // Waiting for the failed answer makes sure that the next press is a second attempt and not a
  // repeat during the first.
  await Promise.all([page.waitForResponse(/analytics\/rating/), button(page, "Submit Feedback").click()]);
  // Set up after the failure and before the second press, so that the bodies examined are those of
  // the second attempt.
  const sent = Promise.all([bodySentTo(page, "analytics/rating"), bodySentTo(page, "feedback/image")]);
  await button(page, "Submit Feedback").click();
  const thanks = page.getByText("Thank you for your feedback!");
  await thanks.waitFor();
  // The key is still empty while the thanks are shown, and reads "true" once they have gone. The
  // order of these two checks matters.
  assert.equal(await ratingKey(page), null);
  const [rating, feedback] = await sent;
  assert.deepEqual([rating.rating, rating.feedback], ["after_save_negative", "The sofa melted"]);
  // The last part of the picture's address must be the image's own id, so that both fields of the
  // feedback speak of the same image.
  assert.ok(feedback.feedbackImage.endsWith(`/${feedback.imageId}`));
  await picture("thanks");
  await thanks.waitFor({ state: "hidden" });
  assert.equal(await ratingKey(page), "true");
});

journey("A slow download leaves alone who has moved on", async (walk) => {
  const { page } = walk;
  await openProject(walk, { outputs: 1 });
  await chooseFromMenu(page, "Current image", "Edit 1");
  let letThrough = () => {};
  // The resolver is carried out of the promise, so that the journey can decide later when the held
  // requests may go on.
  const hasLeft = new Promise<void>((resolve) => (letThrough = resolve));
  await page.route("**/images/**", async (route) => {
    // Pictures loaded by image elements pass at once. Other requests to the same addresses wait,
    // which holds up the download but not the screen.
    if (route.request().resourceType() !== "image") await hasLeft;
    await route.continue();
  });
  await download(page);
  const notice = page.getByText("Saving image...");
  // Looks every 100 ms until the notice's upper edge lies strictly between the two heights. A
  // notice without a box has no height and counts as not there.
  const standsBetween = async (upper: number, lower: number) => {
    const isThere = (y?: number) => y !== undefined && y > upper && y < lower;
    while (!isThere((await notice.boundingBox())?.y)) await page.waitForTimeout(100);
  };
  // With 300 covered the notice must rise to between 200 and 400, and with the cover gone it must
  // sink back to between 500 and 700.
  await coverByKeyboard(page, 300);
  await standsBetween(200, 400);
  await coverByKeyboard(page, 0);
  await standsBetween(500, 700);
  await notice.click();
  await chooseFromMenu(page, "Go back", "Back to Projects");
  await tab(page, "Projects").waitFor();
  // Let go after the project has been left, so the message has to appear over the list of
  // projects.
  letThrough();
  await page.getByText("Image saved to Photos").waitFor();
});

journey("A new result is priced, after a cancel and a failure", async (walk) => {
  const { page, picture, control } = walk;
  const path = "estimate-cost-pro";
  await openProject(walk);
  await control("speed", { seconds: 1 });
  await generate(page, "Paint the walls green");
  await openImages(page);
  // The new result has not been saved, so this tab is empty and offers the way to all images
  // instead.
  await tab(page, "Saved, 0").click();
  await picture("nothing saved");
  await button(page, "Browse all images").click();
  await button(page, "Image 1").click();
  const estimate = () => chooseFromMenu(page, "More actions", "Cost Estimate");

  const release = await holdBack(page, `**/${path}`);
  await estimate();
  await page.getByText("Calculating material costs for your space...").waitFor();
  await picture("loading");
  await button(page, "Cancel").click();
  // The listener is in place before the held request is let go. The cancelled answer then really
  // arrives, and must not open the estimate.
  const late = page.waitForResponse(`**/${path}`);
  release();
  await late;

  await control("faults", { path, status: 500 });
  await estimate();
  await dismissAlert(page, "Could not get cost estimate");
  // Covers both earlier attempts: neither the late answer nor the failed one may have led to the
  // overview.
  assert.equal(await overview(page).count(), 0);

  const [request] = await Promise.all([bodySentTo(page, path), estimate()]);
  assert.match(request.aiContext, /^Paint the walls green/);
  // Matches a text such as "Image Dimension 1024 x 768 " with more behind it, so the size must
  // come first.
  assert.match(request.additionalContext, /^Image Dimension \d+ x \d+ /);
  await page.getByText("100%").waitFor();
  await button(page, "Back").click();
  await button(page, "Ignore My Changes").click();
  await layer(page, "Enlarged image").waitFor();
});

journey("A priced image leads to the saved estimates", async (walk) => {
  const { page, picture } = walk;
  await openProject(walk, { outputs: 1, estimates: true });
  await openImages(page);
  await button(page, "Image 1").click();
  await button(page, "More actions").click();
  // This image has an estimate already, so the entry for a new one is shown but cannot be pressed.
  await page.getByRole("menuitem", { name: "Cost Estimate", disabled: true }).waitFor();
  await picture("menu");
  await page.getByRole("menuitem", { name: "Show Saved Estimates" }).click();
  await page.getByText("1 saved estimate", { exact: true }).waitFor();
  await picture("estimates");
  // The amount may hold digits and commas, as in "Estimate of $ 1,250", and nothing may follow it.
  await page.getByRole("button", { name: /^Estimate of \$ [\d,]+$/ }).click();
  await overview(page).waitFor();
  await button(page, "Back").click();
  await button(page, "Edit Image").click();
  await expectShown(page, "Edit 1");

  await download(page);
  // The screen after a download leads to the saved estimates here, where an image without any was
  // offered "See Cost Estimate".
  await button(page, "Show Saved Estimates").click();
  await layer(page, "Saved Estimates").waitFor();
  await button(page, "Close").click();
  await promptField(page).waitFor();
});

journey("Estimates that fail to load are not taken for none", async (walk) => {
  const { page, picture } = walk;
  // Refused before the project opens, so that no earlier answer can be at hand when the estimates
  // are asked for.
  await refuseAll(page, "**/estimates");
  await openProject(walk, { outputs: 1 });
  await openImages(page);
  await button(page, "Image 1").click();
  await chooseFromMenu(page, "More actions", "Show Saved Estimates");
  await page.getByText("Error Loading Estimates").waitFor();
  await picture("error");
  await page.unroute("**/estimates");
  await button(page, "Retry").click();
  // This project really has no estimates, so the empty message is right now that the request has
  // gone through.
  await page.getByText("No Saved Estimates").waitFor();
});
