// The browser's page stands for a phone: its Back button, a wide window with a mouse, the splash, and a small phone.
import assert from "node:assert/strict";
import type { Locator, Page } from "playwright-core";
import { appUrl, journey, systemBars } from "./browser";
import { middleOf } from "./gestures";
import { choosePhoto } from "./pictureFiles";
import {
  button,
  canvasHints,
  chooseFromMenu,
  enterBy,
  expectShown,
  generate,
  heading,
  markSeen,
  openApp,
  openAppWithPast,
  openLink,
  openProject,
  promptField,
  tab,
} from "./steps";

const uploadCard = (page: Page) => button(page, /^Re-imagine your Space/);
const library = (page: Page) => page.getByRole("dialog", { name: "Revevoraror Odidira" });

/** Presses Back, and waits until the app has closed this and stands on its own entry of the history again. */
async function backCloses(shown: Locator) {
  await shown.waitFor();
  await shown.page().evaluate(() => history.back());
  await shown.waitFor({ state: "hidden" });
  await shown.page().waitForFunction(() => history.state.level > 0);
}

type Bounds = { left: number; right: number; top: number; bottom: number };

async function expectInside({ left, right, top, bottom }: Bounds, element: Locator) {
  await element.waitFor();
  const { x, y, width, height } = (await element.boundingBox())!;
  const isInside = x >= left - 1 && x + width <= right + 1 && y >= top - 1 && y + height <= bottom + 1;
  assert.ok(isInside, `${element} lies at ${x}, ${y} and measures ${width} by ${height}`);
}

journey("Back closes one thing at a time, and leaves only from the home", async (walk) => {
  const { page } = walk;
  const pageBefore = `${appUrl}/splash.svg`;
  await page.goto(pageBefore);
  await openProject(walk, { outputs: 1 });
  await button(page, "Revevoraror Odidira").click();
  await button(page, "Filters").click();
  await backCloses(page.getByRole("checkbox", { name: "Trending" }));
  await backCloses(library(page));
  await button(page, "More options").click();
  await backCloses(page.getByRole("menu"));
  await chooseFromMenu(page, "More options", "Show Previous Iterations");
  await backCloses(page.getByText("Project Iterations"));
  await backCloses(promptField(page));
  await backCloses(tab(page, "My Projects"));

  await openLink(page, "plinthora://renovate/upload");
  await backCloses(heading(page, "Choose Image"));
  await page.reload();
  await uploadCard(page).click();
  await backCloses(heading(page, "Choose Image"));
  await page.evaluate(() => history.back());
  await page.waitForURL(pageBefore);
});

journey("Back shows the projects again, though the page was measured behind another screen", async (walk) => {
  const { page, picture } = walk;
  await openAppWithPast(walk, { projects: 3 });
  await tab(page, "Projects").click();
  await picture("projects");
  // Not every visit would turn it white.
  for (let visit = 0; visit < 4; visit++) {
    await button(page, "New renovation").click();
    // A search by role reads the style of whatever is covered, and so keeps the page from turning white.
    await page.getByText("Choose Image").waitFor();
    // Password managers and translators do it whenever a page changes.
    await page.evaluate(() => document.querySelectorAll("*").forEach((part) => part.getBoundingClientRect()));
    await page.goBack();
    await button(page, "New renovation").waitFor();
  }
});

journey(
  "A wide window holds a phone, with its overlays inside and rows that a mouse moves",
  async (walk) => {
    const { page, picture } = walk;
    const column = { left: 514, right: 926, top: 0, bottom: 900 };
    await markSeen(page, canvasHints.slice(0, 2));
    await openProject(walk, { outputs: 1, hints: true });
    await expectInside(column, page.getByText("Want to know the cost?").last());
    await picture("hint");
    await button(page, "Dismiss tooltip").last().click();

    const options = await middleOf(button(page, "More options"));
    await button(page, "More options").click();
    await picture("menu");
    await expectInside({ ...column, top: options.y, left: options.x - 300 }, page.getByRole("menu"));
    await page.keyboard.press("Escape");
    await button(page, "Revevoraror Odidira").click();
    await button(page, "Japandi").first().waitFor();
    await picture("library");
    await expectInside(column, button(page, "Filters"));
    await page.keyboard.press("Escape");
    await library(page).waitFor({ state: "detached" });

    await chooseFromMenu(page, "Go back", "Home");
    const lesson = page.getByText("Change one area");
    await lesson.evaluate((title) => title.scrollIntoView({ block: "center" }));
    const before = await middleOf(lesson);
    await page.mouse.move(before.x, before.y);
    await page.mouse.down();
    await page.mouse.move(before.x - 150, before.y, { steps: 8 });
    await page.mouse.up();
    await picture("dragged");
    assert.ok((await middleOf(lesson)).x < before.x - 100, "the row has followed the mouse");
    assert.equal(await page.locator("video").count(), 0, "the drag has pressed nothing");
    await page.getByText("Change one area").click();
    await expectInside(column, page.locator("video"));
    await picture("dialog");
  },
  { screen: "desktop" },
);

journey("A double tap acts once, and on nothing that its first tap has opened", async ({ page }) => {
  const session = await page.context().newCDPSession(page);
  /** The touches carry their own times, so that neither a quick nor a busy machine changes what lies between them. */
  let time = Date.now() / 1000;
  const tapTwice = async (target: Locator, between: number) => {
    await page.waitForTimeout(500);
    const touchPoints = [await middleOf(target)];
    time = Math.max(time + 1, Date.now() / 1000);
    for (const timestamp of [time, time + between / 1000]) {
      await session.send("Input.dispatchTouchEvent", { type: "touchStart", touchPoints, timestamp });
      await session.send("Input.dispatchTouchEvent", { type: "touchEnd", touchPoints: [], timestamp });
    }
  };
  await enterBy(page, "feedback", "Roadmap survey");
  const option = page.getByRole("checkbox", { name: "Measuring from a photo" });
  await tapTwice(option, 40);
  await tapTwice(option, 40);
  assert.equal(await option.isChecked(), false, "two presses on what stays in front are two");
  const questions = await page.getByRole("heading", { level: 1 }).innerText();
  await tapTwice(button(page, "Next"), 150);
  await button(page, "Submit").waitFor();
  assert.notEqual(await page.getByRole("heading", { level: 1 }).innerText(), questions);
  await tapTwice(button(page, "Submit"), 200);
  await uploadCard(page).waitFor();

  await tapTwice(uploadCard(page), 300);
  await heading(page, "Choose Image").waitFor();
  await tapTwice(button(page, "Close"), 100);
  await uploadCard(page).waitFor();
  await page.waitForTimeout(500);
  await expectInside({ left: 0, right: 412, top: 0, bottom: 915 }, uploadCard(page));
  assert.equal(await heading(page, "Choose Image").count(), 0);
});

journey("The splash shows before the script has run", async ({ page, picture }) => {
  await page.route(/\.(js|bundle)(\?|$)/, (route) => route.abort());
  const [splash] = await Promise.all([page.waitForResponse("**/splash.svg"), page.goto(appUrl)]);
  assert.match(splash.headers()["content-type"]!, /^image\/svg/);
  await picture("splash");
});

journey("The keyboard stays out of the tabs that are not shown", async ({ page }) => {
  await openApp(page);
  await tab(page, "Projects").click();
  await page.getByText("Let's start creating!").waitFor();
  for (let presses = 0; presses < 12; presses++) {
    await page.keyboard.press("Tab");
    assert.equal(await page.locator('[aria-hidden="true"] :focus').count(), 0);
  }
});

journey(
  "On a small phone a photo becomes a saved result, clear of the system's bars",
  async ({ page, picture }) => {
    const free = { left: 0, right: 360, top: systemBars.top, bottom: 640 - systemBars.bottom };
    const look = async (step: string, ...controls: Locator[]) => {
      for (const control of controls) await control.waitFor();
      await picture(step);
      for (const control of controls) await expectInside(free, control);
    };
    await markSeen(page, canvasHints);
    await openApp(page);
    await look("home", uploadCard(page), tab(page, "Projects"));
    await uploadCard(page).click();
    await look("chooser", button(page, "Close"), button(page, "Photos"));
    await choosePhoto(page);
    await look("crop", button(page, "Done"));
    await button(page, "Done").click();
    await look("canvas", button(page, "More options"), promptField(page));
    await button(page, "Revevoraror Odidira").click();
    await button(page, "Japandi").first().click();
    await look("library", button(page, "Confirm selection"));
    await button(page, "Confirm selection").click();
    await generate(page);
    await expectShown(page, "Edit 1");
    await look("result", promptField(page), button(page, "Generate renovation"));
    await chooseFromMenu(page, "More options", "Save & Download", "Download Image");
    await look("saved", heading(page, "Saved to camera roll"), button(page, "Close"));
  },
  { screen: "small" },
);
