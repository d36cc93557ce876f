import { createContext } from "react";

/** Whether the window around has appeared. False outside of one, where nothing has to be awaited. */
export const IsWindowOpen = createContext(false);
