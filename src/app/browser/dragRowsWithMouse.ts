// A mouse moves whatever scrolls sideways as a finger would. No row has to ask for it.

/** A press that moves less is a click. */
const SLOP = 6;
/** A row that is let go glides on as far as it would have come in this time. */
const GLIDE_MS = 180;
/** A mouse that has rested this long throws nothing. */
const REST_MS = 80;

/** The row that a finger would move from here: none from within a field, or from what has a gesture of its own. */
function rowAround(target: EventTarget | null) {
  for (let element = target instanceof Element ? target : null; element; element = element.parentElement) {
    const { overflowX, touchAction } = getComputedStyle(element);
    if (element.matches("input, textarea, [contenteditable]") || /^(none|pan-y)/.test(touchAction)) return;
    const scrolls = /auto|scroll/.test(overflowX) && element.scrollWidth > element.clientWidth;
    if (scrolls && element instanceof HTMLElement) return element;
  }
}

/** Ends on the page or card that the row snaps to, if it has any. */
function glide(row: HTMLElement, distance: number) {
  const from = row.scrollLeft;
  row.style.scrollSnapType = "";
  row.scrollLeft = from + distance;
  const to = row.scrollLeft;
  if (Math.abs(to - from) < 1) return;
  row.style.scrollSnapType = "none";
  row.scrollLeft = from;
  // Its own `scrollTo` is React Native's.
  Element.prototype.scrollTo.call<Element, [ScrollToOptions], void>(row, { left: to, behavior: "smooth" });
  const snapAgain = () => {
    if (Math.abs(row.scrollLeft - to) >= 1) return;
    row.style.scrollSnapType = "";
    row.removeEventListener("scroll", snapAgain);
  };
  row.addEventListener("scroll", snapAgain);
}

function follow(row: HTMLElement, down: PointerEvent) {
  const drag = new AbortController();
  const whileHeld = { capture: true, signal: drag.signal };
  const start = row.scrollLeft;
  let last: PointerEvent | undefined;
  let speed = 0;

  const release = (event: PointerEvent) => {
    // The click comes at once, or not at all.
    setTimeout(() => drag.abort());
    if (last) glide(row, event.timeStamp - last.timeStamp < REST_MS ? speed * GLIDE_MS : 0);
  };

  const move = (event: PointerEvent) => {
    // The button was let go where nobody told of it.
    if (!event.buttons) return release(event);
    const moved = event.clientX - down.clientX;
    if (!last && Math.abs(moved) < SLOP) return;
    const before = last ?? down;
    speed = (before.clientX - event.clientX) / Math.max(8, event.timeStamp - before.timeStamp);
    last = event;
    row.style.scrollSnapType = "none";
    row.scrollLeft = start - moved;
    getSelection()?.removeAllRanges();
  };

  addEventListener("pointermove", move, whileHeld);
  addEventListener("pointerup", release, whileHeld);
  addEventListener("pointercancel", release, whileHeld);
  addEventListener("dragstart", (event) => event.preventDefault(), whileHeld);
  addEventListener("click", (event) => last && event.stopPropagation(), whileHeld);
}

export function dragRowsWithMouse() {
  const onDown = (event: PointerEvent) => {
    const row = event.pointerType === "mouse" && event.button === 0 && rowAround(event.target);
    if (row) follow(row, event);
  };
  addEventListener("pointerdown", onDown, true);
}
