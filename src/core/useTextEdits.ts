// Texts of the server while somebody edits them. Others may change them meanwhile, so only what was typed waits for its
// user, and goes onto the texts as they are by then.
import { useDraft } from "./useDraft";

type Edit = { over: string; typed: string };

const wordsOf = (text: string) => text.split(/(\s+)/);

/** The part of a text that another one replaces, and by which words. */
function changeOf(before: string[], after: string[]) {
  const shorter = Math.min(before.length, after.length);
  let start = 0;
  while (start < shorter && before[start] === after[start]) start++;
  let end = 0;
  while (end < shorter - start && before.at(-1 - end) === after.at(-1 - end)) end++;
  return { start, end: before.length - end, words: after.slice(start, after.length - end) };
}

/** What was typed over one text, put onto a newer one. Where both have changed the same words, the newer text counts. */
export function typedOnto(newer: string, { over, typed }: Edit) {
  const [before, now] = [wordsOf(over), wordsOf(newer)];
  const [own, other] = [changeOf(before, wordsOf(typed)), changeOf(before, now)];
  if (newer === typed || (own.start < other.end && other.start < own.end)) return newer;
  const moved = own.start < other.end ? 0 : now.length - before.length;
  return [...now.slice(0, own.start + moved), ...own.words, ...now.slice(own.end + moved)].join("");
}

/** `current` is what the server says, by field. `page` names the texts, as for `useDraft`. */
export function useTextEdits<Field extends string>(page: string, current: Record<Field, string>) {
  type Texts = Record<Field, string>;
  const { draft, setDraft, isSending, sendOnce } = useDraft<{ [field in Field]?: Edit }>(page, {});
  const fields = Object.keys(current) as Field[];
  const textOf = (field: Field) => (draft[field] ? typedOnto(current[field], draft[field]) : current[field]);
  const texts = Object.fromEntries(fields.map((field) => [field, textOf(field)])) as Texts;
  const discard = () => setDraft({});

  return {
    texts,
    isEdited: fields.some((field) => texts[field] !== current[field]),
    isSending,
    change: (field: Field, typed: string) =>
      setDraft((now) => ({
        ...now,
        [field]: typed === current[field] ? undefined : { over: current[field], typed },
      })),
    discard,
    /** `send` resolves with whether the texts have arrived. Until then what was typed stays. */
    save: (send: (texts: Texts) => Promise<boolean>) =>
      sendOnce(async () => {
        if (await send(texts)) discard();
      }),
  };
}
