/*
 * Walks a browser through two ways of editing a room photo by instruction. In the first walk the
 * words are spoken, and the user leaves while an answer is held back; in the second the microphone
 * is refused and the words are typed. Each step starts from the screen that the one before it
 * left, so their order matters. Faults, held answers and request listeners are set up before the
 * click that sends the request.
 */
import assert from "node:assert/strict";
import type { Page } from "playwright-core";
import { journey } from "./browser";
import { hold, pinch } from "./gestures";
import { choosePhoto } from "./pictureFiles";
import { bodySentTo, button, enterBy, expectShown, holdBack, markSeen, tab } from "./steps";

const hints = ["didShowVizoLiveMicHelper", "didShowVizoLiveRetakeHelper"];
const microphone = (page: Page) => button(page, "Record an instruction");
const compare = (page: Page) => button(page, "Compare with the photo");
/**
 * Several images may carry this name at once, and Playwright refuses to act on a locator that
 * matches more than one. The last in document order is taken.
 */
const room = (page: Page) => page.getByRole("img", { name: "Your room", exact: true }).last();

async function speak(page: Page) {
  await microphone(page).click();
  await page.getByText("Listening").waitFor();
  // The recorder has nothing until some sound has passed.
  await page.waitForTimeout(500);
  await button(page, "Submit recording").click();
}

journey("Speak an instruction, leave before it is done, come back", async ({ page, picture, control }) => {
  await page.context().grantPermissions(["microphone"]);
  await enterBy(page, "guided", "Vizo Live");
  await choosePhoto(page);
  await button(page, "Done").click();
  await page.getByText("Tap the mic to describe your vision!").waitFor();
  await page.getByText("Retake photo").waitFor();
  await picture("hints");
  await microphone(page).click();
  await page.getByText("Listening").waitFor();
  await picture("listening");
  await button(page, "Cancel recording").click();

  // A web page in place of the transcription's JSON has to end in the error message. The next
  // `speak` starts from that screen, so the failure must leave the microphone usable.
  await control("faults", { path: "gemini-3.5-flash-lite:generateContent", kind: "web-page" });
  await speak(page);
  await page.getByText("Error transcribing audio").waitFor();

  const letWords = await holdBack(page, "**/*:generateContent*");
  // Listening starts before the words are released. The request may follow them at once, and a
  // listener added later could miss it.
  const render = bodySentTo(page, "/renovate");
  await speak(page);
  await page.getByText("Processing").waitFor();
  await button(page, "Back").click();
  await tab(page, "Projects").waitFor();
  // The words arrive only now, with the user already on the Projects tab. The render must still be
  // asked for, with the transcript as its `overrideDescription`.
  letWords();
  assert.equal((await render).overrideDescription, "Make it Scandinavian");
  // No step opens the project again: the result has to come up over the Projects tab by itself.
  await compare(page).waitFor();

  const letRender = await holdBack(page, "**/renovate");
  // Not awaited here, since nothing has sent the request yet. Awaiting it after `speak` proves
  // that the render is under way before the picture is taken.
  const nextRender = page.waitForRequest("**/renovate");
  await speak(page);
  await nextRender;
  await picture("rendering");
  await button(page, "Back").click();
  // Leaving during a render asks for confirmation; leaving during the transcription above did not.
  await button(page, "Ok").click();
  await tab(page, "Projects").waitFor();
  letRender();
  await page.getByText("Press & Hold to Compare").waitFor();
  await picture("result");

  await hold(compare(page), page.getByRole("img", { name: "Your room before" }).last());
  await pinch(room(page), 4);
  // Zooming in hides the controls, and a single tap brings them back.
  await microphone(page).waitFor({ state: "hidden" });
  await picture("zoomed");
  await page.touchscreen.tap(200, 400);
  await microphone(page).waitFor();
  // Two taps in quick succession undo the zoom. The wait allows one pixel for rounding: in a
  // window 400 wide, an image of 400.5 passes and one of 800 does not.
  for (const _ of [1, 2]) await page.touchscreen.tap(200, 400);
  await page.waitForFunction(
    (shown) => shown!.getBoundingClientRect().width < innerWidth + 1,
    await room(page).elementHandle(),
  );
  await button(page, "Continue").click();
  // Two instructions were rendered in this project, hence the number.
  await expectShown(page, "Edit 2");
});

journey(
  "Without a microphone instructions are typed, and a new one replaces what was undone",
  async ({ page, picture, control }) => {
    const field = page.getByRole("textbox", { name: "Describe Your Vision" });
    const type = async (words: string) => {
      await button(page, "Type an instruction").click();
      await field.fill(words);
      await button(page, "Generate").click();
    };
    await markSeen(page, hints);
    // An init script runs before the page's own scripts, so it has to be added before `enterBy`
    // loads the app. `NotAllowedError` is what a browser reports when the user refuses.
    await page.addInitScript(
      `navigator.mediaDevices.getUserMedia = () => Promise.reject(new DOMException("", "NotAllowedError"))`,
    );
    await enterBy(page, "guided", "Vizo Live, on a project");
    await control("speed", { seconds: 0 });
    await microphone(page).click();
    // Nothing opened the field by hand: the refused microphone has to lead to typing.
    await field.fill("Make it coastal");
    await picture("typing");
    await control("faults", { path: "renovate", status: 500 });
    await button(page, "Generate").click();
    await page.getByText("Generation failed. Please try again.").waitFor();
    await button(page, "Type an instruction").click();
    // The failed render must not cost the user their words.
    assert.equal(await field.inputValue(), "Make it coastal");
    await picture("kept");
    await button(page, "Generate").click();
    await compare(page).waitFor();
    await picture("result");

    await button(page, "Undo").click();
    await type("Make it industrial");
    // With "Make it coastal" undone, a new instruction would discard it, so the app asks first.
    // Afterwards there is nothing to redo.
    await button(page, "Yes, Continue").click();
    await compare(page).waitFor();
    assert.ok(await button(page, "Redo").isDisabled());

    await button(page, "Picture actions").click();
    // The wait for the download starts along with the click, as the event could otherwise pass
    // unheard.
    await Promise.all([
      page.waitForEvent("download"),
      page.getByRole("menuitem", { name: "Download" }).click(),
    ]);
    await page.getByText("Saved to camera roll").waitFor();
    // The system's back closes the screen in front, not the live camera beneath it.
    await page.goBack();
    // One step back reaches the original, because the industrial edit took the place of the
    // coastal one. Had both been kept, Undo would still be enabled.
    await button(page, "Undo").click();
    assert.ok(await button(page, "Undo").isDisabled());

    await button(page, "Retake photo").click();
    await button(page, "Yes, Retake").click();
    await choosePhoto(page);
    await button(page, "Done").click();
    await microphone(page).waitFor();
    // `count` does not wait, so the microphone is awaited first to show that the new photo's
    // screen is there. Without an edit it offers no Continue.
    assert.equal(await button(page, "Continue").count(), 0);
    await page.goBack();
    await tab(page, "Projects").waitFor();
  },
  { screen: "small" },
);
