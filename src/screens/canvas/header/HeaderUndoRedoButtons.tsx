import { View } from "react-native";
import { IconButton } from "@/components/buttons/IconButton";
import { afterNextFrame } from "@/core/utils/afterNextFrame";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectWorkspaceOperationLoading } from "@/store/workspace/progressSelectors";
import { selectWorkspaceRedoStack, selectWorkspaceUndoStack } from "@/store/workspace/projectSelectors";
import { onWorkspaceRedo, onWorkspaceUndo } from "@/store/workspace/workspaceActions";
import { createStyles, view } from "@/theme/createStyles";

export function HeaderUndoRedoButtons() {
  const dispatch = useAppDispatch();
  const canUndo = useAppSelector((state) => selectWorkspaceUndoStack(state).length > 0);
  const canRedo = useAppSelector((state) => selectWorkspaceRedoStack(state).length > 0);
  const isRendering = useAppSelector(selectWorkspaceOperationLoading);
  return (
    <View role="group" aria-label="Undo and Redo actions" style={styles.pair}>
      <IconButton
        icon="undo"
        iconSize={20}
        label={canUndo ? "Undo" : "Undo, no actions to undo"}
        accessibilityHint="Double tap to undo last action"
        disabled={!canUndo || isRendering}
        onPress={() => afterNextFrame(() => dispatch(onWorkspaceUndo()))}
      />
      {/* Always there: coming and going, it would take its neighbour from under the finger. */}
      <IconButton
        icon="redo"
        iconSize={20}
        label={canRedo ? "Redo" : "Redo, no actions to redo"}
        accessibilityHint="Double tap to redo last undone action"
        disabled={!canRedo || isRendering}
        onPress={() => afterNextFrame(() => dispatch(onWorkspaceRedo()))}
      />
    </View>
  );
}

const styles = createStyles(() => ({ pair: view({ flexDirection: "row" }) }));
