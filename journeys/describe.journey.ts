// Spaces from a description.
import assert from "node:assert/strict";
import type { Page } from "playwright-core";
import { journey } from "./browser";
import { bodySentTo, button, dismissAlert, enterBy, holdBack } from "./steps";

const description = (page: Page) => page.getByRole("textbox", { name: "Describe the space you want" });
const creating = (page: Page) => page.getByRole("progressbar", { name: "Creating" });

journey("A described space is pinned to a board", async ({ page, picture }) => {
  // The journey passes through each stage of the describing screen in turn: an empty field, an
  // example, a style, the wait, two rounds of results and the save.
  await enterBy(page, "assistant", "Create Space");
  // Two blanks count as no description, so Create has to stay disabled although the field is not
  // empty.
  await description(page).fill("  ");
  assert.ok(await button(page, "Create").isDisabled());
  await button(page, /^Industrial kitchen/).click();
  await picture("inspiration");
  await button(page, "Use Description").click();
  await page.getByRole("radio", { name: "Japandi" }).click();
  await picture("described");
  // Holding the answer back has to begin before Create is clicked. It is let go by answer() after
  // the picture, so the progress bar cannot vanish before it has been seen.
  const answer = await holdBack(page, "**/describeMode/create");
  // Listening starts before the click and is awaited after it; a listener set up later could miss
  // the request.
  const sent = bodySentTo(page, "describeMode/create");
  await button(page, "Create").click();
  assert.deepEqual(await sent, {
    prompt: "Industrial kitchen with dark cabinets and a long island",
    style_id: "style_japandi",
  });
  await creating(page).waitFor();
  await picture("creating");
  answer();

  await button(page, "Result 2").click();
  await picture("preview");
  const alike = bodySentTo(page, "describeMode/create");
  await button(page, "More like this").click();
  // The second request goes to the same path but names the picture it starts from, and a web
  // address is all that is asked of it.
  assert.match((await alike).selected_image, /^http/);
  await button(page, "Result 4").waitFor();
  await picture("four results");
  await button(page, "Result 3").click();
  await button(page, "Save").click();
  await page.getByText("My Ideas").click();
  await page.getByText("Saved to My Ideas").waitFor();
  await button(page, "Result 4").waitFor();
});

journey(
  "A description that gave nothing is tried again",
  async ({ page, picture, control }) => {
    await enterBy(page, "assistant", "Create Space");
    await description(page).fill("A bright bathroom with brass taps");
    await control("speed", { seconds: 0 });
    // The fault is a success without content: status 200 and an empty body. The page has to treat
    // it like a failure and show the alert.
    await control("faults", { path: "describeMode/create", status: 200, body: {} });
    await button(page, "Create").click();
    await dismissAlert(page, "Something went wrong, please try again later!");
    for (const last of [2, 4, 6]) {
      // A press adds two results, so the label waited for is the last of its pair: 2, then 4, then
      // 6. The failed try before has left none behind.
      await button(page, "Create more").click();
      await button(page, `Result ${last}`).waitFor();
    }
    await picture("scrolled to the newest");
    await button(page, "Result 6").click();
    await picture("preview");
    await page.keyboard.press("Escape");
    await button(page, "Back").click();
    await button(page, "Discard").click();
    // Discarding drops the results but has to bring back the description as it was typed.
    assert.equal(await description(page).inputValue(), "A bright bathroom with brass taps");
  },
  { screen: "small" },
);
