/*
 * Moves focus among a menu's enabled items with the arrow, Home and End keys, and leaves other
 * keys to the browser.
 */
import type { KeyboardEvent } from "react";

const steps: Record<string, (index: number, count: number) => number> = {
  ArrowDown: (index, count) => (index + 1) % count,
  // Adding `count` keeps the remainder from going negative: from 0 of 4 it gives 3.
  ArrowUp: (index, count) => (index - 1 + count) % count,
  Home: () => 0,
  End: (_, count) => count - 1,
};

/** Keys that move through an open menu. */
export const menuKeys = {
  onKeyDown(event: KeyboardEvent<HTMLElement>) {
    const step = steps[event.key];
    if (!step) return;
    event.preventDefault();
    const items = [
      ...event.currentTarget.querySelectorAll<HTMLElement>('[role="menuitem"]:not([aria-disabled="true"])'),
    ];
    const current = items.indexOf(document.activeElement as HTMLElement);
    items[step(current, items.length)]?.focus();
  },
};
