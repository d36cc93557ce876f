/*
 * Opens the app by links, both by loading an address and by sending a link to the running app, and
 * checks which screen appears and what lies beneath it. Links to a screen are followed back to the
 * tabs, while a blog link starts an upload that the tests hold back, so that they can act before
 * its project exists. Such a hold has to be in place before the link is opened. The last test
 * sends links to a sketch that is not finished, where the app has to ask first.
 */
import assert from "node:assert/strict";
import type { Page } from "playwright-core";
import { appUrl, builtBackendUrl, journey } from "./browser";
import { draw } from "./gestures";
import { button, dismissAlert, enterBy, holdBack, openApp, openLink, promptField } from "./steps";

/**
 * The address has to be the plain one again although the screen is open, so the link's path does
 * not stay behind in it.
 */
async function leaveForTabs(page: Page, title: string) {
  await page.getByRole("heading", { name: title }).waitFor();
  assert.equal(page.url(), `${appUrl}/`);
  // The feedback board opens with a choice of categories, and has a cross for its way back.
  if (title === "Select Category") await page.getByRole("radio", { name: "All Posts" }).click();
  await page.getByRole("button", { name: /Back|Close board/ }).click();
  await page.getByRole("tab", { name: "Projects", exact: true }).waitFor();
}

for (const [kind, path, title] of [
  ["consultation", "consultations/c_42", "Log in required"],
  ["feedback", "feedback", "Select Category"],
] as const) {
  journey(
    `A ${kind} link opens its screen over the tabs, cold and while running`,
    async ({ page, picture }) => {
      // Loading the address starts the app with the link. The second round sends the same path to
      // the app that is already running, and expects the same screen.
      await page.goto(`${appUrl}/${path}`);
      await page.getByRole("heading", { name: title }).waitFor();
      await picture("cold");
      await leaveForTabs(page, title);
      await openLink(page, `plinthora://${path}`);
      await leaveForTabs(page, title);
    },
  );
}

journey("A referral link that starts the app waits for the first account", async ({ page }) => {
  await page.goto(`${appUrl}/?referralCode=FRIEND`);
  await page.getByText("Referral Success").waitFor();
});

/**
 * URLSearchParams encodes the values, so the colons and slashes of the picture's address and the
 * spaces of the prompt arrive unbroken.
 */
const blogLink = `${appUrl}/?${new URLSearchParams({
  image_url: `${builtBackendUrl}/images/qix/resize:fit:768:768:0/watermark:0:sowe:0:0:0.5/plain/s3://plinthora-images/scene_living_room_original`,
  tell_olvo: "Make it warm, with oak and linen",
  article: "seven-calm-living-rooms",
})}`;

/** Starts the app by a blog link. Answers with the step that ends the upload of its picture. */
async function startByBlogLink(page: Page) {
  await openApp(page);
  const endUpload = await holdBack(page, "**/v2/collection");
  await page.goto(blogLink);
  await page.getByRole("heading", { name: "Seven Calm Living Rooms" }).waitFor();
  return endUpload;
}

journey("A blog link becomes a project with its prompt filled in", async ({ page, picture }) => {
  const endUpload = await startByBlogLink(page);
  await picture("landing");
  endUpload();
  // A handle stays with this one element, whereas a locator would find its successor. If the
  // canvas were built a second time, the old field would no longer be connected and the check
  // below would fail.
  const firstField = await promptField(page).elementHandle();
  await page.getByText("FROM BLOG").waitFor({ state: "detached" });
  assert.ok(await firstField?.evaluate((field) => field.isConnected), "The canvas is mounted once");
  assert.equal(await promptField(page).inputValue(), "Make it warm, with oak and linen");
  // One step back leads to the tabs, not to the landing page that the link opened.
  await page.goBack();
  await page.getByText("Continue Where You Left Off").waitFor();
});

journey("A blog link's project only offers itself to who has gone on", async ({ page }) => {
  const endUpload = await startByBlogLink(page);
  await openLink(page, "plinthora://feedback");
  await page.getByRole("heading", { name: "Select Category" }).waitFor();
  endUpload();
  await page.getByText("Your project is ready").waitFor();
  await page.getByText("FROM BLOG").waitFor({ state: "detached" });
  // The board has to be still in front: the finished project showed its toast but did not open
  // itself.
  await leaveForTabs(page, "Select Category");
});

journey("A link over a sketch asks before the drawing goes", async ({ page }) => {
  await enterBy(page, "creation", "Sketch form");
  await dismissAlert(page, "Sketch Mode");
  await button(page, "Start").click();
  await draw(page, "Sketch area", [0.5, 0.1, 0.5, 0.25]);
  await openLink(page, "plinthora://renovate/upload");
  await button(page, "Keep Editing").click();
  // Filling the form shows that the sketch is still there after the first link was turned down.
  // The second link is then followed, and discarding leads on to its project.
  await page.getByRole("textbox", { name: "Describe your sketch" }).fill("A living room");
  await openLink(page, blogLink);
  await button(page, "Discard").click();
  await promptField(page).waitFor();
});
