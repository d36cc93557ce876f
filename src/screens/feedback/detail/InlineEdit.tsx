// Editing a post or a comment in its place.
import { useState } from "react";
import { Button } from "@/components/buttons/Button";
import { Row } from "@/components/layout/Row";
import { useDraft } from "@/core/useDraft";

/**
 * `draft` is there while editing, also when the page opens anew. `onSave` resolves with whether it was saved; if not, the
 * draft comes back.
 */
export function useInlineEdit<Texts extends Record<string, string>>(
  name: string,
  current: Texts,
  onSave: (texts: Texts) => Promise<boolean>,
) {
  const { draft, setDraft } = useDraft<Texts | undefined>(`edit of ${name}`, undefined);
  const [isStartedHere, setIsStartedHere] = useState(false);
  return {
    draft,
    isBlank: Object.values(draft ?? {}).some((text) => !text.trim()),
    /** A page that opens on an earlier edit keeps the keyboard down. */
    autoFocus: isStartedHere,
    start() {
      setIsStartedHere(true);
      setDraft(current);
    },
    change: (changes: Partial<Texts>) => setDraft((typed) => typed && { ...typed, ...changes }),
    cancel: () => setDraft(undefined),
    save: async () => {
      if (!draft) return;
      setDraft(undefined);
      if (!(await onSave(draft))) setDraft((newer) => newer ?? draft);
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
