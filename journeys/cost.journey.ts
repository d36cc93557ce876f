// What a result would cost: the estimate is read, edited, moved to another city, saved, reopened and printed.
import assert from "node:assert/strict";
import { readFile } from "node:fs/promises";
import type { Locator, Page } from "playwright-core";
import { extractText } from "unpdf";
import { journey, type Journey } from "./browser";
import {
  bodySentTo,
  button,
  chooseFromMenu,
  dismissAlert,
  field,
  heading,
  openLink,
  openProject,
} from "./steps";

/**
 * Playwright matches a role's name by substring unless told otherwise, so without exact the line
 * "Sofa" could also pick up "Sofa 2", which the first journey adds.
 */
const line = (page: Page, name: string) => page.getByRole("group", { name, exact: true });
/**
 * The comma and space close the name, so "price of Sofa" does not match "Edit price of Sofa 2,
 * $12.50", and the amount after them may be anything. The name goes into the pattern unescaped, so
 * it must hold no special characters.
 */
const price = (page: Page, name: string) => button(page, new RegExp(`^Edit ${name}, `));
const total = (page: Page) => page.getByTestId("estimate-total");
/**
 * Drops everything except digits and dots: "$ 1,250" gives 1250, and words around the amount do no
 * harm. It fits English grouping only; a German "12.500" would be read as 12.5, so the German
 * journey compares whole labels instead. Text without a digit gives 0, not an error.
 */
const amountIn = async (text: Locator) => Number((await text.innerText()).replace(/[^\d.]/g, ""));
const question = (page: Page) => page.getByText("Unsaved Changes");

/**
 * Formats the amount as the screen does, so 12345 is looked for as "$ 12,345". Waiting for the
 * text, rather than reading the total once, gives the screen time to recalculate after an edit.
 */
const expectTotal = (page: Page, amount: number) =>
  total(page)
    .getByText(`$ ${amount.toLocaleString("en-US")}`, { exact: true })
    .waitFor();

/**
 * The press works as a toggle: the German journey uses it twice in a row to fold a line and open
 * it again.
 */
const openDetails = (page: Page, name: string) =>
  line(page, name)
    .getByRole("button", { name: /^Details/ })
    .click();

/** Leaves the field open. */
async function type(page: Page, name: string, text: string) {
  // The amount itself is the button that opens its editor. The caller decides how the edit ends:
  // by Enter, the confirm button, a press elsewhere, or not at all before saving.
  await price(page, name).click();
  await field(page, `New ${name}`).fill(text);
}

async function typeNotes(page: Page, name: string, text: string) {
  // The callers open the line's details first. The notes editor is left open too, so a caller can
  // test what happens to text that was not saved explicitly.
  await line(page, name)
    .getByRole("button", { name: /^Add reminders/ })
    .click();
  await field(page, `Notes on ${name}`).fill(text);
}

/**
 * The pattern stops at the colon because the button also shows the current choice, as in "State:
 * California". Pass a separate name when the search text differs from the entry, as "a coruna"
 * does from "A Coruña".
 */
async function choosePlace(page: Page, list: string, search: string, name = search) {
  await button(page, new RegExp(`^${list}: `)).click();
  // Requiring focus picks the search field of the list that has just opened, and waits until it is
  // ready for typing.
  await field(page, "Search...").and(page.locator(":focus")).fill(search);
  await button(page, name).click();
}

/**
 * The change has to be confirmed in a second step. What follows differs, so the caller deals with
 * it: a warning about amounts, a failure alert or simply the new place.
 */
async function applyPlace(page: Page) {
  await button(page, "Apply Changes").click();
  await button(page, "Continue").click();
}

/**
 * Leaves the single result open, which estimate() needs for its "More actions" menu. Each journey
 * here begins with these two calls in this order.
 */
async function openResult(walk: Journey) {
  await openProject(walk, { outputs: 1 });
  await chooseFromMenu(walk.page, "More options", "Show Previous Iterations");
  await button(walk.page, "Image 1").click();
}

async function estimate(page: Page) {
  await chooseFromMenu(page, "More actions", "Cost Estimate");
  // The total has to be seen first. A wait for hidden text is also met by text that has not
  // appeared yet, so on its own the next wait could pass before the screen opens.
  await total(page).waitFor();
  await page.getByText("Generating your cost estimate.").waitFor({ state: "hidden" });
}

/**
 * Expects exactly one saved estimate and finds it by its total, written as the screen showed it,
 * currency sign included.
 */
async function reopen(page: Page, shownTotal: string) {
  await chooseFromMenu(page, "More actions", "Show Saved Estimates");
  await page.getByText("1 saved estimate", { exact: true }).waitFor();
  await button(page, `Estimate of ${shownTotal}`).click();
}

journey("An estimate is edited, moved, saved and found the same again", async (walk) => {
  const { page, picture } = walk;
  await openResult(walk);
  await estimate(page);
  await picture("overview");
  // Both amounts are read before any edit, and later totals are worked out from them. With a start
  // of 10,000 and a sofa at 900, the typed 1,250 must give 10,350.
  const start = await amountIn(total(page));
  const sofa = await amountIn(price(page, "price of Sofa"));

  await type(page, "price of Sofa", "1,250");
  await picture("typing");
  await button(page, "Confirm price of Sofa").tap();
  await expectTotal(page, start - sofa + 1250);
  // Reverting must bring back the estimated price and with it the exact starting total, which the
  // sums further down rely on.
  await button(page, "Revert price of Sofa").click();
  await expectTotal(page, start);

  await openDetails(page, "Wood Flooring");
  // Read while Underlay is still ticked, because the starting total includes it. Read after the
  // next press, the amount would be too small for the sum below.
  const supplies = await amountIn(button(page, /^Hidden DIY Costs/));
  await page.getByRole("checkbox", { name: "Underlay" }).click();
  await picture("do it yourself");
  await page.getByRole("checkbox", { name: "Labor Estimate" }).click();
  // Written while the contractors are "checked": the reveal must not undo it.
  await typeNotes(page, "Wood Flooring", "Ask **José** about https://example.com/oak");
  await button(page, "Save notes").click();
  await page.getByRole("checkbox", { name: "Labor Estimate", checked: true }).waitFor();
  // Labor takes the place of the whole supplies amount, not just of what was still ticked. With a
  // start of 10,000, supplies of 600 and labor of 1,500, the total is 10,900.
  await expectTotal(page, start - supplies + (await amountIn(price(page, "labor of Wood Flooring"))));
  await page.getByRole("link", { name: "https://example.com/oak" }).waitFor();
  await picture("labor");

  await button(page, "Add Component").click();
  await field(page, "Name").fill("Sofa");
  // A comma before two digits is taken as a decimal mark, so this becomes $12.50, whereas "1,250"
  // above was read as a thousand and more. The name is already in use, so the new line appears as
  // "Sofa 2".
  await field(page, "Total Cost ($)").fill("12,50");
  // The button that opened the dialog has the same name as the one that submits it, hence the
  // search inside the dialog.
  await page
    .getByRole("dialog", { name: "Add Component" })
    .getByRole("button", { name: "Add Component" })
    .click();
  await button(page, "View Full Breakdown").click();
  await button(page, "Edit price of Sofa 2, $12.50").waitFor();

  await button(page, "Sacramento, California").click();
  await choosePlace(page, "Country", "Spain");
  await choosePlace(page, "State", "a coruna", "A Coruña");
  await choosePlace(page, "City", "Ferrol");
  await picture("place");
  await applyPlace(page);
  // The s flag lets the dot run across line breaks. Only white space may stand between the two
  // names, so they must be neighbours in the warning's list.
  await page.getByText(/Prices are now in €.*Sofa 2\s+Permits & Fees/s).waitFor();
  await picture("unconverted");
  await dismissAlert(page, "Check These Amounts");
  await button(page, "Ferrol, A Coruña").waitFor();
  // The number typed by hand is carried over as it is: $12.50 becomes €12.50, with only the sign
  // changed.
  await button(page, "Edit price of Sofa 2, €12.50").waitFor();
  // This second press turns labor off again and brings the supplies back. Underlay must still be
  // unticked from before the move, while Fitting Kit, which was not touched, is ticked.
  await page.getByRole("checkbox", { name: "Labor Estimate" }).click();
  await page.getByRole("checkbox", { name: "Underlay", checked: false }).waitFor();
  await page.getByRole("checkbox", { name: "Fitting Kit", checked: true }).waitFor();
  await type(page, "cost of Fitting Kit", "1,250");
  await page.keyboard.press("Enter");
  await button(page, "Edit cost of Fitting Kit, €1,250").waitFor();
  await total(page).scrollIntoViewIfNeeded();
  await picture("total");

  // A function rather than a value, because the same reading is taken before saving and after
  // reopening.
  const figures = async () =>
    [await page.getByRole("group").allInnerTexts(), await total(page).innerText()] as const;
  const before = await figures();
  await button(page, "Save").click();
  await dismissAlert(page, "Olvo saved your estimate");
  await reopen(page, before[1]);
  // The breakdown and the same line have to be open again, or the groups on the screen would
  // differ from those read earlier. Reading them does not wait for anything, so the link is
  // awaited first.
  await button(page, "View Full Breakdown").click();
  await openDetails(page, "Wood Flooring");
  await page.getByRole("link", { name: "https://example.com/oak" }).waitFor();
  assert.deepEqual(await figures(), before);
  // Nothing has changed since reopening, so Back must close the screen without asking about
  // unsaved changes.
  await button(page, "Back").click();
  await heading(page, "Cost Estimate").waitFor({ state: "hidden" });
});

journey(
  "On a German device an amount is what was typed, and what was typed can be found again",
  async (walk) => {
    const { page, picture } = walk;
    await openResult(walk);
    await estimate(page);
    await picture("overview");

    // Under this locale the dot groups thousands and the comma marks decimals, so "12.500" is
    // 12500. The euro sign typed in the next amount is ignored, and the estimate stays in dollars.
    await type(page, "price of Sofa", "12.500");
    await page.keyboard.press("Enter");
    await type(page, "price of Wall Paint", "1.250,50 €");
    await page.keyboard.press("Enter");
    await button(page, "Edit price of Sofa, $12.500").click();
    // Reopened for editing, an amount loses its grouping but keeps the decimal comma: $12.500 is
    // offered as "12500" and $1.250,50 as "1250,5".
    assert.equal(await field(page, "New price of Sofa").inputValue(), "12500");
    await button(page, "Edit price of Wall Paint, $1.250,50").click();
    assert.equal(await field(page, "New price of Wall Paint").inputValue(), "1250,5");

    await openDetails(page, "Sofa");
    await typeNotes(page, "Sofa", "Ask for the blue one");
    // The notes are not saved by their button here. The first press folds the line and the second
    // opens it, and the note must have survived.
    await openDetails(page, "Sofa");
    await openDetails(page, "Sofa");
    await line(page, "Sofa").getByText("Ask for the blue one").waitFor();
    await picture("note");

    await button(page, "Add Component").click();
    await field(page, "Name").fill("Shelves");
    // Typed key by key, so that the field can turn down single characters: the third decimal, the
    // last 5, must not get in.
    await field(page, "Total Cost ($)").pressSequentially("1.250,505");
    assert.equal(await field(page, "Total Cost ($)").inputValue(), "1.250,50");
    await button(page, /^DIY Tools & Materials/).click();
    await button(page, "Add Tool").click();
    await button(page, "Edit New Tool").click();
    // The tool costs more than the component's own total, yet the price shown below stays
    // $1.250,50, since supplies are counted apart from it.
    await field(page, "Item cost").fill("2000");
    await page
      .getByRole("dialog", { name: "Add Component" })
      .getByRole("button", { name: "Add Component" })
      .click();
    await button(page, "View Full Breakdown").click();
    await button(page, "Edit price of Shelves, $1.250,50").waitFor();
    await openDetails(page, "Shelves");
    await type(page, "cost of New Tool", "20");
    await page.keyboard.press("Enter");
    await button(page, "Hidden DIY Costs $20").waitFor();
    await picture("own tool");

    // The move to euros warns about the amounts typed by hand, and the way back to dollars must
    // not. The place button is found by either state because its label changes with each round.
    for (const [country, state, city, warns] of [
      ["Spain", "Asturias", "Oviedo", true],
      ["United States", "California", "Sacramento", false],
    ] as const) {
      await button(page, /, (California|Asturias)$/).click();
      await choosePlace(page, "Country", country);
      await choosePlace(page, "State", state);
      await choosePlace(page, "City", city);
      await applyPlace(page);
      if (warns) await dismissAlert(page, "Check These Amounts");
      await button(page, `${city}, ${state}`).waitFor();
    }
    // A count is taken at once, without waiting. It means something only after the update has
    // ended, when a wrong warning would have had its chance to appear.
    await page.getByText("Updating Location").waitFor({ state: "hidden" });
    assert.equal(await page.getByText("Check These Amounts").count(), 0);
  },
  { locale: "de-DE" },
);

journey("The report holds what the screen showed, and saves nothing", async (walk) => {
  const { page, picture, control } = walk;
  await openResult(walk);
  // The watch starts before the screen opens, and the request is held until the message has been
  // seen. Otherwise a quick reply could remove the message before the test looked.
  const checkShown = page.getByText("Checking your saved estimates...").waitFor();
  await page.route("**/estimates", (route) => checkShown.then(() => route.continue()));
  await Promise.all([estimate(page), checkShown]);

  // A reply with status 200 but no document must still count as a failure. The second Download
  // works without a reset, so the fault has to be used up by this press.
  await control("faults", { path: "generate-pdf", status: 200, body: {} });
  await button(page, "Download").click();
  await dismissAlert(page, "Could not generate PDF");

  // Both editors are still open at the press.
  await openDetails(page, "Sofa");
  await typeNotes(page, "Sofa", "Señor Pérez asks 900 €");
  await type(page, "price of Sofa", "987,65");
  // The download is awaited from before the press, or a fast one could be missed. The press must
  // also take in the open price and notes.
  const [download] = await Promise.all([page.waitForEvent("download"), button(page, "Download").click()]);
  await page.getByText("PDF generated and saved locally.").waitFor();
  await picture("downloaded");
  assert.match(download.suggestedFilename(), /^renovation-estimate-\d+\.pdf$/);
  const file = "journeys/pictures/estimate.pdf";
  await download.saveAs(file);
  // The PDF reader wants a plain Uint8Array, not Node's Buffer. Merging the pages lets the phrases
  // be found wherever they were printed.
  const { text } = await extractText(new Uint8Array(await readFile(file)), { mergePages: true });
  for (const words of [
    "Sofa * $ 987.65",
    "Señor Pérez asks 900 €",
    `Total Estimated Costs ${await total(page).innerText()}`,
  ])
    assert.ok(text.includes(words), `"${words}" in ${text}`);

  // Back still asks about the changes, which shows that downloading the report did not save them.
  await button(page, "Back").click();
  await button(page, "Ignore My Changes").click();
  await heading(page, "Cost Estimate").waitFor({ state: "hidden" });
});

journey("Edits outlast a failed save and a dismissed question", async (walk) => {
  const { page, picture, control } = walk;
  await openResult(walk);
  await estimate(page);
  // Collects one entry per save request. The listener has to be in place before the first press on
  // Save.
  const saves: string[] = [];
  page.on(
    "request",
    (sent) => sent.method() === "POST" && sent.url().endsWith("save-estimate") && saves.push(sent.url()),
  );
  // The delay keeps the first save under way while the second half of the double click lands.
  // Without it the count of one would prove little.
  await control("faults", { path: "save-estimate", delayMs: 1500 });
  await button(page, "Save").dblclick();
  await dismissAlert(page, "Olvo saved your estimate");
  assert.equal(saves.length, 1);
  await chooseFromMenu(page, "More actions", "Show Saved Estimates");
  await button(page, /^Estimate of /).click();
  // A link closes this screen from the one above it, and the question lies over what is open here.
  await button(page, "Add Component").click();
  await field(page, "Name").fill("Shelves");
  await openLink(page, "plinthora://renovate/upload");
  await heading(page, "Choose Image").waitFor();
  await openLink(page, "plinthora://projects");
  await button(page, "Keep Editing").click();
  await button(page, "Cancel").click();
  await button(page, "Discard").click();

  const start = await amountIn(total(page));
  const permits = await amountIn(price(page, "permits and fees"));

  // Pressing somewhere neutral, by mouse or by touch, closes the editor and drops the typed 1, so
  // the total stays at its start. A press on Save, further down, keeps the open amount instead.
  for (const [press, name] of [
    ["click", "permits and fees"],
    ["tap", "price of Sofa"],
  ] as const) {
    await type(page, name, "1");
    await page.getByText("Total Estimated Costs")[press]();
    await price(page, name).waitFor();
    await expectTotal(page, start);
  }
  // A lone dot is no amount. The alert must leave the editor open, since the next lines go on
  // typing in the same field.
  await type(page, "permits and fees", ".");
  await page.keyboard.press("Enter");
  await dismissAlert(page, "Please enter a valid cost amount.");
  await field(page, "New permits and fees").click();
  await field(page, "New permits and fees").fill("40");

  await control("faults", { path: "save-estimate", kind: "web-page" });
  await button(page, "Save").click();
  await dismissAlert(page, "Save Failed");
  // The save failed, but the 40 that was still in the open editor has become an edit that can be
  // reverted.
  await button(page, "Revert permits and fees").waitFor();
  await button(page, "Back").click();
  await question(page).waitFor();
  await picture("question");
  // Escape answers the question with neither choice: it goes away, and the estimate stays open
  // with its edits.
  await page.keyboard.press("Escape");
  await question(page).waitFor({ state: "hidden" });

  await button(page, "Sacramento, California").click();
  // An empty reply with status 200 must be reported as a failed move, and the edited amount has to
  // survive that as well.
  await control("faults", { path: "refresh-prices", status: 200, body: null });
  await applyPlace(page);
  await dismissAlert(page, "Location Update Failed");

  await button(page, "Back").click();
  // The screen has a Save button of its own, so this one is looked for inside the question.
  const save = page.getByRole("alertdialog").getByRole("button", { name: "Save" });
  const [sent] = await Promise.all([bodySentTo(page, "save-estimate"), save.click()]);
  assert.deepEqual([sent.beforeImageId, sent.toolUsed === "saved_estimate"], [undefined, false]);
  await dismissAlert(page, "Olvo saved your estimate");
  // The untouched permits are taken out and the typed 40 put in: 10,000 with permits of 500
  // becomes 9,540. The list must still hold one estimate, so the second save did not add another.
  await button(page, `Estimate of $ ${(start - permits + 40).toLocaleString("en-US")}`).waitFor();
  await page.getByText("1 saved estimate", { exact: true }).waitFor();
});

journey(
  "An estimate is read and added to on a small phone",
  async (walk) => {
    const { page, picture } = walk;
    await openResult(walk);
    await estimate(page);
    await picture("overview");
    await button(page, "Before/After Image").click();
    await page.getByText("What Changed").scrollIntoViewIfNeeded();
    await picture("pictures");
    await button(page, "What Changed").click();
    await button(page, /^Olvo Confidence: /).click();
    await page.getByText("Pricing Data:").scrollIntoViewIfNeeded();
    await picture("confidence");

    await page.context().grantPermissions(["clipboard-read", "clipboard-write"]);
    await button(page, "View Color").click();
    await button(page, /^Behr/).click();
    await page.getByText("Color name copied!").waitFor();
    await picture("color");
    await button(page, "Close").click();

    await button(page, "Sacramento, California").click();
    await button(page, "State: California").click();
    await button(page, "Alabama").waitFor();
    await picture("states");
    await button(page, "Alabama").click();
    // Choosing another state clears the city, and the change cannot be applied until one is
    // chosen. Cancel then leaves the place as it was.
    assert.ok(await button(page, "Apply Changes").isDisabled(), "a city is still to be chosen");
    await picture("place");
    await button(page, "Cancel").click();

    const start = await amountIn(total(page));
    const form = page.getByRole("dialog", { name: "Add Component" });
    await button(page, "Add Component").click();
    // Entering the name field and leaving it empty is what brings up the message about a required
    // field.
    await field(page, "Name").click();
    await field(page, "Total Cost ($)").fill("100");
    await page.getByText("This field is required.").waitFor();
    await picture("form");
    await field(page, "Name").fill("Shelves");
    await button(page, /^DIY Tools & Materials/).click();
    // Two quick presses must add two materials, and the wait for the second one checks that.
    // Neither is given a cost, so they add nothing to the sums below.
    await button(page, "Add Material").dblclick();
    await button(page, "Edit New Material").nth(1).waitFor();
    await button(page, "Add Tool").click();
    await button(page, "Edit New Tool").click();
    await field(page, "Item cost").fill("20");
    await picture("supplies");
    await page.getByRole("switch").click();
    await field(page, "Labor Hours").fill("4");
    await field(page, "Hourly Rate ($)").fill("50");
    await picture("labor");
    await button(page, "Cancel").click();
    await button(page, "Keep Editing").click();
    await form.getByRole("button", { name: "Add Component" }).click();
    // The component's 100 and the tool's 20 count. The labor of 4 × 50 = 200 does not, because
    // labor has not been chosen for this line yet.
    await expectTotal(page, start + 120);

    await button(page, "View Full Breakdown").click();
    await openDetails(page, "Shelves");
    await page.getByRole("checkbox", { name: "Labor Estimate" }).click();
    await type(page, "labor of Shelves", "300");
    await picture("own labor");
    await page.keyboard.press("Enter");
    // The hours stay and the rate follows the typed amount: 300 / 4 = 75. With labor chosen, the
    // tool's 20 drops out, so the line adds 100 + 300 = 400.
    await page.getByText("4 hr × $75/hr (based on local market rates)").waitFor();
    await expectTotal(page, start + 400);
  },
  { screen: "small" },
);
