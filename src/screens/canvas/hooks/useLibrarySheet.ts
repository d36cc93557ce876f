/*
 * Holds the sheet's handle and the tab it starts on, and splits them into actions for the openers
 * and props for the sheet.
 */
import { useRef, useState } from "react";
import type { SheetHandle } from "@/components/overlays/sheets/useSheetHandle";

/** Opens the library's sheet on one of its tabs. */
export function useLibrarySheet() {
  const bottomSheetModalRef = useRef<SheetHandle>(null);
  const [initialTab, setInitialTab] = useState<"styles" | "materials">("styles");
  const [timesAskedForMaterials, setTimesAsked] = useState(0);
  const openOn = (tab: typeof initialTab) => () => {
    setInitialTab(tab);
    // The count tells repeated requests apart: a second one moves it from 1 to 2, though the tab
    // is "materials" both times.
    if (tab === "materials") setTimesAsked((times) => times + 1);
    bottomSheetModalRef.current?.present();
  };
  const close = () => bottomSheetModalRef.current?.dismiss();
  return {
    librarySheetActions: { open: openOn("styles"), openMaterials: openOn("materials"), close },
    sheet: { bottomSheetModalRef, initialTab, tabRequest: timesAskedForMaterials, onCloseSheet: close },
  };
}
