import type { ReactNode } from "react";
import { View } from "react-native";
import { Button } from "@/components/buttons/Button";
import { Row } from "@/components/layout/Row";
import { createStyles, view } from "@/theme/createStyles";
import { askToDelete } from "../boardNotices";
import type { Selection } from "./useSelection";

type SelectionControlsProps = {
  selection: Selection;
  question: { title: string; message: string };
  /** Left out for a user who may not delete. */
  onDelete?: (ids: string[]) => void;
  /** Stands on the left while nothing is being chosen. */
  children?: ReactNode;
};

export function SelectionControls({ selection, question, onDelete, children }: SelectionControlsProps) {
  const { ids, start, end } = selection;

  function deleteChosen(chosen: string[]) {
    end();
    onDelete?.(chosen);
  }

  return (
    <Row justify="space-between" style={styles.controls}>
      {ids ? (
        <>
          <Button label="Cancel" variant="neutral" size="sm" onPress={end} />
          <Button
            label="Delete"
            icon="trash"
            variant="dangerSoft"
            size="sm"
            disabled={!ids.length}
            onPress={() => askToDelete(question, () => deleteChosen(ids))}
          />
        </>
      ) : (
        <>
          <View>{children}</View>
          {onDelete && <Button label="Select" variant="neutral" size="sm" onPress={start} />}
        </>
      )}
    </Row>
  );
}

const styles = createStyles(({ spacing }) => ({
  controls: view({ minHeight: 36, paddingHorizontal: spacing.lg }),
}));
