// Steps that several walks take.
import type { User } from "./user";

/** From the first page of the onboarding to the home. */
export async function finishOnboarding(user: User) {
  await user.see(/^Your dream space/);
  const onward = /^(Continue|Skip|Let's get started!)$/;
  const isHome = () => user.find("New renovation");
  while (!isHome()) {
    await user.until(() => isHome() ?? user.find(onward), "the next page");
    if (!isHome()) await user.press(onward);
  }
}

/** From the home, over a photo of one's own, to its first result. */
export async function redesign(user: User) {
  await user.press(/^Re-imagine your Space/);
  await user.press("Photos");
  await user.press("Turn");
  await user.press("Done");
  await user.see(/^Current image: Original/);
  await user.type("Describe what needs to change", "Make it Scandinavian");
  await user.press("Generate renovation");
  await user.see(/^Current image: Edit 1/);
}
