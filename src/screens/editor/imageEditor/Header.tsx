/*
 * Draws the editor's top row from the store: two step buttons on the left and the current tool's
 * name in the middle, or "EDITOR" while no tool is chosen. Both buttons come from one table that
 * pairs a stack with the action taking a step from it.
 */
import { View } from "react-native";
import { IconButton } from "@/components/buttons/IconButton";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import { Tools } from "@/flows/tools/tools";
import { selectEditorToolId, selectRedoStack, selectUndoStack } from "@/store/editor/editorSelectors";
import { onRedoEditor, onUndoEditor } from "@/store/editor/editorSlice";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { createStyles, text, view } from "@/theme/createStyles";
import { colors } from "./colors";

/**
 * `as const` keeps the icon names as literal types, and `StepButton` derives its props from these
 * entries, so a new field here reaches it without a second declaration.
 */
const steps = [
  { icon: "undo", label: "Undo", selectStack: selectUndoStack, take: onUndoEditor },
  { icon: "redo", label: "Redo", selectStack: selectRedoStack, take: onRedoEditor },
] as const;

/** Undo, redo and the name of the tool. */
export function Header() {
  const toolId = useAppSelector(selectEditorToolId);
  const name = Tools.find(({ id }) => id === toolId)?.name;
  return (
    <Row style={styles.header}>
      <Row gap={12} style={styles.side}>
        {steps.map((step) => (
          <StepButton key={step.label} {...step} />
        ))}
      </Row>
      <Text role="heading" aria-level={1} style={styles.title}>
        {name?.toUpperCase() ?? "EDITOR"}
      </Text>
      <View style={styles.side} />
    </Row>
  );
}

function StepButton({ icon, label, selectStack, take }: (typeof steps)[number]) {
  const dispatch = useAppDispatch();
  // The selector returns the colour and not the stack, so a button renders again when its stack
  // becomes empty or stops being so, but not when it grows from 2 steps to 3.
  const color = useAppSelector((state) => (selectStack(state).length ? colors.active : colors.inActive));
  return (
    <IconButton
      {...{ icon, label, color }}
      size={32}
      iconSize={18}
      onPress={() => dispatch(take())}
      style={{ borderWidth: 2, borderColor: color }}
    />
  );
}

const styles = createStyles((theme) => ({
  header: view({ paddingHorizontal: theme.spacing.lg, paddingVertical: theme.spacing.sm }),
  side: view({ flex: 1 }),
  title: text({
    ...theme.textVariants.sm,
    fontFamily: theme.fontFamily.semibold,
    letterSpacing: 0.5,
    color: theme.colors.gray[500],
  }),
}));
