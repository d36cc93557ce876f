// Editing a post or a comment in its place.
import { useState } from "react";
import { Button } from "@/components/buttons/Button";
import { Row } from "@/components/layout/Row";
import { hideDialog } from "@/core/overlays";
import { askToDiscard, useLeaveQuestion } from "@/core/useLeaveQuestion";
import { useOneAtATime } from "@/core/useOneAtATime";

/** One for all edits of a page. */
let question = "";

function askToLeave(leave: () => void) {
  hideDialog(question);
  return (question = askToDiscard("Discard your edits?", "They have not been saved yet.", leave));
}

/**
 * `draft` is there while editing. `reload` calls back once the texts are as they stand on the service, since all of them
 * are saved, not only what was typed. `onSave` resolves with whether that succeeded; if not, the draft comes back.
 */
export function useInlineEdit<Field extends string>(
  current: Record<Field, string>,
  reload: (onLoaded: () => void) => Promise<unknown>,
  onSave: (texts: Record<Field, string>) => Promise<boolean>,
) {
  const [typed, setTyped] = useState<Partial<Record<Field, string>>>();
  const { isRunning: isBusy, run } = useOneAtATime();
  const texts = { ...current, ...typed };
  const isEdited = Object.keys(current).some((field) => texts[field as Field] !== current[field as Field]);
  useLeaveQuestion(isEdited && !isBusy, askToLeave);

  return {
    draft: typed && !isBusy ? texts : undefined,
    isBusy,
    isBlank: Object.values<string>(texts).some((text) => !text.trim()),
    start: () => void run(async () => void (await reload(() => setTyped({})))),
    change: (field: Field, text: string) => setTyped({ ...typed, [field]: text } as typeof typed),
    cancel: () => setTyped(undefined),
    save: () => void run(async () => void ((await onSave(texts)) && setTyped(undefined))),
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
