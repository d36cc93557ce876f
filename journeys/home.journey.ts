// The home: a first visit, the ways from it into a project and back, its banner, its tutorials and its feed.
import assert from "node:assert/strict";
import type { Locator, Page } from "playwright-core";
import { journey } from "./browser";
import { drag, hold } from "./gestures";
import { choosePhoto, handOver, photo } from "./pictureFiles";
import {
  chooseFromMenu,
  expectPictures,
  expectShown,
  generate,
  holdBack,
  openApp,
  openAppWithPast,
  promptField,
  canvasHints,
  markSeen,
} from "./steps";

/**
 * The name is matched as a part and without regard to case, so "Save" would also find "Saved".
 * Steps that need one exact button pass a pattern such as /^Save$/.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole("button", { name });
const uploadCard = (page: Page) => button(page, "Re-imagine your Space");
const recentProjects = (page: Page) => button(page, "Project preview image");
/**
 * Gives the distance from the top of the view, and throws if the element is not visible.
 */
const topOf = async (target: Locator) => (await target.boundingBox())!.y;

journey("A first visit offers the ways to begin, and nothing to continue", async ({ page, picture }) => {
  await openApp(page);
  await uploadCard(page).waitFor();
  const sections = ["Learn the basics", "Legacy Tools", "Connect", "Image Sandbox"];
  const tops = [];
  for (const name of sections) tops.push(await topOf(page.getByRole("group", { name, exact: true })));
  // The sections were measured in the order they should appear, so sorting must change nothing.
  // toSorted returns a copy; an in-place sort would compare the list with itself and pass whatever
  // the order.
  assert.deepEqual(
    tops,
    tops.toSorted((one, other) => one - other),
  );
  await picture("home");

  await page.getByRole("tab", { name: "Projects", exact: true }).click();
  await page.getByText("Let's start creating!").waitFor();
  await picture("projects");
  await page.getByRole("tab", { name: "Home" }).click();
  // A visitor without projects must not be offered any to continue, even after a look at the
  // projects tab.
  assert.equal(await page.getByText("Continue Where You Left Off").count(), 0);

  await button(page, "Learn the basics").click();
  await page.getByRole("heading", { name: "All lessons" }).waitFor();
  await picture("tutorials");
  await button(page, "Watch Tutorial").click();
  // A time beyond 0.3 seconds shows that the video really plays, not merely that its element is
  // there.
  await page.waitForFunction(() => (document.querySelector("video")?.currentTime ?? 0) > 0.3);
  await picture("tutorial");
  // The click goes near the corner, since one in the middle of the screen could land on the video
  // instead of the area that dismisses it.
  await button(page, "Dismiss video").click({ position: { x: 5, y: 5 } });
  await page.locator("video").waitFor({ state: "detached" });
  await button(page, "Go back").click();

  // A long press on the card has to bring up its further choices, where a plain tap would begin an
  // upload.
  await hold(uploadCard(page), page.getByText("Paste from Clipboard"));
});

journey("A project starts on the home, and goes on from there", async ({ page, picture }) => {
  // The hints are marked as seen before the app opens, so they do not come up over the canvas
  // during the steps below.
  await markSeen(page, canvasHints);
  await openApp(page);
  await uploadCard(page).click();
  await choosePhoto(page);
  await button(page, "Done").click();
  await generate(page, "Make it brighter");
  await chooseFromMenu(page, "Go back", "Home");

  await recentProjects(page).click();
  // The project reopened from the home has to hold the edit made before, under the name Edit 1.
  await chooseFromMenu(page, "Current image", "Edit 1");
  await expectShown(page, "Edit 1");

  await chooseFromMenu(page, "Go back", "Home");
  await uploadCard(page).waitFor();
  // A dropped photo is not taken at once: it has to be confirmed before it becomes a project.
  await handOver(page, "drop", await photo());
  await page.getByRole("heading", { name: "Use this image?" }).waitFor();
  await picture("dropped");
  await button(page, /^Continue$/).click();
  await expectShown(page, "Original");
  await promptField(page).waitFor();
  assert.equal(await page.getByLabel("Home screen").count(), 1, "the tabs still lie under the canvas");
  await chooseFromMenu(page, "Go back", "Home");
  // Counting starts at 0, so this waits for the second project beside the one made first.
  await recentProjects(page).nth(1).waitFor();
  await picture("two projects");
});

journey("The row of recent projects has its place before they arrive", async (journey) => {
  const { page, picture } = journey;
  await openAppWithPast(journey, { projects: 12 });
  // Twelve projects exist, but the row announces eight.
  await page.getByRole("group", { name: "8 recent projects" }).waitFor();
  const tools = page.getByRole("heading", { name: "Legacy Tools" });
  // Measured with the row filled, to be compared with the same heading while the row is still
  // empty.
  const place = await topOf(tools);

  // The answer is held back before the reload, so the page stays in its loading state long enough
  // to be measured.
  await holdBack(page, "**/properties");
  await page.reload();
  await page.getByLabel("Loading projects").waitFor();
  // Equal tops mean that the placeholder is as high as the finished row, so nothing jumps when the
  // projects arrive.
  assert.equal(await topOf(tools), place);
  await picture("loading");
});

journey("The tools' row comes back as it was left, though it was still scrolling", async (journey) => {
  const { page } = journey;
  await openAppWithPast(journey, { projects: 0 });
  const tools = page.getByLabel("12 legacy tools. Swipe horizontally to browse");
  await tools.hover();
  const colorFinder = button(page, "Color Finder tool");
  // The tool is not in the page until the row has been scrolled far enough, so the wheel turns
  // until it can be found.
  while (!(await colorFinder.count())) await page.mouse.wheel(400, 0);
  await colorFinder.scrollIntoViewIfNeeded();
  // Shifts the row by 20 pixels just before the tool is pressed, so that leaving the home falls
  // into a running scroll.
  await tools.evaluate((row) => (row.scrollLeft -= 20));
  // Clicking from within the page skips Playwright's wait for an element to stand still, which
  // would let the scrolling finish first.
  await colorFinder.evaluate((tool) => (tool as HTMLElement).click());
  await button(page, "Start").waitFor();
  await page.goBack();
  await tools.waitFor();
  // By now the row has measured itself again.
  await page.waitForTimeout(500);
  // The tool can be found only if the row is again scrolled to where it was; a row back at its
  // start would not contain it.
  await colorFinder.waitFor();
});

journey("Tutorial pictures that could not be loaded come by themselves", async ({ page, picture }) => {
  await openApp(page);
  await button(page, "Learn the basics").waitFor();
  // Set when the home is already showing, so the failures fall on the lessons' pictures. Other
  // kinds of request fall through to whatever handles them otherwise.
  await page.route("**/*", (route) =>
    route.request().resourceType() === "image" ? route.abort() : route.fallback(),
  );
  // The wait is created before the click that causes the failure, and awaited only afterwards, so
  // an early failure is not missed.
  const missed = page.waitForEvent("requestfailed");
  await button(page, "Learn the basics").click();
  await page.getByRole("heading", { name: "All lessons" }).waitFor();
  await missed;
  await picture("missing");
  // From here pictures can load again. Nothing is pressed or reloaded, so they have to appear
  // through the app's own repeated attempts.
  await page.unrouteAll();
  await expectPictures(page);
  await picture("there");
});

journey("A finished consultation is announced once, one in progress stays", async (journey) => {
  const { page, control, picture } = journey;
  await openAppWithPast(journey, { projects: 0 });
  // One consultation for each of three states, with the state serving as its id too.
  const consultations = ["draft", "ready", "archived"].map((status) => ({
    id: status,
    status,
    revisionNumber: 1,
    updatedAt: new Date().toISOString(),
  }));
  await control("faults", { path: "consultations", patch: { consultations }, times: 0 });
  await page.reload();
  await button(page, "You have consultation updates").waitFor();
  await picture("banner");
  await button(page, "You have consultation updates").click();
  await page.getByRole("tab", { name: "Designer", selected: true }).waitFor();
  // Opening the Designer tab counted as seeing the finished consultation. On the next start the
  // banner speaks of the draft instead, and the finished one is not announced again.
  await openApp(page);
  await button(page, "You have a consultation in progress").waitFor();
});

journey("Who knew the app before is told of the new canvas", async ({ page, picture }) => {
  // An init script runs before the page's own scripts, so the app already finds this mark when it
  // first starts.
  await page.addInitScript(() => localStorage.setItem("isFirstLaunch", "false"));
  await openApp(page);
  await page.getByRole("heading", { name: "Introducing The New Canvas!" }).waitFor();
  await picture("shown");
  await button(page, /^Upload a photo$/).click();
  await page.getByRole("heading", { name: "Choose Image" }).waitFor();
  // Taking up the offer also has to store that it was seen, so that the announcement does not
  // return.
  assert.equal(await page.evaluate(() => localStorage.getItem("new_canvas_promo_acknowledged_v1")), "true");
});

journey(
  "The feed grows to twenty pictures, which are compared, shared and saved",
  async ({ page, picture, control }) => {
    // Collects the limit of each feed request from the start, so the list below shows both how
    // much was asked for and how often.
    const asked: (string | null)[] = [];
    page.on("request", (request) => {
      const url = new URL(request.url());
      if (url.pathname.endsWith("/feed") && request.method() === "GET")
        asked.push(url.searchParams.get("limit"));
    });
    await openApp(page);
    await uploadCard(page).hover();
    const scrollAtEnd = async () => {
      // The short turn upwards moves the page even when it is already at its end, so the turn down
      // that follows is a real arrival there.
      for (const distance of [-40, 3000]) await page.mouse.wheel(0, distance);
      await page.waitForTimeout(150);
    };
    const tiles = button(page, "Sample image");
    // Scrolling goes on until twenty pictures are there, however many pages that takes.
    while ((await tiles.count()) < 20) await scrollAtEnd();
    // Longer than the pause between two pages.
    for (let turn = 0; turn < 8; turn++) await scrollAtEnd();
    // The limit grows by nine each time, and 27 already covers the twenty pictures there are. The
    // eight further turns must not cause a fourth request.
    assert.deepEqual(asked, ["9", "18", "27"]);
    await picture("feed");

    await tiles.first().click();
    const divider = page.getByRole("slider", { name: "Compare before and after" });
    const share = button(page, "Share");
    await share.waitFor();
    // The divider sweeps across once.
    await page.waitForTimeout(1300);
    const place = await topOf(share);
    // The finger goes 140 points sideways and 110 down. The larger part is sideways, so the
    // divider should take the whole gesture and the screen should not scroll.
    await drag(divider, { x: -140, y: 110 });
    // Waits until the slider reports something other than its middle, which shows that the drag
    // did reach it.
    await page.locator("[role=slider]:not([aria-valuenow='50'])").waitFor();
    assert.equal(await topOf(share), place, "a drag that began sideways leaves the screen where it is");
    await picture("compared");

    const download = page.waitForEvent("download");
    await share.click();
    await download;

    const offered = page.waitForRequest(
      (request) => request.url().endsWith("suggest/board") && request.method() === "POST",
    );
    await button(page, /^Save$/).click();
    assert.match((await offered).postDataJSON().image_id, /^scene_living_room_style/);
    // The state is part of the search, so waiting for a board also waits until it is ticked or
    // cleared.
    const board = (name: string, checked: boolean) => page.getByRole("checkbox", { name, checked });
    // Saving fails once. The board must then be found unticked again, or the second click below
    // would have nothing to press.
    await control("faults", { path: "board/pin/create", status: 500 });
    await board("My Ideas", false).click();
    await page.getByText("Image Not Saved").waitFor();
    await board("My Ideas", false).click();
    await page.getByText("Saved to My Ideas").waitFor();

    await button(page, /^Saved$/).click();
    await button(page, "Dream Home").click();
    await page.getByRole("switch", { name: "Make this board secret" }).click();
    await picture("new board");
    await button(page, /^Create$/).click();
    await page.getByText("Saved to Dream Home").waitFor();
    await page.getByRole("dialog").getByRole("button", { name: "Close" }).click();

    await button(page, /^Saved$/).click();
    await board("Dream Home", true).waitFor();
    await picture("boards");
    // Pressing a ticked board takes the picture out of it, which is why My Ideas is counted with 0
    // ideas further down.
    await board("My Ideas", true).click();
    await page.getByText("Removed from My Ideas").waitFor();

    // This time the drag goes straight down, and the tabs have to be within reach afterwards.
    await drag(divider, { y: 220 });
    await page.getByRole("tab", { name: "Projects", exact: true }).click();
    // Set before the Boards tab is opened, and for reading alone, so that the list of boards is
    // what fails.
    await control("faults", { method: "GET", path: "boards", kind: "web-page" });
    await page.getByRole("tab", { name: "Boards" }).click();
    await page.getByText("Your boards could not be loaded").waitFor();
    await picture("boards not loaded");
    await button(page, "Try again").click();
    await button(page, "My Ideas, 0 ideas").waitFor();

    // The status says success while the body says no. The app has to go by the body and report
    // that the boards were not deleted.
    await control("faults", { path: "boards/delete", status: 200, body: { success: false } });
    await button(page, "Select").click();
    await page.getByLabel("Dream Home, 1 idea").click();
    await button(page, "Delete").click();
    // The search is kept to the dialog, because the button behind it is called Delete as well.
    await page.getByRole("alertdialog").getByRole("button", { name: "Delete" }).click();
    await page.getByText("Boards Not Deleted").waitFor();
  },
);
