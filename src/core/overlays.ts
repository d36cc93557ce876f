// Dialogs, toasts and action sheets, opened from anywhere: screens, thunks, listeners. The hosts in
// `components/overlays` draw whatever these lists hold. A dialog stays until a button, a dismissal or `hideDialog` closes it.
import { createWatchedList } from "./watched";

export type DialogButton = {
  text: string;
  style?: "default" | "cancel" | "destructive";
  /** Called after the dialog has closed; with the typed text when the dialog has a field. */
  onPress?: (text?: string) => void;
};

export type DialogInput = { placeholder?: string; defaultValue?: string };

export type DialogOptions = {
  title: string;
  message?: string;
  /** One "OK" button when left out. */
  buttons?: DialogButton[];
  input?: DialogInput;
  /** Whether back, or a press beside the dialog, closes it. True by default. */
  cancelable?: boolean;
  onDismiss?: () => void;
};

export type Dialog = DialogOptions & { id: string; buttons: DialogButton[] };

export type ToastOptions = {
  /** A toast shown again under the same id takes the earlier one's place. */
  id?: string;
  title: string;
  message?: string;
  preset?: "done" | "error" | "info" | "none";
  /** Dark when left out. A light one that leads nowhere is a hint: a finger reaches what lies beneath it. */
  tone?: "dark" | "light";
  /** Laid over the tone's. */
  colors?: { background?: string; title?: string; message?: string };
  /** Near the lower edge when left out; a hint about what the screen shows stands at the top. */
  placement?: "top" | "bottom";
  /** Milliseconds on screen. */
  duration?: number;
  /** A press closes the toast, and then runs this. */
  onPress?: () => void;
};

export type Toast = ToastOptions & { id: string };

/** A list of choices that rises from the bottom. A press beside it chooses the option of style "cancel". */
export type ActionSheetOptions = { title?: string; message?: string; options: DialogButton[] };

export type ActionSheet = ActionSheetOptions & { id: string };

export const openDialogs = createWatchedList<Dialog>();
export const openToasts = createWatchedList<Toast>();
export const openActionSheets = createWatchedList<ActionSheet>();

let lastId = 0;
const nextId = () => `overlay-${++lastId}`;

export function showDialog(options: DialogOptions): string {
  const id = nextId();
  openDialogs.put({ ...options, id, buttons: options.buttons?.length ? options.buttons : [{ text: "OK" }] });
  return id;
}

export const hideDialog = openDialogs.remove;

/** As a press beside it does. */
export function dismissDialog({ id, cancelable, onDismiss }: Dialog) {
  if (cancelable === false) return;
  hideDialog(id);
  onDismiss?.();
}

export function showToast(options: ToastOptions): string {
  const id = options.id ?? nextId();
  openToasts.put({ ...options, id });
  return id;
}

export const hideToast = openToasts.remove;

/** Says that what the user asked for did not happen. */
export const showFailure = (title: string) =>
  void showToast({ id: title, title, message: "Please try again.", preset: "error" });

export const isToastOpen = (id: string) => openToasts.get().some((toast) => toast.id === id);

/** Closes every hint. A toast that tells how something ended, "done" or "error", keeps its time. */
export function hideAllToasts() {
  for (const { id, preset } of openToasts.get()) if (preset !== "done" && preset !== "error") hideToast(id);
}

export function showActionSheet(options: ActionSheetOptions): string {
  const id = nextId();
  openActionSheets.put({ ...options, id });
  return id;
}

export const hideActionSheet = openActionSheets.remove;

/** As a press beside it does. */
export function dismissActionSheet({ id, options }: ActionSheet) {
  hideActionSheet(id);
  options.find(({ style }) => style === "cancel")?.onPress?.();
}

/**
 * Before a link or a notification opens a screen: they were about another one, and would lie over it. Words that are being
 * written stay.
 */
export function dismissQuestions() {
  for (const dialog of openDialogs.get()) if (!dialog.input) dismissDialog(dialog);
  openActionSheets.get().forEach(dismissActionSheet);
}
