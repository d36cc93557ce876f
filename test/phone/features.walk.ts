// What a phone does in its own way: windows over the canvas, typed numbers, other apps, pictures in its files.
import { doorsOf } from "./doors";
import { onboarded, walk } from "./walk";

walk("A project opens on the canvas, where the system's back closes the library before it leaves", async (user, phone) => {
  await user.see("New renovation");
  await doorsOf(phone).control.seed({ projects: 1, outputs: 2 });
  await user.press("Projects");
  await user.press(/, 2 results$/);
  await user.press("Revevoraror Odidira");
  await user.see("Minimalist");
  user.back();
  await user.see(/^Current image/);
  user.back();
  await user.see("All Projects");
}, onboarded);
