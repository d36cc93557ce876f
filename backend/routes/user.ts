// The user's own record, pictures and colour tones.
import { randomUUID } from "node:crypto";
import { Hono } from "hono";
import type { ReferralResult, UserUpdateRequest, YearRecap } from "@/core/api/sessionTypes";
import { optionalText, readJson, refuse, signedIn, type BackendEnv } from "../http";
import { pictureUrl } from "../pictures/pictureUrl";
import { storePicture } from "../pictures/pictureStore";
import { personOf } from "../stores/people";
import { projectsOf } from "../stores/projects";

export const userRoutes = new Hono<BackendEnv>();

userRoutes.get("/user", (c) => c.json(personOf(signedIn(c)).record));

userRoutes.post("/user/update", async (c) => {
  const account = signedIn(c);
  const { record } = personOf(account);
  const change = await readJson<UserUpdateRequest>(c);
  const name = optionalText(change.displayName);
  if (name) {
    record.name = name;
    account.displayName = name.trim();
  }
  if (typeof change.phoneNumber === "string") record.phone_number = change.phoneNumber;
  if (change.removeProfilePicture) delete record.profile_picture;
  if (change.base64Image) {
    const bytes = Buffer.from(change.base64Image.replace(/^data:[^,]*,/, ""), "base64");
    const picture = await storePicture(bytes).catch(() => refuse(400, "The profile picture cannot be read"));
    record.profile_picture = pictureUrl(c, picture.id, 400);
  }
  return c.json({ user: record });
});

userRoutes.post("/user/notifyAccountLinked", (c) => {
  signedIn(c);
  return c.json({ success: true });
});

userRoutes.post("/user/fcmToken", async (c) => {
  personOf(signedIn(c)).pushToken = optionalText((await readJson(c)).fcmToken);
  return c.json({ success: true });
});

// The account can be restored for two weeks, so it is only closed.
userRoutes.post("/user/deleteAccount", (c) => {
  signedIn(c).disabled = true;
  return c.json({ success: true });
});

userRoutes.get("/user/colorTones", (c) => c.json({ colorTones: personOf(signedIn(c)).colorTones }));

userRoutes.post("/project/colorTones", async (c) => {
  const { colorTones } = personOf(signedIn(c));
  const { colors } = await readJson<{ colors: string[] }>(c);
  if (!Array.isArray(colors) || colors.length !== 4) return refuse(400, "A palette has four colours");
  const id = randomUUID();
  colorTones.unshift({ id, name: `My Palette ${colorTones.length + 1}`, colors });
  return c.json({ colorToneId: id, colorTones });
});

userRoutes.get("/account/assets", (c) => {
  const account = signedIn(c);
  const recentRenovationAssets = projectsOf(account.uid)
    .flatMap((project) => project.outputs)
    .sort((one, other) => other.created_at.localeCompare(one.created_at))
    .slice(0, 30)
    .map(({ output_id, asset }) => ({ id: output_id, ...asset }));
  return c.json({ assets: personOf(account).uploads, recentRenovationAssets });
});

userRoutes.get("/user/year-recap/:year", (c) => {
  const projects = projectsOf(signedIn(c).uid);
  const outputs = projects.flatMap((project) => project.outputs);
  const recap: YearRecap = {
    project_count: projects.length,
    render_count: outputs.length,
    cost_estimates: 0,
    renovation_grid: outputs.slice(0, 9).map(({ asset }) => ({ image_url: pictureUrl(c, asset.asset_id) })),
    achievement_message: `You imagined ${outputs.length} new looks this year.`,
    show_2025_year_recap: outputs.length >= 5,
  };
  return c.json(recap);
});

userRoutes.post("/referral/apply", async (c) => {
  const person = personOf(signedIn(c));
  const code = optionalText((await readJson<{ referralCode: string }>(c)).referralCode);
  const refused: [boolean, string][] = [
    [!code || !/^[\w-]{4,40}$/.test(code), "This referral code is not valid."],
    [Boolean(person.referralUsed), "You have already used a referral code."],
  ];
  const reason = refused.find(([applies]) => applies)?.[1];
  if (!reason) person.referralUsed = code;
  const result: ReferralResult = { success: !reason, message: reason ?? "Your referral code was applied." };
  return c.json(result);
});
