import type { ViewProps } from "react-native";

const directions: Record<string, 1 | -1> = { ArrowRight: 1, ArrowUp: 1, ArrowLeft: -1, ArrowDown: -1 };

/** Steps with the arrow keys, for people without a pointer in a browser: phones have no such event. */
export function arrowKeys(step: (direction: 1 | -1) => void): ViewProps {
  const onKeyDown = (event: { key: string; preventDefault: () => void }) => {
    const direction = directions[event.key];
    if (!direction) return;
    // The page would scroll too.
    event.preventDefault();
    step(direction);
  };
  return { tabIndex: 0, onKeyDown } as ViewProps;
}
