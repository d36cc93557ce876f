/** Where in its loop an animation stands for people who asked for less motion: several are empty at their ends and their middle. */
export const STILL_MOMENT = 0.3;
