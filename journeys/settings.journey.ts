/*
 * Walks a browser through the settings and what opens from them: the profile, legal pages,
 * feedback, support chat, recap, referrals and favourites. Journeys drive the app through elements
 * found by role or text, and wait for a visible outcome or an awaited request before a check that
 * cannot wait by itself. Faults are ordered with `control` just before the action that is to meet
 * them; the later attempt then succeeds without the fault being lifted, so one fault is counted on
 * to hit one request. Requests are awaited from before the click that sends them.
 */
import assert from "node:assert/strict";
import type { Page } from "playwright-core";
import { journey } from "./browser";
import { drag } from "./gestures";
import { chooseFile, photo } from "./pictureFiles";
import {
  accountOf,
  bodySentTo,
  button,
  dismissAlert,
  enterBy,
  heading,
  holdBack,
  logOut,
  openApp,
  openAppWithPast,
  projectCards,
  signInAnew,
  signInRow,
  tab,
} from "./steps";

const nameField = (page: Page) => page.getByPlaceholder("Full Name");
/**
 * Works only in the settings of a named account, where `signInAnew` ends: a guest has the sign-in
 * row instead of one with "Google: " and an address.
 */
const openProfile = (page: Page) => button(page, /Google: /).click();
const star = (page: Page, name: string) => page.getByRole("radio", { name });

/** What the app hands to the browser to open. */
async function catchLinks(page: Page) {
  // This replaces `window.open` in the loaded page only, so call it after the last `openApp` or
  // `enterBy`; a new load brings the browser's own function back.
  await page.evaluate(() => {
    // The comma expression first stores the address on the body, where a locator can wait for it,
    // then returns null as if no window had opened. Each link overwrites the one before, so wait
    // for one before clicking the next.
    window.open = (address) => ((document.body.dataset.opened = String(address)), null);
  });
  // `^=` compares beginnings, so "mailto:support@" matches with whatever domain follows.
  // "attached" asks for the attribute alone, not for a visible body.
  return (start: string) => page.locator(`body[data-opened^="${start}"]`).waitFor({ state: "attached" });
}

journey("A new name and picture outlast a failed save and a restart", async ({ page, picture, control }) => {
  await openApp(page);
  await signInAnew(page);
  await openProfile(page);
  // The outer spaces must be gone by the last request, which is compared with "Ada Lovelace".
  await nameField(page).fill("  Ada Lovelace ");
  await chooseFile(page, () => button(page, "Change profile picture").click(), await photo());
  await button(page, "Done").click();
  await button(page, "Remove").waitFor();

  await control("faults", { path: "user/update", kind: "web-page" });
  await button(page, "Save").click();
  await page.getByText("Profile Not Saved").waitFor();
  // Leaving with unsaved changes asks first. Staying must keep the form as it was, since the
  // second Save follows without anything being typed again.
  await button(page, "Back").click();
  await button(page, "Stay").click();
  await button(page, "Save").click();
  await page.getByText("Profile updated").waitFor();
  await picture("saved");

  // The profile opens before the record is there.
  const deliver = await holdBack(page, "**/main/user");
  // The route is in place before the reload, so the new start's request for the record is already
  // held back.
  await page.reload();
  await button(page, "Open settings").click();
  await openProfile(page);
  // With no record there is nothing to save yet. `isDisabled` reads the state once, which is
  // enough while the answer is still held.
  assert.ok(await button(page, "Save").isDisabled());
  deliver();
  await button(page, "Remove").click();
  // The array is evaluated from left to right, so the wait for the request is listening before the
  // click sends it.
  const [sent] = await Promise.all([bodySentTo(page, "user/update"), button(page, "Save").click()]);
  // The strict comparison also fails on an additional key. An account without a phone number sends
  // a single space here.
  assert.deepEqual(sent, { displayName: "Ada Lovelace", phoneNumber: " ", removeProfilePicture: true });
});

journey(
  "Deleting the account leaves a guest without its projects",
  async (walk) => {
    const { page, picture, control } = walk;
    await openAppWithPast(walk, { projects: 1 });
    await signInAnew(page);
    await picture("settings");
    // Read while the first account still exists, to be compared with the guest's at the end.
    const { uid } = await accountOf(page);
    await openProfile(page);
    await picture("profile");
    await control("faults", { path: "user/deleteAccount", status: 500 });
    await button(page, "Delete Account").click();
    // `button` matches whole names, so "Delete" finds the confirmation and not "Delete Account"
    // behind it.
    await button(page, "Delete").click();
    await dismissAlert(page, "Something went wrong. Please try again");

    await button(page, "Delete Account").click();
    // The new guest's projects may be asked for before the sign-in row shows, so the wait begins
    // before the click.
    const guestsProjects = page.waitForResponse("**/main/properties");
    await button(page, "Delete").click();
    await signInRow(page).waitFor();
    await guestsProjects;
    await button(page, "Close").click();
    await tab(page, "Projects").click();
    // `count` does not wait. Without the awaited answer above, zero could just mean that the list
    // had not loaded.
    assert.equal(await projectCards(page).count(), 0);
    assert.notEqual((await accountOf(page)).uid, uid);
  },
  { screen: "small" },
);

journey("Each row of the settings leads somewhere", async ({ page, picture }) => {
  await openApp(page);
  await signInAnew(page);
  await picture("rows");
  const opened = await catchLinks(page);
  await button(page, "Business Inquiry").click();
  await opened("mailto:support@");
  await button(page, "Instagram").click();
  await opened("https://www.instagram.com/");

  // These pages come in an iframe, so their headings are looked up inside it and Back outside it.
  for (const title of ["Terms of Service", "Privacy Policy"]) {
    await button(page, title).click();
    await page.frameLocator("iframe").getByRole("heading", { name: title }).waitFor();
    if (title === "Privacy Policy") await picture("legal page");
    await button(page, "Back").click();
  }
  for (const row of ["Notifications 🔔", "See What's New 🎉", "My Boards"]) {
    await button(page, row).click();
    // Once the settings' heading is hidden, the next click cannot land on the Close button of the
    // settings themselves. The anchored pattern below covers the different names that these
    // screens give their way out.
    await heading(page, "General").waitFor({ state: "hidden" });
    await button(page, /^(Back|Close|Go back)$/).click();
  }

  await button(page, "Give us feedback 👍").click();
  await star(page, "2 stars").click();
  // Escape drops the sheet with two stars chosen; the rating sent at the end must show nothing of
  // them.
  await page.keyboard.press("Escape");
  await star(page, "2 stars").waitFor({ state: "detached" });
  await button(page, "Give us feedback 👍").click();
  // Waits until the sheet has risen.
  await star(page, "1 star").hover();
  // Dragging 3 * 48 = 144 to the right from the first star ends on the fourth, which gives the 4
  // expected below.
  await drag(star(page, "1 star"), { x: 3 * 48 });
  await page.getByRole("checkbox", { name: "Other." }).click();
  await page.getByPlaceholder("Please specify details").fill("More gardens");
  await picture("feedback");
  const [rating] = await Promise.all([bodySentTo(page, "analytics/rating"), button(page, "Submit").click()]);
  assert.deepEqual(rating, {
    rating: "Stars: 4",
    starts: 4,
    feedback: 'Selected Feedback options: ["Other. I have additional feedback to share."]',
    selectedValues: ["other"],
    other: "More gardens",
  });
});

journey("The support chat answers, and the next user cannot read it", async ({ page, picture, control }) => {
  await openApp(page);
  await signInAnew(page);
  // A frame locator is resolved anew at each use, so this one serves every chat window that opens
  // later.
  const support = page.frameLocator("iframe");
  const close = async () => {
    await page.getByRole("dialog").getByRole("button", { name: "Close" }).click();
    // The next window must not be mistaken for this one, so its iframe has to be gone first.
    await page.locator("iframe").waitFor({ state: "detached" });
  };
  await button(page, "FAQ").click();
  await support.getByText("Which photos work best?").click();
  await picture("help centre");
  await support.getByText("Ask the team").click();
  // The tags must come back as typed: were they rendered as markup, the text searched for below
  // would not be found.
  await support.getByLabel("Your message").fill("Is my <b>estimate</b> exact?");
  await support.getByText("Send").click();
  await support.getByText("Is my <b>estimate</b> exact?").waitFor();
  await support.getByText("It uses typical prices").waitFor();
  await picture("chat");
  await close();

  await control("faults", { path: "support/window", status: 503 });
  await button(page, "Chat with Plinthora").click();
  await page.getByText("Support Not Reached").waitFor();
  await button(page, "Cancel").click();

  // Logging out makes a new guest, whose first requests can start before `logOut` returns; hence
  // the wait is set up first.
  const guest = page.waitForResponse("**/main/properties");
  await logOut(page);
  await guest;
  await button(page, "Chat with Plinthora").click();
  await support.getByText("What can we help you with?").waitFor();
  // The greeting above shows that the chat has loaded. "estimate" matches part of a text, so the
  // earlier question would be counted.
  assert.equal(await support.getByText("estimate").count(), 0);
});

journey("The recap invites once, and tells the account's year step by step", async ({ page, picture }) => {
  await openApp(page);
  await signInAnew(page);
  await enterBy(page, "settings", "Recap invitation, for a named account");
  await button(page, "View Your Recap").waitFor();
  await picture("invitation");
  await button(page, "View Your Recap").click();
  await button(page, "Next step").waitFor();
  // The invitation must be gone, or the tap below could hit it instead of the recap.
  await page.getByRole("dialog").waitFor({ state: "detached" });
  // The tap goes one step forward and the button one back, so the loop starts at step 0.
  await page.touchscreen.tap(200, 500);
  await button(page, "Previous step").click();

  for (const [step, words] of [
    "Your 2025",
    "Projects Created",
    "Visualizations generated",
    "Cost estimates",
    "re-imagined",
    "2025 Creator",
  ].entries()) {
    await page.getByText(words).waitFor();
    // `exact` keeps a longer name that contains "12" from matching.
    if (step === 1) await page.getByRole("img", { name: "12", exact: true }).waitFor();
    await picture(`step ${step}`);
    await button(page, "Next step").click();
  }
  await star(page, "3 stars").click();
  // A second click on the same star takes the choice back, so submitting is disabled again.
  await star(page, "3 stars").click();
  assert.ok(await button(page, "Submit Feedback").isDisabled());
  await star(page, "5 stars").click();
  await picture("feedback");
  await button(page, "Submit Feedback").click();
  assert.equal(await page.evaluate(() => localStorage.year_recap_2025_dismissed), "true");

  await openApp(page);
  await button(page, "Open settings").click();
  // The stored dismissal ends the invitation only; this row still opens the recap at once.
  await button(page, "Year in Recap 🎉").click();
  await button(page, "Next step").waitFor();
});

journey(
  "The developer's reset forgets the device's values, but not who is signed in",
  async ({ page, picture }) => {
    await enterBy(page, "settings", "Developer screen");
    const { uid } = await accountOf(page);
    await page.getByRole("switch", { name: "Enable Masonry Feed" }).click();
    await page.getByRole("switch", { name: "Enable Masonry Feed", checked: true }).waitFor();
    await picture("entries");
    await button(page, "Reset app state / local storage / logout").click();
    await dismissAlert(page, "Reset successful");
    // `getItem` gives null for a key that is not there, so the stored value has to be removed, not
    // set to "false".
    assert.equal(await page.evaluate(() => localStorage.getItem("isSurveyShown")), null);
    // `accountOf` reads the session from the same local storage, so the reset must spare that key.
    assert.equal((await accountOf(page)).uid, uid);
  },
);

journey("A referral link goes to chosen contacts in one message", async ({ page, picture }) => {
  await enterBy(page, "settings", "Referrals");
  const code = await page.getByText(/^[A-Z2-9]{6}$/).innerText();
  await picture("page");
  await button(page, "Share Invite").click();
  await button(page, "Select").click();
  await button(page, /Dora Szabó/).click();
  await button(page, /Ana Horvat/).click();
  await picture("contacts");
  // Set up only now because `enterBy` loads the page, which would have undone it.
  const opened = await catchLinks(page);
  await button(page, "Share").click();
  // Both numbers stand in one address, separated by a comma: one message, not one for each
  // contact.
  await opened("sms:+36305550119,+385915550134?body=I%20redesign");
  // %3F and %3D are the encoded "?" and "=", so the message ends in "?referralCode=" and the code
  // read above.
  assert.ok((await page.locator("body").getAttribute("data-opened"))!.endsWith(`%3FreferralCode%3D${code}`));

  await enterBy(page, "settings", "Referral code");
  const field = page.getByPlaceholder("Referral code or link");
  await field.fill(code);
  await picture("sheet");
  await button(page, "Confirm").click();
  await dismissAlert(page, "This is your own referral code.");
  // The sheet stays open after the refusal. Here the code has to be taken from between other parts
  // of a link: FRIEND, without "&from=mail".
  await field.fill("https://example.com/?referralCode=FRIEND&from=mail");
  await button(page, "Confirm").click();
  await dismissAlert(page, "Your referral code was applied.");
  await field.waitFor({ state: "detached" });
});

journey("A favourite is looked at, taken back, and another one saved", async ({ page, picture, control }) => {
  await enterBy(page, "settings", "Favorites");
  const tiles = button(page, "Open favorite");
  // `nth` counts from 0: this is the sixth tile. When it is gone after the removal, the grid has
  // become shorter.
  await tiles.nth(5).waitFor();
  await picture("grid");
  await tiles.first().click();
  await button(page, "Download").waitFor();
  await picture("viewer");
  await button(page, "Remove from Favorites").click();
  await tiles.nth(5).waitFor({ state: "detached" });

  await tiles.first().click();
  // Aborted requests look like a lost connection. The route is lifted again before the second
  // download.
  await page.route("**/images/**", (route) => route.abort());
  await button(page, "Download").click();
  await dismissAlert(page, "Could not download the image.");
  await page.unroute("**/images/**");
  await Promise.all([page.waitForEvent("download"), button(page, "Download").click()]);
  await tiles.first().waitFor({ state: "detached" });

  await enterBy(page, "settings", "Result viewer");
  await control("faults", { path: "favorite", status: 500 });
  await button(page, "More options").click();
  await button(page, "Add to Favorites").click();
  await page.getByText("Favorites Not Changed").waitFor();
  // After the failure the entry must still offer to add; only the successful attempt turns it into
  // the one that removes.
  await button(page, "Add to Favorites").click();
  await button(page, "Remove from Favorites").waitFor();
  await picture("options");
});
