// Whoever leaves a screen that holds work of theirs is asked first, whichever way they go.
import type { Page } from "playwright-core";
import { type Journey, journey } from "./browser";
import type { Point } from "./gestures";
import { chooseFile, choosePhoto, photo } from "./pictureFiles";
import {
  button,
  dismissAlert,
  enterBy,
  field,
  heading,
  openApp,
  openLink,
  openProject,
  signInAnew,
  tab,
} from "./steps";
import { comparison, openAppForTools, openTool, roomPhoto, startTool } from "./toolSteps";

/**
 * The words of the two usual questions, spread into the entries below. An entry that asks
 * differently sets its own question after the spread, which then wins over this one.
 */
const result = { question: "Discard this result?", stay: "Keep Editing", leave: "Discard" };
const project = { question: "Save Image", stay: "Cancel", leave: "Go back without saving" };

/**
 * One kind of unsaved work: how to bring it about, what leads away from it, and the words of the
 * question with its two answers.
 */
type Work = {
  make: (walk: Journey) => Promise<unknown>;
  /** What leads out of the screen itself. */
  arrow: string;
  /** Where to press it, if it is what lies beside a dialog. */
  at?: Point;
  question: string;
  stay: string;
  leave: string;
};

/**
 * Waits for the first result, since that is what would be lost. The tap needs a browser context
 * with touch switched on; Playwright refuses it otherwise.
 */
const placeArea = async (page: Page, instruction: string) => {
  await field(page, "Describe what the area should become").fill(instruction);
  await page.getByLabel("Selection area. Drag to move").tap();
  await button(page, "Generate").click();
  await button(page, "Result 1").waitFor();
};

/**
 * The keys become the names of the tests. Each make has to return with something unsaved on the
 * screen, or no question would be asked.
 */
const works: Record<string, Work> = {
  "A new floor": {
    ...result,
    arrow: "Back",
    async make({ page }) {
      await openAppForTools(page);
      await openTool(page, "Flooring", await roomPhoto("living-room"));
      await button(page, "Light Oak").click();
      await button(page, "Generate").click();
      await comparison(page).waitFor();
    },
  },
  "A redesigned area": {
    ...result,
    arrow: "Back",
    async make({ page }) {
      await openApp(page);
      await button(page, "Zede Vivavu tool").click();
      await button(page, "Start").click();
      await choosePhoto(page, await roomPhoto("living-room"));
      await button(page, "Done").click();
      await placeArea(page, "Navy walls");
    },
  },
  "A project's redesigned area": {
    ...project,
    arrow: "Back",
    // The steps are those of the area above, but they start from a project, so the question is the
    // one about saving the image and not the one about discarding a result.
    async make({ page }) {
      await enterBy(page, "guided", "Zede Vivavu, on a project");
      await placeArea(page, "Navy walls");
    },
  },
  "The editor's steps": {
    ...project,
    arrow: "Close editor",
    async make({ page }) {
      await enterBy(page, "editor", "Image editor");
      await button(page, "Upscale").click();
      await button(page, "Apply").click();
      await comparison(page).waitFor();
    },
  },
  "An enhanced picture": {
    ...result,
    arrow: "Close",
    async make({ page }) {
      await enterBy(page, "editor", "Enhance a stored picture");
      await button(page, "Enhance Image").click();
      await button(page, "Save Image").waitFor();
    },
  },
  "A floor plan": {
    ...result,
    arrow: "Close",
    async make({ page, control }) {
      await openApp(page);
      await startTool(page, "AI Floor Plan");
      await button(page, "More bedrooms").click();
      await field(page, "Total Area").fill("400");
      await control("speed", { seconds: 0 });
      await button(page, "Create Floor Plan").click();
      await button(page, "Redo Plan").waitFor();
    },
  },
  "A described space": {
    ...result,
    question: "Discard these pictures?",
    arrow: "Back",
    async make({ page }) {
      await enterBy(page, "assistant", "Create Space");
      await field(page, "Describe the space you want").fill("A bright bathroom");
      await button(page, "Create").click();
      await button(page, "Result 1").waitFor();
    },
  },
  "A sketch": {
    ...result,
    question: "Discard this sketch?",
    arrow: "Close",
    async make({ page }) {
      await enterBy(page, "creation", "Sketch form");
      await dismissAlert(page, "Sketch Mode");
      await button(page, "Start").click();
      await field(page, "Describe your sketch").fill("A kitchen");
    },
  },
  "A named material": {
    ...result,
    question: "Discard this material?",
    arrow: "Dismiss dialog",
    at: { x: 9, y: 99 },
    // Stops with the name typed and nothing saved. The whole walk is taken here because
    // openProject needs more than the page.
    async make(walk) {
      const { page } = walk;
      await openProject(walk);
      await button(page, "Revevoraror Odidira").click();
      await tab(page, "Materials").click();
      await page.getByText("MY MATERIALS").waitFor();
      await chooseFile(page, () => button(page, "Upload").click(), await photo());
      await button(page, "Done").click();
      await field(page, "Material name input").fill("Hallway Floor");
    },
  },
  "A typed name": {
    question: "Don't forget to save !",
    stay: "Stay",
    leave: "Leave",
    arrow: "Back",
    // No picture is involved here: a name typed into the form after signing in is enough to be
    // asked about.
    async make({ page }) {
      await openApp(page);
      await signInAnew(page);
      await button(page, /Google: /).click();
      await page.getByPlaceholder("Full Name").fill("Ada");
    },
  },
};

// Each entry gets a journey of its own, and so an app in which no other entry's work was made.
for (const [name, { make, arrow, at, question, stay, leave }] of Object.entries(works)) {
  journey(`${name} goes only after a question`, async (walk) => {
    const { page, picture } = walk;
    await make(walk);
    // A locator looks anew each time it is used, so this one serves for all three times the
    // question appears.
    const asked = heading(page, question);
    // Both ways are answered with staying, so the work is still there for the next one. Without a
    // position the click goes to the middle of the button, which a dialog in front of it could
    // cover. Where several buttons bear the name, first() picks one, as a click on more than one
    // is refused.
    for (const way of [() => button(page, arrow).first().click({ position: at }), () => page.goBack()]) {
      await way();
      await asked.waitFor();
      await button(page, stay).click();
      // The old question has to be gone first, or the next wait could be satisfied by it although
      // the second way asked nothing.
      await asked.waitFor({ state: "detached" });
    }
    await openLink(page, "plinthora://projects");
    await asked.waitFor();
    await picture("question");
    // Leaving comes last because it ends the work. The app then has to go where the link pointed,
    // to the projects, and not merely one screen back.
    await button(page, leave).click();
    await page.getByRole("tab", { name: "Projects", exact: true, selected: true }).waitFor();
  });
}
