// The prompt field shows mentions by name only. These turn what happens to the shown text into the prompt behind it.
import {
  countMentions,
  type Mention,
  nameOfPiece,
  promptPieces,
  withoutMentions,
  writeMention,
} from "@/core/utils/mentions";

/** A prompt, and where the cursor stands in what is shown of it. */
export type Edited = { prompt: string; cursor: number };

/**
 * Puts `inserted` in the place of a part of the shown text. A mention that loses a part of its name goes whole; one
 * that is written into becomes plain text.
 */
function replaceShown(prompt: string, start: number, end: number, inserted: string): Edited {
  let before = "";
  let after = "";
  let offset = 0;
  for (const piece of promptPieces(prompt)) {
    const name = nameOfPiece(piece);
    const from = offset;
    offset += name.length;
    const whole = typeof piece === "string" ? piece : writeMention(piece);
    if (offset <= start) before += whole;
    else if (from >= end) after += whole;
    else if (typeof piece === "string" || inserted) {
      before += name.slice(0, Math.max(0, start - from));
      after += name.slice(end - from);
    }
  }
  return {
    prompt: before + inserted + after,
    cursor: withoutMentions(before).length + withoutMentions(inserted).length,
  };
}

/** How many signs two texts share at their beginning. */
function sharedStart(one: string, other: string) {
  let length = 0;
  while (length < one.length && length < other.length && one[length] === other[length]) length += 1;
  return length;
}

function sharedEnd(one: string, other: string) {
  let length = 0;
  while (length < one.length && length < other.length && one.at(-1 - length) === other.at(-1 - length))
    length += 1;
  return length;
}

/** The prompt after the user has changed the shown text into `shown`. */
export function editPrompt(prompt: string, shown: string): Edited {
  const old = withoutMentions(prompt);
  const shorter = Math.min(old.length, shown.length);
  const tail = sharedEnd(old, shown);
  const editAt = (start: number) => {
    const kept = Math.min(tail, shorter - start);
    return replaceShown(prompt, start, old.length - kept, shown.slice(start, shown.length - kept));
  };
  // A letter beside its like may have come or gone at either end of the row: whichever leaves a mention whole is meant.
  const lastPlace = sharedStart(old, shown);
  const firstPlace = shorter - tail;
  const edited = editAt(lastPlace);
  if (firstPlace >= lastPlace) return edited;
  const other = editAt(firstPlace);
  return countMentions(other.prompt) > countMentions(edited.prompt) ? other : edited;
}

/** What is being typed after an "@" that begins a word, up to the cursor; a name may hold spaces. */
export const typedKeyword = (shown: string, cursor: number): string | undefined =>
  /(?:^|\s)@((?:[^\s@][^@\n]*)?)$/.exec(shown.slice(0, cursor))?.[1];

/** Puts a mention and a space in the place of the "@" and the keyword that end at the cursor. */
export function replaceKeyword(prompt: string, cursor: number, mention: Mention): Edited {
  const shown = withoutMentions(prompt);
  const keyword = typedKeyword(shown, cursor) ?? "";
  const end = shown[cursor] === " " ? cursor + 1 : cursor;
  return replaceShown(prompt, cursor - keyword.length - 1, end, `${writeMention(mention)} `);
}
