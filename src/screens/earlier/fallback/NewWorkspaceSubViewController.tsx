/*
 * Chooses what stands under the picture from two values in the store: whether a render runs and
 * which sub-view is set. The preserve panel reports back here, and both of its ways out lead to
 * the styles. Confirming leaves the selection as it is, while cancelling also resets what was
 * chosen.
 */
import { type RefObject, useRef } from "react";
import type { SheetHandle } from "@/components/overlays/sheets/useSheetHandle";
import { animateNextLayout } from "@/core/device/animateNextLayout";
import { WorkspaceControlBar } from "@/screens/earlier/styles/WorkspaceControlBar";
import { setRenovationLevelId } from "@/store/bubble/bubbleActions";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectWorkspaceOperationLoading } from "@/store/workspace/progressSelectors";
import { selectWorkspaceSubView } from "@/store/workspace/screenSelectors";
import { clearMaskLabelIds, setWorkspaceSubView } from "@/store/workspace/workspaceActions";
import { NewPreserveSubView } from "./NewPreserveSubView";

type SubViewControllerProps = {
  bottomSheetModalRef: RefObject<SheetHandle | null>;
  setSelectedControl: (control: number) => void;
};

/** Between the picture and the footer: the styles or what to preserve, and nothing while a render runs. */
export function NewWorkspaceSubViewController(props: SubViewControllerProps) {
  const dispatch = useAppDispatch();
  const isRendering = useAppSelector(selectWorkspaceOperationLoading);
  const subView = useAppSelector(selectWorkspaceSubView);
  // Kept here because the control bar unmounts during a render and while the preserve panel is
  // open: the ref outlasts it and is handed to the next one.
  const renderedStylesRef = useRef(false);

  const showStyles = () => {
    animateNextLayout();
    dispatch(setWorkspaceSubView("styles"));
  };
  // Puts the renovation level back to medium and drops every mask, so nothing marked in the panel
  // carries over into the next render.
  const cancel = () => {
    showStyles();
    dispatch(setRenovationLevelId("medium"));
    dispatch(clearMaskLabelIds({ clearAllMasks: true }));
  };

  // Must stay below the hooks, which have to run in the same order on each render.
  if (isRendering) return null;
  if (subView === "preserve")
    return <NewPreserveSubView onCancelPreserveSubView={cancel} onConfirmPreserveSubView={showStyles} />;
  // Any sub-view other than preserve falls through to the styles.
  return <WorkspaceControlBar {...props} renderedStylesRef={renderedStylesRef} />;
}
