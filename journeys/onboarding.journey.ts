import assert from "node:assert/strict";
import type { Page } from "playwright-core";
import { appUrl, backendUrl, builtBackendUrl, journey, type Journey, systemBars } from "./browser";
import {
  accountOf,
  button,
  dismissAlert,
  heading,
  holdBack,
  promptField,
  startWithMetadata,
  tab,
} from "./steps";

const fresh = { onboarded: false };

const option = (page: Page, name: string) =>
  page.getByRole("radio", { name, exact: true }).or(page.getByRole("checkbox", { name, exact: true }));

const progress = (page: Page, stage: string) => page.getByRole("progressbar", { name: stage, exact: true });

const stored = (page: Page, key: string) => page.evaluate((name) => localStorage.getItem(name), key);

/** Presses Continue and waits for the next page. */
async function goOn(page: Page, title: string | RegExp, label = "Continue") {
  await button(page, label).click();
  await heading(page, title).waitFor();
}

/** The browser's stand-in for the store's prompt. */
async function declineRating(page: Page) {
  await button(page, "Not Now").click();
  await page.getByText("Rate Plinthora").waitFor({ state: "hidden" });
}

/** Opens a device that had come as far as the offer to sign in. */
async function resume(page: Page) {
  await page.addInitScript(() => localStorage.setItem("onboarding_checkpoint", "SaveProgress"));
  await page.goto(appUrl);
  await heading(page, "Save your progress").waitFor();
}

type Report = { path: string; body: { event_name?: string; event_payload?: object } };

journey(
  "A newcomer answers the questions, is brought back after a restart and arrives on the home",
  async ({ page, picture }) => {
    const olvoPictures = new Set<string>();
    page.on("request", (request) => {
      if (request.url().includes("onboarding-info-")) olvoPictures.add(request.url());
    });
    await page.goto(appUrl);
    await heading(page, /^Your dream space/).waitFor();
    assert.equal(await button(page, "Skip").count(), 0);
    await picture("01 intro");

    await goOn(page, "What's your space type?");
    await progress(page, "1 / 12").waitFor();
    const field = page.getByPlaceholder("Enter space type...");
    await option(page, "Other").click();
    await field.fill("Barn");
    await option(page, "Condo").click();
    await field.waitFor({ state: "detached" });
    await option(page, "Other").click();
    assert.equal(await field.inputValue(), "");
    await field.fill("Houseboat");
    await picture("02 space type");

    await goOn(page, "What Space?");
    for (const name of ["Kitchen", "Exterior", "Bathroom", "Kitchen"]) await option(page, name).click();
    await picture("03 spaces");
    await goOn(page, "What's your main goal?");
    await picture("04 goal");
    await goOn(page, "Do you have a style in mind?");
    await option(page, "Mid-Century").click();
    await picture("05 style");
    await goOn(page, "Tell us about yourself");
    await goOn(page, "Do you have a style in mind?", "Back");
    assert.equal(await option(page, "Mid-Century").isChecked(), true);
    await goOn(page, "Tell us about yourself");
    await option(page, "Realtor").click();
    await picture("06 about you");
    const update = page.waitForResponse(
      (answer) => answer.url().endsWith("/update-user") && answer.status() === 200,
    );
    await goOn(page, "Redefine the spaces you sell");
    await picture("07 assistant");
    assert.equal(olvoPictures.size, 1, "of five pictures the page's own is loaded");
    await goOn(page, /^You're one step closer/);
    await picture("08 graph");

    await goOn(page, /^We're creating your custom/);
    assert.equal(await page.getByRole("button").count(), 0);
    await page.getByText(/^(55|73|91)%$/).waitFor();
    await picture("09 plan");
    await heading(page, "Thank you").waitFor();
    await progress(page, "8 / 12").waitFor();
    await picture("10 thanks");

    const Authorization = (await (await update).request().allHeaders()).authorization!;
    const answer = await fetch(`${backendUrl}/control/reports`, { headers: { Authorization } });
    const { reports } = (await answer.json()) as { reports: Report[] };
    const answers = reports
      .filter(({ path }) => path === "events")
      .map(({ body }) => [body.event_name, body.event_payload]);
    assert.deepEqual(Object.fromEntries(answers), {
      onboarding_space_type: { selectedValue: "other", other: "Houseboat" },
      onboarding_what_space: { selectedValue: ["exterior", "bathroom"] },
      onboarding_main_goal: { selectedValue: "" },
      onboarding_style_in_mind: { selectedValue: "mid-century" },
      onboarding_about_you: { selectedValue: "realtor" },
    });
    assert.deepEqual(reports.find(({ path }) => path === "audience")?.body, {
      onboardingAudience: "realtor",
    });

    await goOn(page, "Save your progress");
    await picture("11 save");
    await page.reload();
    await progress(page, "9 / 12").waitFor();
    assert.equal(await button(page, "Back").isDisabled(), true);
    await goOn(page, /^Congratulations!/, "Skip");
    await picture("12 complete");
    await button(page, "Let's get started!").click();
    await declineRating(page);
    await progress(page, "11 / 12").waitFor();
    await picture("13 rating");
    await button(page, "Continue").click();
    await tab(page, "Home").waitFor();
    assert.equal(await page.getByText("So far so good?").count(), 0);
    assert.ok(Date.parse((await stored(page, "onboardingCompletedAt"))!));

    const scripts: string[] = [];
    page.on("request", (request) => scripts.push(request.url()));
    await page.reload();
    await tab(page, "Home").waitFor();
    assert.deepEqual(
      scripts.filter((url) => /OnboardingNavigator|onboarding-/.test(url)),
      [],
    );
  },
  fresh,
);

journey(
  "A newcomer signs in on the way, to an account that exists",
  async ({ page }) => {
    await resume(page);
    const guest = await accountOf(page);
    await button(page, "Sign in with Facebook").click();
    await button(page, "Cancel").click();
    await button(page, "Sign in with Google").click();
    await goOn(page, /^Congratulations!/, "tomas.ferreira@example.com");
    assert.notEqual((await accountOf(page)).uid, guest.uid);
    await button(page, "Let's get started!").click();
    await declineRating(page);
    await heading(page, "So far so good?").waitFor();

    // Onboarding is never due for somebody who is signed in.
    await page.reload();
    await button(page, "Open settings").waitFor();
  },
  fresh,
);

journey(
  "A sign-in that returns after the newcomer has skipped it moves nothing",
  async ({ page, control }) => {
    await resume(page);
    await control("faults", { path: "accounts/link", status: 500 });
    const signIn = async () => {
      await button(page, "Sign in with Google").click();
      await button(page, "Another account").click();
      await page.getByPlaceholder("E-mail address").fill(`ada.${crypto.randomUUID()}@example.com`);
      await button(page, "Sign in").click();
    };
    await signIn();
    await dismissAlert(page, "Something went wrong. Please try again");

    const letThrough = await holdBack(page, "**/accounts/link");
    await signIn();
    await goOn(page, /^Congratulations!/, "Skip");
    await button(page, "Let's get started!").click();
    await declineRating(page);
    const linked = page.waitForResponse("**/notifyAccountLinked");
    letThrough();
    await linked;
    assert.equal(await progress(page, "11 / 12").isVisible(), true);
  },
  fresh,
);

journey(
  'The flow type "jump" opens on the first question, whatever checkpoint is unknown, and needs no backend',
  async ({ page, picture }) => {
    await startWithMetadata(page, { onboardingFlowType: "jump" });
    await page.addInitScript(() => localStorage.setItem("onboarding_checkpoint", "Paywall"));
    await page.route(`${builtBackendUrl}/images/**`, (route) => route.abort());
    await page.goto(appUrl);
    await progress(page, "0 / 11").waitFor();
    assert.equal(await button(page, "Back").isDisabled(), true);
    await page.route(`${builtBackendUrl}/**`, (route) => route.abort());

    for (const title of [/^What Space/, /main goal/, /style in mind/]) await goOn(page, title);
    await picture("style");
    await goOn(page, "Tell us about yourself");
    await option(page, "Educator / Student").click();
    await goOn(page, "Re-imagine any space");
    await picture("assistant");
    for (const title of [/one step closer/, /^We're creating/, "Save your progress"]) await goOn(page, title);
    await goOn(page, /^Congratulations!/, "Skip");
    await button(page, "Let's get started!").click();
    await declineRating(page);
    await progress(page, "10 / 11").waitFor();
    await button(page, "Continue").click();
    await tab(page, "Home").waitFor();
  },
  fresh,
);

/** Of the page in front: those beneath it are there, too, but not visible. */
const hiddenHeight = () =>
  [...document.querySelectorAll("div")]
    .filter(
      (view) =>
        getComputedStyle(view).overflowY === "auto" && view.checkVisibility({ visibilityProperty: true }),
    )
    .reduce((sum, view) => sum + view.scrollHeight - view.clientHeight, 0);

/** Every page in turn: only the questions may scroll, and each button keeps clear of the system's bar. */
async function lookAtEveryPage(
  { page, picture }: Journey,
  words: Record<"next" | "skip" | "start" | "audience", string>,
) {
  await page.goto(appUrl);
  for (let stage = 0; stage < 12; stage++) {
    if (stage === 8)
      await page
        .getByText(/^(55|73|91)%$/)
        .waitFor()
        .then(() => picture("08 plan"));
    if (stage === 11) await declineRating(page);
    if (stage > 0) await progress(page, `${stage} / 12`).waitFor();
    if (stage === 1) await page.getByRole("radio").last().click();
    if (stage === 5) await option(page, words.audience).click();
    const way = button(page, { 9: words.skip, 10: words.start }[stage] ?? words.next);
    await way.waitFor();
    await picture(String(stage).padStart(2, "0"));
    const { y, height } = (await way.boundingBox())!;
    assert.ok(y + height <= page.viewportSize()!.height - systemBars.bottom, `the button of page ${stage}`);
    if (stage < 1 || stage > 5) assert.equal(await page.evaluate(hiddenHeight), 0, `page ${stage} scrolls`);
    await way.click();
  }
  await tab(page, "Home").waitFor();
}

journey(
  "The onboarding fits a small phone in French",
  (walk) =>
    lookAtEveryPage(walk, {
      next: "Continuer",
      skip: "Passer",
      start: "C'est parti !",
      audience: "Architecte",
    }),
  { ...fresh, screen: "small", locale: "fr-CA" },
);

journey(
  "The onboarding fits a small phone in Spanish",
  (walk) =>
    lookAtEveryPage(walk, { next: "Continuar", skip: "Omitir", start: "¡Comencemos!", audience: "Otro" }),
  { ...fresh, screen: "small", locale: "es-MX" },
);

journey(
  "A blog link takes a newcomer from the first page to its picture, in English on a German phone",
  async ({ page }) => {
    const link = new URLSearchParams({
      image_url: `${builtBackendUrl}/images/qix/resize:fit:768:768:0/watermark:0:re/plain/s3://plinthora/scene_kitchen_original`,
      tell_olvo: "Make it warm",
      article: "calm-kitchens",
    });
    await page.goto(`${appUrl}/?${link}`);
    await heading(page, /^Your dream space/).waitFor();
    await button(page, "Continue").click();
    await promptField(page).waitFor();
    assert.deepEqual(
      [await stored(page, "isSurveyShown"), await stored(page, "isOnboardingComplete")],
      ["true", "true"],
    );
  },
  { ...fresh, locale: "de-DE" },
);
