import { openDialogs, showDialog, type DialogOptions } from "./overlays";

/** A dialog that is asked for again and again, but never lies on top of itself. */
export function createSingleDialog() {
  let id: string | undefined;
  const isOpen = () => openDialogs.get().some((dialog) => dialog.id === id);
  return {
    isOpen,
    show(options: DialogOptions) {
      if (!isOpen()) id = showDialog(options);
    },
  };
}
