// Steps that several journeys take.
import assert from "node:assert/strict";
import type { Page } from "playwright-core";
import { appUrl, type Journey } from "./browser";

/** Elements by their whole name, as a screen reader says it. */
const named = (role: Parameters<Page["getByRole"]>[0]) => (page: Page, name: string | RegExp) =>
  page.getByRole(role, { name, exact: true });
export const button = named("button");
export const heading = named("heading");
export const tab = named("tab");
export const field = named("textbox");

export const projectCards = (page: Page) => button(page, /, \d+ results?$/);

/** Waits for the alert that says this, and closes it. */
export async function dismissAlert(page: Page, words: string) {
  await page.getByText(words).waitFor();
  await button(page, "OK").click();
  await page.getByText(words).waitFor({ state: "hidden" });
}

/** Waits for the end of a movement, which no element announces. */
export async function until(isSo: () => Promise<boolean>, what: string) {
  const deadline = Date.now() + 30_000;
  while (!(await isSo())) assert(Date.now() < deadline, what);
}

/** What the next POST to an address with this ending carries. */
export const bodySentTo = async (page: Page, path: string) =>
  (await page.waitForRequest((sent) => sent.method() === "POST" && sent.url().endsWith(path))).postDataJSON();

/** The screen whose code has this in its name fails from the next start on. Answers with the step that mends it. */
export async function breakScreen(page: Page, name: string) {
  await page.addInitScript((broken) => {
    let load: (path: string) => Promise<void>;
    Object.defineProperty(globalThis, "__loadBundleAsync", {
      set(given) {
        load = given;
      },
      get() {
        return (path: string) =>
          path.includes(broken) && !("isMended" in globalThis)
            ? Promise.reject(new Error(`${broken} is broken`))
            : load(path);
      },
    });
  }, name);
  return () => page.evaluate(() => void Object.assign(globalThis, { isMended: true }));
}

/** Tells the page what a phone's browser does when its keyboard covers that much. */
export const coverByKeyboard = (page: Page, covered: number) =>
  page.evaluate((points) => {
    Object.defineProperty(visualViewport, "height", { value: innerHeight - points, configurable: true });
    visualViewport!.dispatchEvent(new Event("resize"));
  }, covered);

/** Opens the app and waits for its tabs. */
export async function openApp(page: Page) {
  await page.goto(appUrl);
  await page.getByRole("tab", { name: "Projects", exact: true }).waitFor();
}

/** Until `page.unroute`, the service refuses these requests. Lost ones would be made again by themselves. */
export const refuseAll = (page: Page, requests: string | RegExp) =>
  page.route(requests, (route) =>
    route.fulfill({ status: 500, headers: { "Access-Control-Allow-Origin": "*" } }),
  );

/** Keeps the answers of an address back until the returned function is called. */
export async function holdBack(page: Page, address: string | RegExp) {
  let letThrough = () => {};
  const wait = new Promise<void>((resolve) => (letThrough = resolve));
  await page.route(address, (route) => wait.then(() => route.continue()));
  return letThrough;
}

/** Opens the app as somebody who comes back to it, with what the backend's seed makes of `past`. */
export async function openAppWithPast({ page, control }: Pick<Journey, "page" | "control">, past: object) {
  const signedIn = page.waitForRequest((request) => Boolean(request.headers().authorization));
  await openApp(page);
  await signedIn;
  await control("seed", past);
  await openApp(page);
}

/**
 * Opens the app on the gallery's doors of one feature, signed in, so that `control` can prepare the backend. Answers
 * with the step that takes one of them. The first-run hints of the home and the canvas count as seen.
 */
export async function openDoors(page: Page, feature: string) {
  await markSeen(page, ["new_canvas_promo_acknowledged_v1", ...canvasHints]);
  const signedIn = page.waitForRequest((request) => Boolean(request.headers().authorization));
  await Promise.all([signedIn, page.goto(`${appUrl}/?gallery/${feature}`)]);
  const doors = page.getByRole("region", { name: "Opens" });
  await doors.waitFor();
  return async (door: string) => {
    await doors.getByRole("button", { name: door, exact: true }).click();
    await page.getByText("What no control of the app opens").waitFor({ state: "detached" });
  };
}

/** Opens the app and goes through a door of `src/gallery/doors/<feature>`. */
export const enterBy = async (page: Page, feature: string, door: string) =>
  (await openDoors(page, feature))(door);

/** The canvas's prompt. */
export const promptField = (page: Page) =>
  page.getByRole("textbox", { name: "Describe what needs to change" });

/** Waits until the canvas shows the picture of that name: "Original", "Edit 1"… */
export const expectShown = (page: Page, title: string) =>
  page.getByRole("button", { name: `Current image: ${title}.` }).waitFor();

/** Until no picture on the page is missing. */
export const expectPictures = (page: Page) =>
  page.waitForFunction(() =>
    [...document.querySelectorAll("img")].every(({ complete, naturalWidth }) => complete && naturalWidth > 0),
  );

/** Chooses an entry of the menu that a button opens; earlier names lead through its submenus. */
export async function chooseFromMenu(page: Page, button: string, ...entries: string[]) {
  await page.getByRole("button", { name: button }).click();
  for (const name of entries) await page.getByRole("menuitem", { name }).click();
}

/**
 * Opens the app and, on the canvas, a project of a living room with that many results, the first of them saved. The
 * canvas's first-run hints count as seen, unless they are asked for.
 */
export async function openProject(
  { page, control }: Pick<Journey, "page" | "control">,
  { outputs = 0, hints = false, estimates = false } = {},
) {
  await markSeen(page, ["new_canvas_promo_acknowledged_v1", ...(hints ? [] : canvasHints)]);
  await openAppWithPast({ page, control }, { projects: 1, outputs, estimates });
  await page.getByRole("tab", { name: "Projects", exact: true }).click();
  await projectCards(page).last().click();
  await promptField(page).waitFor();
}

/** The device has shown these already, from the next start of the app on. */
export const markSeen = (page: Page, keys: string[]) =>
  page.addInitScript((seen) => seen.forEach((key) => localStorage.setItem(key, "true")), keys);

export const canvasHints = [
  "workspace_inspo_material_tab_tooltip_shown",
  "didShowStyleSelectorHelper",
  "workspaceExtraOptionsHeaderTooltipShown",
];

/** Sends a prompt from the canvas, or what is chosen there already, and waits until the result is shown. */
export async function generate(page: Page, prompt?: string) {
  if (prompt) await promptField(page).fill(prompt);
  await page.getByRole("button", { name: "Generate renovation" }).click();
  await page.getByRole("button", { name: "Generating renovation" }).waitFor();
  await page.getByRole("button", { name: "Generate renovation" }).waitFor();
}

/** Hands a link to the running app. */
export const openLink = (page: Page, link: string) =>
  page.evaluate((hash) => void (location.hash = hash), link);

/** The account that the device keeps. */
export async function accountOf(page: Page): Promise<{ uid: string; isAnonymous: boolean }> {
  const kept = await page.waitForFunction(() => localStorage.getItem("accountSession"));
  return JSON.parse((await kept.jsonValue())!).account;
}

/** On the sign-in screen: makes or finds the provider's account with this address. */
export async function signInWith(page: Page, provider: string, email: string) {
  await button(page, `Continue with ${provider}`).click();
  await button(page, "Another account").click();
  await page.getByPlaceholder("E-mail address").fill(email);
  await button(page, "Sign in").click();
}

/** In the settings of a guest. */
export const signInRow = (page: Page) => button(page, /^Sign In or Create Account/);

/** In the settings. */
export async function logOut(page: Page) {
  await button(page, "Log out").click();
  await button(page, "Ok").click();
  await signInRow(page).waitFor();
}

/** From the home: the guest becomes somebody with a new address, and is left in the settings. */
export async function signInAnew(page: Page) {
  const email = `ada.${crypto.randomUUID().slice(0, 6)}@example.com`;
  await button(page, "Sign in").click();
  await signInRow(page).click();
  await signInWith(page, "Google", email);
  await page.getByText(`Google: ${email}`).waitFor();
  return email;
}

/** From the next start on the app gets these start-up flags, which it asks for before it has an account. */
export const startWithMetadata = (page: Page, appMetadata: object) =>
  page.route("**/main/appMetadata", (route) =>
    route.fulfill({ json: { appMetadata }, headers: { "Access-Control-Allow-Origin": "*" } }),
  );
