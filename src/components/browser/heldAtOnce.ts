/** Properties of a pressable. A browser's waits before it counts as held, so long that a brisk tap would show nothing. */
export const heldAtOnce = { delayPressIn: 0 };
