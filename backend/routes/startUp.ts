// What the app loads when it starts, mostly before anybody is signed in.
import { readdirSync } from "node:fs";
import { basename } from "node:path";
import { Hono } from "hono";
import type { AppAssets, FeedItem, OnboardingAssets, Survey } from "@/core/api/sessionTypes";
import type { AppMetadata } from "@/core/services/remoteConfig/types";
import { mainSwimlane } from "../catalogue/stories";
import { readJson, refuse, signedIn, type BackendEnv } from "../http";
import { libraryPath, offerFile } from "../pictures/libraryFiles";
import { findPicture } from "../pictures/pictureStore";
import { pictureUrl } from "../pictures/pictureUrl";
import { renderId, scenes, stylesOf } from "../pictures/scenes";
import { keepReport } from "./analytics";

/**
 * Serves the settings, pictures, surveys and feed that the app asks for at its start. Most answers
 * are constants or are derived from the scene catalogue on each request. The tool animations are
 * the exception: their folder is read once, when the module loads, and each file is registered
 * under an id that the assets route later turns into an address. Only the survey submission asks
 * for a signed-in account here.
 */
export const startUpRoutes = new Hono<BackendEnv>();

const appMetadata: AppMetadata = {
  disable_bubbles: true,
  enable_auto_reno: false,
  enable_spot_design_popup: false,
  enable_smart_popups: true,
  use_stars_rating: false,
};

// The same switches for everybody; the request has no influence on them.
startUpRoutes.get("/appMetadata", (c) => c.json({ appMetadata }));

// Each animation's file goes by the id of the tool that it introduces.
const intros = readdirSync(libraryPath("tool-intros")).map((file) => basename(file, ".webp"));
// Each file must be offered under the same `intro_` id that the assets route builds, or its
// address would lead to no picture. An animation added to the folder later shows up only after a
// restart.
for (const tool of intros) offerFile(`intro_${tool}`, `tool-intros/${tool}.webp`);

startUpRoutes.get("/assets", (c) => {
  const assets: AppAssets = {
    visualSearchGif: "intro_visualSearch",
    gifs: Object.fromEntries(intros.map((tool) => [tool, pictureUrl(c, `intro_${tool}`)])),
    infoBanner: {
      // Any other banner waits for an account's twelfth hour, which few accounts here live to see.
      showEveryone: true,
      version: 1,
      title: "Help us choose the next tool",
      description: "Tap to tell us what you are missing.",
      promptTitle: "What should we build next?",
      promptDescription: "A sentence is plenty.",
    },
    availableAppVersion: { android: "1.0.0", androidForceUpdate: false, forceUpdate: false },
    workspaceToast: { enabled: false, title: "", description: "" },
    system: { degraded: false },
    stickers: [],
  };
  return c.json(assets);
});

startUpRoutes.get("/onboardingAssets", (c) => {
  // At most the first five styles of each scene, by name. A scene's side decides the type, and
  // everything but an interior counts as exterior.
  const assets: OnboardingAssets = {
    images: scenes.map((scene) => ({
      id: scene.id,
      type: scene.side === "interior" ? "renovate" : "renovateExterior",
      styles: stylesOf(scene)
        .slice(0, 5)
        .map((style) => style.name),
    })),
  };
  return c.json(assets);
});

/**
 * In these surveys a placeholder is given only to the options that invite the user's own words;
 * for the rest it stays empty.
 */
const option = (id: string, value: string, emoji: string, placeholder = "") => ({
  id,
  value,
  emoji,
  placeholder,
});

const surveys: Survey[] = [
  {
    id: "how_did_you_hear",
    question: "How did you hear about Plinthora?",
    options: [
      option("friend", "A friend or family", "👋"),
      option("social", "Social media", "📱"),
      option("store", "The app store", "🛍️"),
      option("article", "An article or blog", "📰"),
      option("other", "Other", "✏️", "Tell us where"),
    ],
  },
  {
    id: "what_project",
    question: "What are you planning to change?",
    options: [
      option("one_room", "One room", "🛋️"),
      option("whole_home", "The whole home", "🏠"),
      option("outside", "Garden or façade", "🌿"),
      option("curious", "Just looking around", "✨"),
      option("other", "Other", "✏️", "Tell us more"),
    ],
  },
];

/**
 * Kept apart from the first list because the surveys route returns the two under separate names.
 */
const whatsNextSurveys: Survey[] = [
  {
    id: "whats_next",
    question: "What should we build next?",
    options: [
      option("shopping", "Shopping lists for a render", "🛒"),
      option("measure", "Measuring from a photo", "📏"),
      option("lighting", "Lighting by time of day", "🌅"),
      option("other", "Something else", "✏️", "Your idea"),
    ],
  },
  {
    id: "what_to_improve",
    question: "What should get better first?",
    options: [
      option("speed", "How fast results come", "⚡"),
      option("likeness", "How true they stay to my room", "🏠"),
      option("styles", "The choice of styles", "🎨"),
    ],
  },
];

startUpRoutes.get("/surveys", (c) => c.json({ surveys, whatsNextSurveys }));

startUpRoutes.post("/survey/submit", async (c) => {
  signedIn(c);
  const body = await readJson(c);
  // Only the outer shape is checked; the entries of the list are passed on to the report as they
  // came.
  if (!Array.isArray(body.answers)) refuse(400, '"answers" must be a list');
  keepReport(c, "survey", body);
  return c.json({ success: true });
});

/**
 * The most items that one request can get, whatever limit it names.
 */
const FEED_SIZE = 36;
/** A room's first styles show it at its best. */
const LEADING_STYLES = 5;

/** Neighbours in the feed show different rooms in different styles; each round goes on to the next styles. */
async function feedItem(position: number): Promise<FeedItem> {
  // Positions run through all scenes before the first one returns. With 6 scenes, position 8 is
  // scene 2 in round 1.
  const scene = scenes[position % scenes.length]!;
  const styles = stylesOf(scene);
  const round = Math.floor(position / scenes.length);
  // Moving one place along shifts the start by one style, and each round shifts it by two, the
  // number shown per item. Scene 2 in round 1 starts at (1 * 2 + 2) % 5 = 4.
  const first = (round * 2 + (position % scenes.length)) % LEADING_STYLES;
  // Two neighbouring styles, wrapping round at the end of the scene's list: a start of 4 shows
  // styles 4 and 5, or 4 and 0 if there are only five.
  const shown = [first, first + 1].map((turn) => styles[turn % styles.length]!);
  // Every scene must have its picture in the store under the scene's id; the feed relies on that
  // for the size.
  const { width, height } = (await findPicture(scene.id))!;
  return {
    id: `feed_${position}`,
    collectionId: `feed_project_${scene.id}_${round}`,
    renovationId: `feed_render_${position}`,
    inputImageId: scene.id,
    outputImageIds: shown.map((style) => renderId(scene, style.id)),
    width,
    height,
    mode: scene.side === "interior" ? "renovate" : "renovateExterior",
    options: { roomId: scene.spaceId, styleId: shown[0]!.id, colorToneId: "color_none" },
  };
}

startUpRoutes.get("/feed", async (c) => {
  // A limit that is missing, zero or not a number becomes 9, and 100 becomes 36.
  const limit = Math.min(Number(c.req.query("limit")) || 9, FEED_SIZE);
  // The items are made side by side, but `Promise.all` keeps them in the order of their positions.
  return c.json({
    feed: await Promise.all(Array.from({ length: limit }, (_, position) => feedItem(position))),
  });
});

startUpRoutes.get("/home/main_swimlane", (c) => c.json(mainSwimlane(c)));

// Always an empty list.
startUpRoutes.get("/release/posts", (c) => c.json({ posts: [] }));
