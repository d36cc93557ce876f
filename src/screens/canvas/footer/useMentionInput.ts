// Joins a text field to a prompt that may hold mentions: the field shows names, the prompt keeps what they stand for.
import { useLayoutEffect, useRef, useState } from "react";
import type { TextInputHandle, TextInputProps } from "@/components/fields/TextInput";
import { type Mention, withoutMentions } from "@/core/utils/mentions";
import { mentionText, placeCursor } from "./mentionText";
import { type Edited, editPrompt, replaceKeyword, typedKeyword } from "./promptEditing";

export function useMentionInput(prompt: string, onChange: (prompt: string) => void) {
  const field = useRef<TextInputHandle>(null);
  const [cursor, setCursor] = useState(0);
  /** Where the cursor belongs once the field shows a text that it was not typed into. */
  const nextCursor = useRef<number>(undefined);

  useLayoutEffect(() => {
    if (nextCursor.current !== undefined && field.current) placeCursor(field.current, nextCursor.current);
    nextCursor.current = undefined;
  }, [prompt]);

  const apply = (edited: Edited, shown?: string) => {
    if (withoutMentions(edited.prompt) !== shown) nextCursor.current = edited.cursor;
    setCursor(edited.cursor);
    onChange(edited.prompt);
  };

  const inputProps: Partial<TextInputProps> = {
    ref: field,
    ...mentionText(prompt),
    onChangeText: (shown) => apply(editPrompt(prompt, shown), shown),
    onSelectionChange: ({ nativeEvent }) => setCursor(nativeEvent.selection.end),
  };

  return {
    field,
    inputProps,
    /** What is being typed after "@"; an empty text right after it. */
    keyword: typedKeyword(withoutMentions(prompt), cursor),
    /** Puts the mention in the keyword's place. */
    insert: (mention: Mention) => apply(replaceKeyword(prompt, cursor, mention)),
  };
}
