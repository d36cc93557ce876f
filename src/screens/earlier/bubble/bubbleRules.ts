import type { Bubble, ProjectOutput, Style } from "@/core/api/projectTypes";

/** The list gives it its `index`. */
export const filledBubble = (fields: Omit<Bubble, "index" | "status">): Bubble => ({
  ...fields,
  index: 0,
  status: "filled",
});

export const styleBubble = ({ id, name, previewImage }: Style) =>
  filledBubble({
    bubbleType: "style",
    contenType: "image",
    label: name,
    content: previewImage,
    bubbleId: id,
  });

/** In any order. Palettes have no content, so their ids count too. */
export const hasSameBubbles = (first: Bubble[], second: Bubble[]) =>
  first.length === second.length &&
  first.every((one) =>
    second.some((other) => other.content === one.content && other.bubbleId === one.bubbleId),
  );

const isChosen = ({ status, bubbleType, bubbleId }: Bubble) =>
  status === "filled" && !(bubbleType === "renovation_level" && bubbleId === "medium");

/** Whether the list holds choices that no output would bring back. */
export const isUnrendered = (bubbles: Bubble[], outputs: ProjectOutput[]) =>
  bubbles.some(isChosen) && !outputs.some((output) => hasSameBubbles(bubbles, output.bubbles ?? []));

export const chosenStyles = (bubbles: Bubble[]) =>
  bubbles.filter(({ bubbleType, status }) => bubbleType === "style" && status === "filled");
