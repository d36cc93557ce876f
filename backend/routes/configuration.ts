// Remote flags and the central configuration document.
import { createHash } from "node:crypto";
import { Hono } from "hono";
import type {
  CentralRemoteConfig,
  HomeIntroModalConfig,
  OlvoTutorialItem,
} from "@/core/services/remoteConfig/types";
import type { Ask, BackendEnv } from "../http";
import { pictureUrl } from "../pictures/pictureUrl";

/**
 * Delivers two kinds of settings: a flat set of text flags and a nested document of tutorials.
 * Both are built anew for each request, because the video addresses in them start with the origin
 * that the request came to. The document carries a tag computed from its own text, so a client
 * that already holds this text gets an empty answer.
 */
export const configurationRoutes = new Hono<BackendEnv>();

// As a flag service delivers them, every value is text. What is absent keeps the app's own default.
const flags: Record<string, string> = {
  enableUpscaledRenovation: "false",
  enableCostEstimate: "true",
  enableCommunity: "true",
  enableStories: "true",
  enableBoardCollaborator: "true",
  enableDynamicRatingCard: "true",
  errorFallbackConfig: '{"secondaryButtonAction":"feedback","secondaryButtonLabel":"Report the problem"}',
};

const videoUrl = (c: Ask, id: string) => `${new URL(c.req.url).origin}/media/${id}.mp4`;

configurationRoutes.get("/remote-config/values", (c) => {
  const intro: HomeIntroModalConfig = {
    enabled: true,
    toolId: "transform",
    title: "Zede Vivavu",
    subTitle: "Change just what you circle",
    assetUrl: videoUrl(c, "change-one-area"),
  };
  // The intro is an object, so it is turned into text like the other values. Coming after the
  // spread, it would win over a flag of the same name.
  return c.json({ values: { ...flags, homeIntroModal: JSON.stringify(intro) } });
});

/**
 * The id names the lesson and its video file alike: "house-fronts" needs /media/house-fronts.mp4,
 * so the two have to be renamed together.
 */
const lesson = (c: Ask, id: string, title: string, short: string, picture: string): OlvoTutorialItem => ({
  id,
  title,
  description: { short },
  thumbnailUrl: pictureUrl(c, picture, 768),
  videoUrl: videoUrl(c, id),
});

function centralDocument(c: Ask): CentralRemoteConfig {
  const first = lesson(
    c,
    "first-redesign",
    "Your first redesign",
    "From a photo to a new room in a minute",
    "scene_living_room_style_modern",
  );
  const area = lesson(
    c,
    "change-one-area",
    "Change one area",
    "Circle the sofa, keep the rest",
    "scene_living_room_style_scandinavian",
  );
  const materials = lesson(
    c,
    "use-materials",
    "Use materials",
    "Name a material with @ in your prompt",
    "scene_kitchen_style_industrial",
  );
  const outside = lesson(
    c,
    "house-fronts",
    "House fronts",
    "New colors and planting outside",
    "scene_facade_style_exterior_modern",
  );
  // The four lessons are built once and placed several times. The one on house fronts is only in
  // the home list and under "All lessons"; the others have a third place on the page.
  return {
    schemaVersion: 1,
    updatedAt: "2026-01-15T09:00:00.000Z",
    tutorials: {
      home: { sectionTitle: "Learn the basics", items: [first, area, materials, outside] },
      page: {
        screenTitle: "Tutorials",
        sections: [
          { type: "featuredVideo", item: first },
          { type: "horizontalSwimlane", title: "Go further", items: [area, materials] },
          { type: "videoList", title: "All lessons", items: [first, area, materials, outside] },
        ],
      },
    },
  };
}

configurationRoutes.get("/public/v1/config", (c) => {
  // The tag is computed from the same string that is sent, so any change in the document, even of
  // the origin in its addresses, gives a new tag.
  const text = JSON.stringify(centralDocument(c));
  // The quotes belong to the tag: a client sends them back, and the comparison below is exact.
  const tag = `"${createHash("sha1").update(text).digest("base64url")}"`;
  const headers = { ETag: tag, "X-Remote-Config-Source": "local" };
  if (c.req.header("if-none-match") === tag) return c.body(null, 304, headers);
  return c.body(text, 200, { ...headers, "Content-Type": "application/json" });
});
