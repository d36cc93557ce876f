// Sorts a project's outputs into the result slots of their styles.
import type { ProjectOutput } from "@/core/api/projectTypes";
import { NO_STYLE, type RenovationChips } from "./workspaceState";

/** The style whose slots an output fills. One made with several bubbles counts under its chosen style bubble. */
function styleKeyOf({ bubbles, transformation }: ProjectOutput): string {
  if (!bubbles || bubbles.length < 2) return transformation?.style_id || "style_modern";
  const style = bubbles.find((bubble) => bubble.bubbleType === "style" && bubble.status === "filled");
  return style?.bubbleId ?? NO_STYLE;
}

/** Slots that still load come first under their style, then one slot for each output, oldest first. */
export function groupOutputs(chips: RenovationChips, outputs: ProjectOutput[]): RenovationChips {
  const grouped: RenovationChips = {};
  for (const [key, list] of Object.entries(chips)) {
    const loading = list.filter((chip) => chip.loading);
    if (loading.length) grouped[key] = loading;
  }

  const finished = new Map<string, number>();
  for (const output of oldestFirst(outputs)) {
    const key = styleKeyOf(output);
    const chipNumber = (finished.get(key) ?? 0) + 1;
    finished.set(key, chipNumber);
    (grouped[key] ??= []).push({ imageId: output.asset.asset_id, loading: false, chipNumber });
  }
  return grouped;
}

function oldestFirst(outputs: ProjectOutput[]) {
  const dated = outputs.map((output) => ({ output, time: Date.parse(output.created_at) || 0 }));
  return dated.sort((one, other) => one.time - other.time).map(({ output }) => output);
}
