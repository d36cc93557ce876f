/*
 * Steps back and forward through the results by dispatching to the store, which holds both stacks.
 * The buttons look only at whether a stack has entries, and a running render disables them both. A
 * press dispatches through `afterNextFrame` rather than within the press handler itself.
 */
import { View } from "react-native";
import { IconButton } from "@/components/buttons/IconButton";
import { afterNextFrame } from "@/core/utils/afterNextFrame";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectWorkspaceOperationLoading } from "@/store/workspace/progressSelectors";
import { selectWorkspaceRedoStack, selectWorkspaceUndoStack } from "@/store/workspace/projectSelectors";
import { redoResult, undoResult } from "@/store/workspace/resultSteps";
import { createStyles, view } from "@/theme/createStyles";

export function HeaderUndoRedoButtons() {
  const dispatch = useAppDispatch();
  // Selects a boolean rather than the stack, so going from two entries to three does not render
  // the buttons again; only becoming empty or filled does.
  const canUndo = useAppSelector((state) => selectWorkspaceUndoStack(state).length > 0);
  const canRedo = useAppSelector((state) => selectWorkspaceRedoStack(state).length > 0);
  // Read here because the header passes nothing in. It blocks the steps while a render runs, even
  // when there are entries to go to.
  const isRendering = useAppSelector(selectWorkspaceOperationLoading);
  return (
    <View role="group" aria-label="Undo and Redo actions" style={styles.pair}>
      <IconButton
        icon="undo"
        iconSize={20}
        label={canUndo ? "Undo" : "Undo, no actions to undo"}
        accessibilityHint="Double tap to undo last action"
        disabled={!canUndo || isRendering}
        onPress={() => afterNextFrame(() => dispatch(undoResult()))}
      />
      {/* Its place stays free: the neighbours would move under the finger. */}
      <View style={styles.redo}>
        {canRedo && (
          <IconButton
            icon="redo"
            iconSize={20}
            label="Redo"
            accessibilityHint="Double tap to redo last undone action"
            disabled={isRendering}
            onPress={() => afterNextFrame(() => dispatch(redoResult()))}
          />
        )}
      </View>
    </View>
  );
}

/**
 * The fixed width holds the redo button's place while it is not mounted. Undo needs no such
 * holder: it stays mounted, and is disabled with a label that says why.
 */
const styles = createStyles(() => ({ pair: view({ flexDirection: "row" }), redo: view({ width: 40 }) }));
