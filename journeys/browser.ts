// What every journey stands on: one phone-sized browser page on a fresh device, pictures of the steps, and an account
// of its own on the local backend. `journey` registers a test and fails it on any error that the page reports.
import { mkdirSync } from "node:fs";
import { after, test } from "node:test";
import { chromium, type Browser, type Page } from "playwright-core";
import { criticalFindings } from "./accessibility";
import { takeTime } from "./pace";

export const appUrl = process.env.APP_URL ?? "http://localhost:8081";
export const backendUrl = process.env.LOCAL_BACKEND_URL ?? "http://localhost:4400";
/** The same backend as the page knows it. */
export const builtBackendUrl = process.env.BUILT_BACKEND_URL ?? backendUrl;

const pictures = "journeys/pictures";
mkdirSync(pictures, { recursive: true });

/** What has just opened needs this long to stand still. */
const FADE_TIME = 400;
/** Only what never comes meets these limits, also on a busy machine, and while `npm start` builds a screen. */
const LONGEST_WAIT = 60_000;
const LONGEST_WALK = 480_000;

let browser: Promise<Browser> | undefined;
const openBrowser = () =>
  (browser ??= chromium.launch({
    executablePath: process.env.CHROMIUM_PATH ?? "/usr/bin/chromium",
    args: [
      `--host-resolver-rules=MAP ${new URL(builtBackendUrl).host} 127.0.0.1:${new URL(backendUrl).port}`,
      "--disable-background-networking",
      "--disable-component-update",
      "--autoplay-policy=no-user-gesture-required",
      // A microphone that beeps, and a user who allows it: the headless shell cannot ask.
      "--use-fake-device-for-media-stream",
      "--use-fake-ui-for-media-stream",
    ],
  }));
after(async () => (await browser)?.close());

export type Journey = {
  page: Page;
  /** Saves a picture of the screen. A critical fault of accessibility in it fails the journey, at its end. */
  picture: (step: string) => Promise<void>;
  /** Errors that this journey provokes on purpose. */
  expectErrors: (pattern: RegExp) => void;
  /** Asks the local backend for failures, a past, a pace or an update, for the account that the page has signed in. */
  control: (what: "faults" | "seed" | "speed" | "update" | "notify", wish: object) => Promise<void>;
};

const touch = { deviceScaleFactor: 2, hasTouch: true, isMobile: true };
const screens = {
  phone: { ...touch, viewport: { width: 412, height: 915 } },
  small: { ...touch, viewport: { width: 360, height: 640 } },
  desktop: { viewport: { width: 1440, height: 900 } },
};

/** The small phone's status bar and navigation bar. */
export const systemBars = { top: 24, bottom: 48 };

/** The page is told of the bars as of a notch, and they are drawn over it so that a picture shows what they cover. */
async function addSystemBars(page: Page) {
  const session = await page.context().newCDPSession(page);
  await session.send("Emulation.setSafeAreaInsetsOverride", { insets: systemBars });
  await page.addInitScript(({ top, bottom }) => {
    const bars = new CSSStyleSheet();
    bars.replaceSync(`html::after { content: ""; position: fixed; inset: 0; z-index: 2147483647; pointer-events: none;
      border: solid rgb(0 0 0 / 25%); border-width: ${top}px 0 ${bottom}px }`);
    document.adoptedStyleSheets = [bars];
  }, systemBars);
}

/** From now on the page's processor is so many times slower: four times make it a modest phone's. */
export async function slowDown(page: Page, times = 4) {
  const session = await page.context().newCDPSession(page);
  await session.send("Emulation.setCPUThrottlingRate", { rate: times });
  return session;
}

type Device = {
  /** False for a device that has never asked the onboarding questions: it starts on them. */
  onboarded?: boolean;
  /** "small" is a phone of 360×640 with its system bars; "desktop" a wide window with a mouse. */
  screen?: keyof typeof screens;
  locale?: string;
};

/** The page's own identity, as its latest request to the backend showed it. */
function followAccount(page: Page): Journey["control"] {
  let identity = "";
  page.on("request", (request) => {
    // The notification service's requests carry its public key instead.
    if (request.url().startsWith(`${builtBackendUrl}/v1/`)) return;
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
  { onboarded = true, screen = "phone", locale = "en-US" }: Device = {},
) {
  test(name, { timeout: LONGEST_WALK }, async () => {
    const context = await (await openBrowser()).newContext({ ...screens[screen], locale });
    if (onboarded) await context.addInitScript(() => localStorage.setItem("isSurveyShown", "true"));
    const page = await context.newPage();
    page.setDefaultTimeout(LONGEST_WAIT);
    takeTime(page);
    if (process.env.SLOWDOWN) await slowDown(page, Number(process.env.SLOWDOWN));
    if (screen === "small") await addSystemBars(page);
    // A file saved meanwhile must not reload the page in the middle of a walk.
    await page.routeWebSocket(/\/(hot|message)$/, () => {});
    const control = followAccount(page);
    const errors: string[] = [];
    const expected: RegExp[] = [];
    page.on("pageerror", (error) => errors.push(error.stack ?? error.message));
    const logged: string[] = [];
    page.on("console", (line) => line.type() === "error" && logged.push(line.text().slice(0, 300)));
    const findings = new Map<string, string>();
    const save = async (step: string) => {
      await page.waitForTimeout(FADE_TIME);
      const file = `${name} ${step}`.toLowerCase().replace(/[^a-z0-9]+/g, "-");
      await page.screenshot({ path: `${pictures}/${file}.png` });
    };
    const picture = async (step: string) => {
      await save(step);
      for (const finding of await criticalFindings(page))
        if (!findings.has(finding)) findings.set(finding, step);
    };
    try {
      await walk({ page, picture, control, expectErrors: (pattern) => void expected.push(pattern) });
    } catch (error) {
      await save("failed");
      if (logged.length) console.log(`The page's last errors:\n${logged.slice(-4).join("\n")}`);
      throw error;
    } finally {
      await context.close();
    }
    const surprises = errors.filter((error) => !expected.some((pattern) => pattern.test(error)));
    if (surprises.length) throw new Error(`The page reported errors:\n${surprises.join("\n")}`);
    const faults = [...findings].map(([finding, step]) => `at "${step}", ${finding}`);
    if (faults.length) throw new Error(`Critical faults of accessibility:\n${faults.join("\n")}`);
  });
}
