// Undo and redo bring words along, and what was typed waits for whoever leaves.
import { journey } from "./browser";
import { expectPrompt, markArea } from "./canvasSteps";
import { choosePhoto } from "./pictureFiles";
import {
  button,
  chooseFromMenu,
  expectShown,
  generate,
  openProject,
  projectCards,
  promptField,
} from "./steps";

// The words in the field change with each step: undoing an edit brings back the prompt that made
// it, redoing empties the field, and typed words that get replaced move to the suggestions. The
// later steps rely on the two edits made by the earlier ones.
journey(
  "Undo brings back the last edit with its area, and words that it replaces are under Recently Used",
  async (walk) => {
    const { page, picture, control } = walk;
    await openProject(walk);
    // Limited to the toolbar, because the prompt has an undo button of its own, which
    // `undoByPrompt` presses.
    const step = (name: string) =>
      page.getByRole("toolbar").getByRole("button", { name, exact: true }).click();

    await markArea(page);
    await generate(page, "Make the sofa green");
    await expectShown(page, "Edit 1");
    // Typed but not sent, so that the undo has something to replace; these words are fetched from
    // the suggestions further down.
    await promptField(page).fill("Make it bright");
    await step("Undo");
    await expectShown(page, "Original");
    await expectPrompt(page, "Make the sofa green");
    await button(page, "Selection Edit").waitFor();
    await picture("undone");
    await step("Redo");
    await expectShown(page, "Edit 1");
    await expectPrompt(page, "");
    await button(page, "Selection Edit").waitFor({ state: "hidden" });
    // After one undo and one redo nothing is left to redo, so the button has to go.
    await button(page, "Redo").waitFor({ state: "hidden" });
    // Puts the replaced words back into the field, from where `generate` sends them without being
    // given any.
    await chooseFromMenu(page, "Prompt suggestions", "Make it bright");
    await generate(page);
    await expectShown(page, "Edit 2");
    // `nth` counts from 0, so this is the second undo button on the page, not the toolbar's.
    const undoByPrompt = () => button(page, "Undo").nth(1).click();
    await undoByPrompt();
    await expectShown(page, "Edit 1");
    await expectPrompt(page, "Make it bright");

    // Before there is a result, the words alone come back.
    await control("speed", { seconds: 10 });
    // The slowed render leaves time to press undo before its result. The words return while Edit 1
    // stays, but the render is not called off: it still arrives as Edit 3 and empties the field
    // again.
    await promptField(page).fill("Add a fireplace");
    await button(page, "Generate renovation").click();
    await undoByPrompt();
    await expectPrompt(page, "Add a fireplace");
    await expectShown(page, "Edit 1");
    await expectShown(page, "Edit 3");
    await expectPrompt(page, "");
  },
  { screen: "small" },
);

journey("A prompt that was not sent waits for its project", async (walk) => {
  const { page, picture, control } = walk;
  await openProject(walk);
  // Leaves for the list and opens the last card, so whatever is found afterwards was kept for the
  // project and not merely left on the screen.
  const comeBack = async () => {
    await chooseFromMenu(page, "Go back", "Back to Projects");
    await projectCards(page).last().click();
  };

  await promptField(page).pressSequentially("Floor in @oak");
  await button(page, "Natural Oak").click();
  await comeBack();
  await expectPrompt(page, "Floor in Natural Oak ");
  await button(page, "Selected material: Natural Oak").waitFor();
  await picture("opened again");

  // The upload of a new picture fails, and the journey has to end up in the old project with its
  // words and its material.
  await control("faults", { path: "v2/collection", status: 500 });
  await chooseFromMenu(page, "Go back", "Upload New Image");
  await choosePhoto(page);
  await button(page, "Done").click();
  await button(page, "Ok").click();
  await expectPrompt(page, "Floor in Natural Oak ");
  await button(page, "Selected material: Natural Oak").waitFor();
  await picture("after a failed upload");

  await promptField(page).fill("Make it bright");
  await button(page, "Revevoraror Odidira").click();
  await button(page, "Japandi").click();
  await button(page, "Confirm selection").click();
  await comeBack();
  await expectPrompt(page, "Make it bright");
  await button(page, "Selected style: Japandi").waitFor();

  // Whoever leaves during a render finds its picture, and its words under "Recently Used".
  await control("speed", { seconds: 8 });
  await button(page, "Generate renovation").click();
  // Leaving any sooner might come before the render has started, and the words would then count as
  // not sent.
  await button(page, "Generating renovation").waitFor();
  await comeBack();
  await expectShown(page, "Edit 1");
  await expectPrompt(page, "");
  await chooseFromMenu(page, "Prompt suggestions", "Make it bright");
});

journey("A late picture leaves the one on which an area is marked, and is offered", async (walk) => {
  const { page, picture, control } = walk;
  await openProject(walk);
  // Fifteen seconds have to suffice for moving the clock and marking the area; if the picture came
  // before the mark, it would not be late.
  await control("speed", { seconds: 15 });
  await promptField(page).fill("Add a fireplace");
  await button(page, "Generate renovation").click();
  await button(page, "Generating renovation").waitFor();
  await expectPrompt(page, "");
  // Moves the page's clock 4 minutes ahead, so that the app takes the render for overdue without
  // the journey waiting. The old `now` is taken out first, as the new one would otherwise call
  // itself without end.
  await page.evaluate("{ const { now } = Date; Date.now = () => now() + 4 * 60_000; }");
  await expectPrompt(page, "Add a fireplace");
  await markArea(page);
  await page.getByText("Your new image is ready").waitFor();
  // The marked area belongs to the original, so the arriving picture must not take its place; it
  // is shown only once its notice is pressed.
  await expectShown(page, "Original");
  await expectPrompt(page, "Add a fireplace");
  await button(page, "Selection Edit").waitFor();
  await picture("late");
  await page.getByText("Your new image is ready").click();
  await expectShown(page, "Edit 1");
});
