// What the canvas's journeys have in common.
import type { Page } from "playwright-core";
import type { RenovateRequest } from "@/core/api/renovationTypes";
import { bodySentTo, button, chooseFromMenu, promptField } from "./steps";

/** What the next render asks of the service. */
export const nextRender = <Request = RenovateRequest>(page: Page): Promise<Request> =>
  bodySentTo(page, "/renovate");

export const expectPrompt = async (page: Page, prompt: string) =>
  page.waitForFunction(([field, words]) => (field as HTMLTextAreaElement).value === words, [
    await promptField(page).elementHandle(),
    prompt,
  ] as const);

/** Slowly, so that the first dozen points all lie near the start. */
export async function circleArea({ mouse }: Page, top = 300) {
  await mouse.move(206, top);
  await mouse.down();
  await mouse.move(221, top + 1, { steps: 15 });
  for (let step = 1; step <= 24; step++) {
    await mouse.move(206 + 110 * Math.sin(step / 4), top + 80 - 80 * Math.cos(step / 4));
  }
  await mouse.up();
}

export async function markArea(page: Page) {
  await chooseFromMenu(page, "More options", "Select with Lasso");
  await circleArea(page);
  await button(page, "Confirm selection").click();
}

/** In the library's sheet, on either of its tabs. */
export async function chooseMaterial(page: Page, material: string) {
  await button(page, "Confirm selection, no item selected").or(button(page, "Confirm selection")).waitFor();
  await page.getByRole("tab", { name: "Materials" }).click();
  await button(page, material).click();
  await button(page, "Confirm selection").click();
}
