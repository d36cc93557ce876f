// Editing a post or a comment in its place.
import { useState } from "react";
import { Button } from "@/components/buttons/Button";
import { Row } from "@/components/layout/Row";
import { useUnsent } from "@/core/useUnsent";

/**
 * `draft` is there while editing. `onSave` resolves with whether it was saved; if not, the draft comes back, also to the
 * next page that edits what has this `name`.
 */
export function useInlineEdit<Texts extends Record<string, string>>(
  name: string,
  current: Texts,
  onSave: (texts: Texts) => Promise<boolean>,
) {
  const [draft, setDraft] = useState<Texts>();
  const keep = useUnsent<Texts>(name, (unsaved) => setDraft((newer) => newer ?? unsaved));
  return {
    draft,
    isBlank: Object.values(draft ?? {}).some((text) => !text.trim()),
    start: () => setDraft(current),
    change: (changes: Partial<Texts>) => setDraft((typed) => typed && { ...typed, ...changes }),
    cancel: () => setDraft(undefined),
    save: async () => {
      if (!draft) return;
      const bringBack = keep(draft);
      setDraft(undefined);
      if (!(await onSave(draft))) bringBack();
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
