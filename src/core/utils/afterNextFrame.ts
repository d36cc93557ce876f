/** For long work that a press starts: the pressed control is drawn first. A frame's own callback would still hold it up. */
export const afterNextFrame = (work: () => void) => void requestAnimationFrame(() => setTimeout(work));
