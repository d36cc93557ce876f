// The gallery's doors, on the phone: ways to what no control of the app leads to.
import type { Door } from "@/gallery/door";
import { projectModules } from "./projectModules";
import type { Phone } from "./startPhone";

export function doorsOf(phone: Phone) {
  const load = projectModules(phone);
  const { prepareEntry } = load<typeof import("@/gallery/prepareEntry")>("@/gallery/prepareEntry");
  const { store } = load<typeof import("@/store/store")>("@/store/store");
  return {
    load,
    /** Goes through a door of `src/gallery/doors/<feature>`. */
    async enter(feature: string, name: string) {
      const { doors } = load<{ doors: Door[] }>(`@/gallery/doors/${feature}`);
      const door = doors.find((one) => one.name === name)!;
      await door.open!(await prepareEntry(door, { ...store, startTool: () => undefined }));
    },
    /** Asks the local backend, for the account that the phone has signed in. */
    control: load<typeof import("@test/account")>("@test/account"),
  };
}
