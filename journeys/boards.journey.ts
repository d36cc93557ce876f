// Boards: keeping pictures on them, managing them, and sharing them with somebody on another device.
import assert from "node:assert/strict";
import { randomUUID } from "node:crypto";
import type { Page } from "playwright-core";
import { journey } from "./browser";
import { button, dismissAlert, enterBy, heading, markSeen, signInWith, tab } from "./steps";

const SAVE = "Save a bedroom to a board";

/**
 * Matches a board's button by its name and the start of its count, as in "Kitchen, 4 ideas",
 * whatever the count is. The name goes into the pattern as it is, so it must hold no characters
 * that are special there.
 */
const card = (page: Page, name: string) => button(page, new RegExp(`^${name}, \\d`));
/**
 * Serves the boards in the list for saving as well as the pictures of a board while choosing.
 * Without `exact`, "Idea 1" would also match "Idea 10".
 */
const row = (page: Page, name: string) => page.getByRole("checkbox", { name, exact: true });
/**
 * Looks inside the dialog alone, because the screen behind it has a Delete button too.
 */
const confirm = (page: Page) => page.getByRole("alertdialog").getByRole("button", { name: "Delete" }).click();

/**
 * Needs a screen that shows the Projects tab. The heading tells that the board itself has opened.
 */
async function openBoard(page: Page, name: string) {
  await tab(page, "Projects").click();
  await tab(page, "Boards").click();
  await card(page, name).click();
  await heading(page, name).waitFor();
}

journey(
  "A pinned picture is viewed and removed, and its board renamed and deleted",
  async ({ page, picture, control }) => {
    await enterBy(page, "boards", SAVE);
    await row(page, "Kitchen").click();
    await page.getByText("Saved to Kitchen").waitFor();
    await openBoard(page, "Kitchen");
    await page.getByText("4 Ideas", { exact: true }).waitFor();
    await picture("board");

    // Opened with the keyboard, so going back must return the focus to the same picture. `and`
    // matches only if the button itself holds it.
    await button(page, "Idea 1").press("Enter");
    await button(page, "Image options").waitFor();
    await picture("viewer");
    await page.goBack();
    await button(page, "Idea 1").and(page.locator(":focus")).waitFor();
    await button(page, "Idea 1").click();
    await button(page, "Image options").click();
    await Promise.all([page.waitForEvent("download"), button(page, "Download").click()]);
    await page.getByText("Saved to Photos").waitFor();
    // The status says success and the body does not: the picture must count as not deleted, and
    // the board still names 4 ideas.
    await control("faults", { path: "board/pin/delete", status: 200, body: { success: false } });
    await button(page, "Image options").click();
    await button(page, "Delete").click();
    await page.getByText("Pin Not Deleted").waitFor();
    await button(page, "Kitchen, 4 ideas").click();

    await button(page, "Select").click();
    await row(page, "Idea 1").click();
    // Two of the four pictures are chosen, which is why 2 Ideas remain.
    await row(page, "Idea 4").click();
    await picture("choosing");
    await button(page, "Delete").click();
    await confirm(page);
    await page.getByText("2 Ideas", { exact: true }).waitFor();

    await button(page, "Board settings").click();
    // A name of blanks alone is refused, and closing drops the draft: opened again, the settings
    // show Kitchen.
    await page.getByLabel("Board name").fill(" ");
    await button(page, "Done").click();
    await page.getByText("The board needs a name.").waitFor();
    await button(page, "Close").click();
    await button(page, "Board settings").click();
    assert.equal(await page.getByLabel("Board name").inputValue(), "Kitchen");
    await page.getByLabel("Board name").fill("Galley");
    await button(page, "Done").click();
    await page.getByText("Board updated successfully").waitFor();
    await picture("edit");
    await button(page, "Delete Board").click();
    await confirm(page);
    await page.getByText("Galley deleted").waitFor();
    await card(page, "Galley").waitFor({ state: "detached" });
    await card(page, "My Ideas").click();
    await page.getByText("Your Board is Empty").waitFor();
  },
  { screen: "small" },
);

/** Somebody else on a device of their own, with a named account. */
async function openGuest(beside: Page, email: string) {
  // A new context shares no storage with the owner's, so the guest gets an account of its own.
  const device = await beside.context().browser()!.newContext({ viewport: beside.viewportSize() });
  // The journey closes only the context that it made; the guest's has to follow it.
  beside.context().on("close", () => void device.close());
  const guest = await device.newPage();
  // `journey` does this for its own page alone, so the guest's page needs it again.
  await guest.routeWebSocket(/\/(hot|message)$/, () => {});
  // Has to come before the app first opens, or the onboarding questions would stand in the way.
  await markSeen(guest, ["isSurveyShown", "didShowCommunityIntro"]);
  await enterBy(guest, "forum", "Forum");
  // Writing a post asks for an account, which makes it a way to sign in. The Create Post heading
  // shows that it worked.
  await button(guest, "Write something...").click();
  await button(guest, "Continue").click();
  await signInWith(guest, "Google", email);
  await heading(guest, "Create Post").waitFor();
  return guest;
}

journey("A guest joins a board and pins, until the owner takes the right away", async (owner) => {
  const { page, picture, control } = owner;
  // A random part keeps repeated runs on one backend from meeting in the same account. The owner
  // later finds the guest under this name, the part of the address before the @.
  const name = `guest-${randomUUID().slice(0, 4)}`;
  const email = `${name}@example.com`;
  // The link is copied by the app and read back by the test, which takes both permissions.
  await page.context().grantPermissions(["clipboard-read", "clipboard-write"]);
  const [guest] = await Promise.all([openGuest(page, email), enterBy(page, "boards", SAVE)]);
  await button(page, "Bedroom Ideas").click();
  await button(page, "Create").click();
  await heading(page, "Invite Collaborators").waitFor();
  await picture("offer");
  await button(page, "Invite").click();
  await signInWith(page, "Google", `owner-${randomUUID().slice(0, 4)}@example.com`);
  await heading(page, "Access Your Contacts").waitFor();
  await picture("contacts wanted");
  await button(page, "Grant Permission").click();
  await button(page, "Invite Ana Horvat").waitFor();
  await picture("invite");
  // "Ana Horvat" contains no "b", so the search must hide her.
  await page.getByPlaceholder("Search contacts").fill("b");
  await button(page, "Invite Ana Horvat").waitFor({ state: "hidden" });

  // An answer without a link must lead to a message instead of a copied nothing. The fault is
  // spent on the first press, and the second one succeeds.
  await control("faults", { path: "invite", status: 200, body: {} });
  await button(page, "Copy link").click();
  await dismissAlert(page, "Something went wrong. Please try again later.");
  await button(page, "Copy link").click();
  await page.getByText("Invite link copied to Clipboard").waitFor();
  const link = await page.evaluate(() => navigator.clipboard.readText());
  await button(page, "Close").click();

  await guest.goto(link);
  await button(guest, `Join as ${email}`).click();
  await heading(guest, "You have joined Bedroom Ideas").waitFor();
  await enterBy(guest, "boards", "Save a kitchen to a board");
  await row(guest, "Bedroom Ideas").click();
  await guest.getByText("Saved to Bedroom Ideas").waitFor();
  await openBoard(guest, "Bedroom Ideas");
  await button(guest, "You have save access").waitFor();

  await openBoard(page, "Bedroom Ideas");
  // One picture from the owner, saved on creating the board, and one from the guest.
  await page.getByText("2 Ideas", { exact: true }).waitFor();
  await picture("shared");
  await button(page, "Add collaborators").click();
  await button(page, /^Save access/).click();
  await page.getByRole("radio", { name: /^View only access/ }).click();
  await picture("permissions");
  await button(page, "Done").click();
  await button(page, /^View only access/).waitFor();
  await picture("collaborators");

  // The guest opened the board while it could still save, and its screen goes on offering Select.
  // The refused deletion must end with the new right on display and Select gone.
  await button(guest, "Select").click();
  await row(guest, "Idea 1").click();
  await button(guest, "Delete").click();
  await confirm(guest);
  await guest.getByText("You can only view this board.").waitFor();
  await button(guest, "You have view only access").waitFor();
  // `count` does not wait, so it has to follow the wait for the new access button.
  assert.equal(await button(guest, "Select").count(), 0);

  await button(page, `Remove ${name}`).click();
  await page.getByText(`${name} removed from the board`).waitFor();
  await button(guest, "Back").click();
  // The guest's list still shows the card after the removal; opening it has to explain instead of
  // showing the board.
  await card(guest, "Bedroom Ideas").click();
  await guest.getByText("This board is no longer available").waitFor();
});

journey(
  "The announcement of boards takes its screen with it",
  async ({ page, picture }) => {
    await enterBy(page, "boards", "Announcement of boards");
    await heading(page, "Share & Collaborate").waitFor();
    await picture("sheet");
    await button(page, "Okay, Let's Go!").click();
    // Both waits are needed: the boards' own screen has to go along with the sheet, and the tabs
    // have to be back.
    await page.getByPlaceholder("Search your boards").waitFor({ state: "detached" });
    await tab(page, "Projects").waitFor();
  },
  { screen: "small" },
);
