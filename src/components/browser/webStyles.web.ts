// What React Native has no style for: a focus ring for people who move with the keyboard, and controls that
// neither flash nor get selected under a finger.
import { colors } from "@/theme/colors";
import { watchKeys } from "./webKeys.web";

// A browser also rings what the app focuses by itself, such as an opened menu's first entry, after a touch.
const css = `
:focus-visible { outline: none; }
[data-keyboard] :focus-visible { outline: 2px solid ${colors.secondary}; outline-offset: 2px; }
[data-keyboard] [role="menuitem"]:focus-visible { outline-offset: -4px; border-radius: 16px; }
[data-keyboard] :is(input, textarea, [tabindex="-1"]):focus-visible { outline: none; }
button, [role] { -webkit-tap-highlight-color: transparent; }
button, [role="button"], [role="menuitem"], [role="tab"] { user-select: none; -webkit-user-select: none; }
`;

if (typeof document !== "undefined") {
  const element = document.createElement("style");
  element.textContent = css;
  document.head.appendChild(element);
  watchKeys();
}
