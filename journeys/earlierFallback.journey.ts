// The workspace as it was before the canvas, which only the gallery opens.
import assert from "node:assert/strict";
import { journey } from "./browser";
import { middleOf, touch } from "./gestures";
import { bodySentTo, button, openDoors, projectCards, promptField, tab } from "./steps";

journey("In the fallback workspace a style is rendered twice, and one render is saved", async (walk) => {
  const { page, picture, control } = walk;
  // Matches a button by its whole name and its pressed state, so waiting for it shows that a
  // render is selected and not just listed.
  const chosen = (name: string) => page.getByRole("button", { name, exact: true, pressed: true });
  // The rating dialog would come up in the middle of leaving.
  await page.addInitScript(() => localStorage.setItem("skipOtherToolsFeedback-general", String(Date.now())));
  // The script added above takes effect with the next page load, ahead of the page's own code, so
  // it has to be in place before the doors are opened.
  const enter = await openDoors(page, "fallback");
  await control("speed", { seconds: 0 });
  await enter("Fallback workspace");
  // Nothing has been chosen or typed yet, so there is nothing to generate from.
  assert.ok(await button(page, "Generate").isDisabled());

  await button(page, "Japandi").first().click();
  await button(page, "Deselect Japandi").waitFor();
  // The blank at the end is deliberate: the request below has to carry "Oak floors" without it.
  await promptField(page).fill("Oak floors ");
  await picture("style");
  const [request] = await Promise.all([bodySentTo(page, "/renovate"), button(page, "Generate").click()]);
  assert.deepEqual([request.styleId, request.overrideDescription], ["style_japandi", "Oak floors"]);
  await chosen("Render 1").waitFor();
  await button(page, "Generate 1 More").click();
  await chosen("Render 2").waitFor();
  await button(page, "View Full Quality").waitFor();
  await picture("renders");

  // The pager and the strip follow one another.
  const { y } = await middleOf(button(page, "Enlarge render 2"));
  // The finger moves 320 pixels to the right at the height of the enlarge button, which turns the
  // pager from the second render back to the first. The strip then has to show Render 1 as
  // pressed.
  await touch(page, [
    [
      { x: 60, y },
      { x: 380, y },
    ],
  ]);
  await chosen("Render 1").waitFor();
  await button(page, "View Full Quality").click();
  // The button may give way to the text while the picture is fetched, so the wait ends when
  // neither of them is visible.
  await page.getByText("Processing..").or(button(page, "View Full Quality")).waitFor({ state: "hidden" });

  // A save that fails keeps the renders waiting.
  await control("faults", { path: "outputs/save", status: 500 });
  await button(page, "Save to Project").click();
  await page.getByText("Image Not Saved").waitFor();
  // The same button is pressed again without any change to the renders, and this time the save
  // goes through.
  await button(page, "Save to Project").click();
  const enlarged = page.getByRole("region", { name: "Enlarged image" });
  await enlarged.waitFor();
  await page.getByText("Project Iterations").waitFor();
  await enlarged.getByRole("button", { name: "Close" }).click();
  // The count on the tab is part of its name, so the saved picture is proved by the 2 in it.
  await tab(page, /^Saved.*2/).waitFor();
  await picture("saved");
  await button(page, "Close").click();
  await button(page, "Undo").waitFor();

  await page.goBack();
  await button(page, "Discard").click();
  await projectCards(page).first().waitFor();
});
