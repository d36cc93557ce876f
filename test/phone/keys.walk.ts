import { after, before } from "node:test";
import { startAuthEmulator, type AuthEmulator } from "../startAuthEmulator";
import { doorsOf } from "./doors";
import { finishOnboarding, redesign } from "./steps";
import type { Device } from "./startPhone";
import { onboarded, walk } from "./walk";

let emulator: AuthEmulator;
const device: Device = {
  authEmulatorUrl: "",
  // The local backend knows an account of Firebase only from its first request on, and product analytics has no way out.
  expected: /The notification service failed \(404\)|while flushing PostHog/,
};
const usedDevice: Device = { ...device, ...onboarded };
before(
  async () => {
    emulator = await startAuthEmulator();
    for (const one of [device, usedDevice]) one.authEmulatorUrl = emulator.url;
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

walk(
  "A mailed link signs in while the app is in memory, though the attribution service answers twice",
  async (user, phone) => {
    const email = "ada.keys@example.com";
    await user.see("New renovation");
    await doorsOf(phone).enter("routes", "MobileLoginScreen");
    await user.type("Enter your email...", email);
    await user.press("Send sign-in link");
    await user.see(/^A link was sent/);
    const link = encodeURIComponent(await emulator.linkSentTo(email));
    user.openLink(`https://demo-plinthora.firebaseapp.com/__/auth/links?link=${link}`);
    await user.see("Enter your name");
  },
  usedDevice,
);
