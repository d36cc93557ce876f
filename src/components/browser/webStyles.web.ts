// What React Native has no style for: a focus ring for people who move with the keyboard, controls that neither flash
// nor get selected under a finger, and covered screens that stay as they are.
import { colors } from "@/theme/colors";
import { watchKeys } from "./webKeys.web";

// A browser also rings what the app focuses by itself, such as an opened menu's first entry, after a touch.
// The navigator takes a covered screen out of the page. On a phone it keeps its size and its place: a list that is
// measured at no height draws all of its rows, and a sheet sinks. Clipped to a spot beside it, it is out of sight, and its
// animations stand still. `content-visibility: hidden` would do the same, but Chromium can keep that when the screen is
// back, which then stays white.
const css = `
:focus-visible { outline: none; }
[data-keyboard] :focus-visible { outline: 2px solid ${colors.secondary}; outline-offset: 2px; }
[data-keyboard] [role="menuitem"]:focus-visible { outline-offset: -4px; border-radius: 16px; }
[data-keyboard] :is(input, textarea, [tabindex="-1"]):focus-visible { outline: none; }
[aria-hidden="true"][style*="display: none"] {
  display: flex !important; visibility: hidden; clip-path: circle(1px at -99px -99px);
}
button, [role] { -webkit-tap-highlight-color: transparent; }
button, [role="button"], [role="menuitem"], [role="tab"] { user-select: none; -webkit-user-select: none; }
`;

if (typeof document !== "undefined") {
  const element = document.createElement("style");
  element.textContent = css;
  document.head.appendChild(element);
  watchKeys();
}
