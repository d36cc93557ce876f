import assert from "node:assert/strict";
import { onboarded, walk } from "./walk";

/** Both lead to the settings. */
const link = "plinthora://profile";
const inSettings = "Business Inquiry";

const tapOn = (identifier: string) => ({
  actionIdentifier: "expo.modules.notifications.actions.DEFAULT",
  notification: {
    request: {
      identifier,
      content: { title: "New looks", data: {} },
      trigger: { type: "push", remoteMessage: { data: { deep_link: link } } },
    },
  },
});

const returning = { storage: { ...onboarded.storage, isFirstLaunch: "false" } };

walk(
  "A link starts the app on its screen, and another leads on while it runs",
  async (user) => {
    await user.see(inSettings);
    user.openLink("plinthora://feedback");
    await user.see("Feedback Board");
  },
  { ...onboarded, visit: { link } },
);

for (const [start, earlier] of [
  ["starts the app on its screen", undefined],
  ["is followed though Android has ended the app", {}],
] as const)
  walk(
    `A tapped notification ${start}, and another leads on while it runs`,
    async (user, { visit }) => {
      await user.see(inSettings);
      await user.back();
      await user.see("New renovation");
      visit({ notification: tapOn("2") });
      await user.see(inSettings);
    },
    { ...onboarded, mayNotify: true, visit: { notification: tapOn("1") }, earlier },
  );

walk(
  "The second start asks for notifications, and reports the answer",
  async (user, { host }) => {
    const isReported = () => host.requests.some((sent) => sent.includes("notification_permission_granted"));
    await user.until(isReported, "the report");
  },
  returning,
);

walk(
  "A photo that was being taken when Android ended the app is there at the next start",
  async (user, { native }) => {
    await user.press("Done");
    await user.see(/^Current image: Original/);
    assert.ok(
      ![...native.files.keys()].some((file) => file.endsWith("old.jpg")),
      "An earlier copy is still there",
    );
  },
  { ...returning, hasLostPhoto: true, hasOldPhoto: true },
);
