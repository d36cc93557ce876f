// What somebody has typed waits for them where they typed it.
import type { Page } from "playwright-core";
import { journey } from "./browser";
import { openDoors } from "./steps";

/** By route: the field's placeholder. */
const places = {
  CreatePost: "Ask or share information about your design!",
  CreateRequestBasicInfo: "Enter a clear title",
};

/**
 * The field is handed back once it is there. The way in is a parameter because a restart replaces
 * it.
 */
const open = async (page: Page, enter: (door: string) => Promise<void>, route: string, hint: string) => {
  await enter(route);
  const field = page.getByPlaceholder(hint);
  await field.waitFor();
  return field;
};

journey("What was typed and not sent is there again, also after a restart", async ({ page, picture }) => {
  // This is a variable on purpose: expectDrafts reads it when it is called, so its second run goes
  // through the doors opened after the restart.
  let enter = await openDoors(page, "routes");
  for (const [route, hint] of Object.entries(places)) {
    await (await open(page, enter, route, hint)).fill(`For ${route}`);
    await page.keyboard.press("F2");
  }
  const expectDrafts = async () => {
    for (const [route, hint] of Object.entries(places)) {
      const field = await open(page, enter, route, hint);
      // This function runs inside the page and sees nothing of the variables here, so the expected
      // text is passed in as an argument. It reads the focused element, which is why the field is
      // focused first.
      const isThere = (value: string) => (document.activeElement as HTMLInputElement).value === value;
      await field.focus();
      // Waiting instead of comparing once allows for a draft that is filled in after the field has
      // appeared.
      await page.waitForFunction(isThere, `For ${route}`);
      await picture(route);
      await page.keyboard.press("F2");
    }
  };
  await expectDrafts();
  // Typed texts are written down after a short pause.
  await page.waitForFunction(() => localStorage.getItem("drafts")?.includes("For CreateRequestBasicInfo"));
  enter = await openDoors(page, "routes");
  await expectDrafts();
});
