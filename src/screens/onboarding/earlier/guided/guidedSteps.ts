// Where the guided first renovation stands, and what the assistant says there.

export type GuidedState = {
  /**
   * True once the chosen sample brings at least one style; a sample with an empty list counts as
   * not chosen here.
   */
  hasStyles: boolean;
  /** Renovations that have given pictures. */
  rounds: number;
  isShading: boolean;
  /**
   * Set as soon as the mask is handed in, before it is saved, and taken back if saving fails.
   */
  hasShade: boolean;
  isWorking: boolean;
  /**
   * Already trimmed, and "" when the user has written nothing.
   */
  guidance: string;
};

export const isGuideStep = ({ hasShade, isShading, isWorking, rounds }: GuidedState) =>
  hasShade && !isShading && !isWorking && rounds > 0;

/**
 * Can hold together with `isGuideStep`, for instance with 3 rounds, a shade and a guidance, so
 * callers have to ask for this one first.
 */
export const isDoneStep = ({ guidance, isWorking, rounds }: GuidedState) =>
  guidance !== "" && !isWorking && rounds > 2;

/**
 * The first line that applies wins, so the order runs from the special to the general: the plain
 * `isWorking` line would hide the two about guidance and shade if it stood above them.
 */
export function assistantLine(state: GuidedState) {
  const { hasStyles, rounds, isShading, hasShade, isWorking, guidance } = state;
  const isWorkingAgain = isWorking && rounds > 0;
  const lines: [applies: boolean, line: string][] = [
    [isDoneStep(state), "You are all set! Go ahead and start your journey."],
    [
      isGuideStep(state),
      "Awesome! Now input some instructions to guide the AI. Tap the 'Guide the AI' button.",
    ],
    [isShading, "Use your finger to shade parts of the image you don't want the AI model to change"],
    [
      isWorkingAgain && guidance !== "",
      `Renovation in progress, the AI is using your guidance '${guidance}'.`,
    ],
    [
      isWorkingAgain && hasShade,
      "Your shade is applied for next renovation. Don't forget, the shaded area will remain unchanged.",
    ],
    [isWorking, "Transforming your space, this could take a few seconds..."],
    [
      !hasStyles,
      "Choose an interior or exterior photo below. We'll be your guide through the renovation process using Plinthora Divezoz.",
    ],
    [
      rounds > 0,
      "Use Before/After slider to review renovation. Not satisfied? No problem. We offer multiple ways to guide the AI and obtain endless variations. Try the 'Shade' button.",
    ],
  ];
  // Reached when a sample with styles is chosen but nothing has been rendered, shaded or started
  // yet.
  return (
    lines.find(([applies]) => applies)?.[1] ??
    "Plinthora Divezoz uses advanced AI to analyze your photos and supplies style suggestions. It can create infinite variations for your space."
  );
}

export const actionLabel = (state: GuidedState) =>
  isDoneStep(state) ? "Get started" : isGuideStep(state) ? "Guide the AI" : "Shade";
