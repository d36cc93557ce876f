// Browsers have no keyboard events: an on-screen keyboard shows in how much of the page is left to see.

/** Less than this is a browser's own bar. */
const smallestKeyboard = 100;

export function isKeyboardShown() {
  const seen = globalThis.visualViewport;
  // A page that is zoomed in shows less of itself, too.
  return Boolean(seen && seen.scale < 1.01 && window.innerHeight - seen.height > smallestKeyboard);
}

/** How much of the page's lower end lies under the keyboard: the browser may have moved the page up by itself. */
export function coveredHeight() {
  const seen = globalThis.visualViewport;
  return seen && isKeyboardShown() ? Math.max(0, window.innerHeight - seen.height - seen.offsetTop) : 0;
}

export function watchKeyboard(onChange: () => void) {
  const seen = globalThis.visualViewport;
  const events = ["resize", "scroll"];
  events.forEach((event) => seen?.addEventListener(event, onChange));
  return () => events.forEach((event) => seen?.removeEventListener(event, onChange));
}
