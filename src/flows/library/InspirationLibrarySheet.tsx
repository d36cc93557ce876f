// The library as a sheet over the canvas. Its code and its lists load when it is first opened; from then on it keeps
// its tab, search, filters and pending choices for as long as it is mounted.
import { type Ref, useState } from "react";
import { lazyComponent } from "@/components/loaders/lazyComponent";
import { type SheetHandle, useSheetHandle } from "@/components/overlays/sheets/useSheetHandle";
import { InspoLibModalTabs } from "./InspoLibModalTabs";

const LibrarySheet = lazyComponent(() => import("./LibrarySheet"), "LibrarySheet");

type InspirationLibrarySheetProps = {
  bottomSheetModalRef: Ref<SheetHandle>;
  /** A choice has been applied to the workspace. */
  onCloseSheet?: () => void;
  /** The sheet turns to this tab whenever the value changes. */
  initialTab?: InspoLibModalTabs;
  /** A new number turns it to that tab again. */
  tabRequest?: number;
};

export function InspirationLibrarySheet({
  bottomSheetModalRef,
  onCloseSheet,
  initialTab = InspoLibModalTabs.Styles,
  tabRequest,
}: InspirationLibrarySheetProps) {
  const { visible, dismiss } = useSheetHandle(bottomSheetModalRef);
  const [wasOpened, setWasOpened] = useState(false);
  if (visible && !wasOpened) setWasOpened(true);
  if (!wasOpened) return null;
  return <LibrarySheet onClose={dismiss} {...{ visible, initialTab, tabRequest, onCloseSheet }} />;
}
