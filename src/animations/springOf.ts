/** A spring given by tension and friction, as motion tools name them, in the form the animation library takes. */
export const springOf = (tension: number, friction: number) => ({
  stiffness: (tension - 30) * 3.62 + 194,
  damping: (friction - 8) * 3 + 25,
  mass: 1,
});
