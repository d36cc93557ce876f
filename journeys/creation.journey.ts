// What stands between a tool or mode and its project: the intros, the choice of a mode, the sketch and shade form.
import assert from "node:assert/strict";
import type { Page } from "playwright-core";
import sharp from "sharp";
import { journey } from "./browser";
import { draw } from "./gestures";
import { chooseFile, photo } from "./pictureFiles";
import { button, dismissAlert, enterBy, expectShown, heading, holdBack, openApp, openDoors } from "./steps";

/**
 * The caller passes the press that opens the file chooser, so the same steps serve any button that
 * asks for a picture. Done accepts the picture before the journey goes on.
 */
async function givePhoto(page: Page, ask: () => Promise<void>) {
  await chooseFile(page, ask, await photo());
  await button(page, "Done").click();
}

/**
 * The doors are opened beforehand, because entering by the shortcut is itself what asks for the
 * photo and so has to happen inside givePhoto.
 */
async function takeShortcut(page: Page) {
  const enter = await openDoors(page, "creation");
  await givePhoto(page, () => enter("Camera shortcut"));
}

/** The fields of the project that the step uploads. A browser shows a form with a file only to the page itself. */
async function uploadBy(page: Page, step: () => Promise<void>) {
  // The page's own send is wrapped before the step runs, as an upload already under way would be
  // missed. The wrapper lives in the loaded page, so a full reload would remove it.
  await page.evaluate(() => {
    const { send } = XMLHttpRequest.prototype;
    XMLHttpRequest.prototype.send = function (body) {
      // Other requests pass unrecorded. A later form replaces an earlier one, and a field that
      // occurs twice keeps its last value.
      if (body instanceof FormData) Object.assign(window, { upload: Object.fromEntries(body) });
      // Hands the body on unchanged, so the upload really takes place and the journey can wait for
      // its result.
      send.call(this, body);
    };
  });
  await step();
  return (await (await page.waitForFunction("window.upload")).jsonValue()) as Record<string, string>;
}

/** Whether a picture is white at each of the points, given in shares. */
async function whiteAt(base64: string | undefined, ...points: [number, number][]) {
  const picture = sharp(Buffer.from(base64 ?? "", "base64")).greyscale();
  const { data, info } = await picture.raw().toBuffer({ resolveWithObject: true });
  // The greyscale data has one byte per pixel, row after row. In a picture of 100 by 50 the point
  // [0.5, 0.2] is at 10 × 100 + 50 = 1050. Shares must stay below 1, or the index runs past the
  // row or the picture.
  return points.map(
    ([x, y]) => data[Math.floor(y * info.height) * info.width + Math.floor(x * info.width)]! > 127,
  );
}

journey("A tool's intro leads to the chooser, and back past it", async ({ page, picture }) => {
  await openApp(page);
  await button(page, "Paint Interior tool").click();
  await heading(page, "Paint Interior").waitFor();
  await picture("intro");
  await button(page, "Start").click();
  await button(page, "Picture 7").waitFor();
  await picture("example rooms");
  await page.getByRole("tab", { name: "Edited Photos" }).click();
  await page.getByText("No images found.").waitFor();
  await picture("no edited photos");
  // Closing the chooser leads straight to the list of tools, without stopping at the intro again.
  await button(page, "Close").click();
  await button(page, "Paint Interior tool").waitFor();

  await enterBy(page, "creation", "Visual search");
  await page.getByText("Visual Product Search").waitFor();
  await picture("visual search");
  await button(page, "Try Now!").click();
  await heading(page, "Choose Image").waitFor();
});

journey("The camera shortcut asks for a mode and renders in it", async ({ page, picture }) => {
  await takeShortcut(page);
  assert.ok(await button(page, "Create, Soon").isDisabled());
  await picture("modes");
  // Choosing the mode is what starts the upload, so the press is the step to be watched.
  const upload = await uploadBy(page, () => button(page, "Stage").click());
  assert.equal(upload.renovationType, "virtualStaging");
  await expectShown(page, "Edit 1");
});

journey("A failed upload leaves the modes behind", async ({ page, control }) => {
  await takeShortcut(page);
  await control("faults", { path: "v2/collection", status: 500 });
  await button(page, "Interior & Exterior").click();
  // Once the error is acknowledged, the tools must be showing again rather than the choice of
  // modes.
  await button(page, "Ok").click();
  await button(page, "Paint Interior tool").waitFor();
});

journey("A drawing becomes a project", async ({ page, picture }) => {
  await enterBy(page, "creation", "Sketch form");
  await dismissAlert(page, "Sketch Mode");
  await button(page, "Start").click();
  await button(page, "Continue").click();
  await dismissAlert(page, "Please draw a sketch before proceeding");

  // Each stroke runs from one point to another, in shares of the area: a top, a left and a bottom
  // line, then an upright in the middle. Undo removes the upright, and the eraser then crosses the
  // top line at [0.5, 0.2].
  await draw(
    page,
    "Sketch area",
    [0.2, 0.2, 0.8, 0.2],
    [0.2, 0.2, 0.2, 0.7],
    [0.2, 0.7, 0.8, 0.7],
    [0.5, 0.3, 0.5, 0.6],
  );
  await button(page, "Undo").click();
  await button(page, "Eraser").click();
  await draw(page, "Sketch area", [0.5, 0.1, 0.5, 0.25]);
  const description = page.getByRole("textbox", { name: "Describe your sketch" });
  // The text is not empty, yet it must be turned down as no real description.
  await description.fill(" rooms ");
  await button(page, "Continue").click();
  await dismissAlert(page, "Please describe your sketch before proceeding");
  await button(page, "Ask Divezoz").click();
  // Waits until the field itself holds the suggested sentence, because Continue would be refused
  // without a description.
  await description.and(page.getByText(/^A .+ view\.$/)).waitFor();
  await picture("drawn");

  const upload = await uploadBy(page, () => button(page, "Continue").click());
  assert.equal(upload.sketchType, "only_draw");
  // A line, the gap that the eraser left, the stroke that was taken back.
  const isPaper = await whiteAt(upload.drawnSketchBase64, [0.3, 0.2], [0.5, 0.2], [0.5, 0.45]);
  assert.deepEqual(isPaper, [false, true, true]);
  await expectShown(page, "Edit 1");
  await picture("canvas");
});

journey("A photo's lines go with the photo", async ({ page, picture, control }) => {
  await takeShortcut(page);
  // The delay keeps the scanning message up long enough to be seen and pictured.
  await control("faults", { path: "image/mlsd", delayMs: 1500 });
  await button(page, "Sketch").click();
  await page.getByText("Hold on, we're analyzing your image to detect the sketch").waitFor();
  await picture("scanning");
  await page.getByRole("textbox", { name: "Describe your sketch" }).fill("A living room");
  await draw(page, "Sketch area", [0.3, 0.15, 0.7, 0.15]);
  await picture("lines");
  // Clears the stroke just drawn. The description stays, and the uploads further down depend on
  // it.
  await button(page, "Clear").click();

  // The new photo's lines cannot be detected, and those of the old photo must not stand in for
  // them. That is why Continue reports that there is no sketch.
  await control("faults", { path: "image/mlsd", status: 500 });
  await givePhoto(page, () => button(page, "Choose a photo").click());
  await dismissAlert(page, "Sorry, something went wrong. Please try again later");
  await button(page, "Continue").click();
  await dismissAlert(page, "Please draw a sketch before proceeding");

  // Holds the detection until detect() is called, so the message is certain to be seen before the
  // lines arrive.
  const detect = await holdBack(page, "**/image/mlsd");
  await givePhoto(page, () => button(page, "Choose a photo").click());
  await page.getByText("Hold on").waitFor();
  detect();
  const upload = await uploadBy(page, () => button(page, "Continue").click());
  assert.equal(upload.sketchType, "combined");
  // The photo and its detected lines are sent, but no drawing, since the only stroke was cleared
  // earlier.
  assert.ok(upload.detectedSketchBase64 && upload.image && !upload.drawnSketchBase64);
});

journey("A shaded photo is renovated in a suggested style", async ({ page, picture, control }) => {
  await enterBy(page, "creation", "Photo step");
  await page.getByText("Mode: Renovate").waitFor();
  await picture("photo step");
  await givePhoto(page, () => button(page, "Select from photos").click());
  await button(page, "Continue").click();
  await dismissAlert(page, "Please select a space type before proceeding");
  await picture("form");
  await button(page, "Select Room").click();
  await picture("spaces");
  await page.getByRole("radio", { name: "Living Room" }).click();

  await button(page, "Shade").click();
  await heading(page, "Shading Tool").waitFor();
  await picture("shading intro");
  await button(page, "Got it").click();
  await button(page, "Complete").click();
  await dismissAlert(page, "Please shade the image before proceeding");
  await draw(page, "Shading area", [0.3, 0.65, 0.7, 0.65]);
  await button(page, "Complete").click();
  // A second shading goes on from the first.
  await button(page, "Update").click();
  // Clear is enabled only when there is something to clear, so this waits for the first shading to
  // be back before the second is drawn.
  await button(page, "Clear").and(page.locator(":enabled")).waitFor();
  await draw(page, "Shading area", [0.1, 0.2, 0.1, 0.5]);
  await picture("shading");
  await button(page, "Complete").click();

  await button(page, "Continue").click();
  // The first request for styles fails, which must offer another try. That try succeeds without
  // resetting the fault.
  await control("faults", { path: "image/caption/styles", status: 500 });
  await button(page, "Regenerate Styles").click();
  await button(page, "Try again").waitFor();
  await picture("no suggestions");
  await button(page, "Try again").click();
  const suggestion = page.getByRole("button", { name: / with .+ and / }).last();
  await suggestion.hover();
  await picture("suggestions");
  // Read before the press, while the suggestion is still on the screen, to be compared with the
  // style that the render request carries.
  const style = await suggestion.getAttribute("aria-label");
  // The wait begins before the upload, because the render request may follow it at once. It is
  // awaited only after the form has been checked.
  const render = page.waitForRequest(/\/renovate$/);
  const upload = await uploadBy(page, () => suggestion.click());
  assert.equal(upload.roomId, "room_living_room");
  // The first shading, the second, and what is left open to change.
  const isOpen = await whiteAt(upload.base64UserMask, [0.5, 0.65], [0.1, 0.3], [0.5, 0.2], [0, 0]);
  assert.deepEqual(isOpen, [false, false, true, true]);
  assert.equal((await render).postDataJSON().customStyle, style);
  await expectShown(page, "Edit 1");
  await picture("canvas");
});
