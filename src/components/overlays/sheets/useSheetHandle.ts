import { type Ref, useImperativeHandle, useState } from "react";

/** For a sheet that its screen opens by a call. */
export type SheetHandle = { present: () => void; dismiss: () => void };

/** Whether the sheet is to be shown, for `Sheet`'s `visible`, and the call that closes it. */
export function useSheetHandle(handle: Ref<SheetHandle>) {
  const [visible, setVisible] = useState(false);
  const dismiss = () => setVisible(false);
  useImperativeHandle(
    handle,
    () => ({ present: () => setVisible(true), dismiss: () => setVisible(false) }),
    [],
  );
  return { visible, dismiss };
}
