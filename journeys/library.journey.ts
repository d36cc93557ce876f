// Choosing a style or a material in the library, and adding one's own.
import assert from "node:assert/strict";
import type { Page } from "playwright-core";
import { readFile } from "node:fs/promises";
import { libraryPath } from "../backend/pictures/libraryFiles";
import { journey } from "./browser";
import { drag, hold, middleOf } from "./gestures";
import { chooseFile } from "./pictureFiles";
import { button, chooseFromMenu, expectPictures, holdBack, openLink, openProject, refuseAll } from "./steps";

const sheet = (page: Page) => page.getByRole("dialog", { name: "Revevoraror Odidira" });
/**
 * Looks inside the sheet only, so tabs elsewhere in the app are not found.
 */
const tab = (page: Page, name: string) => sheet(page).getByRole("tab", { name });
/**
 * The sheet has to be gone from the document, not just out of sight.
 */
const expectClosed = (page: Page) => sheet(page).waitFor({ state: "detached" });

/**
 * Returns once a style is listed, not as soon as the sheet is there, so callers can choose at
 * once.
 */
async function openLibrary(page: Page) {
  await button(page, "Revevoraror Odidira").click();
  await button(page, "Japandi").first().waitFor();
}

/**
 * Needs a choice to have been made: without one the button is disabled and bears another name.
 */
async function confirm(page: Page) {
  await button(page, "Confirm selection").click();
  await expectClosed(page);
}

/**
 * The file is called tiles.jpg on purpose of the test below: the suggested name "Terracotta Tile"
 * cannot have come from the file's name. The same step serves for styles and materials, depending
 * on the tab that is open.
 */
async function uploadTiles(page: Page) {
  const buffer = await readFile(libraryPath("swatches/terracotta-tile.jpg"));
  const file = { name: "tiles.jpg", mimeType: "image/jpeg", buffer };
  await chooseFile(page, () => button(page, "Upload").click(), file);
}

journey("A style is found in the library, and a material takes its place", async (walk) => {
  const { page, picture } = walk;
  await openProject(walk);
  await openLibrary(page);
  assert.ok(await button(page, "Confirm selection, no item selected").isDisabled());
  await expectPictures(page);
  await picture("styles");

  await button(page, "Filters").click();
  await page.getByRole("checkbox", { name: "Trending" }).click();
  await picture("filters");
  await button(page, "Apply (1)").click();
  await button(page, "Filters, 1 filter applied").waitFor();
  // Waiting for a style to disappear makes sure that the list has been narrowed before the next
  // step acts on it.
  await button(page, "Industrial").waitFor({ state: "detached" });
  // The search works on top of the filter. "japan" keeps Japandi and drops Bohemian.
  await page.getByRole("textbox", { name: "Search styles..." }).pressSequentially("japan");
  await button(page, "Bohemian").waitFor({ state: "detached" });
  await button(page, "Japandi").click();
  await picture("found");
  await confirm(page);

  await chooseFromMenu(page, "Selected style: Japandi", "Revevoraror Odidira");
  await button(page, "Japandi, selected").waitFor();
  // Asks for an element that is both the sheet and the one in focus: on reopening, the focus
  // belongs to the sheet itself and not to its search field.
  await sheet(page).and(page.locator(":focus")).waitFor();
  // The search text outlives the closing of the sheet, as the choice does.
  assert.equal(await page.getByRole("textbox", { name: "Search styles..." }).inputValue(), "japan");
  await tab(page, "Materials").click();
  await button(page, "Natural Oak").waitFor();
  await picture("materials");
  await page.getByRole("radio", { name: "Marble" }).click();
  await button(page, "Natural Oak").waitFor({ state: "detached" });
  // Holding a tile shows its details. The choice is made by the separate click that follows.
  await hold(button(page, "Green Marble"), page.getByText("Catalog: Marble"));
  await picture("held");
  await button(page, "Green Marble").click();
  await confirm(page);
  await button(page, "Selected material: Green Marble").waitFor();
});

journey("The library points at its materials once, and leaves without a choice", async (walk) => {
  const { page, picture } = walk;
  await openProject(walk);
  // The mark is removed after the project is open and before the library is, so that the hint
  // shows when the library opens.
  await page.evaluate(() => localStorage.removeItem("workspace_inspo_material_tab_tooltip_shown"));
  await openLibrary(page);
  const dismissHint = button(page, "Dismiss materials tab tooltip");
  await dismissHint.waitFor();
  await picture("hint");
  await dismissHint.click();

  await button(page, "Japandi").click();
  // Raising the sheet by a tile chooses nothing.
  await button(page, "Bohemian").hover();
  // The pointer already rests on the tile from the hover, and the button goes down there. The 170
  // pixels upwards are made in 12 moves of about 14 each, so the page sees a drag and not one
  // jump. If the release counted as a click, Bohemian would replace Japandi and the check after
  // reopening would fail.
  const { x, y } = await middleOf(button(page, "Bohemian"));
  await page.mouse.down();
  await page.mouse.move(x, y - 170, { steps: 12 });
  await page.mouse.up();
  await button(page, "Filters").click();
  await page.getByRole("checkbox", { name: "Other" }).click();
  // Escape leaves the filters without applying the tick, and has to close that dialog alone: the
  // library beneath is still needed for the drag.
  await page.keyboard.press("Escape");
  await page.getByRole("dialog", { name: "Filters" }).waitFor({ state: "detached" });
  await button(page, "Filters").waitFor();
  await drag(sheet(page).getByRole("heading"), { y: 700 });
  await expectClosed(page);

  // Pulled down, it keeps what was chosen; cancelled, it does not.
  await button(page, "Revevoraror Odidira").click();
  await button(page, "Japandi, selected").waitFor();
  await button(page, "Cancel").click();
  await expectClosed(page);
  await openLibrary(page);
  // The hint was dismissed once and has to stay so. Local storage keeps strings, hence "true" in
  // quotes.
  assert.equal(await page.evaluate(() => localStorage.workspace_inspo_material_tab_tooltip_shown), "true");
});

journey("What the library could not load is not taken for none", async (walk) => {
  const { page, picture } = walk;
  // Matches the requests for the styles and for the user's own uploads. The word boundary lets
  // "/styles?page=1" match but not "/stylesheet". The same pattern lifts the refusal later.
  const missing = /\/(styles|uploads\/me)\b/;
  await refuseAll(page, missing);
  await openProject(walk);
  // Opened offline, the dialog cannot even show its content. Back online it goes on without
  // another press, and then meets the refused styles, so two different messages appear in turn.
  await page.context().setOffline(true);
  await button(page, "Revevoraror Odidira").click();
  await page.getByRole("dialog").getByText("This page could not be loaded").waitFor();
  await page.context().setOffline(false);
  await page.getByText("The styles could not be loaded").waitFor();
  await picture("styles missing");
  await tab(page, "Materials").click();
  await page.getByText("Your materials could not be loaded").waitFor();
  await picture("materials missing");

  // The refusal has to be lifted before the button is pressed, or the new attempt would fail like
  // the first.
  await page.unroute(missing);
  await button(page, "Try again").click();
  await page.getByText("could not be loaded").waitFor({ state: "detached" });
  await tab(page, "Styles").click();
  // The app has asked for these by itself, and may have given up by now. It begins anew when the network comes back.
  for (const isAway of [true, false]) await page.context().setOffline(isAway);
  await button(page, "Japandi").first().waitFor();
});

journey("Own pictures become a style and a material", async (walk) => {
  const { page, picture, control } = walk;
  await openProject(walk);
  await openLibrary(page);
  await uploadTiles(page);
  // A style of one's own needs no confirmation: the upload chooses it and closes the sheet.
  await expectClosed(page);
  await chooseFromMenu(page, "Selected style: My Style 1", "Revevoraror Odidira");
  await button(page, "My Style 1, selected").waitFor();

  await tab(page, "Materials").click();
  // Stops at the details with nothing saved, so each caller decides on the name and on when to
  // save. The heading is awaited first because the styles have an Upload button as well.
  const addMaterial = async () => {
    await page.getByText("MY MATERIALS").waitFor();
    await uploadTiles(page);
    await button(page, "Done").click();
    await page.getByText("Material Details").waitFor();
  };
  await control("faults", { path: "library/upload", status: 500 });
  await addMaterial();
  await button(page, "Save material").click();
  await page.getByText("Upload failed. Try again.").waitFor();

  // After the failed save the way starts again from the picture. The fault is not lifted here, so
  // it is expected to have struck once.
  await addMaterial();
  await button(page, "Apply Olvo suggestion").click();
  const name = page.getByRole("textbox", { name: "Material name input" });
  assert.equal(await name.inputValue(), "Terracotta Tile");
  await name.fill("Hallway Floor");
  await picture("details");
  await button(page, "Save material").click();
  await expectClosed(page);
  await chooseFromMenu(page, "Selected material: Hallway Floor", "Revevoraror Odidira");
  await button(page, "Hallway Floor, selected").waitFor();

  // One that arrives later leaves what was ticked meanwhile.
  const letThrough = await holdBack(page, "**/library/upload");
  await addMaterial();
  await page.getByRole("textbox", { name: "Material name input" }).fill("Bath Floor");
  await button(page, "Save material").click();
  // Saving leads back to the list while the upload is still held, which leaves time for another
  // choice.
  await button(page, "Natural Oak").click();
  letThrough();
  await button(page, "Bath Floor").waitFor();
  // This needs the library to be still open. The save before this one closed it, as nothing had
  // been chosen in the meantime.
  await button(page, "Hallway Floor").click();
  await confirm(page);

  await chooseFromMenu(page, "Selected material: Hallway Floor", "Revevoraror Odidira");
  await page.getByRole("radio", { name: "Tile" }).click();
  await button(page, "Hallway Floor, selected").waitFor();
  await picture("mine");

  // Nor does one choose itself for whoever has closed the library, and may be back.
  const letLate = await holdBack(page, "**/library/upload");
  await addMaterial();
  await page.getByRole("textbox", { name: "Material name input" }).fill("Porch Floor");
  await button(page, "Save material").click();
  await button(page, "Cancel").click();
  await expectClosed(page);
  // The library is open again when the held upload ends. The new material may join the list, but
  // Hallway Floor has to stay the selected one.
  await chooseFromMenu(page, "Selected material: Hallway Floor", "Revevoraror Odidira");
  letLate();
  await page.getByText("Material uploaded").waitFor();
  await button(page, "Porch Floor").waitFor();
  await button(page, "Hallway Floor, selected").waitFor();

  // Where nothing was entered, a link asks nothing.
  await addMaterial();
  // The details are open here, but no name was typed, so there is nothing to lose and the link
  // goes through at once.
  await openLink(page, "plinthora://projects");
  await page.getByRole("tab", { name: "Projects", exact: true, selected: true }).waitFor();
});
