// What React Native has no style for: a focus ring and the space bar for people who use the keyboard, and controls that
// neither flash nor get selected under a finger.
import { colors } from "@/theme/colors";

// A browser also rings what the app focuses by itself, such as an opened menu's first entry, after a touch.
const css = `
:focus-visible { outline: none; }
[data-keyboard] :focus-visible { outline: 2px solid ${colors.primary}; outline-offset: 2px; }
[data-keyboard] [role="menuitem"]:focus-visible { outline-offset: -4px; border-radius: 16px; }
[data-keyboard] :is(input, textarea, [tabindex="-1"]):focus-visible { outline: none; }
button, [role] { -webkit-tap-highlight-color: transparent; }
button, [role="button"], [role="menuitem"], [role="tab"] { user-select: none; -webkit-user-select: none; }
`;

const spaceControls = ["switch", "checkbox", "radio", "tab", "menuitem"]
  .map((role) => `div[role="${role}"]`)
  .join();

/** Whether the latest thing that the user did was to press a key. */
export const isKeyboardInUse = () => document.documentElement.hasAttribute("data-keyboard");

if (typeof document !== "undefined") {
  const element = document.createElement("style");
  element.textContent = css;
  document.head.appendChild(element);

  const root = document.documentElement;
  document.addEventListener("keydown", () => root.setAttribute("data-keyboard", ""), true);
  // The space bar works real buttons only; the other controls expect it too.
  document.addEventListener("keydown", (event) => {
    const control = event.target;
    if (event.key !== " " || !(control instanceof HTMLElement) || !control.matches(spaceControls)) return;
    event.preventDefault();
    if (!event.repeat) control.click();
  });
  document.addEventListener("pointerdown", () => root.removeAttribute("data-keyboard"), true);
}
