/** How a result felt, from worst to best. */
export const faces = [
  { type: "dislike", face: "😞", label: "Dislike" },
  { type: "neutral", face: "😐", label: "Neutral" },
  { type: "like", face: "🤩", label: "Like" },
] as const;

export type Feedback = (typeof faces)[number]["type"];
