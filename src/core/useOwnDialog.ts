import { useEffect, useRef } from "react";
import { hideDialog } from "./overlays";

/** Takes the id of a dialog that this screen has shown: it leaves with the screen, and makes way for the next one. */
export function useOwnDialog() {
  const open = useRef("");
  useEffect(() => () => hideDialog(open.current), []);
  return (id: string) => {
    hideDialog(open.current);
    open.current = id;
  };
}
