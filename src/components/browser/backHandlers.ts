// What the browser's Back button asks before it goes back a screen. As on Android the latest is asked first, and one
// that answers true has dealt with it.
type BackHandler = () => boolean | null | undefined;

const handlers: BackHandler[] = [];

/** Answers with its removal. */
export function addBackHandler(handler: BackHandler) {
  handlers.push(handler);
  return () => {
    if (handlers.includes(handler)) handlers.splice(handlers.indexOf(handler), 1);
  };
}

export const runBackHandlers = () => [...handlers].reverse().some((handler) => handler());
