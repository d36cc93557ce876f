// What an admin can do to a post, on the board and on the post's own screen.
import { useState } from "react";
import { Button } from "@/components/buttons/Button";
import { IconButton } from "@/components/buttons/IconButton";
import { Row } from "@/components/layout/Row";
import { colors } from "@/theme/colors";
import { createStyles, view } from "@/theme/createStyles";
import { showError } from "./alerts";
import { FilterModal } from "./FilterModal";
import { useRequestStatuses } from "./useRequestStatuses";

/**
 * `status` is the stored value, not the label shown for it. The caller owns it, so a choice
 * appears on the button only once a new value is passed down.
 */
export type ModerationProps = {
  status: string;
  onStatusChange: (status: string) => void;
  onDelete: () => void;
};

/**
 * Takes `onDelete` for the button and hands the rest on to `StatusSelect`. The button asks no
 * question itself; that is left to the caller's `onDelete`.
 */
export function Moderation({ onDelete, ...select }: ModerationProps) {
  return (
    <Row gap={8} justify="flex-end">
      <StatusSelect {...select} />
      <IconButton
        icon="trash"
        label="Delete post"
        size={36}
        color={colors.white}
        onPress={() => onDelete()}
        style={styles.remove}
      />
    </Row>
  );
}

function StatusSelect({ status, onStatusChange }: Omit<ModerationProps, "onDelete">) {
  const { statuses, getStatusByValue, loadStatuses } = useRequestStatuses();
  const [isOpen, setIsOpen] = useState(false);
  // Undefined while the statuses are not loaded, or for a value they lack; the button then reads
  // "Change Status".
  const label = getStatusByValue(status)?.label;

  // Without statuses the card would be empty, so this shows an error and loads them again. The
  // card does not open by itself when they arrive; that takes another press.
  const open = () => {
    if (statuses.length > 0) return setIsOpen(true);
    showError("Unable to load status options. Please try again later.");
    loadStatuses();
  };

  return (
    <>
      <Button
        label={label ?? "Change Status"}
        accessibilityLabel={label ? `Change Status: ${label}` : "Change Status"}
        variant="outline"
        size="sm"
        iconRight="chevron-down"
        onPress={() => requestAnimationFrame(open)}
      />
      <FilterModal
        isOpen={isOpen}
        onClose={() => setIsOpen(false)}
        title="Change Status"
        message="Select new status"
        options={statuses}
        selectedValue={status}
        onSelect={onStatusChange}
      />
    </>
  );
}

const styles = createStyles(({ borderRadius }) => ({
  remove: view({ borderRadius: borderRadius.lg, backgroundColor: "#dc2626" }),
}));
