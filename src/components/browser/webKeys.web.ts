// What people who use a keyboard expect of the app's controls, and a browser does only for its own.
import { openToasts } from "@/core/overlays";

/** Whether the latest thing that the user did was to press a key. */
export const isKeyboardInUse = () => document.documentElement.hasAttribute("data-keyboard");

const spaceControls = ["switch", "checkbox", "radio", "tab", "menuitem"]
  .map((role) => `div[role="${role}"]`)
  .join();

function pressWithSpace(event: KeyboardEvent, control: HTMLElement) {
  if (!control.matches(spaceControls)) return;
  event.preventDefault();
  if (!event.repeat) control.click();
}

/** Sheets and the viewer are no windows of their own: the focus would leave the page, though not for an open toast. */
function keepTabInDialog(event: KeyboardEvent, control: HTMLElement) {
  const dialog = control.closest('[role="dialog"]');
  if (!dialog || openToasts.get().length > 0) return;
  const stops = [...dialog.querySelectorAll<HTMLElement>("*")].filter(
    (element) => element.tabIndex >= 0 && !element.matches(":disabled") && element.offsetParent !== null,
  );
  const [first, last] = [stops[0], stops.at(-1)];
  const isLeaving = event.shiftKey ? control === first || control === dialog : control === last;
  if (!isLeaving) return;
  event.preventDefault();
  (event.shiftKey ? last : first)?.focus();
}

export function watchKeys() {
  const root = document.documentElement;
  const onKeyDown = (event: KeyboardEvent) => {
    root.setAttribute("data-keyboard", "");
    if (!(event.target instanceof HTMLElement)) return;
    if (event.key === " ") pressWithSpace(event, event.target);
    if (event.key === "Tab") keepTabInDialog(event, event.target);
  };
  document.addEventListener("keydown", onKeyDown, true);
  document.addEventListener("pointerdown", () => root.removeAttribute("data-keyboard"), true);
}
