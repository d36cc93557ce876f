import assert from "node:assert/strict";
import { finishOnboarding, redesign } from "./steps";
import { walk } from "./walk";

walk(
  "A new user gets a picture, saves it, and finds it among the projects",
  async (user, { notes, rebuildActivity }) => {
    await finishOnboarding(user);
    rebuildActivity();
    await user.see("New renovation");

    await redesign(user);
    for (const name of ["More options", "Save & Download", "Download Image"]) await user.press(name);
    await user.see("Saved to camera roll");
    assert.match(notes.join(), /saves file:.*jpg to the photos/);

    user.back();
    await user.see(/^Current image: Edit 1/);
    user.back();
    await user.press("Projects");
    await user.see(/, 1 result$/);
  },
);
