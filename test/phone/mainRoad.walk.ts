import { walk } from "./walk";

walk("A new user gets a picture, saves it, and finds it among the projects", async (user, phone) => {
  await user.see(/^Your dream space/);
  // Each page of the onboarding moves on with one of these.
  const onward = /^(Continue|Skip|Let's get started!|New renovation)$/;
  while ((await user.see(onward)) && !user.find("New renovation")) await user.press(onward);

  // Its place in the app is kept by the process alone.
  phone.rebuildActivity();
  await user.see("New renovation");

  await user.press(/^Re-imagine your Space/);
  await user.press("Photos");
  await user.press("Done");
  await user.see(/^Current image: Original/);
  await user.type("Describe what needs to change", "Make it Scandinavian");
  await user.press("Generate renovation");
  await user.see(/^Current image: Edit 1/);
  user.back();
  await user.press("Projects");
  await user.see(/, 1 result$/);
});
