/*
 * Plays sign-in through the providers and by e-mail link, with failures, late answers and signing
 * out in between. A guest has an account from the start, and signing in is expected to keep its
 * uid, which is compared before and after. Links come from the backend's outbox and reach the app
 * either by loading the address or, through `openLink`, in the running page. `holdBack` fixes the
 * order of races: the test moves on while an answer is held, then releases it.
 */
import assert from "node:assert/strict";
import { randomUUID } from "node:crypto";
import type { Page } from "playwright-core";
import type { SentMail } from "@/core/services/auth/wire";
import { appUrl, backendUrl, journey } from "./browser";
import {
  accountOf,
  button,
  holdBack,
  openApp,
  openAppWithPast,
  logOut,
  openLink,
  projectCards,
  signInRow,
  signInWith,
} from "./steps";
import { startTool } from "./toolSteps";

/**
 * Six random characters make a new address for each call, so an account from an earlier pass or
 * run is not found by chance.
 */
const newEmail = () => `ada.${randomUUID().slice(0, 6)}@example.com`;

/**
 * Starts from the home; the first button opens the settings, the row there the sign-in screen.
 */
async function openSignIn(page: Page) {
  await button(page, "Sign in").click();
  await signInRow(page).click();
}

async function dismissFailure(page: Page) {
  await page.getByText("Something went wrong. Please try again").waitFor();
  await button(page, "OK").click();
}

/**
 * The outbox is read only after the page confirms the sending. `find` takes the first mail to the
 * address, so use a new address for each link; with no mail at all this throws.
 */
async function sendLink(page: Page, email: string) {
  await page.getByPlaceholder("Enter your email...").fill(email);
  await button(page, "Send sign-in link").click();
  await page.getByText(`A link was sent to ${email}`).waitFor();
  const { mails } = (await (await fetch(`${backendUrl}/accounts/outbox`)).json()) as { mails: SentMail[] };
  return mails.find((mail) => mail.email === email)!.link;
}

journey(
  "Each provider signs in, after a failure that signs nobody in",
  async ({ page, picture, control }) => {
    await openApp(page);
    await button(page, "Sign in").click();
    await signInRow(page).waitFor();
    await picture("settings");
    // Each pass starts and ends in a guest's settings, as `logOut` waits for the sign-in row.
    for (const provider of ["Apple", "Google", "Facebook"]) {
      await signInRow(page).click();
      await button(page, `Continue with ${provider}`).click();
      await button(page, "Cancel").waitFor();
      if (provider === "Google") await picture("chooser");
      await button(page, "Cancel").click();
      // Cancelling keeps the guest. This uid must survive both the failed and the successful
      // sign-in.
      const { uid } = await accountOf(page);

      await control("seed", { boards: 1 });
      await control("faults", { path: "accounts/link", status: 500 });
      // The failure leaves the sign-in screen open, so the second attempt below needs no
      // navigation.
      await signInWith(page, provider, newEmail());
      await dismissFailure(page);
      assert.equal((await accountOf(page)).isAnonymous, true);

      const email = newEmail();
      await signInWith(page, provider, email);
      await page.getByText(email).waitFor();
      // The same uid means that the guest's account was linked to the provider, not replaced by
      // another.
      assert.equal((await accountOf(page)).uid, uid);
      await logOut(page);
    }
  },
);

journey("Signing out leaves nothing of the account, and signing in brings it back", async (walk) => {
  const { page, picture } = walk;
  await openAppWithPast(walk, { projects: 2 });
  const email = newEmail();
  await openSignIn(page);
  await button(page, "Continue with Google").waitFor();
  await picture("sign-in");
  await signInWith(page, "Google", email);
  await page.getByText(email).waitFor();
  await picture("signed in");
  await button(page, "Close").click();
  await page.getByRole("tab", { name: "Projects", exact: true }).click();
  // The projects were seeded for the guest and must still be there under the name.
  await projectCards(page).first().waitFor();

  await page.getByRole("tab", { name: "Home" }).click();
  await button(page, "Open settings").click();
  await logOut(page);
  await button(page, "Close").click();
  // Listening starts before the tab is opened, and the answer is awaited before the count, which
  // would otherwise also be zero for a list still loading.
  const asked = page.waitForResponse("**/main/properties");
  await page.getByRole("tab", { name: "Projects", exact: true }).click();
  await asked;
  await picture("signed out");
  assert.equal(await projectCards(page).count(), 0);

  await page.getByRole("tab", { name: "Home" }).click();
  await openSignIn(page);
  await button(page, "Continue with Google").click();
  // Chooses the existing account by its address; `signInWith` would go through "Another account".
  await page.getByRole("button", { name: email }).click();
  await button(page, "Log out").waitFor();
  await button(page, "Close").click();
  await page.getByRole("tab", { name: "Projects", exact: true }).click();
  await projectCards(page).first().waitFor();
});

journey("An e-mail link that starts the app signs in and asks for a name", async ({ page, picture }) => {
  const email = newEmail();
  const reports: string[] = [];
  // Registered before the app opens, so that `reports` holds the analytics bodies from the first
  // request on. A request without a body adds an empty string.
  page.on("request", (request) => {
    if (request.url().includes("/analytics/")) reports.push(request.postData() ?? "");
  });
  await openApp(page);
  await button(page, "Sign in").click();
  await button(page, "Give us feedback 👍").click();
  await page.getByRole("checkbox", { name: /^Other/ }).click();
  await page.getByPlaceholder("Please specify details").fill("Show more lamps");
  // The text is left unsent and must appear again after the sign-in.
  await page.goBack();
  await signInRow(page).click();
  await page.getByPlaceholder("Enter your email...").fill("ada@nowhere");
  await button(page, "Send sign-in link").click();
  await page.getByText("Please enter a valid email").waitFor();
  await picture("refused");
  const link = await sendLink(page, email);
  await picture("sent");

  const tracked = page.waitForRequest((request) =>
    Boolean(request.postData()?.includes("branch_email_auth")),
  );
  // Loads the page anew, unlike `openLink`, so the app has to handle the link while starting.
  await page.goto(link);
  // Without a name, completing is refused and the screen stays.
  await button(page, "Complete").click();
  await page.getByText("Please enter your name to complete").waitFor();
  await picture("name");
  await page.getByPlaceholder("Enter your name").fill("Ada King Lovelace");
  await button(page, "Complete").click();
  await page.getByText(email).waitFor();
  // What a guest has typed is theirs under every name.
  await button(page, "Give us feedback 👍").click();
  await page.getByText("Show more lamps").waitFor();
  await page.goBack();
  await page.getByText("Show more lamps").waitFor({ state: "detached" });
  await button(page, "Close").click();
  // "Ada King Lovelace" gives AL: the initials of the first and last words, without the middle
  // one.
  await button(page, "Open settings").getByText("AL").waitFor();
  assert.equal(page.url(), `${appUrl}/`);

  // The sign-in's own report must have been sent, or the check below could pass because nothing
  // was reported yet.
  await tracked;
  const code = new URL(link).searchParams.get("code")!;
  assert.ok(!reports.join().includes(code), "the one-time code was reported");
});

journey("A sign-in that ends late closes its own screen, once that is in front", async ({ page }) => {
  await openApp(page);
  await openSignIn(page);
  // Holds the linking so that another screen can be opened over the sign-in before it ends.
  const letThrough = await holdBack(page, "**/accounts/link");
  await signInWith(page, "Google", newEmail());
  await page.getByRole("link", { name: "Terms of Service" }).click();
  await page.getByRole("heading", { name: "Terms of Service" }).waitFor();
  const linked = page.waitForResponse("**/notifyAccountLinked");
  letThrough();
  await linked;
  // The finished sign-in must not close the page that now lies in front of it.
  await page.getByRole("heading", { name: "Terms of Service" }).waitFor();
  await page.goBack();
  // Going back once ends in the settings, so the sign-in screen has closed itself on coming to the
  // front.
  await button(page, "Log out").waitFor();
});

journey("A guest signs up by an e-mail link, and keeps the result that is open", async ({ page }) => {
  const email = newEmail();
  await openApp(page);
  await openSignIn(page);
  const link = await sendLink(page, email);
  // The extra character spoils the link. It must fail without using up the real one, which is
  // opened later.
  await openLink(page, `${link}0`);
  await dismissFailure(page);
  const guest = await accountOf(page);
  assert.equal(guest.isAnonymous, true);

  await button(page, "Back").click();
  await button(page, "Back").click();
  await button(page, "Close").click();
  await startTool(page, "AI Floor Plan");
  await button(page, "More bedrooms").click();
  await page.getByRole("textbox", { name: "Total Area" }).fill("950");
  await button(page, "Create Floor Plan").click();
  await button(page, "Dislike").waitFor();
  await button(page, "Close").click();
  // The link arrives while this question is open; the name screen must come up without it.
  await button(page, "Discard").waitFor();
  await openLink(page, link);
  await page.getByPlaceholder("Enter your name").fill("Ada");
  assert.equal(await button(page, "Discard").count(), 0);
  assert.equal((await accountOf(page)).uid, guest.uid);

  // Whoever leaves before the name is stored stays where they have gone.
  const letThrough = await holdBack(page, "**/user/update");
  await button(page, "Complete").click();
  await page.goBack();
  // Set up before the release, because this request may follow the stored name at once.
  const stored = page.waitForResponse("**/accounts/me");
  letThrough();
  await stored;
  // The floor plan is still open beneath: closing it asks about discarding again.
  await button(page, "Close").click();
  await button(page, "Discard").click();
  await button(page, "Back").click();
  await button(page, "Open settings").click();
  await page.getByText(email).waitFor();
  await button(page, "Close").click();
  await button(page, "Open settings").waitFor();
});
