import { routeSigns, slowUpload } from "../routeSigns";
import { doorsOf } from "./doors";
import { onboarded, walk } from "./walk";

walk(
  "Every route opens its screen, which takes gestures and scrolls",
  async (user, phone) => {
    await user.see("New renovation");
    const { enter, control, load } = doorsOf(phone);
    const { navigationRef } = load<typeof import("@/core/navigation")>("@/core/navigation");
    const isInFront = (name: string) => navigationRef.getCurrentRoute()?.name === name;

    await control.askForFault(slowUpload);
    for (const [name, sign] of routeSigns) {
      if (name === "NotificationsScreen") await control.notify({ title: "New looks", body: "Three" });
      await enter("routes", name);
      await user.until(() => isInFront(name) && user.find(sign), `${name} with ${sign}`);
      if (name === "MobileLoginScreen") {
        await user.press("Continue with Google");
        await user.press("Another account");
        await user.type("E-mail address", "ada@example.com");
        await user.press("Sign in");
        await user.until(() => !isInFront(name), "the sign-in");
      }
      user.playAll();
    }
  },
  onboarded,
);
