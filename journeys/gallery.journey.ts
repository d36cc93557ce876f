/*
 * Tries the shared controls on a gallery page with taps, touches, mouse and keys, and a few of
 * them inside the running app. All journeys but one start with openGallery, whose region narrows a
 * search to one section and whose press taps a button by its exact name. Touch gestures come from
 * the gestures helpers, and their results are read back from the page as attributes, sizes or
 * focus. Windows and menus fade, so several steps wait until one is gone before the next control
 * is used.
 */
import assert from "node:assert/strict";
import type { Locator, Page } from "playwright-core";
import { appUrl, journey } from "./browser";
import { drag, hold, middleOf, pinch } from "./gestures";
import { button, coverByKeyboard, enterBy, expectShown, openAppWithPast, tab, until } from "./steps";
import { openTool, roomPhoto } from "./toolSteps";

/**
 * Opens the gallery by its query and waits for its heading, then hands back two helpers bound to
 * this page.
 */
async function openGallery(page: Page) {
  await page.goto(`${appUrl}/?gallery`);
  await page.getByRole("heading", { name: "Gallery" }).waitFor();
  const region = (name: string) => page.getByRole("region", { name });
  // The exact name keeps "Sheet" from also matching "Action sheet". Where several buttons share a
  // name the first is taken.
  const press = (name: string) => page.getByRole("button", { name, exact: true }).first().tap();
  return { region, press };
}

journey("Every shared piece in its states", async ({ page, picture }) => {
  const { region, press } = await openGallery(page);
  // Each of these begins a screenful.
  for (const name of [
    "Dialogs and toasts",
    "Header row",
    "Icons",
    "Comparison slider",
    "A row of cards",
    "Headers",
    "Over a picture",
    "A heading and a long text",
    "Tool cards",
    "The fan of rooms, and a page",
    "Icon pictures",
    "Animations",
  ]) {
    // Called without options, this lines the section's top up with the top of the view, so the
    // picture shows what follows the heading.
    await region(name).evaluate((section) => section.scrollIntoView());
    // Counting starts at 0, so this waits until at least 35 drawings are there before the picture
    // is taken.
    if (name === "Animations") await region(name).locator("svg").nth(34).waitFor();
    await picture(name);
  }

  await press("Show less");
  await button(page, "Show more").waitFor();
  await press("Tip");
  await page.getByText("How to use ?").waitFor();
  await picture("tip");

  await button(page, "Renovate").first().scrollIntoViewIfNeeded();
  const held = await middleOf(region("Buttons").getByRole("button", { name: "Renovate" }));
  await page.mouse.move(held.x, held.y);
  // Down without up holds the button in its pressed look while the picture is taken; the release
  // comes after it.
  await page.mouse.down();
  await picture("pressed");
  await page.mouse.up();

  // Each key is the button to press, and its value is some text that shows up once that button's
  // window is open.
  const opened = {
    "Many buttons": "Add a photo",
    "Long text": "A title that needs",
    "Text field": "Rename project",
    "Action sheet": "Report Image",
    Card: "Keep the windows?",
    Sheet: "Choose a style",
    Question: "Was this what you had in mind?",
    "Open feedback": "How was your renovation?",
    "Open confirmation": "A larger image takes",
  };
  for (const [name, words] of Object.entries(opened)) {
    await press(name);
    await page.getByText(words).waitFor();
    await picture(name);
    await page.keyboard.press("Escape");
    // The text must be gone before the next round, or the fading window could still take the next
    // tap.
    await page.getByText(words).waitFor({ state: "detached" });
  }
});

journey("A dialog keeps a tap beside it to itself, and the keyboard works controls", async ({ page }) => {
  const { region, press } = await openGallery(page);
  // The place is measured while the button is still uncovered, because the dialog will lie over it
  // when the tap comes.
  const covered = await middleOf(button(page, "Two buttons"));
  await press("One button");
  await page.getByText("Nothing to undo").waitFor();
  // A tap at bare coordinates is needed here: a tap on the button itself would wait until nothing
  // covers it.
  await page.touchscreen.tap(covered.x, covered.y);
  await page.getByText("Nothing to undo").waitFor({ state: "detached" });
  // Had the tap gone through to the button, its own dialog would now be open. The first dialog's
  // text has gone, so that one is not counted by mistake.
  assert.equal(await page.getByRole("alertdialog").count(), 0, "the button under the tap stays unpressed");

  const toggle = region("Presence and switches").getByRole("switch", { name: "Keep the layout" });
  await toggle.press("Space");
  await page.getByText("Here while it is on").waitFor({ state: "detached" });
  assert.equal(await toggle.isChecked(), false);

  // Matches the named button only while it has the focus, and waits for that, since focus may move
  // a moment after the key.
  const focused = (name: string) => button(page, name).and(page.locator(":focus")).waitFor();
  await button(page, "Sheet").press("Enter");
  // Tab on the sheet's choice has to reach Close, so the focus stays within the sheet. After
  // Escape it must be back on the button that opened it.
  await button(page, "Industrial").press("Tab");
  await focused("Close");
  await page.keyboard.press("Escape");
  await focused("Sheet");
});

journey("A finger and a mouse move the divider between two pictures", async ({ page }) => {
  const { region } = await openGallery(page);
  const divider = region("Comparison slider").getByRole("slider");
  // Reads the divider's place as a number from the attribute that assistive technology gets, so
  // the checks also cover what is announced.
  const position = async () => Number(await divider.getAttribute("aria-valuenow"));
  await divider.scrollIntoViewIfNeeded();
  // The introductory sweep ends in the middle.
  await page.waitForTimeout(1300);

  await drag(divider, { x: 90 });
  // The range leaves room for the stretch a finger travels before the drag is recognised.
  const dragged = await position();
  assert(dragged > 65 && dragged < 80, `a finger moved it to ${dragged}`);

  const { x, y } = await middleOf(divider);
  await page.mouse.move(x, y);
  await page.mouse.down();
  // The mouse goes 180 points left, twice the finger's 90 to the right, so the divider has to
  // cross the middle: from about 73, say, to about 27. The ten steps give the drag movements in
  // between instead of one leap.
  await page.mouse.move(x - 180, y, { steps: 10 });
  await page.mouse.up();
  const moved = await position();
  assert(moved > 15 && moved < 35, `a mouse moved it to ${moved}`);

  await divider.press("ArrowRight");
  // One arrow key moves the divider by exactly 5, counted from wherever the mouse left it.
  assert.equal(await position(), moved + 5);
});

journey("Fingers and the wheel zoom a picture, and a swipe turns the page", async ({ page, picture }) => {
  const { region, press } = await openGallery(page);
  const frame = region("Zoom");
  const room = frame.getByRole("img", { name: "A living room" }).last();
  // The bounding box takes the zoom into account, so its width grows with the picture.
  const width = async () => (await room.boundingBox())!.width;
  const fitted = await width();
  // A pinch counts from where it is recognised, some 50 points after the fingers have set out.
  await pinch(frame, 5);
  await until(async () => (await width()) > fitted * 2, "two fingers enlarge it");
  // Here the fingers start 300 points apart and close to 30, which would leave the picture smaller
  // than its frame.
  await pinch(frame, 0.1, 300);
  // After the fingers lift, the width has to settle within one point of where it began; the check
  // is repeated while it moves.
  await until(
    async () => Math.abs((await width()) - fitted) < 1,
    "let go too small, it fills the frame again",
  );
  const { x, y } = await middleOf(frame);
  await page.mouse.move(x, y);
  await page.mouse.wheel(0, -600);
  await until(async () => (await width()) > fitted * 1.5, "the wheel enlarges it");

  await press("Viewer");
  const image = page.getByRole("group", { name: "Image" });
  // A swipe to the left brings the second picture, and the arrow key goes back to the first. A
  // long drag downwards then closes the viewer.
  await drag(image, { x: -190 });
  await page.getByText("2 / 2").waitFor();
  await picture("viewer");
  await page.keyboard.press("ArrowLeft");
  await page.getByText("1 / 2").waitFor();
  await drag(image, { y: 400 });
  await image.waitFor({ state: "detached" });
});

journey("Menus answer fingers and keys", async ({ page, picture }) => {
  const { region } = await openGallery(page);
  const menu = region("Menus");
  const item = (name: string) => page.getByRole("menuitem", { name, exact: true });

  // The finger stays down until the menu shows, so no holding time has to be guessed; a separate
  // tap then picks the entry.
  await hold(menu.getByText("Hold me"), item("Pin to Top"));
  await item("Pin to Top").tap();
  await page.getByText("Pinned").waitFor();
  // The window keeps the focus until it has faded out.
  await page.getByTestId("overlay-backdrop").waitFor({ state: "detached" });

  // At once, as somebody who knows the keys would: the menu is still fading in.
  const options = menu.getByRole("button", { name: "Options" });
  await options.press("Enter");
  await item("Share").waitFor();
  // Arrow and Enter go to the page, not to an element, so they work only if the menu has taken the
  // focus.
  await page.keyboard.press("ArrowDown");
  await page.keyboard.press("Enter");
  await item("Picture").waitFor();
  // The first Escape leaves the inner menu and must bring back the outer one; the second closes
  // that too and returns the focus to the button.
  await page.keyboard.press("Escape");
  await item("Share").waitFor();
  await picture("open");
  await page.keyboard.press("Escape");
  await item("Share").waitFor({ state: "detached" });
  await options.and(page.locator(":focus")).waitFor();
});

journey("A tooltip stands beside its anchor and leaves with the next press", async ({ page, picture }) => {
  const { press } = await openGallery(page);
  await press("Highlighted");
  const hint = page.getByText("Everything you saved is here");
  // The words may be on the page more than once, so one match is waited for here, while the end of
  // the journey wants them gone.
  await hint.last().waitFor();
  await picture("highlighted");
  // The anchor lies in the cut-out of the backdrop and stays a button.
  await press("Highlighted");
  await hint.waitFor({ state: "detached" });
});

journey(
  "On a small phone neither a notice nor a tool's tip covers a control of the screen",
  async (walk) => {
    const { page, picture } = walk;
    // A trial click runs the usual checks, among them that nothing else would receive the click,
    // but does not press. A covered control thus fails within a second and the screen stays as it
    // is.
    const expectInReach = async (controls: Locator[]) => {
      for (const control of controls) await control.click({ trial: true, timeout: 1000 });
    };
    await openAppWithPast(walk, { projects: 4 });
    await tab(page, "Projects").click();
    // The notice has to be showing before the tabs are tried, or the check would prove nothing.
    await page.getByText("Long press a project to pin it to the top.").waitFor();
    await picture("notice");
    await expectInReach(["Home", "Boards", "Designer"].map((name) => tab(page, name)));

    await tab(page, "Home").click();
    await openTool(page, "House Color", await roomPhoto("facade"));
    await page.getByRole("alert").getByText("Use AI to visualize your house").waitFor();
    await picture("tip");
    await expectInReach(["Back", "Custom", "Visualize with AI"].map((name) => button(page, name)));
  },
  { screen: "small" },
);

journey(
  "A notice leaves a dialog in sight whose field has the keyboard",
  async ({ page }) => {
    const { press } = await openGallery(page);
    // The notice is called up first, because the dialog opened next would cover the gallery's
    // buttons.
    await press("Failed");
    await press("Text field");
    await page.getByText("Rename project").waitFor();
    await coverByKeyboard(page, 280);
    // The notice must still be there once the keyboard covers part of the screen; only then does
    // the trial click show that it leaves the dialog free.
    await page.getByRole("alert").waitFor();
    await page.getByText("Rename project").click({ trial: true });
  },
  { screen: "small" },
);

journey("Doors open what no control opens, inside the running app", async ({ page, picture }) => {
  const { press } = await openGallery(page);
  await press("Doors");
  await press("canvas");
  await button(page, "Drawer").waitFor();
  await picture("doors");
  await press("Drawer");
  await page.getByText("Recent Projects").waitFor();
  await picture("drawer");
  await button(page, "Close").click();
  // Closing the drawer has to leave the canvas beneath it with its image showing.
  await expectShown(page, "Original");

  await enterBy(page, "library", "Community tab");
  await page.getByRole("button", { name: /filter/i }).waitFor();
  await picture("community");
});
