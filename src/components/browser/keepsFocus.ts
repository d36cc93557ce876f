/** For a view whose presses leave the focus, and the keyboard, in a text field: a browser would move it. */
export const keepsFocus = {
  onMouseDown: (event: { preventDefault: () => void }) => event.preventDefault(),
};
