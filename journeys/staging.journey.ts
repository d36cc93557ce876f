/*
 * Stages an empty room with the virtual staging tool, on a normal and on a small screen. Both
 * journeys enter through the example room, then replace it with a room from the disk. The first
 * goes through refusals, two shots, the saved file and the project list; the second measures
 * whether the layout fits.
 */
import assert from "node:assert/strict";
import { readFile } from "node:fs/promises";
import type { Page } from "playwright-core";
import { journey } from "./browser";
import { choosePhoto, type PictureFile } from "./pictureFiles";
import { bodySentTo, button, dismissAlert, openApp, tab } from "./steps";
import { assertPixels, upright } from "./toolSteps";

/**
 * The path is relative to the working directory, so the run has to start in the folder that
 * contains `backend`.
 */
const emptyRoom = async (): Promise<PictureFile> => ({
  name: "empty.jpg",
  mimeType: "image/jpeg",
  buffer: await readFile("backend/pictures/library/dining-room/empty.jpg"),
});

async function openPromo(page: Page) {
  await openApp(page);
  await button(page, "Virtual Staging tool").click();
  await button(page, "Example room 3").click();
}

/**
 * Continues from `openPromo` and returns once staging can begin.
 */
async function giveRoom(page: Page, room: PictureFile) {
  await button(page, "Continue").click();
  await choosePhoto(page, room);
  await button(page, "Done").click();
  await button(page, "Virtually Stage").waitFor();
}

const scanning = (page: Page) => page.getByText("Selecting the best furniture");

journey("Stage a room, and find its shots among the projects", async ({ page, picture, control }) => {
  const room = await emptyRoom();
  await openPromo(page);
  await picture("promo");
  await giveRoom(page, room);
  await picture("empty");
  await button(page, "Save").click();
  await dismissAlert(page, "Please create a Render first");

  // A successful status with an empty body: the app must treat the missing result as a failure
  // too.
  await control("faults", { path: "virtual-staging/stage", status: 200, body: {} });
  await button(page, "Virtually Stage").click();
  await dismissAlert(page, "Please try again later or contact support");

  await control("speed", { seconds: 1.5 });
  await button(page, "Dining").click();
  await button(page, "Scandinavian").click();
  // Not awaited yet: the wait has to be listening before the click, and its body is read after it.
  const sent = bodySentTo(page, "virtual-staging/stage");
  await button(page, "Virtually Stage").click();
  const { room_type, style } = await sent;
  assert.deepEqual([room_type, style], ["dining", "scandinavian"]);
  await picture("scanning");
  await page.getByText("1 Shot").waitFor();
  await button(page, "Luxury").click();
  await button(page, "Stage Again").click();
  await page.getByText("2 Shots").waitFor();
  // The count of shots may change before the scan has ended, so the selected shot is checked only
  // after that.
  await scanning(page).waitFor({ state: "detached" });
  assert.equal(await button(page, "Shot 2").getAttribute("aria-pressed"), "true");
  await picture("staged");

  // The download may start at once on the click, so it is awaited from before.
  const download = page.waitForEvent("download");
  await button(page, "Save").click();
  await page.getByText("Image saved to gallery").waitFor();
  await assertPixels(room.buffer, await readFile(await (await download).path()), {
    changed: [{ x: 0.5, y: 0.7 }],
  });

  await button(page, "Back").click();
  await button(page, /^(Back|Close)$/).click();
  await tab(page, "Projects").click();
  await button(page, "Virtual staging project").click();
  await page.getByText("2 Shots").waitFor();
  // After staging, the newest shot was selected; a reopened project begins with the first.
  assert.equal(await button(page, "Shot 1").getAttribute("aria-pressed"), "true");
});

journey(
  "An upright room and all its controls fit a small phone",
  async ({ page, picture, control }) => {
    await openPromo(page);
    await picture("promo");
    await giveRoom(page, await upright(await emptyRoom()));
    await control("speed", { seconds: 0 });
    await button(page, "Virtually Stage").click();
    await page.getByText("1 Shot").waitFor();
    await scanning(page).waitFor({ state: "detached" });
    await picture("staged");
    // `last` picks one where several images share the name. `boundingBox` is null for an invisible
    // element, so the wait for the end of the scan comes first.
    const staged = (await page.getByRole("img", { name: "The staged room" }).last().boundingBox())!;
    // The image's lower edge may touch but not pass the top of the shot button: from 100 with a
    // height of 400, the button must start at 500 or below.
    assert.ok(staged.y + staged.height <= (await button(page, "Shot 1").boundingBox())!.y);
  },
  { screen: "small" },
);
