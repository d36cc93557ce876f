import { doorsOf } from "./doors";
import { onboarded, walk } from "./walk";

for (const language of ["en-US", "ar-EG"])
  walk(
    `A selection follows the finger on a phone in ${language}`,
    async (user, phone) => {
      await user.see("New renovation");
      await doorsOf(phone).enter("routes", "ZedeVivavuScreen");
      const area = /^Selection area/;
      await user.see(area);
      const before = user.frameOf(area).pageX;
      await user.drag(area, [60, 0]);
      await user.until(
        () => Math.round(user.frameOf(area).pageX - before) === 60,
        "the selection 60 further",
      );
    },
    { ...onboarded, language },
  );
