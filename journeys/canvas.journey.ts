// From a prompt to a result on the canvas, and what the user is told when there is none.
import assert from "node:assert/strict";
import type { Page } from "playwright-core";
import sharp from "sharp";
import type { LassoEditRequest, RenovateRequest } from "@/core/api/renovationTypes";
import { journey } from "./browser";
import { middleOf } from "./gestures";
import { chooseFile, photo } from "./pictureFiles";
import { chooseMaterial, circleArea, expectPrompt, markArea, nextRender } from "./canvasSteps";
import {
  button,
  chooseFromMenu,
  expectShown,
  generate,
  markSeen,
  openApp,
  openProject,
  promptField,
} from "./steps";

// Makes three results one after another, from words, from a material and from a style, and then
// finds them and their prompts again in the saved project.
journey("A prompt becomes a result that is undone, redone and built on", async (walk) => {
  const { page, picture } = walk;
  await markSeen(page, ["workspace_inspo_material_tab_tooltip_shown"]);
  await openProject(walk, { hints: true });
  await promptField(page).and(page.locator(":focus")).waitFor();
  await picture("open");

  // The blanks around the words are dropped: undo below brings back "Make it Scandinavian" without
  // them.
  await generate(page, "  Make it Scandinavian ");
  await expectShown(page, "Edit 1");
  await expectPrompt(page, "");
  await page.getByText("Want to know the cost?").waitFor();
  await picture("result");
  await button(page, "Dismiss tooltip").last().click();

  const header = page.getByRole("toolbar", { name: "Workspace header" });
  // Undo hands back the prompt that had made the undone result, ready to be changed and sent
  // again; redo empties the field once more.
  await header.getByRole("button", { name: "Undo", exact: true }).click();
  await expectShown(page, "Original");
  await expectPrompt(page, "Make it Scandinavian");
  await button(page, "Redo").click();
  await expectShown(page, "Edit 1");
  await expectPrompt(page, "");

  await promptField(page).pressSequentially("Floor in @oak");
  await picture("materials");
  await button(page, "Natural Oak").click();
  // These keys go to whatever holds the focus, so picking the material must leave the cursor in
  // the prompt. No blank is typed before the word, yet the request has one: it comes with the
  // picked material.
  await page.keyboard.type("please");
  await button(page, "Selected material: Natural Oak").waitFor();
  await picture("mention");
  // Listening starts before the render does, and the request is awaited afterwards. The other way
  // round it could be missed.
  const withMaterial = nextRender(page);
  await generate(page);
  const { materials, overrideDescription } = await withMaterial;
  // A mention travels as `@[name](id)`. The id is taken from the request's own list of materials,
  // so this also checks that the text and the list agree.
  assert.equal(overrideDescription, `Floor in @[Natural Oak](${materials?.[0]?.material_id}) please`);
  await expectShown(page, "Edit 2");

  // A material of the library is asked about while no words say where it goes.
  await button(page, "Revevoraror Odidira").click();
  await chooseMaterial(page, "Natural Oak");
  await button(page, "Generate renovation").click();
  await page.getByText("You haven't told Olvo where to apply your").waitFor();
  await picture("where");
  await button(page, "OK").click();
  await promptField(page).and(page.locator(":focus")).waitFor();
  // Words that are typed and then cleared must count as none: the question comes again. The next
  // result is still Edit 3, so neither question started a render.
  await page.keyboard.type("Walls");
  await promptField(page).clear();
  await button(page, "Generate renovation").click();
  await button(page, "CANCEL").click();

  await button(page, "Revevoraror Odidira").click();
  await page.getByRole("tab", { name: "Styles" }).click();
  await button(page, "Japandi").click();
  await button(page, /^Confirm selection/).click();
  await button(page, "Selected style: Japandi").waitFor();
  await picture("style");
  const withStyle = nextRender(page);
  await generate(page);
  assert.equal((await withStyle).styleId, "style_japandi");
  await expectShown(page, "Edit 3");

  const shared = page.waitForEvent("download");
  await button(page, "Share image").click();
  assert.match((await shared).suggestedFilename(), /\.jpe?g$/);

  await chooseFromMenu(page, "More options", "Save & Download", "Save to Project");
  await page.getByRole("region", { name: "Enlarged image" }).waitFor();
  await picture("saved");

  await openApp(page);
  await page.getByRole("tab", { name: "Projects", exact: true }).click();
  // Edits 1 to 3 make up the count; the original is not among them.
  await button(page, /, 3 results$/)
    .last()
    .click();
  await chooseFromMenu(page, "Prompt suggestions");
  // The history shows a mention as plain words, without the brackets and the id that the request
  // carried.
  await page.getByRole("menuitem", { name: "Floor in Natural Oak please" }).waitFor();
  await picture("history");
  await page.getByRole("menuitem", { name: "Make it Scandinavian" }).click();
  await expectPrompt(page, "Make it Scandinavian");
});

journey("A refused render keeps its prompt", async (walk) => {
  const { page, picture, control } = walk;
  await openProject(walk);
  await control("faults", { path: "renovate", status: 429 });
  await promptField(page).fill("Add a fireplace");
  await button(page, "Generate renovation").click();
  await page.getByRole("heading", { name: "Fair Use Limit Reached" }).waitFor();
  await picture("fair use");
  await button(page, "Close").click();
  await expectPrompt(page, "Add a fireplace");

  // Only the send key starts a render while another one runs. Starts lie half a second apart.
  await control("faults", { path: "renovate", delayMs: 30_000, times: 3 });
  // Starts fall at about 0.6, 1.2, 1.8 and 2.4 seconds. The first three are held for 30 seconds
  // each, so the fourth finds them all running and is turned away. The field is not filled again
  // in between: the prompt has to stay for each Enter.
  for (let start = 0; start < 4; start++) {
    await page.waitForTimeout(600);
    await promptField(page).press("Enter");
  }
  await page.getByRole("heading", { name: "Your Renovations Are Rolling!" }).waitFor();
  await picture("three at once");
  await expectPrompt(page, "Add a fireplace");
});

journey(
  "A render that never ends lets go of the canvas",
  async (walk) => {
    const { page, picture, control } = walk;
    await openProject(walk);
    assert.ok((await promptField(page).boundingBox())!.height >= 56, "The prompt has room for two lines");
    // At an hour for a render, nothing in this walk can end by itself.
    await control("speed", { seconds: 3600 });
    await promptField(page).fill("Add a fireplace");
    await button(page, "Generate renovation").click();
    await button(page, "Generating renovation").waitFor();
    assert.ok(await button(page, /^Current image/).isDisabled());
    // The picture is locked during a render, but the way back to the projects must stay open.
    await button(page, "Go back").click();
    await page.getByRole("menuitem", { name: "Back to Projects" }).waitFor();
    await picture("way out");
    await page.keyboard.press("Escape");

    // Puts the page's clock 4 × 60,000 = 240,000 ms ahead. Timers keep their real pace, so the app
    // has to notice the long wait by comparing times. The braces keep `now` out of the page's
    // globals.
    await page.evaluate("{ const { now } = Date; Date.now = () => now() + 4 * 60_000; }");
    await page.getByText("This Is Taking Longer Than Usual").waitFor();
    await button(page, "Generate renovation").waitFor();
    await expectPrompt(page, "Add a fireplace");
    await picture("free again");
  },
  { screen: "small" },
);

journey("The user says which picture an unclear prompt is meant for", async (walk) => {
  const { page, picture, control } = walk;
  await openProject(walk);
  // The question needs two pictures to choose between, the original and this first edit.
  await generate(page, "Make it industrial");

  await control("faults", { path: "renovate", kind: "low-confidence" });
  await promptField(page).fill("Make it brighter");
  await button(page, "Generate renovation").click();
  await page.getByText('"Make it brighter"').waitFor();
  assert.ok(await button(page, "Continue").isDisabled());
  await page.getByRole("radio", { name: "First image" }).click();
  await picture("choice");
  const again = nextRender(page);
  await button(page, "Continue").click();
  // Edit 1 stands on the canvas, but the answer was the first image, so the request has to name
  // the original.
  assert.equal((await again).ovverideInputImageId, "scene_living_room_original");
  await expectShown(page, "Edit 2");
  await expectPrompt(page, "");
});

journey("A lasso edit keeps its area until it has given a picture", async (walk) => {
  const { page, picture, control } = walk;
  await openProject(walk);
  await chooseFromMenu(page, "More options", "Select with Lasso");
  await page.getByText("Select an area to redesign").waitFor();
  await picture("guide");
  // A circle this small does not count as an area. The guide has to return afterwards, so that the
  // user can draw again.
  await circleArea(page, 60);
  await page.getByText("No area selected").waitFor();
  await page.getByText("Select an area to redesign").waitFor();

  await circleArea(page);
  await page.getByText("Perfect! Selection ready").waitFor();
  await picture("drawn");
  await button(page, "Confirm selection").click();

  // The edit fails in two ways, first by a refused request and then by a failed job. Neither may
  // cost the user the area or the prompt, since the last try sends both without drawing or typing
  // again.
  await control("faults", { path: "segmentation/renovate", status: 500 });
  await promptField(page).fill("Make the sofa green");
  await button(page, "Generate renovation").click();
  await page.getByText("Renovation Failed").waitFor();
  await picture("failed edit");
  await button(page, "Selection Edit").waitFor();
  await expectPrompt(page, "Make the sofa green");

  // Two starts lie half a second apart.
  await page.waitForTimeout(500);
  await control("faults", { path: "segmentation/renovate", kind: "failed-job" });
  // Without words of its own, `generate` sends what already stands in the field.
  await generate(page);
  await button(page, "Selection Edit").waitFor();
  await expectPrompt(page, "Make the sofa green");

  const sent = nextRender<LassoEditRequest>(page);
  await generate(page);
  const edit = await sent;
  // The selection goes out as a snapshot, and the key `image_base64` must be absent altogether,
  // not merely empty.
  assert.ok(edit.selection_snapshot_base64 && !("image_base64" in edit));
  const { channels } = await sharp(Buffer.from(edit.mask_base64, "base64")).stats();
  // The channel runs from 0 to 255, so for a mask of black and white its mean gives the marked
  // share: a mean of 30 is 30 / 255, about 0.118, and passes. A mask with its colours swapped
  // would give about 0.88 and fail.
  const markedShare = channels[0]!.mean / 255;
  assert.ok(markedShare > 0.1 && markedShare < 0.13, `The mask marks ${markedShare} of the area`);
  await expectShown(page, "Edit 1");
  // Only a result releases the area; after both failures above it was still there.
  await button(page, "Selection Edit").waitFor({ state: "hidden" });
  await expectPrompt(page, "");
  await picture("result");
});

/**
 * Covers styles as well, so waiting for it to be gone rules out a leftover of either sort.
 */
const chip = (page: Page) => button(page, /^Selected (material|style): /);

/** Sends what stands on the canvas: the request names the material that the chip names, or none where there is none. */
async function sendAsShown(page: Page, material?: string) {
  if (material) await button(page, `Selected material: ${material}`).waitFor();
  else await chip(page).waitFor({ state: "detached" });
  // The two request types are joined so that one helper can read renders of the whole picture and
  // of an area.
  const sent = nextRender<RenovateRequest & LassoEditRequest>(page);
  await generate(page);
  // The text is read from `overrideDescription` where the request has one, and from `prompt`
  // otherwise.
  const { materials, prompt, overrideDescription = prompt } = await sent;
  // "Floor in @[Natural Oak](id)" gives "Natural Oak". The pattern is greedy and reaches for the
  // last closing bracket that fits, so it suits texts with a single mention.
  const mentioned = /@\[(.+)\]/.exec(overrideDescription)?.[1];
  // Without a material both sides are undefined, so a leftover in the list or in the text fails
  // here.
  assert.equal(materials?.[0]?.material_name ?? mentioned, material);
  // A text that mentions no material passes, as the list may carry it alone; one that does must
  // name the same material.
  assert.equal(mentioned ?? material, material);
}

journey("The prompt, the chip and the request name the same material", async (walk) => {
  const { page, picture } = walk;
  await openProject(walk);
  await promptField(page).pressSequentially("Floor in @oak");
  await button(page, "Natural Oak").click();
  await sendAsShown(page, "Natural Oak");
  await promptField(page).pressSequentially("Paint the walls blue");
  // The render before this one used Natural Oak. Neither the chip nor the request may carry it
  // over.
  await sendAsShown(page);

  await promptField(page).pressSequentially("Use this for the table @");
  await button(page, /^See all/).click();
  await chooseMaterial(page, "White Marble");
  // The chosen name takes the place of the typed @ and is followed by a blank.
  await expectPrompt(page, "Use this for the table White Marble ");
  await sendAsShown(page, "White Marble");
  // The menu offers plain words, yet choosing them must bring back the material behind them, chip
  // included.
  await chooseFromMenu(page, "Prompt suggestions", "Floor in Natural Oak");
  await picture("from the menu");
  await sendAsShown(page, "Natural Oak");

  const header = page.getByRole("toolbar", { name: "Workspace header" });
  await header.getByRole("button", { name: "Undo", exact: true }).click();
  await expectPrompt(page, "Floor in Natural Oak");
  // Changing the material on the chip must rename it in the prompt too, from "Floor in Natural
  // Oak" to "Floor in Walnut Planks".
  await chooseFromMenu(page, "Selected material: Natural Oak", "Revevoraror Odidira");
  await chooseMaterial(page, "Walnut Planks");
  await expectPrompt(page, "Floor in Walnut Planks");
  await sendAsShown(page, "Walnut Planks");

  await button(page, "Revevoraror Odidira").click();
  await chooseMaterial(page, "Rose Marble");
  await markArea(page);
  // `fill` replaces the whole text, so the words themselves name no material and the chip has to
  // supply it.
  await promptField(page).fill("Put it here");
  await sendAsShown(page, "Rose Marble");
  await expectPrompt(page, "");
  // With an area the chip outlives the render, though the prompt is emptied. Undo then gives back
  // the words with the material's name added at their end.
  await button(page, "Selected material: Rose Marble").waitFor();
  await header.getByRole("button", { name: "Undo", exact: true }).click();
  await expectPrompt(page, "Put it here Rose Marble");
  await picture("with an area");
});

journey(
  "An area's prompt goes out as typed, and takes no inspiration picture beside it",
  async (walk) => {
    const { page, picture } = walk;
    await openProject(walk);
    await button(page, "Revevoraror Odidira").click();
    await chooseFile(page, () => button(page, "Upload").click(), await photo());
    // The uploaded picture becomes a style of its own. Marking an area leaves it in place; the
    // clash is reported only on generating.
    await button(page, "Selected style: My Style 1").waitFor();
    await markArea(page);
    await button(page, "Selected style: My Style 1").waitFor();
    await button(page, "Generate renovation").click();
    await page.getByText("Inspiration Image is Already Selected").waitFor();
    await picture("with a picture");

    // Japandi takes the picture's place and ends the clash. No words have been typed so far, so
    // the next thing asked for is a description.
    await chooseFromMenu(page, "Selected style: My Style 1", "Revevoraror Odidira");
    await button(page, "Japandi").click();
    await button(page, "Confirm selection").click();
    await button(page, "Generate renovation").click();
    await page.getByText("Describe what you would like to see in the selected area.").waitFor();
    const sent = nextRender<LassoEditRequest>(page);
    await generate(page, "Make it cosy ");
    // The blank at the end must survive in an area's prompt, unlike in the first journey, where
    // the blanks around the words are dropped.
    assert.equal((await sent).prompt, "Make it cosy ");
    await expectShown(page, "Edit 1");
    await generate(page, "Make it bright");
    await expectShown(page, "Edit 2");

    // Twice in one place.
    const undo = page.getByRole("toolbar").getByRole("button", { name: "Undo", exact: true });
    // The position is measured once and clicked twice. A locator would follow the button if it
    // moved, while this fails unless Undo stays under the same finger after the first step back.
    const { x, y } = await middleOf(undo);
    await page.mouse.click(x, y);
    await expectShown(page, "Edit 1");
    await expectPrompt(page, "Make it bright");
    await picture("undone");
    await page.mouse.click(x, y);
    await expectShown(page, "Original");
    await expectPrompt(page, "Make it cosy ");
  },
  { screen: "small" },
);
