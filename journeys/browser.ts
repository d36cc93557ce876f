// What every journey stands on: one phone-sized browser page on a fresh device, pictures of the steps, and an account
// of its own on the local backend. `journey` registers a test and fails it on any error that the page reports.
import { mkdirSync } from "node:fs";
import { after, test } from "node:test";
import { chromium, type Browser, type Page } from "playwright-core";

export const appUrl = process.env.APP_URL ?? "http://localhost:8081";
export const backendUrl = process.env.LOCAL_BACKEND_URL ?? "http://localhost:4400";
/** The same backend as the page knows it. */
export const builtBackendUrl = process.env.BUILT_BACKEND_URL ?? backendUrl;

const pictures = "journeys/pictures";
mkdirSync(pictures, { recursive: true });

/** What has just opened needs this long to stand still. */
const FADE_TIME = 400;

let browser: Promise<Browser> | undefined;
const openBrowser = () =>
  (browser ??= chromium.launch({
    executablePath: process.env.CHROMIUM_PATH ?? "/usr/bin/chromium",
    args: [
      `--host-resolver-rules=MAP ${new URL(builtBackendUrl).host} 127.0.0.1:${new URL(backendUrl).port}`,
      "--disable-background-networking",
      "--disable-component-update",
      "--autoplay-policy=no-user-gesture-required",
    ],
  }));
after(async () => (await browser)?.close());

export type Journey = {
  page: Page;
  /** Saves a picture of the screen. */
  picture: (step: string) => Promise<void>;
  /** Errors that this journey provokes on purpose. */
  expectErrors: (pattern: RegExp) => void;
  /** Asks the local backend for failures, a past, a pace or an update, for the account that the page has signed in. */
  control: (what: "faults" | "seed" | "speed" | "update", wish: object) => Promise<void>;
};

const phone = { viewport: { width: 412, height: 915 }, deviceScaleFactor: 2, hasTouch: true, isMobile: true };

type Device = {
  /** False for a device that has never asked the onboarding questions: it starts on them. */
  onboarded?: boolean;
};

/** The page's own identity, as its latest request to the backend showed it. */
function followAccount(page: Page): Journey["control"] {
  let identity = "";
  page.on("request", (request) => {
    if (request.url().startsWith(builtBackendUrl)) identity = request.headers().authorization ?? identity;
  });
  return async (what, wish) => {
    const answer = await fetch(`${backendUrl}/control/${what}`, {
      method: "POST",
      headers: { Authorization: identity, "Content-Type": "application/json" },
      body: JSON.stringify(wish),
    });
    if (!answer.ok) throw new Error(`The backend refused "${what}": ${await answer.text()}`);
  };
}

export function journey(
  name: string,
  walk: (journey: Journey) => Promise<void>,
  { onboarded = true }: Device = {},
) {
  test(name, { timeout: 120_000 }, async () => {
    const context = await (await openBrowser()).newContext({ ...phone, locale: "en-US" });
    if (onboarded) await context.addInitScript(() => localStorage.setItem("isSurveyShown", "true"));
    const page = await context.newPage();
    page.setDefaultTimeout(15_000);
    // A file saved meanwhile must not reload the page in the middle of a walk.
    await page.routeWebSocket(/\/(hot|message)$/, () => {});
    const control = followAccount(page);
    const errors: string[] = [];
    const expected: RegExp[] = [];
    page.on("pageerror", (error) => errors.push(error.stack ?? error.message));
    const picture = async (step: string) => {
      await page.waitForTimeout(FADE_TIME);
      const file = `${name} ${step}`.toLowerCase().replace(/[^a-z0-9]+/g, "-");
      await page.screenshot({ path: `${pictures}/${file}.png` });
    };
    try {
      await walk({ page, picture, control, expectErrors: (pattern) => void expected.push(pattern) });
    } catch (error) {
      await picture("failed");
      throw error;
    } finally {
      await context.close();
    }
    const surprises = errors.filter((error) => !expected.some((pattern) => pattern.test(error)));
    if (surprises.length) throw new Error(`The page reported errors:\n${surprises.join("\n")}`);
  });
}
