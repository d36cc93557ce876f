// What the buttons of the paint bar do. A change of action costs the paint so far, so each asks first.
import { runHaptic } from "@/core/device/haptics";
import { showDialog } from "@/core/overlays";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { abortPanelRequests } from "@/store/workspace/createPanelThunk";
import {
  selectPaintLoading,
  selectPaintSelectedAction,
  selectPanelSelectedPaintColor,
  selectWallPaintLoading,
} from "@/store/workspace/paintSelectors";
import { selectPanelSelectedToolId } from "@/store/workspace/panelSelectors";
import {
  resetPanelPaintHistory,
  setPaintEraseEnabled,
  setPaintSelectedAction,
  undoPanelPaintHistory,
} from "@/store/workspace/workspaceActions";
import { showPaintHint, TAP_A_WALL } from "../hintToasts";

/**
 * Only the second button carries an `onPress`, so a cancelled question changes neither the paint
 * nor the action.
 */
const confirm = (title: string, message: string, text: string, onPress: () => void) =>
  void showDialog({
    title,
    message,
    buttons: [
      { text: "Cancel", style: "cancel" },
      { text, onPress },
    ],
  });

const askForColor = (message: string) => void showDialog({ title: "Select a color first", message });

export function usePaintActions() {
  const dispatch = useAppDispatch();
  const toolId = useAppSelector(selectPanelSelectedToolId);
  const action = useAppSelector(selectPaintSelectedAction);
  const color = useAppSelector(selectPanelSelectedPaintColor);
  // Two kinds of request count as painting, the tool's own and the one for walls. `undo` names
  // both thunks when it aborts, so a third kind would have to be added in both places.
  const isPainting = useAppSelector((state) => selectPaintLoading(state) || !!selectWallPaintLoading(state));

  // The shared end of a confirmed switch or reset. Erasing has to go off along with the history,
  // because PanelImageContainer lays its RemovalLayer over the picture while that flag is set,
  // whichever action comes next.
  function startAfresh(next: typeof action) {
    dispatch(resetPanelPaintHistory());
    dispatch(setPaintEraseEnabled(false));
    dispatch(setPaintSelectedAction(next));
  }

  function undo() {
    runHaptic();
    // The paint that is on its way is the newest.
    if (isPainting) abortPanelRequests("paintThunk", "paintWallsThunk");
    else dispatch(undoPanelPaintHistory());
  }

  function chooseBrush() {
    // A second tap on the active brush ends here, before the haptic, so it neither vibrates nor
    // asks to wipe paint.
    if (action === "paint") return;
    runHaptic();
    if (!color) return askForColor("Please select a color before using the brush");
    confirm(
      "Paint Brush",
      "This will reset your existing smart fill paint, are you sure?",
      "Continue",
      () => {
        showPaintHint("p-brush", "Paint Brush", "Please long press to activate the brush");
        startAfresh("paint");
      },
    );
  }

  function chooseFill() {
    runHaptic();
    if (!color) return askForColor("Please select a color before using smart fill");
    // The color is checked first, so with none selected a tap asks for one even when smart fill is
    // already active.
    if (action === "fillPaint") return;
    const hint =
      toolId === "paintExterior"
        ? "Please tap on area to paint, and it will the automatically paint the areas."
        : TAP_A_WALL;
    confirm("Smart Fill", "This will reset your existing paint, are you sure?", "Continue", () => {
      showPaintHint("s-fill", "Smart Fill", hint);
      startAfresh("fillPaint");
    });
  }

  function reset() {
    runHaptic();
    // A reset also ends in smart fill, so whoever resets while brushing has to choose the brush
    // again.
    confirm("Reset", "Are you sure you want to reset all the paint?", "Reset", () =>
      startAfresh("fillPaint"),
    );
  }

  return { undo, chooseBrush, chooseFill, reset };
}
