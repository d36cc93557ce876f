import assert from "node:assert/strict";
import { objectionTo } from "../../scripts/android/notAtStart";
import { finishOnboarding, redesign } from "./steps";
import { onboarded, walk } from "./walk";

walk(
  "A new user gets a picture, shares and saves it, and finds it among the projects",
  async (user, { notes, evaluated, rebuildActivity }) => {
    await finishOnboarding(user);
    // No `import()` has brought what must wait until it is asked for.
    assert.ok([...evaluated].some((path) => path.includes("Companions")));
    assert.deepEqual([...evaluated].filter(objectionTo), []);

    rebuildActivity();
    await user.see("New renovation");

    await redesign(user);
    await user.press("Share image");
    await user.until(
      () => notes.some((note) => /^shares file:.*jpg Checkout/.test(note)),
      "a shared picture",
    );
    for (const name of ["More options", "Save & Download", "Download Image"]) await user.press(name);
    await user.see("Saved to camera roll");
    assert.match(notes.join(), /saves file:.*jpg to the photos/);

    await user.back();
    await user.see(/^Current image: Edit 1/);
    await user.back();
    await user.press("Projects");
    await user.see(/, 1 result$/);
  },
);

walk(
  "A screen reader says the result, and stays in the library while that is open",
  async (user, { notes }) => {
    await redesign(user);
    await user.hear("Edit 1");
    await user.until(() => user.isReadOut("Generate renovation"), "Generate renovation to be read out");

    await user.press("Revevoraror Odidira");
    await user.hear("Revevoraror Odidira");
    await user.until(() => user.isReadOut("Japandi"), "Japandi to be read out");
    assert.ok(!user.isReadOut("Generate renovation"));

    notes.length = 0;
    await user.back();
    await user.hear("Revevoraror Odidira");
    await user.until(() => user.isReadOut("Generate renovation"), "Generate renovation to be read out");
  },
  {
    hasScreenReader: true,
    // Their windows would lie over the library.
    storage: {
      ...onboarded.storage,
      workspaceExtraOptionsHeaderTooltipShown: "true",
      workspace_inspo_material_tab_tooltip_shown: "true",
    },
  },
);
