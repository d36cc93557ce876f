// The user's own record, pictures and colour tones.
import { randomUUID } from "node:crypto";
import { Hono } from "hono";
import type { UserUpdateRequest, YearRecap } from "@/core/api/sessionTypes";
import { savedEstimates } from "../costs/projectEstimates";
import { optionalText, readJson, refuse, signedIn, type BackendEnv } from "../http";
import { storeBytes } from "../pictures/incoming";
import { fromBase64 } from "../pictures/mask";
import { pictureUrl } from "../pictures/pictureUrl";
import { dropOwnPicture } from "../pictures/pictureStore";
import { ownProject } from "../projectAccess";
import { forgetAccount } from "../stores/accountDeletion";
import { keepPushToken, personOf } from "../stores/people";
import { changeProject, projectsOf } from "../stores/projects";

/**
 * Serves the signed-in account's record, push token, colour palettes, picture lists and year
 * recap. Each handler starts from signedIn, then reads or changes what personOf and the project
 * store hold for that account. Profile edits write straight into the stored record, so the next
 * read shows them. Deletion goes through the forgetters that the stores register in
 * accountDeletion.
 */
export const userRoutes = new Hono<BackendEnv>();

userRoutes.get("/user", (c) => c.json(personOf(signedIn(c)).record));

userRoutes.post("/user/update", async (c) => {
  const account = signedIn(c);
  const { record } = personOf(account);
  const change = await readJson<UserUpdateRequest>(c);
  const image = optionalText(change.base64Image);
  // The picture is stored before anything changes, so an upload that throws leaves name, phone
  // number and old picture as they were.
  const portrait = image ? await storeBytes(fromBase64(image)) : undefined;
  const name = optionalText(change.displayName);
  if (name) {
    record.name = name;
    account.displayName = name.trim();
  }
  // Unlike the name, an empty string counts here and clears the number; only a value that is no
  // string is ignored.
  if (typeof change.phoneNumber === "string") record.phone_number = change.phoneNumber;
  // A new picture wins over the removal flag. With the flag alone portrait is undefined, which
  // clears the field. The old picture is dropped first, while the record still holds its id.
  if (portrait || change.removeProfilePicture) {
    dropOwnPicture(record.profile_picture);
    record.profile_picture = portrait?.id;
  }
  return c.json({ user: record });
});

userRoutes.post("/user/notifyAccountLinked", (c) => {
  signedIn(c);
  return c.json({ success: true });
});

userRoutes.post("/user/fcmToken", async (c) => {
  keepPushToken(signedIn(c), optionalText((await readJson(c)).fcmToken));
  return c.json({ success: true });
});

// What it owns goes at once. The closed account stays, so that signing in as it is refused.
userRoutes.post("/user/deleteAccount", (c) => {
  const account = signedIn(c);
  // accountOfToken checks this flag, so identity tokens issued earlier stop working too.
  account.disabled = true;
  forgetAccount(account.uid);
  return c.json({ success: true });
});

userRoutes.get("/user/colorTones", (c) => c.json({ colorTones: personOf(signedIn(c)).colorTones }));

userRoutes.post("/project/colorTones", async (c) => {
  const { colorTones } = personOf(signedIn(c));
  const { colors, project_id } = await readJson<{ colors: string[]; project_id: string }>(c);
  if (!Array.isArray(colors) || colors.length !== 4) return refuse(400, "A palette has four colours");
  const id = randomUUID();
  // A palette that names a project stays with it; any other is the user's.
  if (project_id !== undefined) {
    const stored = ownProject(c, project_id);
    const kept = stored.project.customTones ?? [];
    // New tones go last: with two kept, the third is "My Tone 3".
    changeProject(stored, { customTones: [...kept, { id, name: `My Tone ${kept.length + 1}`, colors }] });
    return c.json({ colorToneId: id, project: stored.project });
  }
  // Here the newest goes first, and unshift changes the person's own list, so no separate save
  // follows.
  colorTones.unshift({ id, name: `My Palette ${colorTones.length + 1}`, colors });
  return c.json({ colorToneId: id, colorTones });
});

userRoutes.get("/account/assets", (c) => {
  const account = signedIn(c);
  // Newest first. flatMap builds a new array, so sorting leaves each project's own outputs in
  // their order.
  const results = projectsOf(account.uid)
    .flatMap((project) => project.outputs)
    .sort((one, other) => other.created_at.localeCompare(one.created_at))
    .map(({ asset }) => asset);
  // Two results may share a picture, which is listed once.
  const recentRenovationAssets = [...new Map(results.map((asset) => [asset.asset_id, asset])).values()];
  return c.json({
    assets: personOf(account).uploads,
    recentRenovationAssets: recentRenovationAssets.slice(0, 30),
  });
});

userRoutes.get("/user/year-recap/:year", (c) => {
  const { uid } = signedIn(c);
  const projects = projectsOf(uid);
  const outputs = projects.flatMap((project) => project.outputs);
  // Repeats go before the cut, so the grid gets up to twelve different pictures, while
  // render_count below counts every output.
  const pictureIds = [...new Set(outputs.map(({ asset }) => asset.asset_id))].slice(0, 12);
  const recap: YearRecap = {
    project_count: projects.length,
    render_count: outputs.length,
    cost_estimates: projects.flatMap(({ project_id }) => savedEstimates(uid, project_id)).length,
    renovation_grid: pictureIds.map((id) => ({ image_url: pictureUrl(c, id, 400) })),
    achievement_message: `You imagined ${outputs.length} new looks this year.`,
    show_2025_year_recap: outputs.length >= 5,
  };
  return c.json(recap);
});
