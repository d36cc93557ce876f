// How the list of renovation settings changes. A bubble's `index` is the lowest tag that is free when it is added,
// kept from then on; removal goes by that tag, not by the place in the list.
import type { Bubble } from "@/core/api/projectTypes";

/** A project has one reference, one preserved area and one palette: a new one takes the old one's place. */
function placeTakenBy({ bubbleId, bubbleType }: Bubble, list: Bubble[]) {
  if (bubbleId === "preserve") return list.findIndex((other) => other.bubbleId === bubbleId);
  const isSingle = bubbleType === "reference_image" || bubbleType === "color";
  return isSingle ? list.findIndex((other) => other.bubbleType === bubbleType) : -1;
}

const replaceAt = (list: Bubble[], place: number, bubble: Bubble) =>
  list.map((other, position) => (position === place ? bubble : other));

export function withBubble(list: Bubble[], bubble: Bubble): Bubble[] {
  const place = placeTakenBy(bubble, list);
  if (place >= 0) return replaceAt(list, place, { ...bubble, index: list[place]?.index ?? place });
  // A palette has no content to tell it by.
  if (bubble.bubbleType !== "color" && list.some((other) => other.content === bubble.content)) return list;
  let index = 0;
  while (list.some((other) => other.index === index)) index++;
  return [...list, { ...bubble, index }];
}

export const levelBubble = (content: string, bubbleId: string): Bubble => ({
  index: 0,
  bubbleType: "renovation_level",
  contenType: "text",
  label: "Spectrum",
  content,
  status: "filled",
  bubbleId,
});

/** Rewrites the level bubble; a list without one stays as it is. */
export function withLevel(list: Bubble[], levelId: string): Bubble[] {
  const place = list.findIndex((bubble) => bubble.bubbleType === "renovation_level");
  if (place < 0) return list;
  return replaceAt(list, place, {
    ...levelBubble(levelId, levelId || "medium"),
    index: list[place]?.index ?? place,
  });
}
