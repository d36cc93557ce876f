import { useState } from "react";
import { useDraft } from "@/core/useDraft";
import { selectInitalEditorImage } from "@/store/editor/editorSelectors";
import { useAppSelector } from "@/store/hooks";
import { selectPanelBeforeImageId } from "@/store/workspace/panelSelectors";

/**
 * What is typed for a tool waits there for the same picture, or for the next new photo. Once it was `followed`, it stays
 * in the field for another try, but only until the tool closes.
 */
export function useInstruction(tool: string | undefined) {
  const picture = useAppSelector(
    (state) => selectInitalEditorImage(state)?.uri ?? selectPanelBeforeImageId(state) ?? "a new photo",
  );
  const { draft, setDraft } = useDraft(`${tool} on ${picture}`, "");
  const [done, setDone] = useState("");
  return {
    instruction: draft || done,
    setInstruction(typed: string) {
      setDone("");
      setDraft(typed);
    },
    followed(instruction: string) {
      setDone(instruction);
      setDraft((now) => (now === instruction ? "" : now));
    },
  };
}
