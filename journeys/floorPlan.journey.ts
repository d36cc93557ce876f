/*
 * Walks the floor plan tool from its empty form to a finished plan, and through the ways a plan
 * can be refused, fail or be cancelled. Both journeys begin with openForm, which returns once the
 * area field is there, and press the same create helper at each attempt. The first journey
 * corrects the form until it is accepted, then rates, saves and redoes the plan and returns to the
 * form. The second sets up a different answer before each press and checks what the user is told.
 */
import assert from "node:assert/strict";
import type { Page } from "playwright-core";
import { journey } from "./browser";
import { bodySentTo, button, dismissAlert, openApp } from "./steps";
import { startTool } from "./toolSteps";

const area = (page: Page) => page.getByRole("textbox", { name: "Total Area" });
const create = (page: Page) => button(page, "Create Floor Plan").click();

async function openForm(page: Page) {
  await openApp(page);
  await startTool(page, "AI Floor Plan");
  await area(page).waitFor();
}

journey("A floor plan is drawn, rated, saved and drawn again", async ({ page, picture, control }) => {
  await openForm(page);
  await control("speed", { seconds: 1.5 });
  // No room has been added yet, so the form has to stop this press with a message of its own.
  await create(page);
  await dismissAlert(page, "Please update at least one room");
  // Bedrooms stand twice in the list, which gives the 2 in the request below; the other rooms are
  // pressed once each.
  for (const things of ["bedrooms", "bedrooms", "living rooms", "bathrooms", "kitchens"])
    await button(page, `More ${things}`).click();
  // Text that is not a plain number has to be refused, although it looks like a size.
  await area(page).fill("12 x 9");
  await create(page);
  await dismissAlert(page, "Please enter a valid total area size");
  await area(page).fill("950");
  await page.getByRole("switch", { name: "Enable Vivid Mode" }).click();
  await page.getByRole("textbox", { name: "More Details" }).fill("With a balcony");
  await picture("form");

  // Listening starts before the press, since a request that had already left would be missed.
  const sent = bodySentTo(page, "floorplan/generate");
  await create(page);
  // The strict comparison wants the area as the number 950, not the typed text, and allows no
  // further fields. The floor was never touched here, so its 1 is what the form starts with.
  assert.deepEqual(await sent, {
    bedroom: 2,
    livingRoom: 1,
    bathroom: 1,
    kitchen: 1,
    floor: 1,
    area: 950,
    additionalDetails: "With a balcony",
    enableVivid: true,
  });
  await picture("waiting");
  await button(page, "Dislike").waitFor();
  await page.getByText("Crafting your AI floor plan").waitFor({ state: "detached" });
  await picture("plan");

  await button(page, "Dislike").click();
  // The listener is set between Dislike and OK, because it is OK that sends the rating.
  const rating = bodySentTo(page, "floorPlanRating");
  await button(page, "OK").click();
  assert.deepEqual(await rating, { rating: "dislike" });
  // The wait for the download starts together with the click, so a quick download cannot slip by
  // unnoticed.
  await Promise.all([page.waitForEvent("download"), button(page, "Save").click()]);
  await page.getByText("Floor Plan Saved to Photos").waitFor();
  await button(page, "Save").waitFor({ state: "detached" });

  await button(page, "Redo Plan").click();
  await button(page, "Like").click();
  // Save went away once the first plan was stored; its return shows that the redone plan counts as
  // unsaved.
  await button(page, "Save").waitFor();
  await button(page, "Close").click();
  await button(page, "Discard").click();
  // Discarding the plan leads back to the form, which must still hold what was typed.
  assert.equal(await area(page).inputValue(), "950");
});

journey(
  "Only a spent allowance is called the hourly limit of floor plans",
  async ({ page, picture, control }) => {
    await openForm(page);
    await button(page, "More bedrooms").click();
    await picture("form");
    await area(page).fill("400");
    // A web page in place of the expected answer must give the general message. The 429 further
    // down is the one that may be called a limit.
    await control("faults", { path: "floorplan/generate", kind: "web-page" });
    await create(page);
    await dismissAlert(page, "Your floor plan could not be created");
    await control("faults", { path: "floorplan/generate", status: 429 });
    await create(page);
    await dismissAlert(page, "you have reached the maximum number");

    // The long wait leaves time to take the picture and to cancel while the plan is still being
    // made.
    await control("speed", { seconds: 60 });
    await create(page);
    await picture("waiting");
    await button(page, "Close").click();
    await button(page, "Cancel and Go back").click();
    await page.getByText("Crafting your AI floor plan").waitFor({ state: "detached" });
  },
  { screen: "small" },
);
