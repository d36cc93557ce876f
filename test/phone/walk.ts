// What every walk stands on: a phone with the app freshly installed, on which a user finds things by what they say.
// Whatever goes wrong inside the app fails the walk, at its end.
import { test } from "node:test";
import { locate } from "./build";
import { startPhone, type Device, type Phone } from "./startPhone";
import { userOf, type User } from "./user";

const backendUrl = process.env.LOCAL_BACKEND_URL ?? "http://localhost:4400";

// At a rejection that nobody catches, Node fails the walk by itself.
process.on("unhandledRejection", (error: Error) => {
  error.stack = locate(error.stack ?? "");
});

/** A phone on which the onboarding is over. */
export const onboarded: Device = { storage: { isSurveyShown: "true" } };

export function walk(name: string, steps: (user: User, phone: Phone) => Promise<void>, device?: Device) {
  test(name, { timeout: 300_000 }, async () => {
    const phone = await startPhone(backendUrl, device);
    const problems: string[] = [];
    try {
      await steps(userOf(phone), phone);
    } catch (error) {
      problems.push((error as Error).message);
    } finally {
      phone.stop();
    }
    problems.push(...phone.faults);
    if (problems.length) throw new Error(problems.join("\n\n"));
  });
}
