import { useScreenDimensions } from "./useScreenDimensions";

const widest = 260;

/** Two cards of a row and a little of the next one show on a phone; on a tablet cards stop growing. */
export const useSwimlaneCardWidth = () => Math.min(useScreenDimensions().width / 2, widest);
