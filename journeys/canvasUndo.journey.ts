// What stands on the canvas belongs to its user: it comes back by undo and redo, and waits for whoever leaves.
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

journey(
  "Undo brings back what a result was made of, and redo what stood there before",
  async (walk) => {
    const { page, picture, control } = walk;
    await openProject(walk);
    const step = (name: string) =>
      page.getByRole("toolbar").getByRole("button", { name, exact: true }).click();

    await markArea(page);
    await generate(page, "Make the sofa green");
    await expectShown(page, "Edit 1");
    await button(page, "Revevoraror Odidira").click();
    await button(page, "Japandi").click();
    await button(page, "Confirm selection").click();
    await promptField(page).fill("Make it bright");

    await step("Undo");
    await expectShown(page, "Original");
    await expectPrompt(page, "Make the sofa green");
    await button(page, "Selection Edit").waitFor();
    await picture("undone");
    await step("Redo");
    await expectShown(page, "Edit 1");
    await expectPrompt(page, "Make it bright");
    await button(page, "Selected style: Japandi").waitFor();
    await button(page, "Selection Edit").waitFor({ state: "hidden" });
    await generate(page);
    await expectShown(page, "Edit 2");
    const undoByPrompt = () => button(page, "Undo").nth(1).click();
    await undoByPrompt();
    await expectShown(page, "Edit 1");
    await expectPrompt(page, "Make it bright");
    await step("Redo");
    await expectShown(page, "Edit 2");

    // Before there is a result, the words alone come back.
    await chooseFromMenu(page, "Current image", "Original Image");
    await control("speed", { seconds: 10 });
    await promptField(page).fill("Add a fireplace");
    await button(page, "Generate renovation").click();
    await undoByPrompt();
    await expectPrompt(page, "Add a fireplace");
    await expectShown(page, "Original");
    await expectShown(page, "Edit 3");
    await step("Undo");
    await expectShown(page, "Original");
    await step("Undo");
    await expectShown(page, "Edit 2");
    await picture("before the original");
  },
  { screen: "small" },
);

journey("A prompt that was not sent waits for its project", async (walk) => {
  const { page, picture, control } = walk;
  await openProject(walk);
  const comeBack = async (afterMs = 0) => {
    await chooseFromMenu(page, "Go back", "Back to Projects");
    await page.waitForTimeout(afterMs);
    await projectCards(page).last().click();
  };
  const sendAndLeave = async (forMs?: number) => {
    await button(page, "Generate renovation").click();
    await button(page, "Generating renovation").waitFor();
    await expectPrompt(page, "");
    await comeBack(forMs);
  };

  await promptField(page).pressSequentially("Floor in @oak");
  await button(page, "Natural Oak").click();
  await comeBack();
  await expectPrompt(page, "Floor in Natural Oak ");
  await button(page, "Selected material: Natural Oak").waitFor();
  await picture("opened again");

  await control("faults", { path: "v2/collection", status: 500 });
  await chooseFromMenu(page, "Go back", "Upload New Image");
  await choosePhoto(page);
  await button(page, "Done").click();
  await button(page, "Ok").click();
  await expectPrompt(page, "Floor in Natural Oak ");
  await button(page, "Selected material: Natural Oak").waitFor();
  await picture("after a failed upload");

  await generate(page);
  await expectShown(page, "Edit 1");
  await promptField(page).fill("Make it bright");
  await page.getByRole("toolbar").getByRole("button", { name: "Undo", exact: true }).click();
  await expectPrompt(page, "Floor in Natural Oak");
  await chooseFromMenu(page, "Selected material: Natural Oak", "Revevoraror Odidira");
  await button(page, "Japandi").click();
  await button(page, "Confirm selection").click();
  await comeBack();
  await expectPrompt(page, "Make it bright");

  // Who leaves during a render finds its picture, or the words again.
  await control("speed", { seconds: 8 });
  await control("faults", { path: "renovate", kind: "failed-job" });
  await sendAndLeave(8000);
  await page.getByText("Renovation Failed").waitFor();
  await expectPrompt(page, "Make it bright");
  await picture("failed meanwhile");
  await sendAndLeave();
  await expectShown(page, "Edit 2");
  await expectPrompt(page, "");
  await comeBack();
  await expectPrompt(page, "");
});

journey(
  "A late picture takes its words along, and leaves the one on which an area is marked",
  async (walk) => {
    const { page, picture, control } = walk;
    await openProject(walk);
    await control("speed", { seconds: 15 });
    await promptField(page).fill("Add a fireplace");
    await button(page, "Generate renovation").click();
    await button(page, "Generating renovation").waitFor();
    await expectPrompt(page, "");
    await page.evaluate("{ const { now } = Date; Date.now = () => now() + 4 * 60_000; }");
    await expectPrompt(page, "Add a fireplace");
    await markArea(page);
    await expectPrompt(page, "");
    await button(page, "Selection Edit").waitFor();
    await expectShown(page, "Original");
    await picture("late");
    await chooseFromMenu(page, "Current image", "Edit 1");
  },
);
