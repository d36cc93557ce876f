// What Android leaves to an app whose windows lie over one another: the keyboard, and the colour of clock and battery.
import { doorsOf } from "./doors";
import { onboarded, walk } from "./walk";

walk(
  "A question for a text opens with the keyboard",
  async (user, phone) => {
    await user.see("New renovation");
    await doorsOf(phone).enter("routes", "MobileLoginScreen");
    await user.press("Continue with Google");
    await user.press("Another account");
    await user.until(() => phone.notes.includes('keyboard for "E-mail address"'), "the keyboard");
  },
  onboarded,
);

walk(
  "A field brings the keyboard again, though it kept the focus when the keyboard was put away",
  async (user, phone) => {
    await user.see("New renovation");
    await doorsOf(phone).enter("forum", "Forum");
    await user.press("Comment");
    await user.see("Top Comments");
    for (const times of [1, 2]) {
      await user.press("Comment");
      const calls = () => phone.notes.filter((note) => note === 'keyboard for "Write a comment..."');
      await user.until(() => calls().length === times, `keyboard ${times}`);
    }
  },
  onboarded,
);

walk(
  "Clock and battery stay legible over the crop screen, and after it",
  async (user, { notes }) => {
    const isShown = (style: string) => () =>
      notes.findLast((note) => note.startsWith("status bar:"))?.endsWith(` ${style}`);
    await user.press(/^Re-imagine your Space/);
    await user.press("Photos");
    await user.see("Turn");
    await user.until(isShown("light-content"), "a light status bar");
    await user.back();
    await user.until(isShown("dark-content"), "a dark status bar");
  },
  onboarded,
);
