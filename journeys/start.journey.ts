/*
 * Follows the app's start in good and bad conditions: first run, no backend, broken or undelivered
 * screen code, and a mandatory update. Routes and init scripts are set before the page loads,
 * because they have to meet its first requests. Afterwards the obstacle is lifted, and the app
 * must recover, mostly in the running page.
 */
import assert from "node:assert/strict";
import type { Page } from "playwright-core";
import { appUrl, builtBackendUrl, journey } from "./browser";
import { accountOf, breakScreen, button, heading, holdBack, openApp, startWithMetadata } from "./steps";

/**
 * Unlike the shared `tab`, this one matches part of a name.
 */
const tab = (page: Page, name: string) => page.getByRole("tab", { name });

journey(
  "A first start leads from the splash to the onboarding, and past it to the tabs for good",
  async ({ page, picture }) => {
    // With the guest's account held back the app stays on the splash, so it can be checked without
    // haste.
    const letIn = await holdBack(page, "**/accounts/anonymous");
    await startWithMetadata(page, { onboardingFlowType: "skip" });
    await page.goto(appUrl);
    await page.getByRole("img", { name: "Plinthora logo" }).waitFor();
    await picture("splash");
    // The splash offers nothing to press; the logo above shows that it has been drawn.
    assert.equal(await page.getByRole("button").count(), 0);

    letIn();
    await button(page, "Skip").waitFor();
    await picture("intro");
    const account = await accountOf(page);
    assert.equal(account.isAnonymous, true);
    await button(page, "Skip").click();
    await tab(page, "Home").waitFor();
    // Skipping leads to the tabs but must not be recorded as a completed onboarding.
    assert.equal(await page.evaluate(() => localStorage.getItem("onboardingCompletedAt")), null);
    await tab(page, "Designer").click();
    await page.getByText("Legacy Chat").waitFor();
    await picture("designer");
    assert.equal(await button(page, "Back").count(), 0);
    assert.equal(page.url(), `${appUrl}/`);

    // `openApp` waits for the tabs, so it would time out if the onboarding came back.
    await openApp(page);
    assert.equal((await accountOf(page)).uid, account.uid);
    await button(page, "Get help").click();
    await picture("help");
    await page.getByText("What's New?").click();
    await page.getByRole("heading", { name: "What's New" }).waitFor();
  },
  { onboarded: false },
);

journey("The app starts without its backend and opens when that is up", async ({ page, picture }) => {
  await page.route(`${builtBackendUrl}/**`, (route) => route.abort());
  await page.goto(appUrl);
  await page.getByText("You are offline").waitFor();
  await picture("offline");

  // `map` starts all four waits now, before the backend is reachable. `ok()` passes over failed
  // answers, so each address must really have delivered.
  const catchingUp = ["remote-config/values", "main/appMetadata", "main/assets", "main/feed"].map((path) =>
    page.waitForResponse((answer) => answer.url().includes(path) && answer.ok()),
  );
  await page.unroute(`${builtBackendUrl}/**`);
  await tab(page, "Projects").waitFor();
  await page.getByText("You are offline").waitFor({ state: "hidden" });
  await Promise.all(catchingUp);
});

journey("A screen that fails shows the error screen, and the app comes back", async (walk) => {
  const { page, picture, expectErrors } = walk;
  expectErrors(/settingsScreens/);
  // The fault is an init script, so it takes effect with the next load, not in a page already
  // open.
  const mend = await breakScreen(page, "settingsScreens");
  const reported = page.waitForRequest("**/analytics/crashes");
  // The link that led to the error must not lead there again.
  await page.goto(`${appUrl}/profile`);
  await page.getByRole("alert", { name: "Error screen" }).getByText("Something went wrong.").waitFor();
  await picture("error");
  await reported;
  const { uid } = await accountOf(page);

  // Mending sets a flag in this page only. A reload would lose it and break the screen again, so
  // "Try again" has to work without one.
  await mend();
  await button(page, "Try again").click();
  await button(page, "Sign in").click();
  await heading(page, "General").waitFor();
  assert.equal((await accountOf(page)).uid, uid);
});

journey(
  "The home works without other screens' code, and a screen says that its own did not come",
  async ({ page, picture }) => {
    // The lookahead leaves out the two files the start needs; every other script under this path
    // matches.
    const laterCode = /\/js\/web\/(?!index-|__lazyFiles-)/;
    const sharedCode = /\/js\/web\/shared-/;
    // A handler that does nothing leaves the request pending: the code neither arrives nor fails.
    await page.route(laterCode, () => undefined);
    await openApp(page);
    // A development server gives each lazy screen all that it needs.
    if (await page.evaluate("__DEV__")) return;
    await button(page, "Get help").click();
    await page.getByText("What's New?").waitFor();

    await page.unroute(laterCode);
    // Now only the shared code fails, at once, while the screen's own file can be fetched.
    await page.route(sharedCode, (route) => route.abort());
    // The screen's file must have arrived before the click, so that the error comes from the
    // shared code alone.
    const fetchedAhead = page.waitForResponse(/WorkspaceDuziza-/);
    await openApp(page);
    await fetchedAhead;
    await button(page, "New renovation").click();
    await page.getByText("This page could not be loaded").waitFor();
    await picture("page without its code");
    await page.unroute(sharedCode);
    // The route is lifted first, so the retry must fetch the code again instead of repeating the
    // earlier failure.
    await button(page, "Try again").click();
    await page.getByText("Choose Image").waitFor();
  },
);

journey("A mandatory update holds the app until the user continues", async ({ page, picture, control }) => {
  await openApp(page);
  // Ordered after the first start, so the reload is what finds the update.
  await control("update", { strategy: "mandatory" });
  const deliver = await holdBack(page, "**/updates/download");
  await page.reload();
  await page.getByText("Update in Progress").waitFor();
  await picture("progress");
  deliver();
  await page.getByText("Update Ready").waitFor();
  await picture("ready");
  // Continuing restarts the page. The load is awaited together with the click, so the tab below
  // belongs to the new start.
  await Promise.all([page.waitForEvent("load"), button(page, "Continue").click()]);
  await tab(page, "Projects").click();
});
