// Features whose way leads through what only a phone has: its back button, its files, other apps, typed text.
import assert from "node:assert/strict";
import type { PanelToolId } from "@/core/api/projectTypes";
import { doorsOf } from "./doors";
import type { Phone } from "./startPhone";
import type { User } from "./user";
import { onboarded, type Restart, walk } from "./walk";

const fromHome = (
  name: string,
  steps: (user: User, doors: ReturnType<typeof doorsOf>, phone: Phone) => Promise<unknown>,
) =>
  walk(
    name,
    async (user, phone) => {
      await user.see("New renovation");
      await steps(user, doorsOf(phone), phone);
    },
    onboarded,
  );

fromHome("The system's back closes the library before it leaves the canvas", async (user, { control }) => {
  await control.seed({ projects: 1, outputs: 2 });
  await user.press("Projects");
  await user.press(/, 2 results$/);
  await user.press("Revevoraror Odidira");
  await user.see("Minimalist");
  await user.back();
  await user.until(() => !user.find("Minimalist"), "the library to close");
  assert.ok(user.find(/^Current image/));
  await user.back();
  await user.see("My Projects");
});

fromHome("A toast makes way for the menu that opens over it", async (user, { load, control }) => {
  const { showToast } = load<typeof import("@/core/overlays")>("@/core/overlays");
  await control.seed({ projects: 1, outputs: 2 });
  await user.press("Projects");
  await user.press(/, 2 results$/);
  await user.see("Generate renovation");
  const covers = (signs: string[]) =>
    signs.some((sign) => {
      const [toast, other] = [user.frameOf("Saved"), user.frameOf(sign)];
      return toast.pageY < other.pageY + other.height && other.pageY < toast.pageY + toast.height;
    });
  showToast({ title: "Saved", placement: "top", duration: Infinity });
  await user.see("Saved");
  await user.press("More options");
  await user.see("Help");
  const rows = ["Cost Estimate", "Select with Lasso", "Save & Download", "Help"];
  await user.until(() => user.find("Saved") && !covers(rows), "the toast to leave the menu");
  await user.back();
  await user.until(() => !user.find("Help") && user.find("Saved"), "the menu to close");
  await user.until(() => !covers(["More options", "Generate renovation"]), "the toast to leave the controls");
});

fromHome("A consultation is waited for, read and rated", async (user, { control }) => {
  await control.seed({ projects: 0, consultations: 1 });
  await control.askForFault({ path: "status", patch: { status: "processing" } });
  await user.press("Designer");
  await user.press("Living Room Refresh");
  await user.press("View recommendations");
  await user.see("What you told me");
  await user.press("No, not helpful");
  await user.see("Help us improve");
});

const tools: [toolId: PanelToolId, presses: string[], sign: string | RegExp][] = [
  ["removeObject", [], "Marking area"],
  ["paintInterior", ["Soft Linen, B100", "Confirm"], "Wall 1"],
  ["paintExterior", ["Create +", "Custom"], "Painting area"],
  ["flooring", ["Light Oak", "Generate"], "After"],
  ["findColors", [], /^Copy Behr ./],
];
fromHome("Each tool works on a picture", async (user, { load }) => {
  const { resetTo } = load<typeof import("@/core/navigation")>("@/core/navigation");
  const { store } = load<typeof import("@/store/store")>("@/store/store");
  const { setPanelBeforeImageId, setPanelSelectedToolId } = load<
    typeof import("@/store/workspace/workspaceActions")
  >("@/store/workspace/workspaceActions");
  for (const [toolId, presses, sign] of tools) {
    resetTo({ name: "AllToolsScreen" });
    const isClosed = () => !store.getState().workspace.panel.selectedToolId;
    await user.until(() => isClosed() || user.find("Discard"), "the last tool to close, or to ask");
    if (!isClosed()) await user.press("Discard");
    store.dispatch(setPanelBeforeImageId("scene_living_room_original"));
    store.dispatch(setPanelSelectedToolId(toolId));
    resetTo({ name: "ImageViewerScreen" });
    await user.see("Save");
    for (const name of presses) await user.press(name);
    await user.see(sign);
  }
});

fromHome(
  "A notification arrives over the socket and is read from the settings",
  async (user, { control }) => {
    await control.notify({ title: "New looks", body: "Three of them" });
    user.openLink("plinthora://profile");
    await user.press(/^Notifications 🔔 \(\d+\)$/);
    await user.press("Mark all as read");
    await user.see(/^Read, \d+$/);
  },
);

fromHome("The recap runs to its last step", async (user, { enter }) => {
  await enter("routes", "YearInRecapScreen");
  for (let step = 0; step < 6; step++) await user.press("Next step");
  await user.see("Submit Feedback");
});

fromHome("Gmail is started by its package", async (user, { enter }, { notes }) => {
  await enter("routes", "MobileLoginScreen");
  await user.type("Enter your email...", "ada@example.com");
  await user.press("Send sign-in link");
  await user.press(/Gmail/);
  await user.until(() => notes.includes("starts com.google.android.gm"), "Gmail");
});

fromHome("Larger fonts leave the screen and what was typed", async (user, { enter }, { enlargeFonts }) => {
  await enter("routes", "MobileLoginScreen");
  await user.type("Enter your email...", "ada@example.com");
  enlargeFonts();
  await user.press("Send sign-in link");
  await user.see(/^A link was sent/);
});

fromHome(
  "An estimate takes a typed price, and the system's back asks before it is lost",
  async (user, { enter }) => {
    await enter("routes", "CostOverviewScreen");
    await user.press(/^Edit price of Sofa/);
    await user.type(/^New price of Sofa/, "12,50");
    await user.back();
    await user.press("Ignore My Changes");
    await user.until(() => !user.find(/price of Sofa/), "leaving");
  },
);

fromHome("A photo is cropped by its corner, and its copies go", async (user, _doors, { native }) => {
  await user.press(/^Re-imagine your Space/);
  await user.press("Photos");
  await user.see("Done");
  await user.drag("crop-corner-00", [60, 40]);
  await user.press("Done");
  await user.see(/^Current image: Original/);
  const photos = [...native.files.keys()].filter((file) => /jpe?g$/.test(file));
  assert.equal(photos.length, 1, photos.join());
});

fromHome("A photo for the assistant waits in a draft", async (user, _doors, { native }) => {
  user.openLink("plinthora://copilot");
  for (const name of ["Start a New Chat", "Add a picture", "My Uploads", "Photos", "Done"])
    await user.press(name);
  await user.see("Remove picture");
  await user.until(() => native.storage.get("drafts")?.includes(".jpg"), "the photo to be noted");
});

fromHome("A dropped photo stays as it was where it lies", async (user, { load }, { native }) => {
  const { localFiles } = load<typeof import("@/core/device/files")>("@/core/device/files");
  const theirs = [...native.files].filter(([uri]) => uri.startsWith("content:"));
  for (const [uri, photo] of theirs) {
    const before = Buffer.from(photo);
    await user.drop(uri);
    await user.press("Continue");
    await user.see(/^Current image: Original/);
    localFiles.remove(uri);
    await assert.rejects(localFiles.edit(uri, (content) => Boolean(content.fill(0))));
    assert.ok(before.equals(native.files.get(uri)!), `${uri} has changed`);
    await user.back();
    await user.see("New renovation");
  }
  const [[uri] = [""]] = theirs;
  native.files.set(uri, new Uint8Array(31 * 1024 * 1024));
  await user.drop(uri);
  await user.press("Continue");
  await user.see("File is too big");
  assert.ok(native.files.has(uri));
});

fromHome("An edited area goes with a snapshot of the picture", async (user, { control }, { host }) => {
  await control.seed({ projects: 1 });
  await user.press("Projects");
  await user.press(/^Living Room/);
  await user.press("More options");
  await user.press("Select with Lasso");
  await user.drag(/^Selection area/, [150, 150]);
  await user.press("Confirm selection");
  await user.type("Describe what needs to change", "Make the sofa green");
  await user.press("Generate renovation");
  await user.until(
    () => host.requests.some((request) => request.includes("selection_snapshot_base64")),
    "an edit with a snapshot",
  );
});

fromHome("The cursor stays in its word when a material is named and deleted", async (user, { control }) => {
  const prompt = "Describe what needs to change";
  const isAt = (before: string, after: string) => () =>
    user.aroundCursor(prompt).join("|") === `${before}|${after}`;
  await control.seed({ projects: 1 });
  await user.press("Projects");
  await user.press(/^Living Room/);
  await user.type(prompt, "Cover the @oak floor with care", 14);
  await user.press("Natural Oak");
  await user.until(isAt("Cover the Natural Oak ", "floor with care"), "the cursor after the name");
  await user.type(prompt, "Cover the Natural Oa floor with care", 20);
  await user.until(isAt("Cover the ", " floor with care"), "the cursor where the name was");
});

fromHome("A stroke from the screen's edge keeps the tool open", async (user, { enter }) => {
  await enter("panel", "Clean up, to apply or cancel");
  await user.drag("Marking area", [80, 40], true);
  await user.see("Marking area");
  await user.back();
  await user.until(() => !user.find("Marking area"), "the tool to close");
});

fromHome("Back leaves Zede Vivavu at once while there is no result", async (user, { enter }) => {
  await enter("routes", "ZedeVivavuScreen");
  await user.type("Describe what the area should become", "Navy walls");
  await user.drag(/^Selection area/, [20, 20]);
  await user.until(() => !user.find(/^Move the rectangle/), "the area to be marked");
  await user.back();
  await user.until(() => !user.find(/^Selection area/), "the tool to close");
});

fromHome("Back ends the choice of boards before it leaves them", async (user, { enter }) => {
  await enter("routes", "BoardsScreen");
  await user.press("Select");
  await user.back();
  await user.press("Select");
});

const askForConsultation = async (first: User, { native }: Phone, restart: Restart) => {
  let user = first;
  await user.press("Designer");
  await user.press(/^Start a new design consultation/);
  await user.press("Login");
  await user.press("Continue with Google");
  await user.press("Another account");
  await user.type("E-mail address", "grace@example.com");
  await user.press("Sign in");
  await user.until(() => !user.find("Continue with Google"), "the sign-in");
  await user.press("Designer");
  await user.press(/^Start a new design consultation/);
  await user.press(/^Amara Okafor/);
  await user.press("Continue");
  await user.press("Image 1/5");
  await user.press("Done");
  await user.see("Remove photo");
  await user.until(() => native.storage.get("drafts")?.includes(".jpg"), "the photo to be noted");

  user = await restart({ earlier: {} });
  await user.press("Designer");
  await user.press(/^Start a new design consultation/);
  await user.press(/^Amara Okafor/);
  await user.press("Continue");
  await user.see("Remove photo");
  await user.press("Continue");
  await user.type(/^Project Title/, "Family Room");
  await user.type(/^Share Your Thoughts/, "The room is dark.");
  await user.press("Continue");
  await user.press("Share with Amara Okafor");
  await user.see("Consultation submitted!");
};
walk("A consultation keeps its photo while Android ends the app, and is sent", askForConsultation, onboarded);
