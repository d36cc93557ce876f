// What every walk stands on: a phone with the app freshly installed, on which a user finds things by what they say.
// Whatever goes wrong inside the app fails the walk, at its end.
import { test } from "node:test";
import { locate } from "./build";
import { showsHome } from "./photo";
import { startPhone, type Device, type Phone } from "./startPhone";
import { userOf, type User } from "./user";

const backendUrl = process.env.LOCAL_BACKEND_URL ?? "http://localhost:4400";

// At a rejection that nobody catches, Node fails the walk by itself.
process.on("unhandledRejection", (error: Error) => {
  error.stack = locate(error.stack ?? "");
});

/** A phone on which the onboarding is over. */
export const onboarded: Device = { storage: { isSurveyShown: "true" } };

/** The app's process has ended, and the user comes back to it. What it has stored is there. */
export type Restart = (
  opening: Pick<Device, "visit" | "earlier" | "hasLostPhoto">,
) => Promise<User & Pick<Phone, "native" | "notes">>;

export function walk(
  name: string,
  steps: (user: User, phone: Phone, restart: Restart) => Promise<void>,
  device: Device = {},
) {
  test(name, { timeout: 300_000 }, async () => {
    const phones = [await startPhone(backendUrl, device)];
    const restart: Restart = async (opening) => {
      const last = phones.at(-1)!;
      last.stop();
      const storage = Object.fromEntries(last.native.storage);
      const left = { storage, files: last.native.files };
      phones.push(await startPhone(backendUrl, { ...device, visit: undefined, ...opening, ...left }));
      const next = phones.at(-1)!;
      return { ...userOf(next), native: next.native, notes: next.notes };
    };
    const problems: string[] = [];
    try {
      await steps(userOf(phones[0]!), phones[0]!, restart);
    } catch (error) {
      problems.push((error as Error).message);
    } finally {
      phones.at(-1)!.stop();
    }
    problems.push(...phones.flatMap(({ faults }) => faults));
    if (phones.some(({ host }) => host.requests.some(showsHome)))
      problems.push("A photo left with the place where it was taken");
    // The phone's backup takes it along.
    if (phones.some(({ native }) => [...native.storage.values()].some(showsHome)))
      problems.push("The place where a photo was taken is kept");
    if (problems.length) throw new Error(problems.join("\n\n"));
  });
}
