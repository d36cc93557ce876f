import { after, before } from "node:test";
import { startAuthEmulator, type AuthEmulator } from "../startAuthEmulator";
import { finishOnboarding, redesign } from "./steps";
import { walk } from "./walk";

let emulator: AuthEmulator;
const device = {
  authEmulatorUrl: "",
  // The local backend knows an account of Firebase only from its first request on.
  expected: /The notification service failed \(404\)/,
};
before(
  async () => {
    emulator = await startAuthEmulator();
    device.authEmulatorUrl = emulator.url;
  },
  { timeout: 600_000 },
);
after(() => emulator.stop());

walk(
  "With made-up keys for the real services, a new user gets a picture all the same",
  async (user) => {
    await finishOnboarding(user);
    await redesign(user);
  },
  device,
);
