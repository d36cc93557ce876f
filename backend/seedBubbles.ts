// A past in the bubble workspace: projects that ask for upscaled results, whose results know their settings.
import type { Bubble, Style } from "@/core/api/projectTypes";
import { storedProjectsOf } from "./stores/projects";

/**
 * Rewrites an account's stored projects in place, so it has to run after they are seeded and does
 * nothing for an account without projects.
 */
const HOUR = 60 * 60 * 1000;

/**
 * The spread comes after the default status, so the first bubble stays "empty" while the others
 * become "filled".
 */
const bubblesOf = ({ id, name, previewImage }: Style): Bubble[] =>
  (
    [
      {
        bubbleType: "style",
        contenType: "image",
        label: "Add Style",
        status: "empty",
        bubbleId: "empty_bubble",
      },
      {
        bubbleType: "renovation_level",
        contenType: "text",
        label: "Spectrum",
        content: "medium",
        bubbleId: "medium",
      },
      { bubbleType: "style", contenType: "image", label: name, content: previewImage, bubbleId: id },
    ] as const
  ).map((bubble, index) => ({ index, status: "filled", ...bubble }));

export function seedBubbles(uid: string, styles: Style[]) {
  for (const { project } of storedProjectsOf(uid)) {
    project.configuration = { enable_upscaled_renovation: true };
    project.outputs = project.outputs.map((output, age) => {
      const style = styles.find(({ id }) => id === output.transformation?.style_id);
      // Each later output moves two more hours back: the third is dated four hours before its own
      // time. A second run would shift them again.
      const made = new Date(Date.parse(output.created_at) - age * 2 * HOUR).toISOString();
      const bubbles = style ? bubblesOf(style) : [];
      return { ...output, bubbles, is_upscaled: true, created_at: made, updated_at: made };
    });
  }
}
