// The picture on the canvas: under the fingers and the mouse, beside the keyboard, turned, compared and rated.
import assert from "node:assert/strict";
import type { Locator, Page } from "playwright-core";
import { journey } from "./browser";
import { drag, middleOf, pinch } from "./gestures";
import {
  button,
  chooseFromMenu,
  coverByKeyboard,
  expectShown,
  generate,
  holdBack,
  openProject,
  promptField,
} from "./steps";

/**
 * The name is matched only at its start, so the same locator finds the picture before and after a
 * render, when "Original image" gives way to "Renovated image". A locator is resolved anew at each
 * use, so one `frame` serves a whole journey.
 */
const canvasPicture = (page: Page) => page.getByRole("img", { name: /^(Original|Renovated) image/ });

type Zoom = { scale: number; x: number; y: number };

/**
 * Reads the zoom from what the browser has computed, not from any state of the app. In the matrix,
 * `a` is the horizontal scale, `e` and `f` are the shift in pixels. It is a single reading: during
 * a movement it gives some value on the way, for which `expectZoom` exists.
 */
const zoomOf = (frame: Locator): Promise<Zoom> =>
  frame.evaluate((element) => {
    // The selector looks at the inline style, so a transform that comes from a stylesheet alone is
    // not found. The first match counts, and without one the reading throws.
    const moved = element.querySelector('[style*="transform"]')!;
    const { a, e, f } = new DOMMatrix(getComputedStyle(moved).transform);
    // A shift of -0.3 rounds to -0, which the strict `deepEqual` further down tells from 0; `|| 0`
    // makes it a plain 0. Rounding also lets the journeys compare scales such as 2.5 exactly.
    return { scale: Number(a.toFixed(2)), x: Math.round(e) || 0, y: Math.round(f) || 0 };
  });

/** Waits until the picture has come to stand so. */
async function expectZoom(frame: Locator, isRight: (zoom: Zoom) => boolean) {
  // No reading equals the empty text, so at least two readings are taken, however early the first
  // one is right.
  let before = "";
  // 300 tries with 100 ms between them give the picture about 30 seconds.
  for (let tries = 0; tries < 300; tries++) {
    const zoom = await zoomOf(frame);
    // Being right once is not enough: on its way from 1 to 4, the scale passes through every range
    // between. Only a second, equal reading 100 ms later shows that the picture has come to rest.
    if (isRight(zoom) && JSON.stringify(zoom) === before) return zoom;
    before = JSON.stringify(zoom);
    await frame.page().waitForTimeout(100);
  }
  // A function put into a text gives its source, so the message shows the condition that was not
  // met beside the last reading.
  assert.fail(`The picture stands at ${before}, not at ${isRight}`);
}

async function doubleTap(target: Locator) {
  const { x, y } = await middleOf(target);
  await target.page().mouse.dblclick(x, y, { delay: 20 });
}

const isWhole = ({ scale, x, y }: Zoom) => scale === 1 && x === 0 && y === 0;

// Each gesture starts from where the one before has left the picture, so their order matters: a
// double tap makes an enlarged picture whole, and a whole one 2.5 times as large.
journey("The picture follows the fingers and keeps its zoom", async (walk) => {
  const { page, picture } = walk;
  await openProject(walk);
  const frame = canvasPicture(page);
  // The project opens with its picture already enlarged, which is why the first double tap below
  // leads to the whole picture and not to 2.5.
  await expectZoom(frame, ({ scale }) => scale > 1.5);
  await doubleTap(frame);
  await expectZoom(frame, isWhole);
  await picture("whole");
  // A whole picture has nowhere to go: after a drag it has to stand at 0, 0 again.
  await drag(frame, { x: 80 });
  await expectZoom(frame, isWhole);
  await doubleTap(frame);
  await expectZoom(frame, ({ scale }) => scale === 2.5);
  await drag(frame, { x: 120 });
  // Some of the way may be lost before the drag is recognized, so anything above 80 of the 120
  // pixels will do, but the picture must not run ahead of the finger.
  await expectZoom(frame, ({ x }) => x > 80 && x <= 120);
  // Taken literally, 2.5 times 0.2 would be 0.5; the picture is expected to stop at 1 and to
  // return to the middle.
  await pinch(frame, 0.2, 300);
  await expectZoom(frame, isWhole);
  // Two pinches by 5 go far beyond the upper limit, and the scale has to end at exactly 4.
  await pinch(frame, 5, 60);
  await pinch(frame, 5, 60);
  await expectZoom(frame, ({ scale }) => scale === 4);
  // The wheel turns wherever the mouse is, so the mouse has to be over the picture first.
  await page.mouse.move(100, 300);
  await page.mouse.wheel(0, 300);
  // Strictly between the limits, so the wheel has really changed something. The exact place is
  // kept, as the render that follows must not alter it.
  const zoomed = await expectZoom(frame, ({ scale }) => scale > 1 && scale < 4);

  await generate(page, "Make it coastal");
  await expectShown(page, "Edit 1");
  assert.deepEqual(await zoomOf(frame), zoomed);
  // `mouse.down` presses wherever the pointer is, so the hover has to come first. The comparison
  // lasts as long as the button is held.
  await page.getByRole("button", { name: "Compare renovation" }).hover();
  await page.mouse.down();
  await page.getByRole("img", { name: "Original image for comparison" }).waitFor();
  await picture("compared");
  // The pointer wanders off to another place before it lets go, and the renovated picture has to
  // come back all the same.
  await page.mouse.move(200, 200);
  await page.mouse.up();
  await page.getByRole("img", { name: "Renovated image" }).waitFor();

  // Measured before the keyboard comes, to show afterwards that the keyboard neither moves nor
  // shrinks the picture.
  const place = await frame.boundingBox();
  await promptField(page).pressSequentially("Walls in @");
  await coverByKeyboard(page, 320);
  await page.getByRole("button", { name: "Compare renovation" }).waitFor({ state: "hidden" });
  await picture("keyboard");
  // The screen is 915 high and the keyboard covers the lowest 320, so the button's middle has to
  // lie above 595.
  assert.ok((await middleOf(page.getByRole("button", { name: "Generate renovation" }))).y < 915 - 320);
  assert.deepEqual(await frame.boundingBox(), place);
  await page.touchscreen.tap(200, 120);
  // The same field, but only while it lacks the focus: this waits until the tap on the picture has
  // taken the focus away.
  await promptField(page).and(page.locator(":not(:focus)")).waitFor();
});

journey("A render arrives while the phone is held sideways", async (walk) => {
  const { page, picture } = walk;
  await openProject(walk);
  // Has to be in place before the click, or the render could arrive while the phone is still
  // upright. The answer waits until `letRender` is called.
  const letRender = await holdBack(page, "**/renovate");
  await promptField(page).fill("Make it industrial");
  await page.getByRole("button", { name: "Generate renovation" }).click();
  await page.getByText("Analyzing your space...").waitFor();
  await picture("rendering");

  await page.setViewportSize({ width: 915, height: 412 });
  const frame = page.getByRole("img", { name: "Landscape preview image" });
  // Seeing the original in the sideways view first proves that the render replaces it there, and
  // was not already present when the view opened.
  await frame.locator('img[src*="scene_living_room_original"]').waitFor();
  letRender();
  await frame.locator('img[src*="scene_living_room_original"]').waitFor({ state: "detached" });
  await picture("sideways");
  await doubleTap(frame);
  await expectZoom(frame, ({ scale }) => scale === 2.5);
  await drag(frame, { x: 440 });
  await expectZoom(frame, ({ x }) => x > 380);
  await picture("zoomed");
  await page.getByRole("button", { name: "Reset zoom" }).click();
  await expectZoom(frame, isWhole);

  await page.setViewportSize({ width: 412, height: 915 });
  await expectShown(page, "Edit 1");
});

journey("On a tablet, which no app turns, a closed picture gives way to its project", async (walk) => {
  const { page, picture } = walk;
  // Runs before the page's own scripts at each load, so it has to be set before the project is
  // opened. The lock then reports success without turning anything, and the journey turns the
  // screen itself.
  await page.addInitScript(() => {
    ScreenOrientation.prototype.lock = async () => undefined;
  });
  const preview = page.getByRole("img", { name: "Landscape preview image" });
  const [upright, sideways] = [
    { width: 800, height: 1280 },
    { width: 1280, height: 800 },
  ];
  await page.setViewportSize(upright);
  await openProject(walk);
  await page.setViewportSize(sideways);
  await preview.waitFor();
  await picture("preview");
  // Closing has to lead to the project although the screen is still sideways; the prompt can be
  // filled only if the preview no longer covers it.
  await button(page, "Close landscape preview").click();
  await promptField(page).fill("Make it industrial");
  await picture("project");
  // The closing holds only for this turn: once the screen has been upright, turning it sideways
  // brings the preview again.
  await page.setViewportSize(upright);
  await promptField(page).waitFor();
  await page.setViewportSize(sideways);
  await preview.waitFor();
});

journey("A result is rated once, and feedback counts when it has arrived", async (walk) => {
  const { page, picture, control } = walk;
  await openProject(walk, { outputs: 2 });
  // Without `exact`, names match by part and regardless of case, so "Dislike this renovation"
  // would be found as well.
  const like = page.getByRole("button", { name: "Like this renovation", exact: true });
  await chooseFromMenu(page, "Current image", "Edit 1");
  await like.click();
  await page.getByText("Thanks for your feedback!").waitFor();
  await like.waitFor({ state: "hidden" });

  await chooseFromMenu(page, "Current image", "Edit 2");
  await chooseFromMenu(page, "Dislike this renovation", "Tell us more");
  await page.getByRole("checkbox", { name: "The image has strange proportions." }).click();
  await page.getByRole("textbox", { name: "Notes" }).fill("The door is too low");
  await picture("form");
  // Set only after the form is filled, so that it meets the first submission; the second one below
  // is expected to get through.
  await control("faults", { path: "feedback/image", status: 500 });
  await page.getByRole("button", { name: "Submit feedback" }).click();
  await page.getByText("Something went wrong. Please try again.").waitFor();
  // A function, because it is read twice: nothing may be noted as sent after the failure, and
  // exactly one entry after the success.
  const stored = () =>
    page.evaluate(() => Object.keys(localStorage).filter((key) => key.startsWith("feedback_detailed_")));
  assert.deepEqual(await stored(), []);

  // The waiting starts before the click, since a request that has already gone out would not be
  // noticed. It is awaited only after the click.
  const sent = page.waitForRequest((ask) => ask.url().endsWith("feedback/image") && ask.method() === "POST");
  await page.getByRole("button", { name: "Submit feedback" }).click();
  const { text, selected_options } = (await sent).postDataJSON();
  assert.deepEqual([text, selected_options], ["The door is too low", ["The image has strange proportions."]]);
  await page.getByText("We appreciate your feedback.").waitFor();
  assert.equal((await stored()).length, 1);
  await like.waitFor({ state: "hidden" });
});
