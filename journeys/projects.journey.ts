// The projects tab: a long list with pins and deletion, a list that cannot be loaded, and the boards beside it.
import assert from "node:assert/strict";
import type { Locator, Page } from "playwright-core";
import { journey } from "./browser";
import { hold } from "./gestures";
import { expectPictures, openAppWithPast, openLink, projectCards, promptField, refuseAll } from "./steps";

/**
 * The match follows the accessible name as it changes: "Bedroom, 4 results, pinned" is found, and
 * the same card drops out once the ending goes.
 */
const pinned = (page: Page) => page.getByRole("button", { name: /, pinned$/ });
const openProjects = (page: Page) => page.getByRole("tab", { name: "Projects", exact: true }).click();

/**
 * Returns once the menu is hidden, so that a caller's next press cannot land on a menu that is
 * still closing.
 */
async function choose(card: Locator, name: string) {
  const entry = card.page().getByRole("menuitem", { name });
  await hold(card, entry);
  await entry.click();
  await card.page().getByRole("menu").waitFor({ state: "hidden" });
}

journey("Among 200 projects two are pinned and one is deleted", async (journey) => {
  const { page, picture } = journey;
  await openAppWithPast(journey, { projects: 200 });
  await openProjects(page);
  await page.getByText("Long press a project to pin it to the top.").waitFor();
  await picture("tip");
  assert((await projectCards(page).count()) < 40, "only the cards near the window are drawn");

  // Names repeat in a list of 200, and Playwright refuses to act on a locator with several
  // matches, hence the first of them.
  await choose(page.getByRole("button", { name: "Kitchen, 2 results" }).first(), "Pin to Top");
  await choose(page.getByRole("button", { name: "Bedroom, 4 results" }).first(), "Pin to Top");
  // The reload empties the page's memory, so the group of two below has to be built from pins that
  // were stored.
  await page.reload();
  await openProjects(page);
  await page.getByRole("group", { name: "2 pinned projects" }).waitFor();
  await picture("pinned");

  // Two cards match here. The first has to be the kitchen, because the bedroom is looked for
  // further down as the one still pinned.
  await choose(pinned(page).first(), "Delete");
  await page.getByRole("heading", { name: "Delete this project?" }).waitFor();
  await picture("asked");
  await page.getByRole("button", { name: "Cancel" }).click();
  // The question has to be gone before the card is held again, or it would lie over the list.
  await page.getByRole("heading", { name: "Delete this project?" }).waitFor({ state: "hidden" });
  await choose(pinned(page).first(), "Delete");
  // Listening starts before the press, as the answer could otherwise arrive unheard. One project
  // of 200 is gone, so the fresh list must hold 199.
  const reloaded = page.waitForResponse((answer) => answer.url().endsWith("/properties"));
  await page.getByRole("button", { name: "Delete" }).click();
  assert.equal((await (await reloaded).json()).projects.length, 199);
  await page.getByRole("group", { name: "1 pinned project" }).waitFor();

  await choose(page.getByRole("button", { name: "Bedroom, 4 results, pinned" }), "Unpin");
  // The card itself stays in the list. What vanishes is the name with ", pinned" at its end, and
  // with it the last match.
  await pinned(page).waitFor({ state: "detached" });
  // The wheel turns whatever lies under the mouse, so the pointer is first brought over the list.
  await page.getByRole("heading", { name: "Today" }).hover();
  await page.mouse.wheel(0, 2000);
  await page.getByRole("heading", { name: "Past Projects" }).waitFor();
  await picture("older");
  // Recycled cards stand in the page as they stand on the screen, which is how they are read out.
  await page.waitForFunction(() =>
    [...document.querySelectorAll("[aria-label*=' result']")]
      .map((card) => Math.round(card.getBoundingClientRect().top / 20))
      .every((top, index, tops) => index === 0 || top >= tops[index - 1]!),
  );
  await page.mouse.wheel(0, 20_000);
  // After a jump this long a card must really stand at that point near the lower edge before cards
  // are counted and the picture is taken.
  await page.waitForFunction(() => document.elementFromPoint(100, 760)?.closest("[aria-label*=result]"));
  assert((await projectCards(page).count()) < 40, "the cards that have passed were used again");
  await picture("end");

  await projectCards(page).last().click();
  await promptField(page).waitFor();
  await page.goBack();
  await projectCards(page).first().waitFor();
  assert((await projectCards(page).count()) < 40, "no further cards were drawn behind the project");
});

journey(
  "A project's age moves on when its user comes back, from another tab or another app",
  async (journey) => {
    const { page, picture } = journey;
    const hour = 60 * 60 * 1000;
    // Both later times are reckoned from this one moment, so the steps do not add up the time that
    // the journey itself takes.
    const start = Date.now();
    const updated = (age: string) => page.getByRole("button", { name: `Updated ${age} ago` }).waitFor();
    await openAppWithPast(journey, { projects: 1 });
    await updated("30 minutes");

    // The project is 30 minutes old at the start, so five hours later it is 5.5 hours old and
    // reads "5 hours". In the same way 30 hours make 30.5, which reads "1 day".
    await page.clock.setFixedTime(start + 5 * hour);
    await openProjects(page);
    await page.getByRole("heading", { name: "Today" }).waitFor();
    await page.getByRole("tab", { name: "Home" }).click();
    await updated("5 hours");

    await page.clock.setFixedTime(start + 30 * hour);
    // Plays a switch to another app and back without leaving the page. The property must be
    // configurable, or the second turn of the loop could not define it again.
    await page.evaluate(() => {
      for (const value of ["hidden", "visible"]) {
        Object.defineProperty(document, "visibilityState", { value, configurable: true });
        // Redefining the property fires nothing by itself, so the event is sent by hand after each
        // change.
        document.dispatchEvent(new Event("visibilitychange"));
      }
    });
    await updated("1 day");
    await openProjects(page);
    await page.getByRole("heading", { name: "Yesterday" }).waitFor();
    await picture("yesterday");
  },
);

journey("Deleted projects leave no hole", async (journey) => {
  const { page, picture } = journey;
  await openAppWithPast(journey, { projects: 10 });
  await openProjects(page);
  for (const name of ["Backyard", "Living Room", "Bedroom"]) {
    const cards = page.getByRole("button", { name: new RegExp(`^${name}, `) });
    // count() answers at once and would give 0 for a list not yet drawn, so the first card is
    // awaited before counting.
    const count = await cards
      .first()
      .waitFor()
      .then(() => cards.count());
    await choose(cards.first(), "Delete");
    await page.getByRole("button", { name: "Delete" }).click();
    // Others of the same name may remain, so the last place is watched. Of three cards, nth(2) is
    // gone as soon as two are left.
    await cards.nth(count - 1).waitFor({ state: "detached" });
  }
  await picture("closed up");
  const yesterday = await page.getByRole("heading", { name: "Yesterday" }).boundingBox();
  const before = await page.getByRole("heading", { name: "Previous 7 Days" }).boundingBox();
  const card = await projectCards(page).first().boundingBox();
  // A heading and one row fit into 1.6 card heights, while two rows would need at least 2. A gap
  // left by a deleted card would push the lower heading past the limit.
  assert(before!.y - yesterday!.y < card!.height * 1.6, "one row of cards lies between the two headings");
});

journey("Projects that cannot be loaded say so, and come on a second try", async (journey) => {
  const { page, picture } = journey;
  await openAppWithPast(journey, { projects: 3 });
  // Refused after the app has opened normally, so that it is the reload which meets the failure.
  await refuseAll(page, "**/properties");
  await page.reload();
  await openProjects(page);
  await page.getByText("Your projects could not be loaded").waitFor();
  await picture("message");
  // The way is cleared before the button is pressed, or the second try would fail like the first.
  await page.unroute("**/properties");
  await page.getByRole("button", { name: "Try again" }).click();
  // The third card stands for the whole list, as the journey began with three projects.
  await projectCards(page).nth(2).waitFor();
});

journey("Boards are sorted, searched and deleted, all but the default one", async (journey) => {
  const { page, picture } = journey;
  await openAppWithPast(journey, { projects: 0, boards: 4 });
  await openProjects(page);
  await page.getByRole("tab", { name: "Boards" }).click();
  const board = (name: string) => page.getByRole("button", { name: new RegExp(`^${name}, `) });
  // Taken before sorting, while the default board stands first. Bedroom must later have exactly
  // this box, in place and in size.
  const firstPlace = await board("My Ideas").boundingBox();
  await expectPictures(page);
  // An image that has not loaded reports a natural width of 0 and would slip under the limit, so
  // the pictures are awaited first.
  const widths = await page
    .getByRole("button", { name: / ideas?$/ })
    .locator("img")
    .evaluateAll((images) => images.map((image) => (image as HTMLImageElement).naturalWidth));
  assert(Math.max(...widths) <= 600, "the pictures are no larger than their tiles need");

  await page.getByRole("button", { name: "Sort" }).click();
  await picture("sort");
  await page.getByRole("radio", { name: "Alphabetical order (A-Z)" }).click();
  await page.getByRole("radiogroup").waitFor({ state: "hidden" });
  assert.deepEqual(await board("Bedroom").boundingBox(), firstPlace);

  await page.getByRole("button", { name: "Select" }).click();
  // The default board is kept from deletion here: its box cannot be ticked at all.
  assert(await page.getByRole("checkbox", { name: "My Ideas" }).isDisabled());
  await page.getByRole("checkbox", { name: "Kitchen" }).click();
  await page.getByRole("checkbox", { name: "Living Room" }).click();
  await picture("chosen");
  // What a search hides is not deleted with what it shows.
  const search = page.getByPlaceholder("Search your boards");
  // Kitchen and Living Room are both ticked, and "kit" leaves the first in sight. The deletion
  // below may take Kitchen alone.
  await search.fill("kit");
  await page.getByRole("checkbox", { name: "Living Room" }).waitFor({ state: "hidden" });
  await page.getByRole("button", { name: "Delete" }).click();
  // Looked up inside the dialog, because the page behind it has a Delete button of its own.
  await page.getByRole("alertdialog").getByRole("button", { name: "Delete" }).click();
  await board("Kitchen").waitFor({ state: "detached" });
  // A window holds the focus until it has faded.
  await page.getByTestId("overlay-backdrop").waitFor({ state: "detached" });
  await search.fill("");
  await board("Bedroom").waitFor();

  // Finding Living Room proves that it outlived the deletion, though it was ticked at the time.
  await search.fill("liv");
  await board("Living Room").waitFor();
  await board("Bedroom").waitFor({ state: "hidden" });

  // The tab is as it was left; a link is to the projects.
  await page.getByRole("tab", { name: "Home" }).click();
  await openProjects(page);
  await board("Living Room").waitFor();
  await openLink(page, "plinthora://projects");
  await page.getByRole("heading", { name: "Let's start creating!" }).waitFor();
});
