import assert from "node:assert/strict";
import type { User } from "./user";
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

type Way = (user: User) => Promise<void>;
const toProject: Way = (user) => user.press(/^Re-imagine your Space/);
const toChat: Way = async (user) => {
  user.openLink("plinthora://copilot");
  await user.press("Start a New Chat");
  await user.press("Add a picture");
};

for (const [what, open, source, isForProject] of [
  ["chosen for a project is there at the next start", toProject, "Photos", true],
  ["chosen for a chat becomes no project", toChat, "Photos", false],
  ["taken for a chat stays with the phone's photos", toChat, "Camera", false],
] as const)
  walk(
    `A photo that Android has ended the app for, ${what}`,
    async (first, { notes }, restart) => {
      await first.see("New renovation");
      await open(first);
      await first.press(source);
      await first.until(() => notes.includes("is away"), "the photos");

      const user = await restart({ earlier: {}, hasLostPhoto: true });
      const copies = () => [...user.native.files.keys()].filter((file) => file.includes("ImagePicker"));
      if (isForProject) {
        await user.press("Done");
        await user.see(/^Current image: Original/);
      } else {
        await user.until(() => !user.native.hasLostPhoto && !copies().length, "the photo to be let go");
        const isSaved = user.notes.some((note) => /^saves file:.* to the photos$/.test(note));
        assert.equal(isSaved, source === "Camera");
      }
      assert.ok(!copies().some((file) => file.endsWith("old.jpg")), "An earlier copy is still there");
    },
    { ...returning, endsWhenLeft: true, hasOldPhoto: true },
  );
