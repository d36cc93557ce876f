/*
 * Builds a yes-or-no question on `ModalCard`. Cancel, the close button, back and a press outside
 * all end in `onClose`.
 */
import { Button, type ButtonProps } from "@/components/buttons/Button";
import { ModalCard } from "./ModalCard";
import { Row } from "@/components/layout/Row";

type ConfirmationDialogProps = {
  isOpen: boolean;
  onClose: () => void;
  /**
   * Runs on its own, without `onClose`: the caller has to set `isOpen` to false once the action is
   * under way or done.
   */
  onConfirm: () => void;
  title: string;
  description?: string;
  confirmButtonText: string;
  /**
   * Limits the confirming button to three of the variants that `Button` knows.
   */
  colorScheme?: Extract<ButtonProps["variant"], "primary" | "danger" | "lightBlue">;
};

/** A question with "Cancel" and one action, for a screen that keeps the open state itself. */
export function ConfirmationDialog({
  isOpen,
  onClose,
  onConfirm,
  title,
  description,
  confirmButtonText,
  colorScheme = "primary",
}: ConfirmationDialogProps) {
  const footer = (
    <Row gap={8} justify="flex-end">
      <Button size="sm" variant="neutral" label="Cancel" onPress={onClose} />
      <Button size="sm" variant={colorScheme} label={confirmButtonText} onPress={onConfirm} />
    </Row>
  );
  return <ModalCard visible={isOpen} onClose={onClose} title={title} message={description} footer={footer} />;
}
