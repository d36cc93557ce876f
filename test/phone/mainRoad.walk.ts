import { walk } from "./walk";

walk("A new user gets a picture, saves it, and finds it among the projects", async (user) => {
  await user.see(/^Your dream space/);
  // Each page moves on with one of these.
  const onward = /^(Continue|Skip|Let's get started!|New renovation)$/;
  let page = "";
  while (!user.find("New renovation")) {
    await user.until(() => user.find(onward) && String(user.texts()) !== page, "the next page");
    page = String(user.texts());
    if (!user.find("New renovation")) await user.press(onward);
  }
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
