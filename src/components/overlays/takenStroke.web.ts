/** A browser leaves its page to the fingers. */
export const loseStroke = () => undefined;
export const endTakenStroke = () => false;
