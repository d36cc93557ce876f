/*
 * Offers undo and redo for the transform tool's history, and hides while results are being viewed.
 * The store holds both the steps and a cursor into them; the buttons only dispatch, and the moved
 * cursor comes back through the selectors. HighlightLayer draws the strokes of the step that is
 * current then.
 */
import { IconButton } from "@/components/buttons/IconButton";
import { Row } from "@/components/layout/Row";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import {
  selectIsViewingTransformResults,
  selectPanelTransformHistory,
  selectPanelTransformHistoryIndex,
} from "@/store/workspace/transformSelectors";
import { redoTransformDrawingHistory, undoTransformDrawingHistory } from "@/store/workspace/workspaceActions";
import { createStyles, view } from "@/theme/createStyles";

/** Steps through the highlights and the confirmed results. It floats at the bottom of the canvas. */
export function TransformHistoryRow() {
  const dispatch = useAppDispatch();
  const { length } = useAppSelector(selectPanelTransformHistory);
  // Index of the current step; below 0 it stands before the first one. With 3 steps, undo works at
  // 0 to 2 and redo at -1 to 1. With none, -1 >= -1 disables redo.
  const cursor = useAppSelector(selectPanelTransformHistoryIndex);
  // A hook inside the condition is fine here, as nothing returns before it and it runs on each
  // render.
  if (useAppSelector(selectIsViewingTransformResults)) return null;

  const onUndoTransformHistory = () => dispatch(undoTransformDrawingHistory());
  const onRedoTransformHistory = () => dispatch(redoTransformDrawingHistory());
  return (
    <Row gap={8} style={styles.row}>
      <IconButton
        icon="undo"
        label="Undo highlight"
        iconSize={29}
        disabled={cursor < 0 || !length}
        onPress={onUndoTransformHistory}
      />
      <IconButton
        icon="redo"
        label="Redo highlight"
        iconSize={29}
        disabled={cursor >= length - 1}
        onPress={onRedoTransformHistory}
      />
    </Row>
  );
}

const styles = createStyles(({ spacing, borderRadius }) => ({
  row: view({
    position: "absolute",
    bottom: spacing.sm,
    paddingHorizontal: spacing.sm,
    borderRadius: borderRadius.full,
    backgroundColor: "rgba(255, 255, 255, 0.85)",
  }),
}));
