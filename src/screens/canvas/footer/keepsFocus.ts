/** For a view whose presses leave the focus, and the keyboard, in the prompt: a browser would move it. */
export const keepsFocus = {
  onMouseDown: (event: { preventDefault: () => void }) => event.preventDefault(),
};
