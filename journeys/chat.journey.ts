// Talking with the assistant.
import assert from "node:assert/strict";
import type { Page } from "playwright-core";
import { journey } from "./browser";
import { chooseFile, photo } from "./pictureFiles";
import {
  button,
  chooseFromMenu,
  dismissAlert,
  enterBy,
  heading,
  logOut,
  openApp,
  openDoors,
  openLink,
  signInAnew,
  signInRow,
  signInWith,
  until,
} from "./steps";

const field = (page: Page) => page.getByPlaceholder("Ask Anything");
const messages = (page: Page) => page.getByRole("log", { name: "Messages" });
const writing = (page: Page) => page.getByRole("progressbar", { name: "Divezoz is writing" });
/**
 * Several pictures may bear this name at once; the last one is taken, since waiting for a locator
 * with several matches would fail.
 */
const attached = (page: Page) => page.getByRole("img", { name: "Attached picture" }).last();
const results = (page: Page) => button(page, "Generated picture");

/**
 * Returns as soon as the button is pressed. Whether the message went out, failed or has to wait is
 * for the caller to find out.
 */
async function send(page: Page, words: string) {
  await field(page).fill(words);
  await button(page, "Send").click();
}

/**
 * Waits until the picture is seen at the field, because a chosen file is not yet an attached one,
 * and a message sent too early would go without it.
 */
async function attachPhoto(page: Page) {
  await chooseFile(page, () => chooseFromMenu(page, "Add a picture", "Photos"), await photo());
  await attached(page).waitFor();
}

journey("A chat with a photo is there again after a restart", async ({ page, picture, control }) => {
  await openApp(page);
  // Set before the tab is opened, so that the first loading of the chats meets it. After the two
  // failures the list has to come without anybody pressing anything: the journey only waits for
  // "Start a New Chat".
  await control("faults", { path: "designergpt/chats", status: 500, times: 2 });
  await page.getByRole("tab", { name: "Designer" }).click();
  await page.getByText("Legacy Chat").click();
  await page.getByText("Your chats could not be loaded").waitFor();
  await picture("not loaded");
  await button(page, "Start a New Chat").waitFor();
  await picture("none yet");
  await button(page, "Start a New Chat").click();
  await attachPhoto(page);
  await field(page).fill("Make it Japandi");
  await picture("attached");
  await button(page, "Send").click();
  await page.getByText("Here is your living room in the Japandi style.").waitFor();
  // The words can be there while the answer is still being written; the screen is compared only
  // once that has ended.
  await writing(page).waitFor({ state: "hidden" });
  await picture("answered");

  await button(page, /^Show me the/)
    .first()
    .click();
  // The second of the generated pictures, as `nth` counts from 0.
  await results(page).nth(1).click();
  await button(page, "More actions").click();
  await picture("full screen");
  // The waiting for the download starts before the click that sets it off, or a quick one would be
  // missed.
  const download = page.waitForEvent("download");
  await page.getByRole("menuitem", { name: "Save to Photos" }).click();
  await download;
  await page.getByText("Image saved to Photos").first().waitFor();
  await chooseFromMenu(page, "More actions", "Save to Board");
  await page.getByText("My Ideas").click();
  await page.getByText("Saved to My Ideas").waitFor();

  // Opening the app anew stands for the restart: what the chat shows from here on cannot come from
  // the memory of the page before.
  await openApp(page);
  await openLink(page, "plinthora://copilot");
  await heading(page, "Your Chats").waitFor();
  await picture("listed");
  await button(page, /^Here is your living room/).click();
  await messages(page).getByText("Make it Japandi").waitFor();
  await button(page, "Your picture").waitFor();
  // `count` does not wait, so it comes only after the messages and the sent picture have been
  // seen.
  assert.equal(await results(page).count(), 2);

  // The uploads are opened and left without a choice by starting a new chat. They have to open
  // again there and let a picture be chosen.
  await chooseFromMenu(page, "Add a picture", "My Uploads");
  await button(page, "New chat").click();
  await button(page, "Design my room").waitFor();
  await chooseFromMenu(page, "Add a picture", "My Uploads");
  await button(page, "Picture 2").click();
  await attached(page).waitFor();

  // The draft is stored a little after the picture appears. Opening the app before that would lose
  // it, so the journey looks into the storage first.
  await page.waitForFunction(() => localStorage.getItem("drafts")?.includes("picture for Divezoz"));
  await openApp(page);
  await openLink(page, "plinthora://copilot");
  await button(page, /^Here is your living room/).click();
  await attached(page).waitFor();
  await chooseFromMenu(page, "Add a picture", "My Uploads");
  await button(page, "New chat").click();
  // The suggestion is pressed in a new chat, with no words typed, and has to bring an answer of
  // its own.
  await button(page, "Design my room").click();
  await page.getByText(/^Here is your kitchen/).waitFor();
});

journey(
  "A message that fails, or has to wait, is not lost",
  async ({ page, picture, control }) => {
    // The asterisks are there on purpose: if the chat took its user's words for Markdown, they
    // would vanish, and the search for the exact words among the messages would find nothing.
    const words = "More light for 3*4*2.5 m, please";
    await enterBy(page, "assistant", "New chat");
    await attachPhoto(page);
    await control("faults", { path: "v2/message", kind: "web-page" });
    await send(page, words);
    await dismissAlert(page, "Something went wrong. Please try again later.");
    // The failed message goes back to where it was written, words and picture alike, so it can be
    // sent again without typing.
    assert.equal(await field(page).inputValue(), words);
    await attached(page).waitFor();
    await picture("back in the field");

    // Only the picture is taken away; the words that came back are sent as they are.
    await button(page, "Remove picture").click();
    await button(page, "Send").click();
    await page.getByText("Light in three layers").waitFor();
    await messages(page).getByText(words).waitFor();
    await writing(page).waitFor({ state: "hidden" });
    // Reading the clipboard from a script needs this permission, without which the check below
    // would be refused.
    await page.context().grantPermissions(["clipboard-read", "clipboard-write"]);
    await button(page, "Copy message").last().click();
    await page.getByText("Copied to Clipboard").waitFor();
    // The copy holds the Markdown as written, with the "###" that the page shows as a heading.
    assert.match(await page.evaluate(() => navigator.clipboard.readText()), /^### Light in three layers/);

    // Three minutes are longer than the rest of the journey needs, so the assistant is still
    // writing at each of the following steps.
    await control("speed", { seconds: 180 });
    await send(page, "And the floor?");
    await writing(page).waitFor();
    await send(page, "And colors?");
    // While an answer is being written, a second message is not sent and not dropped: it stays in
    // the field.
    assert.equal(await field(page).inputValue(), "And colors?");
    await picture("waiting");
    await button(page, "Back").click();
    await button(page, "Exit").click();
    await button(page, "And the floor?").click();
    // `inputValue` reads just once, and the draft may come a moment after the chat opens, so the
    // reading is repeated until it fits.
    await until(
      async () => (await field(page).inputValue()) === "And colors?",
      "what was typed in this chat",
    );
  },
  { screen: "small" },
);

journey("A guest's own picture stays behind when they sign in", async ({ page, picture }) => {
  await openApp(page);
  // Creates the account beforehand and leaves it, so that the guest later signs in to an account
  // that already exists and is not their own.
  const email = await signInAnew(page);
  await logOut(page);
  // Used twice, as the guest and after signing in, so that both look at a new chat in the same
  // way.
  const openChat = async () => {
    await openLink(page, "plinthora://copilot");
    await button(page, "Start a New Chat").click();
  };
  await openChat();
  await chooseFromMenu(page, "Add a picture", "My Uploads");
  await button(page, "Picture 1").click();
  await attached(page).waitFor();

  await openLink(page, "plinthora://profile");
  await signInRow(page).click();
  await signInWith(page, "Google", email);
  await page.getByText(`Google: ${email}`).waitFor();
  await openChat();
  await page.getByText("Your picture stayed with your guest account").waitFor();
  await picture("left behind");
  // Nothing is waited for here: the notice above has already been shown, and by then the guest's
  // picture must be gone from the field.
  assert.equal(await attached(page).count(), 0);
});

journey("A chat of 200 messages opens at its end, and goes on", async ({ page, picture, control }) => {
  const enter = await openDoors(page, "assistant");
  await control("speed", { seconds: 0 });
  await enter("A long chat");
  await button(page, /^From the floor up/).click();
  // One fixed element, not a locator, since all the measuring below has to concern the same list
  // from its opening to the end.
  const list = (await messages(page).elementHandle())!;
  /** Its own glide has ended, too: a script's scrolling does not stop that, as a finger does. */
  const restsAtEnd = () =>
    until(
      () =>
        list.evaluate(async (view) => {
          // Two readings 100 ms apart have to agree, so a list still gliding does not count. With
          // a height of 20000, a view of 600 and a scroll of 19400, nothing is left; less than 2
          // pixels are allowed, as scroll positions can be fractions. More than 100 rules out a
          // list that has not scrolled yet.
          const { scrollTop } = view;
          await new Promise((resolve) => setTimeout(resolve, 100));
          const left = view.scrollHeight - view.scrollTop - view.clientHeight;
          return scrollTop > 100 && view.scrollTop === scrollTop && left < 2;
        }),
      "the list to rest at its end",
    );
  await restsAtEnd();
  // In one go: during the first steps of a wheel's glide, the list still counts as being at its end.
  await list.evaluate((view) => view.scrollBy(0, -300));
  // The twentieth of these messages exists only once enough older ones have been added above,
  // which is the moment at which the reader's place could be lost.
  await page.getByText("From the floor up", { exact: true }).nth(19).waitFor();
  // The reader went up by 300, so about that much should still lie below. A list that had jumped
  // back to its end would give nearly 0.
  const left = await list.evaluate((view) => view.scrollHeight - view.scrollTop - view.clientHeight);
  assert(left > 200, "whoever scrolls up while older messages are still coming stays there");
  // Far more than is left; the browser stops at the end by itself.
  await list.evaluate((view) => view.scrollBy(0, 5000));
  await restsAtEnd();
  await send(page, "Show me a coastal bedroom");
  await page.getByText("One way to do a Coastal bedroom.").waitFor();
  // With the answer added the list is longer, so it has to have followed on its own to be at its
  // end again.
  await restsAtEnd();
  await picture("at its end");
});
