/** Has a screen reader say what has come without a press, such as a result. Nobody else notices. */
export type Announce = (words: string) => void;
