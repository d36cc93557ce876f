import type { Announce } from "./types";

let region: HTMLElement | undefined;

/** A browser's screen reader says what changes in a live region, which has to be there before. */
function addRegion() {
  const added = document.createElement("div");
  added.setAttribute("aria-live", "polite");
  added.dataset.testid = "announced";
  added.style.cssText = "position:absolute;width:1px;height:1px;overflow:hidden;clip-path:inset(50%)";
  document.body.append(added);
  return added;
}

export const announce: Announce = (words) => {
  region ??= addRegion();
  // As a new element, since the same words twice would be no change.
  const line = document.createElement("p");
  line.textContent = words;
  setTimeout(() => region?.replaceChildren(line), 100);
};
