/*
 * Walks through design consultations as a user would: sign in at the designers' tab, choose a
 * designer, add photos, describe the wish, submit, and read, rate or revise the report. The
 * journeys share no state, as each signs in with a fresh account; the helpers below carry the page
 * from one step to the next and expect to start at the step before. Faults and seeded
 * consultations are set through `control` just ahead of the action that should meet them.
 */
import assert from "node:assert/strict";
import { randomUUID } from "node:crypto";
import type { Page } from "playwright-core";
import { type Journey, journey } from "./browser";
import { chooseFile, photo } from "./pictureFiles";
import {
  button,
  dismissAlert,
  heading,
  holdBack,
  openApp,
  openLink,
  promptField,
  signInWith,
  tab,
} from "./steps";

const hero = (page: Page) => button(page, /^Start a new design consultation/);
const report = (page: Page) => heading(page, "Here is my recommendation");
/**
 * The name may fit more than one region, and the last one is the card.
 */
const designerCard = (page: Page, name: string) => page.getByRole("region", { name }).last();
/**
 * The asterisks and the apostrophe have to come back unchanged: the report is searched for exactly
 * this text, and would not match if "*no*" had been turned into emphasis.
 */
const wish = "The room is dark, and there is *no* storage for the kids' things.";

/** Comes to the designers' tab as a guest, and signs in when it asks. */
async function signInAtTheTab({ page, control }: Journey) {
  await openApp(page);
  await tab(page, "Designer").click();
  // A guest may look at the tab; the account is asked for only when a consultation is to be
  // started.
  await hero(page).click();
  await page.getByText("Log in required").waitFor();
  await button(page, "Login").click();
  // A random address makes a new account at each run, so the tab starts without consultations, and
  // runs do not disturb each other.
  await signInWith(page, "Google", `${randomUUID()}@example.com`);
  // Going on before the sign-in screen has closed could press the tab while still a guest.
  await button(page, "Continue with Google").waitFor({ state: "hidden" });
  await control("speed", { seconds: 0.8 });
  // The tab is chosen again after signing in, so that each journey starts from the same place.
  await tab(page, "Designer").click();
}

async function addPhoto(page: Page, tile: string) {
  const added = button(page, "Remove photo");
  // Counted before the upload. With one photo present, `nth(1)` below means the second, so the
  // wait ends with the new photo and not at once with the old one.
  const count = await added.count();
  // The first tile of that name is taken, which is the one for the room; the inspiration's tile
  // bears the same name and comes last.
  await chooseFile(page, () => button(page, tile).first().click(), await photo());
  await button(page, "Done").click();
  await added.nth(count).waitFor();
}

/** From the photos' step to the review. */
async function describe({ page, picture }: Journey) {
  await button(page, "Continue").click();
  await page.getByLabel(/^Project Title/).fill("Family Room");
  await page.getByLabel(/^Share Your Thoughts/).fill(wish);
  await picture("description");
  // In this field Enter does not start a new line but leads on to the review, just as a button
  // would.
  await page.getByLabel(/^Share Your Thoughts/).press("Enter");
  await heading(page, "Review & Submit").waitFor();
}

/** From a report, whose bar of actions is there for certain at its top. */
async function askFollowUp(page: Page) {
  // The hover scrolls this part into view and puts the mouse on the report, so the wheel below
  // turns there and nowhere else.
  await page.getByText("Rotate your device").hover();
  // More than any way back up; the scrolling ends at the top by itself.
  await page.mouse.wheel(0, -5000);
  await button(page, "Ask a follow-up question").click();
}

/**
 * Gives the computed value as text, so it is compared with "0" and "1", not with numbers. It is
 * read once, without waiting: a fade has to be over by then.
 */
const opacityOf = (page: Page, id: string) =>
  page
    .getByTestId(id)
    .first()
    .evaluate((element) => getComputedStyle(element).opacity);

// One consultation goes through its whole life here, and each part needs the one before: the
// rating needs the report, the first revision replaces it, and the second fails on top of the
// first.
journey("A consultation is asked for, read, rated and revised", async (walk) => {
  const { page, picture } = walk;
  await signInAtTheTab(walk);
  await page.getByText("No consultations yet").waitFor();
  await picture("tab");
  await hero(page).click();
  // The first step cannot be left without a designer.
  assert.equal(await button(page, "Continue").isDisabled(), true);
  await button(page, /^Amara Okafor/).click();
  await picture("designer");
  await button(page, "Continue").click();
  await button(page, /^Inspiration Images/).click();
  // With the inspiration opened, two tiles are named "Image 1/5"; the last belongs to the
  // inspiration.
  await chooseFile(page, () => button(page, "Image 1/5").last().click(), await photo());
  await button(page, "Done").click();
  await button(page, "Remove photo").waitFor();
  // An inspiration alone is not enough: the step can be left only with a photo of the room, which
  // the next line adds. Together they make the 2 photos that the review counts.
  assert.equal(await button(page, "Continue").isDisabled(), true);
  await addPhoto(page, "Image 1/5");
  await picture("photos");
  await describe(walk);
  await page.getByText("ATTACHMENTS (2 PHOTOS)").waitFor();
  await picture("review");

  await button(page, "Share with Amara Okafor").click();
  await heading(page, "Consultation submitted!").waitFor();
  await picture("waiting");
  // Nothing is pressed in between; the waiting screen has to turn to ready by itself.
  await heading(page, "Your consultation is ready!").waitFor();
  await picture("ready");
  await button(page, "View recommendations").click();
  await page.getByText(wish).waitFor();
  await page.getByText("Your inspiration.").waitFor();
  await picture("report");

  // The press lands wherever the mouse is, so it is brought over the button first. While it is
  // held, the render stays in the page but is fully transparent.
  await button(page, "Hold to Compare views").hover();
  await page.mouse.down();
  await picture("compare");
  assert.equal(await opacityOf(page, "consultation-render"), "0");
  await page.mouse.up();

  await button(page, "No, not helpful").click();
  await page.getByRole("checkbox", { name: "Went out of budget" }).click();
  await picture("feedback");
  // Cancelling drops the ticked box. The form opened again by "Tell us more" is therefore empty,
  // which the disabled submit button shows.
  await button(page, "Cancel").click();
  await button(page, "Tell us more").click();
  assert.equal(await button(page, "Submit feedback").isDisabled(), true);
  await page.getByLabel("Additional feedback").fill("Too many cushions");
  await button(page, "Submit feedback").click();
  await button(page, "Tell us more").waitFor({ state: "detached" });
  // Once the button has been released, the render is fully opaque again.
  assert.equal(await opacityOf(page, "consultation-render"), "1");

  // Further down the report, the bar of actions is taken out of the page altogether, which is why
  // `askFollowUp` first scrolls back to the top.
  await page.getByText("ESTIMATED COST RANGE").scrollIntoViewIfNeeded();
  await button(page, "Ask a follow-up question").waitFor({ state: "detached" });
  await picture("cost");
  await askFollowUp(page);
  await page.getByText("Revision 1").waitFor();
  await page.getByLabel("Anything specific?").fill("Could it be more Art Deco?");
  await picture("follow-up");
  // A success by its status, but with nothing in it. It has to be treated as a failure, or the app
  // would wait for a revision that nobody has accepted.
  await walk.control("faults", { path: "follow-up", status: 200, body: {} });
  await button(page, "Request Revision").click();
  await dismissAlert(page, "Submission failed");
  // The same form is sent once more without filling it in again, so the refused request must have
  // left its words in place.
  await button(page, "Request Revision").click();
  await heading(page, "Consultation submitted!").waitFor();
  await heading(page, "Your consultation is ready!").waitFor();
  // However slowly the new report comes, the old one does not stand in for it.
  await walk.control("faults", { method: "GET", delayMs: 800 });
  await button(page, "View recommendations").click();
  await report(page).waitFor();
  // Read at once after the heading appears: with the answers delayed, this is the moment at which
  // the old report would still be seen if it were shown in the meantime.
  assert.equal(await page.getByText(wish).count(), 0);
  await page.getByText("Could it be more Art Deco?").waitFor();
  await button(page, "Yes, helpful").click();
  await button(page, "Yes, helpful").waitFor({ state: "detached" });
  await picture("second revision");

  await askFollowUp(page);
  await page.getByLabel("Anything specific?").fill("Greener, please");
  await walk.control("faults", { path: "follow-up", kind: "failed-job" });
  await button(page, "Request Revision").click();
  // A failed revision costs nothing that was there: the notice comes, and the report of the
  // revision before it can still be read.
  await page.getByText(/^Your revision could not be completed/).waitFor();
  await page.getByText("Could it be more Art Deco?").waitFor();
  await picture("failed revision");
});

journey(
  "A failed upload keeps the draft, and the finished consultation is found by the banner and by a link",
  async (walk) => {
    const { page, picture, control } = walk;
    await signInAtTheTab(walk);
    await picture("tab");
    // Choosing the designer by the card skips the first step, so the wizard opens at the photos.
    await designerCard(page, "Olvo").click();
    await page.getByText("Step 2 of 4 • Photos").waitFor();
    await addPhoto(page, "Image 1/5");
    await picture("photos");
    await describe(walk);

    // The photos are sent by PUT, so this lets the upload fail before anything is submitted. The
    // review has to stay open with all its entries.
    await control("faults", { method: "PUT", status: 503 });
    await button(page, "Share with Olvo").click();
    await dismissAlert(page, "Image upload failed with status 503");
    await picture("review");

    // Recorded only from here on, so the failed attempt above does not count among the requests
    // checked below.
    const requests: string[] = [];
    page.on("request", (request) => void requests.push(`${request.method()} ${request.url()}`));
    const sent = (pattern: RegExp) => requests.filter((request) => pattern.test(request));
    // The answer to the submission gets lost, so the app cannot tell from it whether the
    // consultation was accepted, and still has to reach the waiting screen.
    await control("faults", { path: "submit", kind: "lost-answer" });
    // Two quick presses, of which the check below allows only one to create a consultation.
    await button(page, "Share with Olvo").dblclick();
    await heading(page, "Consultation submitted!").waitFor();
    // The polls get no answer for now, which keeps the waiting screen from turning to ready before
    // the journey has left it.
    const answerPolls = await holdBack(page, /\/status$/);
    // The pattern ends with "consultations", so requests to longer paths, such as the one that
    // submits, are not counted.
    assert.equal(sent(/^POST .*consultations$/).length, 1);
    await picture("waiting");

    await button(page, "Back to home").click();
    await tab(page, "Home").waitFor();
    answerPolls();
    // `filter` makes a new list, so this one stays as it was at this moment, while `requests` goes
    // on growing.
    const polls = sent(/^GET .*\/status$/);
    await button(page, "Your consultation is ready").waitFor();
    // No further poll for the status may have gone out between reaching the home and seeing the
    // banner.
    assert.deepEqual(sent(/^GET .*\/status$/), polls);
    await button(page, "Your consultation is ready").click();
    await page.getByText(wish).waitFor();
    await picture("report");
    await button(page, "No, not helpful").click();
    await page.getByRole("checkbox", { name: "Went out of budget" }).click();
    await picture("feedback");
    // Leaving by Escape has to drop the ticked box just as "Cancel" does.
    await page.keyboard.press("Escape");
    await button(page, "Tell us more").click();
    await page.getByRole("checkbox", { name: "Went out of budget", checked: false }).waitFor();
    await button(page, "Cancel").click();
    await button(page, "Go back").click();
    await button(page, /Family Room.*Living Room.*Ready/).waitFor();

    // A recorded poll ends in "/consultations/<id>/status"; split at the slashes, the last part
    // but one is the id.
    await openLink(page, `plinthora://consultations/${polls[0]!.split("/").at(-2)}`);
    await page.getByText(wish).waitFor();
  },
  { screen: "small" },
);

journey("A consultation that fails leads to a new one, or back past the wizard", async (walk) => {
  const { page, picture, control } = walk;
  await signInAtTheTab(walk);
  await button(page, "View all designers").click();
  await heading(page, "All Your Designers").waitFor();
  await picture("designers");
  await designerCard(page, "Teodor Vance").click();
  await addPhoto(page, "Image 1/5");
  await describe(walk);
  // Meets the submission, so the failure is learned on the waiting screen and not in the wizard.
  await control("faults", { path: "submit", kind: "failed-job" });
  await button(page, "Share with Teodor Vance").click();
  await heading(page, "Consultation could not be completed").waitFor();
  await picture("failure");
  await button(page, "Back to Home").click();
  // The way back skips the wizard, whose draft has been used, and ends at the list from which the
  // designer was chosen.
  await heading(page, "All Your Designers").waitFor();

  // The ending is matched in either case, so "Back" fits as well as "Go back".
  await page.getByLabel(/back$/i).click();
  await button(page, /Family Room.*Failed/).click();
  await button(page, "Start New Consultation").waitFor();

  // Both lists are refused, each with a notice of its own. Two times have to cover the tab and
  // then the wizard, while the retry at the end is expected to get through.
  for (const path of ["consultants", "consultations"])
    await control("faults", { path, status: 403, times: 2 });
  // Opened anew, so that the lists have to be loaded again and meet the refusals.
  await openApp(page);
  await tab(page, "Designer").click();
  await page.getByText("Your consultations could not be loaded").waitFor();
  await page.getByText("The designers could not be loaded").waitFor();
  await picture("nothing loaded");
  await hero(page).click();
  await page.getByText("Could not load consultants").waitFor();
  await picture("no designers");
  await button(page, "Retry loading consultants").click();
  await page.getByText("Step 1 of 4 • Designer").waitFor();
});

journey(
  "Earlier consultations leave the home once seen, are paged through and open on the canvas",
  async (walk) => {
    const { page, picture, control } = walk;
    await signInAtTheTab(walk);
    await control("seed", { projects: 0, consultations: 1 });
    await tab(page, "Home").click();
    await button(page, "Your consultation is ready").waitFor();
    await tab(page, "Designer").click();
    // The pattern wants an id at the very end, so neither the list with its query nor a status
    // fits. The waiting starts before the click, or a quick answer would be missed.
    const read = page.waitForResponse(/consultations\/[\w-]+$/);
    await button(page, /Living Room Refresh/).click();
    await report(page).waitFor();
    await button(page, "Go back").click();

    // The path is taken from the answer just seen, so the refusal strikes this one report and
    // leaves the list alone.
    await control("faults", { path: new URL((await read).url()).pathname, status: 403 });
    const refused = page.waitForResponse((answer) => answer.status() === 403);
    await button(page, /Living Room Refresh/).click();
    // The picture below is taken only after the refusal has come in; before it, a report still on
    // the screen would prove nothing.
    await refused;
    await picture("report that could not be refreshed");
    // The report that was read before stays readable although it could not be loaded afresh.
    await report(page).waitFor();
    await button(page, "Go back").click();
    await tab(page, "Home").click();
    await button(page, "Your consultation is ready").waitFor({ state: "hidden" });

    // With the one seeded above this makes 25, more than the tab shows and more than the list
    // loads at first.
    await control("seed", { projects: 0, consultations: 24 });
    await tab(page, "Designer").click();
    await button(page, "View all consultations").waitFor();
    await button(page, /Refresh/)
      .last()
      .scrollIntoViewIfNeeded();
    await picture("tab");
    await button(page, "View all consultations").click();
    const rows = page.getByRole("listitem");
    await rows.first().waitFor();
    await picture("list");
    // Bringing the last row into view calls for the next page, so this is repeated until all 25
    // rows, 1 and 24, are there.
    while ((await rows.count()) < 25) await rows.last().scrollIntoViewIfNeeded();

    await rows.last().click();
    await button(page, "Edit this design in Canvas").click();
    await promptField(page).waitFor();
  },
);

journey("A guest's link asks for the account first, and going back drops no draft unasked", async (walk) => {
  const { page, picture, control } = walk;
  await openApp(page);
  // A guest cannot open it, whoever it belongs to. The link has to survive the sign-in: only
  // afterwards is it followed, and answered with "It may not exist".
  await openLink(page, "plinthora://consultations/of-somebody");
  await page.getByText("Log in required").waitFor();
  await picture("guest");
  await button(page, "Login").click();
  await signInWith(page, "Google", `${randomUUID()}@example.com`);
  await page.getByText("It may not exist").waitFor();

  await control("seed", { projects: 0, consultations: 1 });
  await button(page, "Back to Home").click();
  // Waits for the list, which is asked for with a query after the slash. It starts before the tab
  // is opened, as that sends the request.
  const listed = page.waitForResponse(/consultations\/\?/);
  await tab(page, "Designer").click();
  // The list's own answer gives the id for the link that is opened further down.
  const { id } = (await (await listed).json()).consultations[0];
  await designerCard(page, "Olvo").click();
  await addPhoto(page, "Image 1/5");
  // The browser's own way back leads from the photos to the first step, although the card had
  // skipped that step on the way in.
  await page.goBack();
  await page.getByText("Step 1 of 4 • Designer").waitFor();
  // From the first step, the next way back would leave the wizard, so the question has to come
  // before the draft is dropped.
  await page.goBack();
  await picture("question");
  await button(page, "Keep Editing").click();

  // The report of another one, opened by a link, leads back to the draft.
  await openLink(page, `plinthora://consultations/${id}`);
  await report(page).waitFor();
  // The way back from the linked report leads into the wizard, where the draft is still open, and
  // not to the tab.
  await button(page, "Go back").click();
  await page.getByText("Step 1 of 4 • Designer").waitFor();
  await button(page, "Go back").click();
  // Only this answer lets the draft go, and the tab with its invitation shows again.
  await button(page, "Discard").click();
  await hero(page).waitFor();
});
