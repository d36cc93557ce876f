/*
 * Gives an open menu keyboard control in browsers: the first enabled row gets the focus on mount,
 * and arrows, Home and End move it from there.
 */
import type { KeyboardEvent } from "react";

const steps: Record<string, (index: number, count: number) => number> = {
  // Wraps around: from the last of four rows, (3 + 1) % 4 is 0.
  ArrowDown: (index, count) => (index + 1) % count,
  ArrowUp: (index, count) => (index - 1 + count) % count,
  Home: () => 0,
  End: (_, count) => count - 1,
};

const itemsOf = (menu: HTMLElement) => [
  ...menu.querySelectorAll<HTMLElement>('[role="menuitem"]:not([aria-disabled="true"])'),
];

/** Puts the focus into an open menu and lets keys move through it. */
export const menuKeys = {
  ref(menu: HTMLElement | null) {
    if (menu) itemsOf(menu)[0]?.focus({ preventScroll: true });
  },
  onKeyDown(event: KeyboardEvent<HTMLElement>) {
    const step = steps[event.key];
    // Other keys, such as Tab and Enter, keep what the browser does with them.
    if (!step) return;
    event.preventDefault();
    const items = itemsOf(event.currentTarget);
    items[step(items.indexOf(document.activeElement as HTMLElement), items.length)]?.focus();
  },
};
