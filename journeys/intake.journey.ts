// From a picture, wherever it comes from, to a project on the canvas.
import assert from "node:assert/strict";
import { mkdtemp, rm, writeFile } from "node:fs/promises";
import { tmpdir } from "node:os";
import { dirname, join } from "node:path";
import type { Page } from "playwright-core";
import { journey } from "./browser";
import { chooseFile, choosePhoto, handOver, photo, type PictureFile } from "./pictureFiles";
import {
  bodySentTo,
  button,
  canvasHints,
  chooseFromMenu,
  dismissAlert,
  expectShown,
  generate,
  holdBack,
  markSeen,
  openApp,
  projectCards,
} from "./steps";
import { canvasPicture, openTool, roomPhoto, skipToolHints } from "./toolSteps";

async function openChooser(page: Page) {
  await markSeen(page, canvasHints);
  await openApp(page);
  await page.getByRole("button", { name: "New renovation" }).click();
  await page.getByRole("heading", { name: "Choose Image" }).waitFor();
}

/**
 * This way has no crop step: the picture is uploaded as soon as it is chosen, so nobody presses
 * Done after it as they do after choosePhoto. A string is the path of a file on disk.
 */
const chooseFromFiles = (page: Page, file: PictureFile | string) =>
  chooseFile(page, () => chooseFromMenu(page, "More sources", "Files"), file);

journey("A photo from the file dialog becomes a project", async ({ page, picture, control }) => {
  await openChooser(page);
  await picture("chooser");
  await choosePhoto(page);
  await page.getByText("Zoom or Crop for Precision").waitFor();
  await picture("crop");
  await page.getByRole("button", { name: "Done" }).click();
  await expectShown(page, "Original");
  await picture("canvas");

  // The next picture comes to the same canvas, which goes on with this one when that fails.
  await control("faults", { path: "v2/collection", status: 500 });
  await chooseFromMenu(page, "Go back", "Upload New Image");
  await chooseFromFiles(page, await photo());
  await button(page, "Ok").click();
  await expectShown(page, "Original");
  // Nothing lifts the fault in between, yet this second upload has to succeed: the test counts on
  // the fault striking one request only.
  await chooseFromMenu(page, "Go back", "Upload New Image");
  await chooseFromFiles(page, await photo());
  await expectShown(page, "Original");
  // Hidden buttons count too, so a second canvas left underneath the visible one would make this
  // 2.
  assert.equal(await page.getByRole("button", { name: "Go back", includeHidden: true }).count(), 1);
});

journey("A photo that was given up while it was cut leaves the next one open", async ({ page }) => {
  await openChooser(page);
  // The cut draws a picture and then writes its file, which waits here to be told.
  await page.evaluate(() => {
    // The original has to be kept before it is replaced, or the replacement would call itself
    // without end.
    const { toBlob } = HTMLCanvasElement.prototype;
    let count = 0;
    HTMLCanvasElement.prototype.toBlob = function (callback, ...format) {
      count += 1;
      // The first call passes straight through, the second is held, and from the third on they
      // pass again. The cut of the second photo is therefore not held.
      if (count !== 2) return toBlob.call(this, callback, ...format);
      // That this function exists is also the sign that the held call was reached. Its promise
      // ends 100 ms after the file was handed over, which gives the page time to react to the late
      // file before the test goes on.
      Reflect.set(
        window,
        "endCut",
        () =>
          new Promise<void>((ended) =>
            toBlob.call(this, (file) => (callback(file), setTimeout(ended, 100)), ...format),
          ),
      );
    };
  });
  await choosePhoto(page);
  await button(page, "Turn").click();
  await button(page, "Done").click();
  // Cancelling before the held call was reached would not interrupt the cut at the point this test
  // is about.
  await page.waitForFunction("Boolean(window.endCut)");
  await button(page, "Cancel").click();
  await choosePhoto(page);
  // The second photo has to be open before the first cut ends. If the late file closed this screen
  // or took its place, Done and the canvas below would not follow as expected.
  await button(page, "Turn").waitFor();
  await page.evaluate("window.endCut()");
  await button(page, "Done").click();
  await expectShown(page, "Original");
});

// Neither way stops at the crop step: the canvas is expected right after the picture was handed
// over.
for (const event of ["paste", "drop"] as const) {
  journey(`A picture becomes a project by ${event}`, async ({ page }) => {
    await openChooser(page);
    await handOver(page, event, await photo());
    await expectShown(page, "Original");
  });
}

journey("A file of 40 MB is refused", async ({ page, picture }) => {
  await openChooser(page);
  const file = join(await mkdtemp(join(tmpdir(), "intake-")), "huge.jpg");
  // A real picture comes first and 41,943,040 zero bytes follow, so the file is over 40 MB
  // whatever the picture weighs, and does not already fail as something that is no picture.
  await writeFile(file, Buffer.concat([(await photo()).buffer, Buffer.alloc(40 * 1024 * 1024)]));
  await chooseFromFiles(page, file);
  await page.getByRole("heading", { name: "File is too big" }).waitFor();
  await picture("message");
  await page.getByRole("button", { name: "Ok" }).click();
  await page.getByRole("heading", { name: "Choose Image" }).waitFor();
  // Removes the folder that was made for this run, and the file with it.
  await rm(dirname(file), { recursive: true });
});

// The same ten bytes come with a fitting name and type, with no file ending, and as plain text.
// The answer is the same for all three, so a claim to be a JPEG does not help the content through.
journey("A file that is no picture, or half of one, is refused", async ({ page, picture }) => {
  await openChooser(page);
  const buffer = Buffer.from("Only words");
  await chooseFromFiles(page, { name: "room.jpg", mimeType: "image/jpeg", buffer });
  await picture("message");
  await dismissAlert(page, "This file is not a picture");
  for (const mimeType of ["image/jpeg", "text/plain"]) {
    await choosePhoto(page, { name: "room", mimeType, buffer });
    await dismissAlert(page, "This file is not a picture");
  }

  const whole = await photo();
  // The first half keeps the beginning of a real picture, so it is recognised as one and gets a
  // message of its own. An odd length does no harm: 1001 / 2 is 500.5, and subarray cuts that to
  // 500.
  await chooseFromFiles(page, { ...whole, buffer: whole.buffer.subarray(0, whole.buffer.length / 2) });
  await picture("incomplete");
  await dismissAlert(page, "This picture is incomplete");
});

journey("A failed upload says so and leads back", async ({ page, picture, control }) => {
  await openChooser(page);
  await control("faults", { path: "v2/collection", status: 500 });
  await chooseFromFiles(page, await photo());
  await page.getByText("Something went wrong, please try again later!").waitFor();
  await picture("message");
  await page.getByRole("button", { name: "Ok" }).click();
  // With no earlier project to go on with, a failure leads back to the chooser and not to a
  // canvas.
  await page.getByRole("heading", { name: "Choose Image" }).waitFor();
});

/** Answers with the step that ends the upload. */
async function leaveUpload(page: Page) {
  await openChooser(page);
  // The request has to be held before the file is chosen, because choosing it starts the upload.
  const endUpload = await holdBack(page, "**/v2/collection");
  await chooseFromFiles(page, await photo());
  await page.getByText("Analyzing your space...").waitFor();
  // Going back leaves the waiting screen, and Close then leaves the chooser beneath it. The upload
  // is still pending when the caller gets its step.
  await page.goBack();
  await button(page, "Close").click();
  return endUpload;
}

const readyToast = (page: Page) => page.getByText("Your project is ready");
/** At once: on a slow machine it would be gone before the pointer is there. */
const pressReadyToast = (page: Page) => readyToast(page).dispatchEvent("click");

journey(
  "An upload that was left leaves the user where he is, with its project in the list",
  async ({ page }) => {
    const endUpload = await leaveUpload(page);
    await page.getByRole("tab", { name: "Projects", exact: true }).click();
    // The list is seen empty while the upload is still held, so the card that appears later can
    // only be that upload's project.
    await page.getByText("Let's start creating!").waitFor();
    endUpload();
    await readyToast(page).waitFor();
    await projectCards(page).waitFor();
    await pressReadyToast(page);
    await expectShown(page, "Original");
  },
);

journey("A project that is opened over a tool is not that tool's work", async ({ page, picture }) => {
  await skipToolHints(page);
  const endUpload = await leaveUpload(page);
  // The tool gets a picture of its own before the upload ends, so there is a tool's work on the
  // screen that the project could be mistaken for.
  await openTool(page, "Clean Up", await roomPhoto("bedroom"));
  endUpload();
  await pressReadyToast(page);
  await expectShown(page, "Original");
  await generate(page, "Make it coastal");
  await chooseFromMenu(page, "More options", "Save & Download", "Download Image");
  await button(page, "See Cost Estimate").waitFor();
  await picture("saved");
  // The listener is set up together with the click, not after it, or the request could be gone
  // before anyone waits for it. Only the body that was sent is kept.
  const [request] = await Promise.all([
    bodySentTo(page, "estimate-cost-pro"),
    button(page, "See Cost Estimate").click(),
  ]);
  // The estimate is for the project, so the request must not name the Clean Up tool that lies
  // beneath it.
  assert.equal(request.toolUsed, undefined);
  await page.getByText("100%").waitFor();
  await button(page, "Back").click();
  await button(page, "Ignore My Changes").click();
  await button(page, "Close").click();
  // Once the project is left, the tool has to be there again with its picture, as it was before
  // the toast was pressed.
  await page.goBack();
  await page.getByText("Start removing objects").waitFor();
  await canvasPicture(page).waitFor();
});

journey("A stored picture becomes a project", async ({ page, picture, control }) => {
  await openChooser(page);
  await control("seed", { projects: 3, pictures: 200 });
  // The pictures were seeded while the chooser was open, so it is closed and opened anew to show
  // them.
  await page.getByRole("button", { name: "Close" }).click();
  await page.getByRole("button", { name: "New renovation" }).click();
  await page.getByRole("button", { name: "Picture 2", exact: true }).waitFor();
  await picture("original");
  await page.getByRole("tab", { name: "Edited Photos" }).click();
  await picture("edited");
  // Without the exact match, "Picture 1" would also find "Picture 10" or "Picture 100" among the
  // 200.
  await page.getByRole("button", { name: "Picture 1", exact: true }).click();
  await expectShown(page, "Original");
});
