import type { ViewProps } from "react-native";

/** Steps with the arrow keys, for people without a pointer in a browser: phones have no such event. */
export function arrowKeys(step: (direction: 1 | -1) => void): ViewProps {
  const onKeyDown = ({ key }: { key: string }) => {
    if (key === "ArrowRight" || key === "ArrowUp") step(1);
    if (key === "ArrowLeft" || key === "ArrowDown") step(-1);
  };
  return { tabIndex: 0, onKeyDown } as ViewProps;
}
