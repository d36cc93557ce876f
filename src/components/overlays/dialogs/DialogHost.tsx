// Mounted once at the root: draws the open dialogs, each in a window of its own, the latest on top.
import { type Dialog, type DialogButton, dismissDialog, hideDialog, openDialogs } from "@/core/overlays";
import { useWatched } from "@/core/watched";
import { DialogCard } from "./DialogCard";
import { OverlayWindow } from "@/components/overlays/OverlayWindow";
import { useLingering } from "@/components/overlays/useLingering";

export function DialogHost() {
  const dialogs = useWatched(openDialogs);
  return useLingering(dialogs).map(({ item, open }) => (
    <DialogWindow key={item.id} dialog={item} open={open} />
  ));
}

function DialogWindow({ dialog, open }: { dialog: Dialog; open: boolean }) {
  const dismiss = () => open && dismissDialog(dialog);
  const choose = (button: DialogButton, typed?: string) => {
    // A second press while the dialog leaves would run the action twice.
    if (!open) return;
    hideDialog(dialog.id);
    button.onPress?.(typed);
  };
  return (
    <OverlayWindow visible={open} onRequestClose={dismiss} onPressOutside={dismiss}>
      <DialogCard dialog={dialog} onChoose={choose} />
    </OverlayWindow>
  );
}
