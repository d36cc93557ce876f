// A project's story as messages: its photo, then each render and what came of it.
import { randomUUID } from "node:crypto";
import type { Project, ProjectMessage, ProjectOutput } from "@/core/api/projectTypes";

const message = (source: string, timestamp: string, payload: ProjectMessage["payload"]): ProjectMessage => ({
  id: randomUUID(),
  source,
  timestamp,
  payload,
});

export const openingMessages = ({ input }: Project, at: string) => [
  message("user", at, {
    type: "input",
    content: "Here is the space I want to renovate.",
    images: [input.user_asset.asset_id],
    aspectRatio: Number(input.formatted_width) / Number(input.formatted_height),
  }),
  message("bot", at, {
    type: "info",
    content:
      "Choose a **Style** and a **Color Tone**, then press **Renovate**. Hold a result to upscale, save or delete it.",
  }),
];

/** `step` is what the client said of the render while it ran. */
export function renderMessages(outputs: ProjectOutput[], step = "Rendering") {
  const [first] = outputs;
  if (!first) return [];
  const isOne = outputs.length === 1;
  return [
    message("bot", first.created_at, { type: "operation", content: step }),
    message("bot", first.created_at, {
      type: "output",
      content: isOne ? "Here is your new design." : `Here are your ${outputs.length} new designs.`,
      outputId: isOne ? first.output_id : first.transformation_id,
    }),
  ];
}
