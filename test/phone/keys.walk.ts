import assert from "node:assert/strict";
import { after, before } from "node:test";
import { startAuthEmulator, type AuthEmulator } from "../startAuthEmulator";
import { doorsOf } from "./doors";
import { finishOnboarding, redesign } from "./steps";
import type { Device, Phone } from "./startPhone";
import type { User } from "./user";
import { onboarded, type Restart, walk } from "./walk";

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

const ways: [string, (phone: Phone, restart: Restart, link: string) => void | Promise<User>][] = [
  [
    "once, though it is tapped twice and the attribution service answers twice",
    (phone, _, link) => [link, link].forEach((one) => phone.visit({ link: one })),
  ],
  ["after the back button has ended the app's activity", (phone, _, link) => phone.rebuildActivity({ link })],
  ["when it starts the app", (_, restart, link) => restart({ visit: { link } })],
];
for (const [when, open] of ways)
  walk(
    `A mailed link signs in ${when}`,
    async (user, phone, restart) => {
      const email = `ada.${ways.findIndex(([one]) => one === when)}@example.com`;
      await user.see("New renovation");
      await doorsOf(phone).enter("routes", "MobileLoginScreen");
      await user.type("Enter your email...", email);
      await user.press("Send sign-in link");
      await user.see(/^A link was sent/);
      const link = encodeURIComponent(await emulator.linkSentTo(email));
      const wrapped = `https://demo-plinthora.firebaseapp.com/__/auth/links?link=${link}`;
      const shown = (await open(phone, restart, wrapped)) ?? user;
      await shown.see("Enter your name");
      assert.ok(!shown.find(/^Something went wrong/));
    },
    usedDevice,
  );
