// Steps that several journeys take.
import type { Page } from "playwright-core";
import { appUrl } from "./browser";

/** Opens the app and waits for its tabs. */
export async function openApp(page: Page) {
  await page.goto(appUrl);
  await page.getByRole("tab", { name: "Projects" }).waitFor();
}
