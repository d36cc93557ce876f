// Editing a post or a comment in its place.
import { useState } from "react";
import { Button } from "@/components/buttons/Button";
import { Row } from "@/components/layout/Row";
import { useTextEdits } from "@/core/useTextEdits";

/**
 * `draft` is there while editing, also when the page opens anew on what was typed. `reload` brings the texts as they are
 * by then: all of them are saved, not only what was typed. `onSave` resolves with whether that succeeded; if not, the draft
 * comes back.
 */
export function useInlineEdit<Field extends string>(
  name: string,
  current: Record<Field, string>,
  reload: () => void,
  onSave: (texts: Record<Field, string>) => Promise<boolean>,
) {
  const { texts, isEdited, isSending, change, discard, save } = useTextEdits(`change of ${name}`, current);
  const [isOpen, setIsOpen] = useState(false);
  return {
    draft: (isOpen || isEdited) && !isSending ? texts : undefined,
    isBlank: Object.values<string>(texts).some((text) => !text.trim()),
    /** A page that opens on an earlier edit keeps the keyboard down. */
    autoFocus: isOpen,
    start() {
      setIsOpen(true);
      reload();
    },
    change(field: Field, typed: string) {
      setIsOpen(true);
      change(field, typed);
    },
    cancel() {
      setIsOpen(false);
      discard();
    },
    save() {
      setIsOpen(false);
      void save(onSave);
    },
  };
}

export function EditButtons({ edit }: { edit: { isBlank: boolean; save: () => void; cancel: () => void } }) {
  return (
    <Row gap={8}>
      <Button label="Save" size="sm" variant="dark" disabled={edit.isBlank} onPress={edit.save} />
      <Button label="Cancel" size="sm" variant="outline" onPress={edit.cancel} />
    </Row>
  );
}
