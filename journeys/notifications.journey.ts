import assert from "node:assert/strict";
import type { Page } from "playwright-core";
import { backendUrl, type Journey, journey } from "./browser";
import { circleArea } from "./canvasSteps";
import {
  accountOf,
  button,
  chooseFromMenu,
  dismissAlert,
  heading,
  logOut,
  openApp,
  openLink,
  openProject,
  signInAnew,
  tab,
} from "./steps";

const feedLoaded = (page: Page) => page.waitForResponse(/\/v1\/users\/.*\/feeds\//);
const row = (page: Page, title: string) => page.getByRole("link", { name: title });
const sentTo = (page: Page, ending: string) =>
  page.waitForResponse((answer) => answer.url().endsWith(ending));

async function openWithFeed(page: Page) {
  await Promise.all([feedLoaded(page), openApp(page)]);
}

/** Waits until the toast has told of it, and closes that. */
async function arrive({ page, control }: Journey, notice: { title: string; [more: string]: unknown }) {
  await control("notify", { body: "Something happened.", ...notice });
  await page.getByRole("alert").getByText(notice.title).waitFor();
  await button(page, "Dismiss notification").click();
  await button(page, "Dismiss notification").waitFor({ state: "detached" });
}

journey("A notification arrives, is counted, read, starred and deleted", async (walk) => {
  const { page, picture, control } = walk;
  await openWithFeed(page);
  await arrive(walk, { title: "Welcome", type: "personal" });
  const buttons = [
    { label: "My projects", link: "plinthora://projects" },
    { label: "Run this", link: "javascript://%0aalert(1)" },
    { label: "Third", link: "plinthora://home" },
  ];
  const body =
    "Your **kitchen** has three new looks, each with other fronts, worktops and lamps.\n\nTell us which you like.";
  await control("notify", { title: "New looks", body, type: "success", buttons });
  await page.getByRole("alert").getByText("Your kitchen has three new looks").waitFor();
  await tab(page, "Home").getByText("2").waitFor();
  await picture("toast");

  await page.reload();
  await button(page, "Sign in").click();
  await button(page, "Notifications 🔔 (2)").click();
  await tab(page, "Unread, 2").waitFor();
  await page.getByText("Tell us which you like.").waitFor();
  assert.equal((await page.getByRole("alert").count()) + (await button(page, "Third").count()), 0);
  await picture("list");

  await tab(page, "Unread, 2").click();
  await row(page, "New looks").getByText("New looks", { exact: true }).click();
  await picture("opened");
  await tab(page, "Read, 1").click();
  await button(page, "Run this").click();
  await dismissAlert(page, "Plinthora does not open this kind of link.");
  await button(page, "Favorite").click();
  await tab(page, "Favorites, 1").click();

  await control("faults", { path: "batch/archived", kind: "web-page" });
  const remove = async () => {
    await button(page, "Delete notification").click();
    await button(page, "Delete").click();
  };
  await remove();
  await dismissAlert(page, "Failed to delete notification.");
  await button(page, "My projects").click();
  await tab(page, "Home").click();
  await button(page, "Sign in").click();
  await button(page, "Notifications 🔔 (1)").click();
  await tab(page, "Favorites, 1").click();
  await remove();
  await page.getByText("All caught up!").waitFor();
  await picture("none left");

  // Leaving does not wait for the three seconds.
  await tab(page, "All, 1").click();
  await row(page, "Welcome").getByText("Welcome").click();
  await Promise.all([sentTo(page, "batch/read"), button(page, "Back").click()]);
  await button(page, "Notifications 🔔").waitFor();
});

/** A browser whose user allows notifications when asked, looks elsewhere, and presses each one that shows. */
const allowPushes = (page: Page) =>
  page.addInitScript(`
    document.hasFocus = () => false;
    window.Notification = class {
      static get permission() { return localStorage.permission ?? "default"; }
      static async requestPermission() { return (localStorage.permission = "granted"); }
      constructor() { setTimeout(() => this.onclick()); }
    };`);

async function tokensOf(uid: string) {
  const answer = await fetch(`${backendUrl}/v1/users/${uid}/channel_data/push`, {
    headers: { Authorization: "Bearer key" },
  });
  return ((await answer.json()) as { data: { tokens: string[] } }).data.tokens;
}

journey(
  "Pushes follow a grant at once, and nothing of an account is left for the next",
  async (walk) => {
    const { page, picture, control } = walk;
    const tokenWritten = (uid = "") =>
      page.waitForResponse(
        (answer) => answer.request().method() === "PUT" && answer.url().includes(`${uid}/channel_data/`),
      );
    await allowPushes(page);
    await openWithFeed(page);
    await signInAnew(page);
    const { uid } = await accountOf(page);
    await control("notify", { title: "Only for Ada", body: "Nobody else is to read this." });
    await page.getByRole("alert").getByText("Only for Ada").click();
    await button(page, "Favorite").click();
    await picture("banner");

    await Promise.all([tokenWritten(), page.getByText("Tap to enable notifications").click()]);
    await button(page, "Mark all as read").click();
    await tab(page, "Read, 1").waitFor();
    await control("faults", { path: "interacted", delayMs: 20_000 });
    await control("notify", {
      title: "Look",
      body: "",
      buttons: [{ label: "Open", link: "plinthora://profile" }],
    });
    await heading(page, "Notifications").waitFor({ state: "detached" });
    await button(page, "Dismiss notification").waitFor({ state: "detached" });

    const [token] = await tokensOf(uid);
    const moved = Promise.all([tokenWritten(uid), tokenWritten()]);
    await logOut(page);
    await moved;
    await button(page, "Notifications 🔔").click();
    await page.getByText("All caught up!").waitFor();
    assert.deepEqual([await tokensOf(uid), await tokensOf((await accountOf(page)).uid)], [[], [token]]);
    assert.equal(await page.evaluate(() => localStorage.getItem("@favorited_notifications")), null);
    await arrive(walk, { title: "For the guest" });
  },
  { screen: "small" },
);

journey(
  "What is open stays with its screen, under whatever comes",
  async (walk) => {
    const { page, picture, control } = walk;
    await openProject(walk);
    await button(page, "Revevoraror Odidira").click();
    await button(page, "Japandi").first().waitFor();
    await control("notify", { title: "New looks", body: "Something happened." });
    const card = page.getByRole("alert").getByText("New looks");
    await card.waitFor();
    await picture("over a sheet");
    await card.click();
    await heading(page, "Notifications").waitFor();
    await picture("the way there");
    await page.goBack();
    await button(page, "Japandi").first().click();
    await button(page, "Cancel").click();

    await chooseFromMenu(page, "More options", "Select with Lasso");
    await circleArea(page, 150);
    await button(page, "Confirm selection").waitFor();
    await openLink(page, "plinthora://renovate/upload");
    await heading(page, "Choose Image").waitFor();
    await page.goBack();
    await button(page, "Confirm selection").waitFor();
  },
  { screen: "small" },
);
