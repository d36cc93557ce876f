// Before-and-after stories: each example room in its first looks.
import type { HomeSwimlane } from "@/core/api/storiesApi";
import type { Ask } from "../http";
import { pictureUrl } from "../pictures/pictureUrl";
import { renderId, scenes, stylesOf } from "../pictures/scenes";

const HOUR = 60 * 60 * 1000;
/**
 * An upper limit: a scene with fewer styles shows fewer stories.
 */
const STORIES_EACH = 3;

/** By the look that a style is shown in. */
const captions: Record<string, string> = {
  modern: "Clean lines, cool grays and nothing that does not earn its place.",
  scandinavian: "Pale wood and soft white make the most of the daylight.",
  japandi: "Warm, muted tones and natural materials, for a place that slows you down.",
  farmhouse: "Fresh white against dark accents: homely without being heavy.",
  mediterranean: "Sun-baked colors and terracotta, as if the sea were round the corner.",
};

/**
 * Builds the swimlane anew for each request, with one group per scene and one story per style.
 */
export function mainSwimlane(c: Ask): HomeSwimlane {
  const data = scenes.map((scene, turn) => {
    const room = scene.name.toLowerCase();
    // Must not come out empty, since the group's preview reads a style from it. That preview moves
    // on one style with each scene, so neighbouring groups open on different looks.
    const styles = stylesOf(scene).slice(0, STORIES_EACH);
    return {
      id: scene.id,
      name: scene.name,
      preview_image: pictureUrl(c, renderId(scene, styles[turn % styles.length]!.id), 240),
      stories: styles.map((style, position) => {
        const content_id = `story_${scene.id}_${style.id}`;
        // Later stories are newer: the first scene's are 9, 6 and 3 hours old, the second's 29, 26
        // and 23.
        const hoursOld = turn * 20 + (STORIES_EACH - position) * 3;
        // A look without a caption gives an empty string, and the trim then removes the space that
        // would lead the description.
        const content = {
          before_image: pictureUrl(c, scene.id, 1366),
          after_image: pictureUrl(c, renderId(scene, style.id), 1366),
          style: style.name,
          before_image_description: `The ${room} as it was`,
          after_image_description:
            `${captions[style.look] ?? ""} The ${room} keeps its layout: this ${style.name} look began as one photo.`.trim(),
        };
        // Counted back from now, so the stories never age, while their `content_id` stays the same
        // between requests.
        const created_at = new Date(Date.now() - hoursOld * HOUR).toISOString();
        return { content_id, created_at, content: { content_id, content } };
      }),
    };
  });
  return { title: "Renovation Stories", data };
}
