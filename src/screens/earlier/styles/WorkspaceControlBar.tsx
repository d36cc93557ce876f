// The style strip under the renders. Its first card opens the host's sheet on the style manager.
import { type RefObject, useEffect, useRef } from "react";
import {
  shouldShowAboutHelper,
  shouldShowPreserveHelper,
  shouldShowStyleSelectorHelper,
} from "@/core/device/flags";
import { runHaptic } from "@/core/device/haptics";
import { useAppSelector } from "@/store/hooks";
import { selectWorkspaceOutputImages } from "@/store/workspace/projectSelectors";
import { HorizontalStyleList } from "./HorizontalStyleList";

const STYLE_MANAGER = 0;

type WorkspaceControlBarProps = {
  bottomSheetModalRef: RefObject<{ present: () => void } | null>;
  setSelectedControl: (index: number) => void;
  /** Set once the bar has been shown. */
  renderedStylesRef: RefObject<boolean>;
};

export function WorkspaceControlBar({
  bottomSheetModalRef,
  setSelectedControl,
  renderedStylesRef,
}: WorkspaceControlBarProps) {
  useFirstResultsHaptic();
  useEffect(() => {
    renderedStylesRef.current = true;
    shouldShowStyleSelectorHelper().catch(() => undefined);
  }, [renderedStylesRef]);

  return (
    <HorizontalStyleList
      onNewStylePress={() => {
        runHaptic();
        setSelectedControl(STYLE_MANAGER);
        bottomSheetModalRef.current?.present();
      }}
    />
  );
}

/** Once on a device for a project's first result, and once for a further one. */
function useFirstResultsHaptic() {
  const count = useAppSelector(selectWorkspaceOutputImages).length;
  const lastCount = useRef(count);
  useEffect(() => {
    const before = lastCount.current;
    lastCount.current = count;
    if (count === before || (before > 0 && count < 2)) return;
    const isFirstTime = before === 0 ? shouldShowPreserveHelper() : shouldShowAboutHelper();
    isFirstTime.then((is) => is && setTimeout(() => runHaptic(), 1000)).catch(() => undefined);
  }, [count]);
}
