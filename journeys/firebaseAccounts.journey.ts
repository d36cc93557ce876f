// The main road with accounts kept by Firebase, in its emulator.
import assert from "node:assert/strict";
import { after, before } from "node:test";
import type { Page } from "playwright-core";
import { emulatorKeys, startAuthEmulator, type AuthEmulator } from "@test/startAuthEmulator";
import { appUrl, journey } from "./browser";
import {
  button,
  generate,
  logOut,
  openApp,
  openProject,
  projectCards,
  signInAnew,
  signInRow,
  signInWith,
  tab,
} from "./steps";

/**
 * Both journeys share this one emulator. It is assigned in the before hook, so giveKeys and
 * linkSentTo can use it only once a journey is running, not while the file loads.
 */
let emulator: AuthEmulator;
// The void drops the assigned value, so the hook resolves to nothing. The limit of 600,000 ms
// leaves ten minutes for the emulator to start.
before(async () => void (emulator = await startAuthEmulator()), { timeout: 600_000 });
after(() => emulator.stop());

/** A build with keys differs in its settings alone, so they are written into the one that is there. */
async function giveKeys(page: Page) {
  const settings = {
    apiKey: emulatorKeys.apiKey,
    projectId: emulatorKeys.projectId,
    authEmulatorUrl: emulator.url,
  };
  // The pathname carries no query, so /index.bundle?dev=true still matches, as does
  // /assets/index-1a2b.js. Scripts from another origin pass through untouched.
  const isScript = ({ origin, pathname }: URL) =>
    origin === appUrl && /\/index[^/]*\.(js|bundle)$/.test(pathname);
  // The route has to be in place before the page first loads the script, which is why both
  // journeys call giveKeys ahead of opening anything.
  await page.route(isScript, async (route) => {
    // A timeout of 0 switches the limit off, so a large bundle that is slow to arrive does not
    // fail the journey.
    const response = await route.fetch({ timeout: 0 });
    let body = await response.text();
    // The first group takes a quote with however many backslashes stand before it, and the same
    // quote must then recur around an empty value. So \"apiKey\":\"\" becomes \"apiKey\":\"value\"
    // with its escaping kept. Without the g flag one place per setting is filled, and a setting
    // that has a value already is left alone.
    for (const [name, value] of Object.entries(settings))
      body = body.replace(new RegExp(`(\\\\*")${name}\\1:\\1\\1`), `$1${name}$1:$1${value}$1`);
    await route.fulfill({ response, body });
  });
}

/**
 * Reads the signed-in user from where Firebase keeps it in the browser, under a key made of the
 * API key and the app's name. With nobody stored the result is null, and reading uid from it
 * throws.
 */
const accountOf = (page: Page) =>
  page.evaluate(
    (key) => JSON.parse(localStorage.getItem(key)!) as { uid: string; isAnonymous: boolean },
    `firebase:authUser:${emulatorKeys.apiKey}:[DEFAULT]`,
  );

journey("With Firebase a guest renovates, signs in, and finds the project again", async (walk) => {
  const { page, picture } = walk;
  await giveKeys(page);
  await openProject(walk);
  await generate(page, "Make it brighter");
  const guest = await accountOf(page);
  assert.equal(guest.isAnonymous, true);

  await openApp(page);
  const email = await signInAnew(page);
  await picture("signed in");
  // The same uid before and after means that signing in turned the guest into a full account, so
  // what the guest made still belongs to it.
  assert.equal((await accountOf(page)).uid, guest.uid);

  await logOut(page);
  await signInRow(page).click();
  await signInWith(page, "Google", email);
  await page.getByText(`Google: ${email}`).waitFor();
  await openApp(page);
  await tab(page, "Projects").click();
  await projectCards(page).first().waitFor();
  // After logging out, the Google account has to lead back to the first uid and not to a fresh
  // account.
  assert.equal((await accountOf(page)).uid, guest.uid);
});

journey("With Firebase the link in a mail starts the app and signs in", async ({ page }) => {
  const email = "ada@example.com";
  await giveKeys(page);
  await openApp(page);
  await button(page, "Sign in").click();
  await signInRow(page).click();
  await page.getByPlaceholder("Enter your email...").fill(email);
  await button(page, "Send sign-in link").click();
  await page.getByText(`A link was sent to ${email}`).waitFor();

  // The link loads the app anew. The route set by giveKeys belongs to the page and outlives the
  // navigation, so this load gets its keys too.
  await page.goto(await emulator.linkSentTo(email));
  await page.getByPlaceholder("Enter your name").fill("Ada");
  await button(page, "Complete").click();
  await page.getByText(`Email: ${email}`).waitFor();
});
