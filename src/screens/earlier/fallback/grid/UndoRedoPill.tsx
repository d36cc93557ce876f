/*
 * Floats a pill with undo and redo buttons over the result area. The lengths of the two stacks in
 * the store decide whether it shows and how each button looks, and a press only dispatches the
 * matching action. It keeps no state of its own, so the buttons follow the stacks after each step.
 */
import { View } from "react-native";
import { IconButton } from "@/components/buttons/IconButton";
import { Row } from "@/components/layout/Row";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectWorkspaceRedoStack, selectWorkspaceUndoStack } from "@/store/workspace/projectSelectors";
import { onWorkspaceRedo, onWorkspaceUndo } from "@/store/workspace/workspaceActions";
import { OPACITIES } from "@/theme/constants";
import { createStyles, view } from "@/theme/createStyles";

/**
 * Gives both buttons the same size and sets only their opacity by whether a step is left.
 */
const step = (isPossible: boolean) => ({
  iconSize: 20,
  hitSlop: 0,
  style: { opacity: isPossible ? OPACITIES.enabled : OPACITIES.disabled },
});

/** Steps through the renders that the user has looked at. */
export function UndoRedoPill() {
  const dispatch = useAppDispatch();
  const canUndo = useAppSelector(selectWorkspaceUndoStack).length > 0;
  const canRedo = useAppSelector(selectWorkspaceRedoStack).length > 0;
  // With one stack filled both buttons stay, so the pill keeps its width while the user steps back
  // and forth.
  if (!canUndo && !canRedo) return null;
  return (
    <Row style={styles.pill}>
      <IconButton icon="undo" label="Undo" {...step(canUndo)} onPress={() => dispatch(onWorkspaceUndo())} />
      <View style={styles.divider} />
      <IconButton icon="redo" label="Redo" {...step(canRedo)} onPress={() => dispatch(onWorkspaceRedo())} />
    </Row>
  );
}

const styles = createStyles(({ spacing, borderRadius, colors, shadows }) => ({
  pill: view({
    position: "absolute",
    left: spacing.base,
    bottom: spacing.sm,
    paddingHorizontal: spacing.xs,
    borderRadius: borderRadius.full,
    backgroundColor: "white",
    ...shadows.base,
  }),
  divider: view({ width: 0.5, height: 20, backgroundColor: colors.gray[300] }),
}));
