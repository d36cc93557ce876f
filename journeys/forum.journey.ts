// The community forum: reading to its end, and writing, liking, commenting and deleting after a sign-in.
import assert from "node:assert/strict";
import { randomUUID } from "node:crypto";
import type { Page } from "playwright-core";
import { journey } from "./browser";
import { chooseFile, photo } from "./pictureFiles";
import {
  button,
  chooseFromMenu,
  dismissAlert,
  enterBy,
  heading,
  markSeen,
  openDoors,
  signInWith,
} from "./steps";

/**
 * Names the forum's own path for the faults below; new posts go to the same path with /post behind
 * it.
 */
const FORUM = "forum/home_design_decor_forum";

/**
 * Finds a post by words in it. The locator is looked up anew at each use, so it can be made before
 * the post exists and follows it through later redraws.
 */
const post = (page: Page, words: string) => page.getByRole("article").filter({ hasText: words });

/**
 * Turns the wheel until the words are in view, and gives up after 300 turns of 400 pixels, which
 * is 120,000 pixels of scrolling. A list that never brings the words therefore fails with a
 * message instead of running on.
 */
async function scrollTo(page: Page, words: string) {
  // Wheel events go to whatever lies under the pointer, so it is first put over the list.
  await page.mouse.move(180, 400);
  for (let turns = 0; !(await page.getByText(words).isVisible()); turns++) {
    assert.ok(turns < 300, `Never came to "${words}"`);
    await page.mouse.wheel(0, 400);
    // Waiting for the next animation frame gives the list a chance to draw before it is looked at
    // again.
    await page.evaluate(() => new Promise((drawn) => requestAnimationFrame(drawn)));
  }
}

journey("The forum is read to its end, though pages fail", async ({ page, picture, control }) => {
  const enter = await openDoors(page, "forum");
  // Set after the doors are open but before the forum is entered, so that the first page of posts
  // is what fails.
  await control("faults", { path: FORUM, kind: "web-page" });
  await enter("Forum");
  await heading(page, "Welcome to the Plinthora Community").waitFor();
  await picture("introduction");
  await button(page, "Explore Community 👋").click();
  await page.getByText("The posts could not be loaded").waitFor();
  await button(page, "Try again").click();
  await page.getByRole("article").first().waitFor();
  // Set only when the first posts are there, so this one hits the loading of a later page. Those
  // posts must stay, with the way to try again at their end.
  await control("faults", { path: FORUM, status: 500 });
  await picture("first page");

  await scrollTo(page, "More posts could not be loaded");
  await button(page, "Try again").click();
  await scrollTo(page, "Welcome, everybody.");
  await picture("last page");
});

journey(
  "A visitor signs in to comment, and posts anonymously",
  async ({ page, picture, control }) => {
    // Four characters of a random id, as in "Which lamp for 3f9a?", keep these words apart from
    // those of other posts and earlier runs.
    const words = `Which lamp for ${randomUUID().slice(0, 4)}?`;
    await markSeen(page, ["didShowCommunityIntro"]);
    await enterBy(page, "forum", "Forum");
    await scrollTo(page, "Is it mad to paint");
    await page.getByText("Is it mad to paint").click();
    await page.getByPlaceholder("Write a comment...").fill(words);
    await button(page, "Send").click();
    await page.getByText("You need to login or sign up to reply to this post.").waitFor();
    await button(page, "Continue").click();
    // The comment is sent by itself once the sign-in is done, so the fault has to be there before
    // signing in. The message then appears without a second press of Send, and the words must
    // still be in the field for the press that follows.
    await control("faults", { path: "comment", status: 500 });
    await signInWith(page, "Google", `rosa-${randomUUID().slice(0, 4)}@example.com`);
    await page.getByText("Comment Not Sent").waitFor();
    await button(page, "Send").click();
    // The pattern is anchored to the start, yet the divs around the author's line can begin with
    // the same text. The last match in document order is the innermost or latest one.
    await page
      .locator("div", { hasText: /^rosa-\w+ \(Newcomer/ })
      .last()
      .waitFor();
    await picture("commented");
    await button(page, "Post options").click();
    await button(page, "Report Post").waitFor();
    // The post is somebody else's, so it offers no deletion. A count does not wait, which is why
    // Report Post has to be visible first: otherwise a menu not yet open would pass.
    assert.equal(await button(page, "Delete Post").count(), 0);
    await button(page, "Report Post").click();
    await dismissAlert(page, "Thank you for reporting this post");
    await button(page, "Back").click();

    await button(page, "Anonymous post").click();
    await page.getByPlaceholder("Ask or share information about your design!").fill(words);
    await picture("anonymous");
    await button(page, "Post").click();
    await post(page, words).getByText("Anonymous").waitFor();
  },
  { screen: "small" },
);

journey("A moderator likes, posts with pictures, comments and deletes", async (moderator) => {
  const { page, picture, control } = moderator;
  await markSeen(page, ["didShowCommunityIntro"]);
  await enterBy(page, "forum", "Forum");
  // He likes this one already, and signing in must not take that back.
  const liked = post(page, "Japandi or Scandinavian?");
  // Liking as a visitor asks for a sign-in first, and the like has to survive it.
  await liked.getByRole("button", { name: "Like" }).click();
  await button(page, "Continue with Google").click();
  await button(page, "tomas.ferreira@example.com").click();
  await liked.getByText("👍 You and 4 others").waitFor();

  const words = "Two ways for our hall";
  await button(page, "Photo").click();
  await chooseFile(page, () => chooseFromMenu(page, "More sources", "Files"), await photo());
  await button(page, "Remove picture").waitFor();
  await button(page, "Camera").click();
  await button(page, "Picture 2").click();
  await page.getByPlaceholder("Ask or share information about your design!").fill(words);
  // The first attempt fails, and the post must remain as a draft with its words and both pictures
  // for the next press.
  await control("faults", { path: `${FORUM}/post`, status: 500 });
  await button(page, "Post").click();
  await dismissAlert(page, "An error occurred while creating the post.");
  await picture("draft");
  // Two quick presses must still make one post, which the count of 1 below confirms.
  await button(page, "Post").dblclick();
  const own = post(page, words);
  await own.getByRole("button", { name: "View 2 pictures" }).click();
  await page.getByText("1 / 2").waitFor();
  await button(page, "Close").click();
  // The post has been opened by now, so it is surely in the list and a second copy would make this
  // 2.
  assert.equal(await own.count(), 1);
  await own.getByRole("button", { name: "Like" }).click();
  await own.getByText("👍 You").waitFor();
  await picture("posted");

  await own.getByRole("button", { name: "Comment", exact: true }).click();
  await page.getByText("No comments yet").waitFor();
  await page.getByPlaceholder("Write a comment...").fill("Or a third way:");
  await button(page, "Add a picture").click();
  await button(page, "Picture 1").click();
  await button(page, "Remove picture").waitFor();
  await picture("comment draft");
  await button(page, "Send").click();
  await button(page, "View 1 picture").waitFor();
  await picture("comment");

  // The same menu that offered a report on a stranger's post offers deletion on one's own.
  await button(page, "Post options").click();
  await button(page, "Delete Post").click();
  await button(page, "Delete").click();
  await heading(page, "New Posts").waitFor();
  // Hidden is also fulfilled when the post has left the page altogether.
  await own.waitFor({ state: "hidden" });
});
