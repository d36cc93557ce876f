/*
 * Enters every route of a shared table in turn and waits until the text, label or alt text listed
 * for it is visible, pressing F2 before going on to the next.
 */
import { routeSigns, slowUpload } from "../test/routeSigns";
import { journey } from "./browser";
import { button, openDoors, signInWith } from "./steps";

const tabs = ["Home", "Projects", "Olvo"];

journey("Every route opens its screen", async ({ page, control }) => {
  const enter = await openDoors(page, "routes");
  await control("faults", slowUpload);

  for (const [name, sign] of routeSigns) {
    if (name === "NotificationsScreen") await control("notify", { title: "New looks", body: "Three" });
    await enter(name);
    // A door fetches what it needs while the home is in front.
    if (!tabs.includes(name)) await page.getByLabel(/^Home screen$/).waitFor({ state: "hidden" });
    // Hidden matches are dropped before the first is taken, or one standing earlier in the page
    // could hide the real sign.
    const shown = page
      .getByText(sign)
      .or(page.getByLabel(sign))
      .or(page.getByAltText(sign))
      .filter({ visible: true })
      .first();
    // A bare timeout would not say which route failed, so its name is added and the cause kept.
    await shown.waitFor().catch((cause: unknown) => {
      throw new Error(`${name} does not show ${sign}`, { cause });
    });
    if (name === "MobileLoginScreen") {
      await signInWith(page, "Google", "ada@example.com");
      await button(page, "Continue with Google").waitFor({ state: "detached" });
    }
    await page.keyboard.press("F2");
  }
});
