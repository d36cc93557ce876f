/*
 * Walks through the feedback board, the writing of a post, the bug report, the release notes and
 * the roadmap survey in a running app, as guest, member or admin. Journeys that need a signed-in
 * user get there through the board: they begin a post as a guest, are sent to sign up, and come
 * back. Faults are ordered shortly before the step that must meet them, and waits for requests
 * begin before the press that sends them. Many checks depend on an earlier wait, so the order of
 * the steps matters.
 */
import assert from "node:assert/strict";
import { randomUUID } from "node:crypto";
import type { Page } from "playwright-core";
import { appUrl, journey } from "./browser";
import { pinch } from "./gestures";
import { chooseFile, photo } from "./pictureFiles";
import {
  bodySentTo,
  breakScreen,
  button,
  dismissAlert,
  enterBy,
  field,
  heading,
  holdBack,
  openApp,
  openLink,
  signInWith,
  tab,
} from "./steps";

// All journeys share one board: what one of them writes carries a word of its own.
const ownWord = () => randomUUID().slice(0, 8);

/**
 * A string matches any part of the link's name, whatever its case, so the start of a title is
 * enough. The whole card is the link, and its buttons and labels are looked up inside it.
 */
const card = (page: Page, title: string | RegExp) => page.getByRole("link", { name: title });
const choice = (page: Page, name: string) => page.getByRole("radio", { name });
/**
 * The same words may also stand in hidden elements, so only visible ones count. Exactly one may be
 * left, since waitFor fails when several match.
 */
const seen = (page: Page, words: string | RegExp) =>
  page.getByText(words).filter({ visible: true }).waitFor();

async function chooseCategory(page: Page, name: string) {
  await choice(page, name).click();
  // The choice closes the sheet; waiting for that keeps the next press from landing on it.
  await heading(page, "Select Category").waitFor({ state: "hidden" });
}

/**
 * Needs an app that is already open. The link leads to the question for a category first, and the
 * board can be used only once that is answered.
 */
async function openBoard(page: Page, category = "All Posts") {
  await openLink(page, "plinthora://feedback");
  await chooseCategory(page, category);
}

/** From the sign-in screen. Maya, whom Google knows, is the board's admin. */
async function signIn(page: Page, who: "member" | "admin") {
  // Each call for a member makes a new address, so a member starts without posts or votes of their
  // own. The admin's address stays the same.
  if (who === "member") return signInWith(page, "Google", `ada.${ownWord()}@example.com`);
  await button(page, "Continue with Google").click();
  await button(page, "maya.lindqvist@example.com").click();
}

async function openBoardAs(page: Page, who: "member" | "admin", category?: string) {
  await openApp(page);
  await openBoard(page, category);
  // The wording of this button depends on the chosen category, so both beginnings are accepted. A
  // guest who presses it is asked to sign up.
  await button(page, /^(Create|Report an)/).click();
  await button(page, "Sign Up").click();
  await signIn(page, who);
  await heading(page, "Feedback Board").waitFor();
}

/**
 * Expects the first step of a new post, passes over the screenshots and stops at the review.
 * Nothing has been sent by then, so the caller decides how to submit.
 */
async function writeUntilReview(page: Page, title: string) {
  await page.getByPlaceholder("Enter a clear title").fill(title);
  await page.getByPlaceholder(/^Describe/).fill("It would help me a lot.");
  await button(page, "Continue").click();
  await heading(page, "Add Screenshots (Optional)").waitFor();
  await button(page, "Continue").click();
  await heading(page, "Review your post").waitFor();
}

journey("A guest reads and searches the feedback board, and joins to comment", async (walk) => {
  const { page, picture, control } = walk;
  await openApp(page);
  const asked: string[] = [];
  // Listening starts after the app has opened, so the count below covers only what is asked for
  // from the board onwards.
  page.on("request", (request) => request.method() === "GET" && asked.push(request.url()));
  await openLink(page, "plinthora://feedback");
  await choice(page, "Question").waitFor();
  await picture("categories");
  await chooseCategory(page, "All Posts");
  await card(page, "Kitchen window disappears").getByText("Read More").click();
  await seen(page, "if that matters.");
  await picture("board");
  // Counting does not wait, so it means something only because the board's posts were seen just
  // before.
  assert.equal(await card(page, "Cheap sofas").count(), 0);
  assert.equal(asked.filter((url) => url.endsWith("/api/request-statuses")).length, 1);

  // The slow answer for the first tab must not replace that for the second.
  await control("faults", { path: "api/feature-requests", delayMs: 1500 });
  const late = page.waitForResponse(/category=bug/);
  // The second tab may be pressed only once the first one's request is on its way; otherwise there
  // might be no slow answer to come too late.
  await Promise.all([page.waitForRequest(/category=bug/), tab(page, "Bug Report").click()]);
  await tab(page, "Feature Request").click();
  // The list is checked after the slow answer has arrived, as a check before it would pass even if
  // that answer then replaced the list.
  await late;
  await picture("category");
  await card(page, "Dark mode").waitFor();
  await button(page, "Sort by New").click();
  await picture("sort");
  await choice(page, "Most Voted").click();
  await card(page, "Shopping list").waitFor();

  await field(page, "Search posts...").fill("zeppelin");
  await seen(page, `We couldn't find any posts matching "zeppelin"`);
  await picture("nothing found");
  // Without the service's search, the loaded posts are searched, their tags too.
  await control("faults", { path: "search", kind: "web-page" });
  // The capitals are deliberate: the search through the loaded posts has to ignore case.
  await field(page, "Search posts...").fill("FURNITURE");
  await card(page, "Shopping list").getByText("Click to vote").click();
  await seen(page, "Sign up or log in to vote on feature requests");
  await button(page, "Cancel").click();

  await card(page, "Shopping list").getByText("IN PROGRESS").click();
  await page.getByRole("link", { name: "www.example.com/room-list", exact: true }).waitFor();
  await picture("post");
  await button(page, "Screenshot 1").click();
  const screenshot = page.getByRole("img", { name: "Screenshot", exact: true });
  const { width } = (await screenshot.boundingBox())!;
  await pinch(screenshot, 2.5);
  await picture("screenshot");
  // The fingers spread 2.5 times, but growth by more than 1.3 is enough: an image 300 pixels wide
  // must end up wider than 390. That proves the zoom without fixing its exact amount.
  assert.ok((await screenshot.boundingBox())!.width > width * 1.3);
  await button(page, "Close").click();

  const comment = `Curtains too, please (${ownWord()})`;
  // A phone's keyboard leaves a space after each word.
  await field(page, "Add a comment...").fill(`${comment} `);
  await seen(page, "And 1 more entries...");
  await button(page, "Send comment").click();
  await seen(page, "Sign up or log in to comment on posts.");
  await button(page, "Sign Up").click();
  await signIn(page, "member");
  await control("faults", { path: "comments", method: "POST", kind: "lost-answer" });
  // The comment is not typed again, so the draft must have survived the way through the sign-up.
  await button(page, "Send comment").click();
  await dismissAlert(page, "Comment Submitted!");
  // Only one visible match is accepted, so a comment that had been entered twice because of the
  // fault would fail here.
  await seen(page, comment);
  assert.equal(await field(page, "Add a comment...").inputValue(), "");
  await picture("commented");
});

journey("A member posts with a screenshot, then votes, watches, comments and edits", async (walk) => {
  const { page, picture, control } = walk;
  const title = `Dark mode for the canvas ${ownWord()}`;
  await openBoardAs(page, "member", "Feature Request");
  // Who finds nothing writes it, and then wants to see it.
  await field(page, "Search posts...").fill("zeppelin");
  await seen(page, "No results found");
  await button(page, "Create New Feature Request").click();
  await field(page, "Title of Your Feature Request").fill(title);
  await field(page, "Details of Your Feature Request").click();
  await button(page, "Dark mode for evening planning").waitFor();
  await picture("similar");
  await button(page, "Dark mode for evening planning").click();
  await heading(page, "Post Details").waitFor();
  // Looking at a similar post must not end the writing: Back returns to the flow, where the title
  // is still filled in.
  await button(page, "Back").click();
  await field(page, "Details of Your Feature Request").fill("Only around the picture.");
  await button(page, "Tips").click();
  await picture("basic info");
  await button(page, "Close").click();
  // Closing with text entered asks first, and staying must keep both fields, since Continue is
  // pressed without filling them again.
  await button(page, "Keep Editing").click();
  await button(page, "Continue").click();

  // Works only while the sheet with the Files button is open. A failed upload leaves it open, so
  // the second call follows directly; after a success Add Screenshot has to be pressed again.
  const addFile = async () => chooseFile(page, () => button(page, "Files").click(), await photo());
  await button(page, "Add Screenshot").click();
  // The answer reports success but holds no data, and the app must treat it as a failed upload.
  await control("faults", { path: "upload-screenshot", status: 200, body: {} });
  await addFile();
  await dismissAlert(page, "Failed to upload file.");
  await addFile();
  await seen(page, "(1/3)");
  await button(page, "Add Screenshot").click();
  await addFile();
  await seen(page, "(2/3)");
  await picture("screenshots");
  await button(page, "Remove screenshot 1").click();
  await seen(page, "(1/3)");
  await button(page, "Continue").click();
  await picture("review");
  await control("faults", { method: "POST", path: "feature-requests", kind: "web-page" });
  await button(page, "Submit Feature Request").click();
  await dismissAlert(page, "Failed to submit your post.");
  // Two presses make one post, which stands still until it has been sent.
  const send = await holdBack(page, /\/feature-requests$/);
  await button(page, "Submit Feature Request").dblclick();
  // While the request is held back the post can be neither closed nor left: the button is
  // disabled, and going back must have no effect.
  assert.ok(await button(page, "Close").isDisabled());
  await page.goBack();
  send();
  await button(page, "View Posts").click();

  // The title is unique to this run, so two posts from the double press would give two matching
  // buttons and fail here.
  await card(page, title).getByRole("button", { name: "Vote, 0 votes" }).click();
  await card(page, title).getByRole("button", { name: "Remove vote, 1 vote" }).waitFor();
  await page.getByRole("switch", { name: "My Posts" }).click();
  await card(page, "Dark mode for evening").waitFor({ state: "hidden" });
  await picture("my posts");
  await card(page, title).getByText(title).click();
  await button(page, "Screenshot 1").waitFor();
  // The button already says Watching, so authors watch their own posts from the start. The first
  // press stops that and the second begins it again.
  await button(page, "Watching").click();
  await dismissAlert(page, "Stopped Watching");
  await button(page, "Watch").click();
  await button(page, "Got it!").click();
  await seen(page, "WATCHING (1)");
  await button(page, "Remove vote, 1 vote").click();
  await button(page, "Vote, 0 votes").waitFor();

  await button(page, "Edit Feature Request").click();
  await field(page, "Title").fill("  ");
  // A title of nothing but spaces counts as empty.
  assert.ok(await button(page, "Save").isDisabled());
  await field(page, "Title").fill("A darker canvas");
  await picture("editing");
  await control("faults", { method: "PUT", status: 500 });
  await button(page, "Save").click();
  await seen(page, "Post Save Failed!");
  // Set up after the failed attempt, so it catches the second PUT, whose address, headers and body
  // are reused below.
  const saving = page.waitForRequest((request) => request.method() === "PUT");
  await button(page, "Save").click();
  await heading(page, "A darker canvas").waitFor();

  // The same user corrects it on another device.
  const saved = await saving;
  // Everything stays as it was saved except the description, so a difference in the form can only
  // come from this change.
  const corrected = { ...saved.postDataJSON(), description: "Around the picture." };
  const init = { method: "PUT", headers: await saved.allHeaders(), body: JSON.stringify(corrected) };
  // The call is made in the page but outside the app's own code, so the app is not told of the
  // change. The tuple type from "as const" lets both arguments be taken apart with their own
  // types.
  await page.evaluate(([url, how]) => fetch(url, how), [saved.url(), init] as const);
  await button(page, "Edit Feature Request").click();
  // The form has to open with what the service holds now. Showing the older text would let the
  // next save undo the correction.
  assert.equal(await field(page, "Description").inputValue(), "Around the picture.");
  await button(page, "Cancel").click();

  await field(page, "Add a comment...").fill("Like [this](javascript:alert(1)) or https://example.com/dark.");
  await button(page, "Send comment").click();
  await dismissAlert(page, "Comment Submitted!");
  await page.getByRole("link", { name: "example.com/dark", exact: true }).waitFor();
  // Checked after the other link has appeared, because counting does not wait. The web address
  // becomes a link without its closing full stop, while the javascript address must stay plain
  // text.
  assert.equal(await page.getByRole("link", { name: "this" }).count(), 0);
  await button(page, "Edit comment").click();
  await field(page, "Comment").fill("Grey would do.");
  await page.goBack();
  // Going back with a changed comment asks first, and staying must keep the new words, which are
  // saved right after.
  await button(page, "Keep Editing").click();
  await button(page, "Save").click();
  await seen(page, "updated just now");
  await picture("own post");
  await button(page, "Delete comment").click();
  await button(page, "Delete").click();
  await seen(page, "Be the first to comment!");

  // What is being saved is left without a question.
  const save = await holdBack(page, /\/feature-requests\/\w+$/);
  await button(page, "Edit Feature Request").click();
  await field(page, "Title").fill(`${title} again`);
  await button(page, "Save").click();
  await page.goBack();
  await heading(page, "Feedback Board").waitFor();
  // Released only when the board is showing, so the message about the saved post has to appear
  // although its editor is gone.
  save();
  await seen(page, "Post successfully updated!");
  await picture("saved after leaving");
  // The flow is gone from under the board.
  await button(page, "Close board").click();
  await tab(page, "Projects").waitFor();
});

journey(
  "The admin changes a status, and the trail shows it",
  async ({ page, picture }) => {
    const title = `Quokka ${ownWord()}`;
    await openBoardAs(page, "admin");
    await page.getByRole("switch", { name: "Admin mode" }).click();
    await button(page, "Create A New Post").click();
    await writeUntilReview(page, title);
    await picture("review");
    await button(page, "Submit Post").click();
    await button(page, "View Posts").click();
    // The button's name includes the current status, so finding it also checks that a new post
    // starts as Submitted, and later that it has become Rejected.
    await card(page, title).getByRole("button", { name: "Change Status: Submitted" }).click();
    await picture("statuses");
    await choice(page, "Rejected").click();
    await dismissAlert(page, "Feature request status updated.");
    await card(page, title).getByRole("button", { name: "Change Status: Rejected" }).waitFor();
    await picture("board");

    await card(page, title).getByText(title).click();
    await heading(page, "Admin Actions").waitFor();
    await button(page, "Change Status: Rejected").click();
    await choice(page, "In Progress").click();
    await dismissAlert(page, "Post status updated!");
    // The sentence may be split over several elements, so any amount of space, or none, is allowed
    // around the status.
    await seen(page, /Status changed to\s*In Progress\s*by maya.lindqvist@example.com/);
    await picture("post");
    await field(page, "Add a comment...").fill("We are on it.");
    await page.getByRole("switch", { name: "Admin Note" }).click();
    await button(page, "Send comment").click();
    // The tab counts 1 although the status was changed too, so only the comment sent with the
    // switch on is a note.
    await tab(page, "Admin Notes (1)").click();
    await seen(page, "maya.lindqvist@example.com commented");
    await picture("trail");

    await button(page, "Delete post").click();
    await button(page, "Delete").click();
    await dismissAlert(page, "Post deleted!");
    await heading(page, "Feedback Board").waitFor();
    await card(page, title).waitFor({ state: "hidden" });
  },
  { screen: "small" },
);

journey("A guest's post with a stored picture waits for the sign-up", async ({ page, picture }) => {
  await enterBy(page, "feedback", "New post without the board");
  await writeUntilReview(page, `Wombat ${ownWord()}`);
  // Back from the review leads to the screenshots, where a picture can still be added to the
  // finished text.
  await button(page, "Back").click();
  await button(page, "Add Screenshot").click();
  await button(page, "Image 1").waitFor();
  await picture("pictures");
  await button(page, "Image 1").click();
  await seen(page, "Uploaded successfully");
  await button(page, "Continue").click();
  await button(page, "Submit Post").click();
  await button(page, "Sign Up").click();
  await signIn(page, "member");
  // Sent again without writing anything: title, text and picture must have waited through the
  // sign-up.
  await button(page, "Submit Post").click();
  await button(page, "View Posts").click();
  await chooseCategory(page, "My Posts");
  // The first word is enough, because the member is new and the board shows only their own posts.
  await card(page, "Wombat").waitFor();
  await button(page, "Close board").click();
  await tab(page, "Projects").waitFor();
});

journey("A bug is reported from the error screen", async ({ page, picture, expectErrors }) => {
  await openBoardAs(page, "member");
  // The expected error is announced before the screen is broken, since errors may be reported as
  // soon as it is opened.
  expectErrors(/WhatsNew/);
  await breakScreen(page, "WhatsNew");
  await page.goto(appUrl);
  await button(page, "Get help").click();
  await page.getByText("What's New?").click();
  await button(page, "Report the problem").click();
  await field(page, "Title of Your Issue Report").fill("Kitchen window");
  await page.keyboard.press("Enter");
  await button(page, "Continue with my bug report").click();
  await picture("report");
  // Filling replaces the field's content, so the first title gives way to one that is unique to
  // this run.
  await writeUntilReview(page, `Axolotl ${ownWord()}`);
  const sent = bodySentTo(page, "api/feature-requests");
  await button(page, "Report an Issue").click();
  // No category was chosen on the way, so the report itself must have set it to bug.
  assert.equal((await sent).category, "bug");
  await dismissAlert(page, "Thank you for your feedback.");
  await tab(page, "Projects").waitFor();
});

journey("A release is liked, and stays so", async ({ page, picture }) => {
  const openNotes = async () => {
    await button(page, "Get help").click();
    await page.getByText("What's New?").click();
    await heading(page, "Change one area").waitFor();
  };
  await openApp(page);
  await openNotes();
  await seen(page, "Version 1.0.0");
  // The answer is awaited because the app is opened anew next; leaving earlier could cut the
  // request off before the like is stored.
  await Promise.all([page.waitForResponse(/\/like$/), button(page, "Like, 214 likes").click()]);
  await picture("liked");
  await openApp(page);
  await openNotes();
  await page.route(/\/like$/, (route) => route.abort());
  await button(page, "Unlike, 215 likes").click();
  await dismissAlert(page, "Failed to unlike.");
  await page.unroute(/\/like$/);
  // The failed attempt must have put the button back: it has to read 215 likes and offer Unlike
  // again before it can be pressed.
  await Promise.all([page.waitForResponse(/\/like$/), button(page, "Unlike, 215 likes").click()]);
  await button(page, "Help us decide What's Next!").click();
  await heading(page, "Feedback Board").waitFor();
});

journey(
  "The roadmap survey sends its answers in the order of their last change",
  async ({ page, picture }) => {
    await enterBy(page, "feedback", "Roadmap survey");
    const option = (name: string) => page.getByRole("checkbox", { name });
    await option("Measuring from a photo").click();
    await button(page, "Next").click();
    await option("The choice of styles").click();
    await button(page, "Back").click();
    // This second change to the first question makes it the one changed last, although it was also
    // the first to be answered.
    await option("Something else").click();
    await field(page, "Your idea").fill("Garden sheds");
    await picture("question");
    await button(page, "Next").click();
    const sent = bodySentTo(page, "survey/submit");
    await button(page, "Submit").click();
    // The styles were chosen before "Something else", so what_to_improve comes first and
    // whats_next second. The typed idea travels as customValue beside the option "other", and the
    // question without one has no such key.
    assert.deepEqual(await sent, {
      type: "roadmap",
      answers: [
        { surveyId: "what_to_improve", selectedOptionIds: ["styles"] },
        { surveyId: "whats_next", selectedOptionIds: ["measure", "other"], customValue: "Garden sheds" },
      ],
    });
    await tab(page, "Projects").waitFor();
  },
);
