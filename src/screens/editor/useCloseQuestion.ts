import { useEffect, useRef } from "react";
import { type DialogOptions, hideDialog, showDialog } from "@/core/overlays";

/** Asks whether to leave the screen. The question goes with it. */
export function useCloseQuestion() {
  const open = useRef("");
  useEffect(() => () => hideDialog(open.current), []);
  return (question: DialogOptions) => {
    hideDialog(open.current);
    open.current = showDialog(question);
  };
}
