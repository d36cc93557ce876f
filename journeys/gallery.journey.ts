import assert from "node:assert/strict";
import type { Page } from "playwright-core";
import { appUrl, journey } from "./browser";
import { drag, hold, middleOf, pinch } from "./gestures";

async function openGallery(page: Page) {
  await page.goto(`${appUrl}/?gallery`);
  await page.getByRole("heading", { name: "Gallery" }).waitFor();
  const region = (name: string) => page.getByRole("region", { name });
  const press = (name: string) => page.getByRole("button", { name, exact: true }).first().tap();
  return { region, press };
}

journey("Every shared piece in its states", async ({ page, picture }) => {
  const { press } = await openGallery(page);
  for (const section of await page.getByRole("region").all()) {
    await section.scrollIntoViewIfNeeded();
    await page.waitForLoadState("networkidle");
    await picture((await section.getAttribute("aria-label"))!);
  }
  const opened = {
    "Many buttons": "alertdialog",
    "Action sheet": "dialog",
    Card: "heading",
    Sheet: "dialog",
  };
  for (const [name, role] of Object.entries(opened)) {
    await press(name);
    await page
      .getByRole(role as "dialog")
      .last()
      .waitFor();
    await page.waitForTimeout(400);
    await picture(name);
    await page.keyboard.press("Escape");
    await page.waitForTimeout(400);
  }
});

journey("A finger and a mouse move the divider between two pictures", async ({ page }) => {
  const { region } = await openGallery(page);
  const divider = region("Comparison slider").getByRole("slider");
  const position = async () => Number(await divider.getAttribute("aria-valuenow"));
  await divider.scrollIntoViewIfNeeded();
  // The introductory sweep ends in the middle.
  await page.waitForTimeout(1300);

  await drag(divider, { x: 90 });
  const dragged = await position();
  assert(dragged > 65 && dragged < 80, `a finger moved it to ${dragged}`);

  const { x, y } = await middleOf(divider);
  await page.mouse.move(x, y);
  await page.mouse.down();
  await page.mouse.move(x - 180, y, { steps: 10 });
  await page.mouse.up();
  const moved = await position();
  assert(moved > 15 && moved < 35, `a mouse moved it to ${moved}`);

  await divider.press("ArrowRight");
  assert.equal(await position(), moved + 5);
});

journey("Fingers and the wheel zoom a picture, and a swipe turns the page", async ({ page }) => {
  const { region, press } = await openGallery(page);
  const frame = region("Zoom");
  const width = async () => (await frame.getByRole("img").boundingBox())!.width;
  const fitted = await width();
  await pinch(frame, 2.5);
  assert((await width()) > fitted * 1.5, "two fingers enlarge it");
  await pinch(frame, 0.2, 240);
  await page.waitForTimeout(800);
  assert(Math.abs((await width()) - fitted) < 1, "let go when smaller than the frame, it fills it again");
  const { x, y } = await middleOf(frame);
  await page.mouse.move(x, y);
  await page.mouse.wheel(0, -300);
  await page.waitForTimeout(100);
  assert((await width()) > fitted * 1.5, "the wheel enlarges it");

  await press("Viewer");
  const image = page.getByRole("group", { name: "Image" });
  await drag(image, { x: -250 });
  await page.getByText("2 / 2").waitFor();
  await drag(image, { y: 400 });
  await image.waitFor({ state: "detached" });
});

journey("Menus answer fingers and keys", async ({ page, picture }) => {
  const { region, press } = await openGallery(page);
  const menu = region("Menus");
  const item = (name: string) => page.getByRole("menuitem", { name, exact: true });

  await hold(menu.getByText("Hold me"));
  await item("Pin to Top").tap();
  await page.getByText("Pinned").waitFor();

  await press("Options");
  await picture("open");
  await page.keyboard.press("ArrowDown");
  await page.keyboard.press("Enter");
  await item("Picture").waitFor();
  await picture("submenu");
  await page.keyboard.press("Escape");
  await item("Share").waitFor();
  await page.keyboard.press("Escape");
  await item("Share").waitFor({ state: "detached" });
});

journey("A tooltip stands beside its anchor and leaves with the next press", async ({ page, picture }) => {
  const { press } = await openGallery(page);
  await press("Highlighted");
  const hint = page.getByText("Everything you saved is here");
  await hint.last().waitFor();
  await page.waitForTimeout(300);
  await picture("highlighted");
  // The anchor lies in the cut-out of the backdrop and stays a button.
  await press("Highlighted");
  await hint.waitFor({ state: "detached" });
});
