// From the home through each tool to its saved result.
import assert from "node:assert/strict";
import type { Page } from "playwright-core";
import sharp from "sharp";
import { journey } from "./browser";
import { drag, hold, middleOf, pinch, type Point } from "./gestures";
import { bodySentTo, button, dismissAlert, enterBy, heading, openApp } from "./steps";
import {
  assertPixels,
  canvasPicture,
  comparison,
  givePhoto,
  livingRoom,
  onScreen,
  openAppForTools,
  openTool,
  roomPhoto,
  saveResult,
  skipToolHints,
  stroke,
  upright,
} from "./toolSteps";

/**
 * Shares of the facade photo, each from 0 to 1. They are only numbers, so other pictures can use
 * them too: the lawn point also serves for the garden.
 */
const facade = { wall: { x: 0.79, y: 0.53 }, sky: { x: 0.1, y: 0.05 }, lawn: { x: 0.45, y: 0.95 } };

/**
 * The house colour tool can show a second "Save", for a tone, which that journey reaches with
 * last(). The first one saves the picture.
 */
const saveButton = (page: Page) => button(page, "Save").first();
const wall = (page: Page, number: number) => page.getByRole("checkbox", { name: `Wall ${number}` });
/**
 * A level stroke with the place in its middle, measured in shares of the picture. The lamp at x
 * 0.27 with a reach of 0.012 is stroked from 0.258 to 0.282, at any zoom, because onScreen() reads
 * the picture's box anew for each end.
 */
const across = (page: Page, { x, y }: Point, reach = 0.02) =>
  stroke(page, { x: x - reach, y }, { x: x + reach, y });

async function zoomIn(page: Page) {
  // Zooming shows as a wider box of the picture, so the width is measured afresh on each call. The
  // check asks for 1.2 times the old width, well below the pinch's 2.6.
  const widthNow = async () => (await canvasPicture(page).boundingBox())!.width;
  const before = await widthNow();
  await pinch(canvasPicture(page), 2.6);
  assert.ok((await widthNow()) > before * 1.2);
}

/** In the middle of a stroke a second finger comes down beside the picture, and both go on. */
async function breakOffStroke(page: Page, place: Point) {
  // Measured once, before the first touch. The fingers then follow fixed points of the screen,
  // even if the picture moves under them.
  const { x, y } = await onScreen(page, place);
  const session = await page.context().newCDPSession(page);
  // Here `across` is the list of x positions, one for each finger that is down, and its index is
  // the finger's id. The first number must therefore stay the first finger. A call without numbers
  // sends an empty list, which lifts both.
  const send = (type: "touchStart" | "touchMove" | "touchEnd", ...across: number[]) =>
    session.send("Input.dispatchTouchEvent", {
      type,
      touchPoints: across.map((at, id) => ({ id, x: at, y })),
    });
  await send("touchStart", x);
  for (const way of [10, 20, 30]) await send("touchMove", x - way);
  // The first finger is named again where it stopped, at x - 30, and the second lands at 350 on
  // the same height. Both then move 40 to the left, so the distance between them stays the same.
  await send("touchStart", x - 30, 350);
  for (const way of [10, 20, 30, 40]) await send("touchMove", x - 30 - way, 350 - way);
  await send("touchEnd");
}

/**
 * Waiting for the heading makes sure that the home is back, where startTool() looks for its row of
 * tiles.
 */
async function leaveTool(page: Page) {
  await button(page, "Back").click();
  await heading(page, "Legacy Tools").waitFor();
}

/**
 * A colour's label is its name, a comma and more, so the pattern ends at the comma: "Rich Poppy"
 * cannot match a longer name that begins the same. The name goes into the pattern unescaped, so it
 * must hold no special signs.
 */
async function chooseColor(page: Page, family: string, color: string) {
  await button(page, family).click();
  await button(page, new RegExp(`^${color},`)).click();
  await button(page, "Confirm").click();
}

journey("Clean up removes what a stroke covers", async ({ page, picture, control }) => {
  const { cushion, lamp, floor } = livingRoom;
  const photo = await roomPhoto("living-room");
  // Not openAppForTools(): this journey needs the first-run tip, which marking the hints as seen
  // would suppress.
  await openApp(page);
  await openTool(page, "Clean Up", photo);
  const tip = page.getByRole("alert");
  await tip.waitFor();
  await picture("first visit");
  // Without a removal there is nothing to save yet.
  assert.ok(await saveButton(page).isDisabled());

  // The delay keeps the request open long enough to see the progress bar and take the picture
  // before the error arrives. The fault has to be spent on this one request, as the next stroke
  // must succeed.
  await control("faults", { path: "remove-object/v2", status: 500, delayMs: 1500 });
  await across(page, lamp);
  await tip.waitFor({ state: "detached" });
  await page.getByRole("progressbar", { name: "Removing" }).waitFor();
  await picture("waiting");
  await dismissAlert(page, "Something went wrong");

  // Neither a tap nor a pinch is a stroke.
  await stroke(page, lamp, lamp);
  await zoomIn(page);
  await across(page, cushion, 0.012);
  await button(page, "Removal 1").waitFor();
  await picture("zoomed");
  // The lamp must be as it was: the failed stroke, the tap and the pinch all touched that picture
  // and may leave no trace.
  await assertPixels(photo.buffer, await saveResult(page), { changed: [cushion], kept: [lamp, floor] });

  await across(page, lamp, 0.012);
  await button(page, "Removal 2").waitFor();
  // The comparison is with the first photo again, not with the last result, so the cushion must
  // still be gone after the second removal.
  await assertPixels(photo.buffer, await saveResult(page), { changed: [cushion, lamp], kept: [floor] });
  const deletion = button(page, "Delete Removal 2");
  await hold(button(page, "Removal 2"), deletion);
  await picture("deleting");
  // It shakes, and would never stand still for the click.
  await deletion.click({ force: true });

  // From the original, a new removal takes the place of all others.
  await button(page, "Undo").click();
  // A disabled "Save" tells that Undo has led back to the original, which the next step starts
  // from.
  assert.ok(await saveButton(page).isDisabled());
  // An earlier "Removal 1" may still be listed, so its button would not tell when the new removal
  // is done. The answer does, and listening has to begin before the stroke that causes it.
  const answered = page.waitForResponse(/remove-object/);
  await across(page, lamp, 0.012);
  await answered;
  // A cushion that is back proves that the new removal was made from the original and not on top
  // of the first one.
  await assertPixels(photo.buffer, await saveResult(page), { changed: [lamp], kept: [cushion] });
  assert.equal(await button(page, /^Removal/).count(), 1);
});

journey("Walls are painted and unpainted by a tap", async ({ page, picture, control }) => {
  const { backWall, floor, ceiling } = livingRoom;
  const photo = await roomPhoto("living-room");
  await openAppForTools(page);
  await heading(page, "Legacy Tools").waitFor();
  // Finding the walls asks the same path as painting them later, so the fault has to be in place
  // before the tool opens. It answers with a web page, and the delay leaves time for the picture
  // of the waiting.
  await control("faults", { path: "walls/paint", kind: "web-page", delayMs: 1200 });
  await openTool(page, "Paint Interior", photo);
  await picture("detecting");
  await button(page, "Try again").waitFor();
  await picture("not detected");
  await button(page, "Try again").click();

  await heading(page, "Explore Colors").waitFor();
  assert.ok(await button(page, "Confirm").isDisabled());
  await picture("explorer");
  const search = page.getByRole("textbox");
  // At one of these paces a letter takes rows away while they are still being measured.
  for (const delay of [20, 30, 45, 70, 100, 150, 220]) {
    await search.pressSequentially("Oak", { delay });
    await search.fill("");
  }
  await search.fill("harbour");
  await button(page, "Behr").click();
  await picture("search");
  // count() does not wait but takes the rows as they are at that moment. The capital and the comma
  // match names that end in "Harbour", not the typed text.
  assert.equal(await button(page, /Harbour, /).count(), 8);
  await button(page, "Clear search").click();
  await page.getByRole("textbox").blur();
  await chooseColor(page, "Blues", "Rich Harbour");
  // Choosing a colour paints nothing by itself; it takes a tap on a wall.
  assert.ok(await saveButton(page).isDisabled());

  // Listening starts before the tap, or the request could be gone already.
  const sent = bodySentTo(page, "walls/paint");
  await wall(page, 1).click();
  // The list begins with blue and ends with red. A blue of red 40, green 80 and blue 120 has to
  // arrive as [120, 80, 40]; in the opposite order the check would fail.
  const [blue, , red] = (await sent).rgbColor;
  assert.ok(blue > red);
  // The state is part of the locator, so this waits until the wall is checked. isChecked() would
  // read whatever state it finds at once.
  await wall(page, 1).and(page.locator("[aria-checked=true]")).waitFor();
  await picture("painted");
  await assertPixels(photo.buffer, await saveResult(page), { changed: [backWall], kept: [floor, ceiling] });

  await wall(page, 1).click();
  await wall(page, 1).and(page.locator("[aria-checked=false]")).waitFor();
  await assertPixels(photo.buffer, await saveResult(page), { kept: [backWall] });
  await button(page, "Undo").click();
  // Undo took back the unpainting, so the wall is painted again.
  assert.ok(await wall(page, 1).isChecked());

  // What is being painted is the newest.
  await control("faults", { path: "walls/paint", delayMs: 5000 });
  await wall(page, 2).click();
  // Undo must come while the request is still open. Pressed before the wall is busy, it would take
  // back an earlier step.
  await wall(page, 2).and(page.locator("[aria-busy=true]")).waitFor();
  await button(page, "Undo").click();
  await wall(page, 2).and(page.locator("[aria-busy=false]")).waitFor();
  assert.ok(await wall(page, 1).isChecked());
});

journey("A house is painted by a tone and by taps", async ({ page, picture, control }) => {
  const { sky, lawn } = facade;
  const photo = await roomPhoto("facade");
  await openAppForTools(page);
  await openTool(page, "House Color", photo);
  await picture("tones");
  await button(page, "Create +").click();
  await drag(page.getByLabel("Base color"), { x: 20, y: -20 });
  await picture("own tone");
  // The tone's own "Save" comes after the one for the picture, hence the last.
  await button(page, "Save").last().click();
  await heading(page, "My Color Tones").waitFor();
  await button(page, "My Palette 1").waitFor();
  await button(page, "Visualize with AI").click();
  await comparison(page).waitFor();
  await assertPixels(photo.buffer, await saveResult(page), { changed: [facade.wall], kept: [sky, lawn] });
  await picture("visualized");

  await button(page, "Custom").click();
  await button(page, "Switch").click();
  // A stroke that ends where it began is a tap. No colour has been chosen since the switch to
  // painting by hand, so it brings an alert instead of paint.
  await stroke(page, facade.wall, facade.wall);
  await dismissAlert(page, "Please select a color before painting");
  await button(page, "Change Palette").click();
  await chooseColor(page, "Reds", "Rich Poppy");
  await stroke(page, facade.wall, facade.wall);
  await button(page, "Undo").waitFor();
  await picture("filled");
  await control("faults", { path: "/paint", delayMs: 5000 });
  // The second tap's request is held for five seconds, and Undo is pressed once it has left. That
  // takes back the pending tap, and the wall must still differ from the photo in the saved file.
  const asked = page.waitForRequest(/\/paint/);
  await stroke(page, facade.wall, facade.wall);
  await asked;
  await button(page, "Undo").click();
  await assertPixels(photo.buffer, await saveResult(page), { changed: [facade.wall], kept: [sky, lawn] });

  await button(page, "Brush").click();
  await button(page, "Continue").click();
  await stroke(page, { x: 0.35, y: 0.8 }, { x: 0.85, y: 0.75 }, 1600);
  await picture("brush");
  await button(page, "AI").click();
  await button(page, "Custom").click();
  await page.getByLabel("Painting area").waitFor();
  // Going through "AI" and back to "Custom" must end at painting by taps, with no brush area left
  // over.
  assert.equal(await page.getByLabel("Brush area").count(), 0);
});

journey(
  "On a small phone an upright photo changes under the finger",
  async ({ page, picture }) => {
    await openAppForTools(page);
    const house = await upright(await roomPhoto("facade"));
    await openTool(page, "House Color", house);
    await picture("tones");
    await button(page, "Custom").click();
    // The hint lies on the house, and leaves the finger to it.
    const { x, y } = await middleOf(page.getByRole("alert"));
    await page.touchscreen.tap(x, y);
    // The same alert as for a tap on the house, which proves that the tap went through the hint.
    await dismissAlert(page, "Please select a color before painting");
    await button(page, "Change Palette").click();
    await picture("explorer");
    await chooseColor(page, "Reds", "Rich Poppy");
    const door = { x: 0.612, y: 0.66 };
    await zoomIn(page);
    await stroke(page, door, door);
    await button(page, "Undo").waitFor();
    await picture("filled");
    await assertPixels(house.buffer, await saveResult(page), {
      changed: [door],
      kept: [facade.sky, facade.lawn],
    });
    await leaveTool(page);

    const room = await upright(await roomPhoto("living-room"));
    // The cushion of the wide photo, moved by the cut. A 4:3 photo cut to 3:4 keeps the middle
    // 0.5625 of its width, so x becomes (0.437 - 0.5) / 0.5625 + 0.5 = 0.388, while y stays.
    const cushion = { x: 0.388, y: 0.553 };
    await openTool(page, "Clean Up", room);
    await breakOffStroke(page, livingRoom.backWall);
    await across(page, cushion);
    await button(page, "Removal 1").waitFor();
    await picture("removed");
    await assertPixels(room.buffer, await saveResult(page), { changed: [cushion], kept: [livingRoom.floor] });
    // Had the broken-off stroke counted, there would be two removals by now.
    assert.equal(await button(page, /^Removal/).count(), 1);
  },
  { screen: "small" },
);

/**
 * For each tool, one place that its style must change and one that it must leave alone. The places
 * are shares, so those named after one room also serve in another room's photo.
 */
const styleTools = [
  {
    tool: "Flooring",
    room: "living-room",
    style: "White Marble",
    changed: livingRoom.floor,
    kept: livingRoom.ceiling,
  },
  {
    tool: "Walls & Decor",
    room: "living-room",
    style: "Exposed Brick",
    changed: livingRoom.backWall,
    kept: livingRoom.floor,
  },
  {
    tool: "Landscaping",
    room: "garden",
    style: "Gravel Garden",
    changed: facade.lawn,
    kept: { x: 0.5, y: 0.05 },
  },
  {
    tool: "Kitchen Cabinets",
    room: "kitchen",
    style: "Smoky Charcoal",
    changed: { x: 0.22, y: 0.27 },
    kept: livingRoom.floor,
  },
];

journey("Each style tool changes its part of the picture", async ({ page, picture }) => {
  await skipToolHints(page);
  // This entry opens the app itself, so the hints are marked before it. It leads straight to the
  // choice of a photo, without the tile and the intro that openTool() passes.
  await enterBy(page, "panel", "Sky Palette");
  const house = await roomPhoto("facade");
  await givePhoto(page, house);
  await button(page, "Starry Night").click();
  await button(page, "Generate").click();
  await comparison(page).waitFor();
  await assertPixels(house.buffer, await saveResult(page), { changed: [facade.sky] });
  await leaveTool(page);

  for (const { tool, room, style, changed, kept } of styleTools) {
    const photo = await roomPhoto(room);
    await openTool(page, tool, photo);
    await button(page, style).click();
    // The tools name this button differently; the anchors keep longer labels out.
    await button(page, /^(Generate|Visualize with AI)$/).click();
    await comparison(page).waitFor();
    await assertPixels(photo.buffer, await saveResult(page), {
      changed: [changed],
      kept: [kept],
    });
    await picture(tool);
    await leaveTool(page);
  }
});

journey(
  "A closed request leaves nothing behind, and a failed one keeps the picture",
  async ({ page, picture, control }) => {
    await openAppForTools(page);
    await openTool(page, "Flooring", await roomPhoto("living-room"));
    assert.ok(await button(page, "Generate").isDisabled());
    await page.getByRole("textbox").fill("Dark walnut boards");
    await picture("instruction");
    await control("faults", { path: "tools/general", status: 503 });
    // The typed instruction outlives the failure: the next "Generate" is pressed without filling
    // it in again.
    await button(page, "Generate").click();
    await dismissAlert(page, "Something went wrong");

    await control("faults", { path: "tools/general", delayMs: 20_000 });
    const sent = page.waitForRequest(/tools\/general/);
    await button(page, "Generate").click();
    await sent;
    await picture("working");
    // Closing has to cut off the request itself, which the browser reports as a failed one. The 20
    // seconds of delay keep it open until then.
    const aborted = page.waitForEvent("requestfailed", (request) => request.url().endsWith("tools/general"));
    await button(page, "Close").click();
    await aborted;
    await leaveTool(page);

    const kitchen = await roomPhoto("kitchen");
    await openTool(page, "Flooring", kitchen);
    // Saving at once gives the untouched photo. A result of the closed request that still came
    // through would show here.
    await assertPixels(kitchen.buffer, await saveResult(page), {
      kept: [livingRoom.floor, livingRoom.backWall],
    });

    await control("faults", { path: "tools/general", status: 422 });
    await button(page, "Light Oak").click();
    await button(page, "Generate").click();
    await dismissAlert(page, "Areas to Change Not Detected");
    // After this alert the tool asks for another photo, so givePhoto() goes on without starting
    // the tool again.
    await givePhoto(page, await roomPhoto("bedroom"));
    await heading(page, "Flooring").waitFor();
  },
);

journey("The upscalers give more pixels and name them", async ({ page, picture }) => {
  const photo = await roomPhoto("living-room");
  // Reads the width from the saved file, so the size shown on the screen is checked against real
  // pixels.
  const savedWidth = async () => (await sharp(await saveResult(page)).metadata()).width;
  await enterBy(page, "panel", "Enhance");
  await givePhoto(page, photo);
  await picture("enhance");
  await button(page, "Enhance Image").click();
  await page.getByText("4096x3072px").waitFor();
  assert.ok(await button(page, "Enhance Image").isDisabled());
  assert.equal(await savedWidth(), 4096);
  await leaveTool(page);

  await openTool(page, "Upscale", photo);
  const creativity = page.getByRole("slider", { name: "Creativity" });
  await drag(creativity, { x: 400 });
  assert.equal(await creativity.getAttribute("aria-valuenow"), "10");
  await button(page, "Apply").click();
  await page.getByText("2048x1536px").waitFor();
  assert.equal(await savedWidth(), 2048);
  await button(page, "Try Again").waitFor();
  await picture("upscaled");
});

journey("The colour finder names a colour for each maker", async ({ page, picture, control }) => {
  await page.context().grantPermissions(["clipboard-read", "clipboard-write"]);
  await openAppForTools(page);
  await openTool(page, "Color Finder", await roomPhoto("facade"));
  const behr = button(page, /^Copy Behr/);
  await behr.click();
  await page.getByText("Copied to clipboard").click();
  // The clipboard holds what follows the maker in the label: for "Copy Behr Rich Poppy" it would
  // be "Rich Poppy".
  assert.equal(
    `Copy Behr ${await page.evaluate(() => navigator.clipboard.readText())}`,
    await behr.getAttribute("aria-label"),
  );
  await picture("found");

  // An answer that succeeds but is empty has to count as an error too.
  await control("faults", { path: "getBrandColors", status: 200, body: {} });
  await button(page, "Place of color 2").click();
  await dismissAlert(page, "Something went wrong. Please try again.");
  await button(page, "Try again").click();
  // Unlike the pattern above, this one asks for text after the maker, so a button without a colour
  // name does not pass.
  await button(page, /^Copy Behr .+/).waitFor();
  await saveResult(page);
});

journey("A tool on a project's picture is applied", async ({ page, picture }) => {
  await enterBy(page, "panel", "Flooring, to apply or cancel");
  assert.ok(await button(page, "Apply tool").isDisabled());
  await button(page, "White Marble").click();
  await button(page, "Generate").click();
  await comparison(page).waitFor();
  await picture("result");
  await button(page, "Apply tool").click();
  await canvasPicture(page).waitFor();
  const before = (await roomPhoto("living-room")).buffer;
  // The project's picture is the example living room, so the library's photo serves as the state
  // before the tool.
  await assertPixels(before, await saveResult(page), { changed: [livingRoom.floor] });
});
