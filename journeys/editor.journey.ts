// The image editor, the transform tool and the enhance screen, which only the gallery opens.
import assert from "node:assert/strict";
import { readFile } from "node:fs/promises";
import type { Page } from "playwright-core";
import sharp from "sharp";
import { journey } from "./browser";
import { drag, middleOf, pinch, touch } from "./gestures";
import { chooseFile } from "./pictureFiles";
import {
  bodySentTo,
  button,
  chooseFromMenu,
  dismissAlert,
  enterBy,
  heading,
  openDoors,
  until,
} from "./steps";
import {
  assertPixels,
  canvasPicture,
  comparison,
  livingRoom,
  onScreen,
  roomPhoto,
  saveResult,
  skipToolHints,
  stroke,
  upright,
} from "./toolSteps";

/**
 * The untouched room photo, the baseline that saved pictures are compared with.
 */
const original = async () => (await roomPhoto("living-room")).buffer;

/**
 * A short stroke from left to right through the middle of the cushion, 0.02 to each side, so 0.04
 * long at one height. It needs a brush that is already active.
 */
const brushCushion = (page: Page) =>
  stroke(
    page,
    { ...livingRoom.cushion, x: livingRoom.cushion.x - 0.02 },
    { ...livingRoom.cushion, x: livingRoom.cushion.x + 0.02 },
  );

/** Does something, waits until the canvas shows only another picture, and gives that picture's address. */
async function nextPicture(page: Page, act: () => Promise<unknown>) {
  // Only web addresses and JPEG data count as the canvas's picture; an image with another kind of
  // source is passed over.
  const shown = canvasPicture(page).locator('img[src^="http"], img[src^="data:image/jpeg"]');
  // Several pictures may match at this moment, so the last one is taken as the one being replaced.
  // It has to be read before the action, or the new picture could be mistaken for the old.
  const before = await shown.last().getAttribute("src");
  await act();
  await shown.and(page.locator(`:not([src="${before}"])`)).waitFor();
  // Old and new may be on the canvas together for a while. Once the old one is gone a single match
  // is left, which the next line needs, as reading an attribute fails when several elements match.
  await canvasPicture(page).locator(`img[src="${before}"]`).waitFor({ state: "detached" });
  return (await shown.getAttribute("src"))!;
}

/**
 * The address is fetched inside the page, with the page's own access to it. The bytes cross over
 * to Node as a plain array of numbers, because results of evaluate are serialised, and become a
 * Buffer again there.
 */
const download = async (page: Page, address: string) =>
  Buffer.from(
    await page.evaluate(async (url) => [...new Uint8Array(await (await fetch(url)).arrayBuffer())], address),
  );

journey(
  "Two tools in the editor, undone, redone and saved to the project",
  async ({ page, picture, control }) => {
    await enterBy(page, "editor", "Image editor");
    await heading(page, "EDITOR").waitFor();
    await picture("opened");

    await button(page, "Clean Up").click();
    await page.getByText("Brush over what you want to remove").waitFor();
    await picture("clean up");
    // The address is kept, since undoing the flooring later has to lead back to exactly this
    // picture.
    const cleaned = await nextPicture(page, () => brushCushion(page));

    await button(page, "Flooring").click();
    await page.getByRole("textbox", { name: "Instructions" }).fill("dark green tiles");
    const floored = await nextPicture(page, () => button(page, "Generate").click());
    await picture("flooring");
    // The wait begins before the menu is opened and is awaited only when the file is read, so a
    // quick download is not missed.
    const saved = page.waitForEvent("download");
    await chooseFromMenu(page, "More options", "Save & Download", "Download Image");
    await assertPixels(await original(), await readFile(await (await saved).path()), {
      changed: [livingRoom.floor],
    });
    // Addresses are compared, not pixels: undo and redo must return to the pictures that were
    // already made and not produce new ones.
    assert.equal(await nextPicture(page, () => button(page, "Undo").click()), cleaned);
    assert.equal(await nextPicture(page, () => button(page, "Redo").click()), floored);

    // The fault is ordered just before the first attempt to save. That attempt must end in an
    // error and leave the edits in place for a second press.
    await control("faults", { path: "project/outputs", kind: "web-page" });
    await button(page, "Close editor").click();
    await heading(page, "Save Image").waitFor();
    await picture("question");
    // More than one button can match while the question is open, so the last in document order is
    // pressed.
    await button(page, "Save to Project").last().click();
    await page.getByText("An error occurred").waitFor();

    // This wait starts only after the failed attempt, so it is the body of the second one that is
    // examined.
    const sent = bodySentTo(page, "project/outputs");
    await button(page, "Save to Project").click();
    const { imageUri, source } = await sent;
    // After one undo and one redo the flooring picture is the current one again, and its address
    // is what must be sent.
    assert.deepEqual([imageUri, source], [floored, "tools"]);
    // The flooring was applied on top of the cleaned picture, so the saved image has to show both
    // changes while the ceiling stays as it was.
    await assertPixels(await original(), await download(page, imageUri), {
      changed: [livingRoom.cushion, livingRoom.floor],
      kept: [livingRoom.ceiling],
    });
    await heading(page, "FLOORING").waitFor({ state: "hidden" });
    await button(page, "Edit").waitFor();
    await picture("saved");
  },
);

journey(
  "The editor's other tools on a small phone",
  async ({ page, picture }) => {
    await enterBy(page, "editor", "Image editor");
    await button(page, "Color Finder").click();
    await page.getByText("Behr").first().waitFor();
    await picture("colours");

    await button(page, "Paint Interior").click();
    await heading(page, "Explore Colors").waitFor();
    await button(page, "Close").click();
    await page.getByRole("checkbox", { name: "Wall 1" }).waitFor();
    await picture("walls");

    await button(page, "Upscale").click();
    await button(page, "Apply").click();
    const divider = comparison(page);
    await divider.waitFor();
    await picture("upscaled");
    // This middle is measured before the zoom and serves twice: as the place where the first
    // finger lands, and as the starting point for the check of the drag further down.
    const { x, y } = await middleOf(divider);
    // Each entry is one finger with its start and end. The two begin 80 pixels apart and end 180
    // apart, which is a spread of 2.25 times, and the first of them lands on the divider itself.
    await touch(page, [
      [
        { x, y },
        { x: x - 40, y },
      ],
      [
        { x: x + 80, y },
        { x: x + 140, y },
      ],
    ]);
    await until(
      async () => (await divider.boundingBox())!.width > 50,
      "Two fingers zoom from the divider, too",
    );
    await drag(divider, { x: 60 });
    // The expected place is 60 pixels right of the middle from before the zoom. With x at 200 the
    // divider must end between 257 and 263, so neither the zoom nor the drag may leave it
    // elsewhere.
    await until(
      async () => Math.abs((await middleOf(divider)).x - x - 60) < 3,
      "The divider follows the finger",
    );
    // Undo has to take the comparison away together with the upscaled picture, and redo has to
    // bring it back.
    await button(page, "Undo").click();
    await comparison(page).waitFor({ state: "hidden" });
    await button(page, "Redo").click();
    await comparison(page).waitFor();

    await button(page, "Close editor").click();
    await button(page, "Go back without saving").click();
    await heading(page, "UPSCALE").waitFor({ state: "hidden" });
  },
  { screen: "small" },
);

journey(
  "A highlighted area is transformed after an instruction",
  async ({ page, picture, control }) => {
    await skipToolHints(page);
    await enterBy(page, "editor", "Transform an area");
    // The state is part of the search, so this waits until Next is disabled or enabled as asked,
    // and not merely until it is there.
    const next = (disabled: boolean) => page.getByRole("button", { name: "Next", disabled }).waitFor();
    await canvasPicture(page).waitFor();
    await next(true);
    await brushCushion(page);
    await next(false);
    // Taking back the only stroke leaves nothing highlighted, so Next must be disabled again, as
    // it was before the brush was used.
    await button(page, "Undo highlight").click();
    await next(true);
    await button(page, "Redo highlight").click();
    await button(page, "Next").click();
    await page.getByPlaceholder("Describe the transformation").fill("make it emerald green");
    await picture("described");

    await control("faults", { path: "tools/transform", kind: "web-page" });
    // The field still has the focus from being filled, so Enter sends the instruction.
    await page.keyboard.press("Enter");
    await dismissAlert(page, "Something went wrong");
    await button(page, "Next").click();
    // The instruction is not typed again: it must have outlived the failure. The placeholder still
    // finds the field, because it is an attribute that stays when there is text.
    await page.getByPlaceholder("Describe the transformation").press("Enter");
    await button(page, "More results").click();
    await button(page, "Result 6").waitFor();
    // A result other than the last is chosen, so using it depends on the selection being
    // respected.
    await button(page, "Result 4").click();
    await picture("results");
    await button(page, "Use this result").click();
    await page.getByText("Lets select a mode").waitFor();
    await assertPixels(await original(), await saveResult(page), {
      changed: [livingRoom.cushion],
      kept: [livingRoom.floor, livingRoom.ceiling],
    });
  },
  { screen: "small" },
);

journey("A prop is placed and blended into the picture", async ({ page, picture }) => {
  await skipToolHints(page);
  await enterBy(page, "editor", "Place a prop");
  await button(page, "Delete item").click();
  await button(page, "Seating").click();
  await picture("catalogue");
  // The wait for the model is set up before the item is pressed, and the journey goes on only when
  // the answer has come and the catalogue has closed.
  const model = page.waitForResponse(/armchair\.obj$/);
  await button(page, "Item 2").click();
  await model;
  await button(page, "Seating").waitFor({ state: "hidden" });
  await picture("chosen");

  const scene = page.getByRole("group", { name: "Placed item" });
  await drag(scene, { x: -60 });
  await button(page, "Tilt item").click();
  await pinch(scene, 0.7, 140);
  // Gives one finger's path, from a height of 0.4 to one of 0.7 and 0.35 to the right. The type is
  // borrowed from touch, so the pair of points is checked as that function expects it.
  const finger = async (x: number): Promise<Parameters<typeof touch>[1][number]> => [
    await onScreen(page, { x, y: 0.4 }),
    await onScreen(page, { x: x + 0.35, y: 0.7 }),
  ];
  // The fingers go from 0.3 and 0.5 to 0.65 and 0.85. They stay 0.2 apart, so this gesture moves
  // the item without scaling it.
  await touch(page, [await finger(0.3), await finger(0.5)]);
  await picture("moved");
  await button(page, "Flip item").click();
  await picture("flipped");

  await button(page, "Next").click();
  await button(page, "More results").click();
  await button(page, "Result 6").waitFor();
  await picture("results");
  await assertPixels(await original(), await saveResult(page), {
    changed: [{ x: 0.28, y: 0.7 }],
    kept: [{ x: 0.55, y: 0.4 }, livingRoom.floor, livingRoom.ceiling],
  });
});

journey("A photo is enhanced and saved to the device", async ({ page, picture, control }) => {
  // Opening and entering are separate here, so that the fault can be ordered before the screen
  // appears.
  const enter = await openDoors(page, "editor");
  await control("faults", { path: "image/upscale", status: 500, delayMs: 500 });
  await enter("Enhance a photo");
  await heading(page, "Enhance").waitFor();
  await picture("empty");
  await chooseFile(
    page,
    () => button(page, "Upload Image").click(),
    await upright(await roomPhoto("kitchen")),
  );
  await button(page, "Done").click();
  await button(page, "Enhance Image").waitFor();
  await picture("ready");
  await button(page, "Enhance Image").click();
  await dismissAlert(page, "Something went wrong, please try again later.");

  // The same photo is tried again without another upload, so the failed attempt must not have
  // cleared it.
  await button(page, "Enhance Image").click();
  await page.getByText("2400x3200px").waitFor();
  await picture("done");
  const saved = page.waitForEvent("download");
  await button(page, "Save Image").click();
  // The width is read from the downloaded file itself, which shows that the image was saved at the
  // announced size and not as a smaller preview.
  assert.equal((await sharp(await readFile(await (await saved).path())).metadata()).width, 2400);
  await page.getByText("Image Saved to Photos").waitFor();
});

journey(
  "Areas to renovate are highlighted and previewed",
  async ({ page, picture }) => {
    await enterBy(page, "editor", "Highlight viewer");
    await button(page, "Edit").click();
    await button(page, "Complete").click();
    await button(page, "Got it").click();
    // The hint has to be gone before the drag, as an element lying over the shading area could
    // catch the finger.
    await button(page, "Got it").waitFor({ state: "detached" });
    await drag(page.getByRole("group", { name: "Shading area" }), { x: 80 });
    await picture("drawn");
    await button(page, "Complete").click();
    const marked = page.getByRole("img", { name: "Marked areas" }).last();
    await marked.waitFor();
    await picture("previewed");
    await button(page, "Hide marked areas").click();
    await marked.waitFor({ state: "hidden" });
  },
  { screen: "small" },
);
