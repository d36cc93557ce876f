// A prompt may name one library material, written as "@[name](id)". Whoever shows a prompt shows it without the
// brackets: `withoutMentions`.

export type Mention = { id: string; name: string };

const mentionForm = /@\[((?:\\.|[^\\\]])*)\]\(((?:\\.|[^\\)])*)\)/gs;

const escaped = (text: string) => text.replace(/[\\\])]/g, "\\$&");
const unescaped = (text: string) => text.replace(/\\(.)/gs, "$1");

export const writeMention = ({ id, name }: Mention) => `@[${escaped(name)}](${escaped(id)})`;

/** The prompt as texts and mentions, in order. */
export function promptPieces(prompt: string): (string | Mention)[] {
  const pieces: (string | Mention)[] = [];
  let end = 0;
  for (const match of prompt.matchAll(mentionForm)) {
    if (match.index > end) pieces.push(prompt.slice(end, match.index));
    pieces.push({ name: unescaped(match[1] ?? ""), id: unescaped(match[2] ?? "") });
    end = match.index + match[0].length;
  }
  if (end < prompt.length) pieces.push(prompt.slice(end));
  return pieces;
}

const isMention = (piece: string | Mention): piece is Mention => typeof piece !== "string";

export const nameOfPiece = (piece: string | Mention) => (isMention(piece) ? piece.name : piece);

/** The prompt as people read it. */
export const withoutMentions = (prompt: string) => promptPieces(prompt).map(nameOfPiece).join("");

export const readsAlike = (one: string, other: string) =>
  withoutMentions(one).trim() === withoutMentions(other).trim();

export const countMentions = (prompt = "") => promptPieces(prompt).filter(isMention).length;

export const getFirstMaterialMention = (prompt = "") => promptPieces(prompt).find(isMention);

/** The first mention stays, or becomes the given one; every later one becomes plain text. */
export function valueWithMaxOneMention(prompt: string, mention = getFirstMaterialMention(prompt)): string {
  if (!mention) return prompt;
  const pieces = promptPieces(prompt);
  const first = pieces.find(isMention);
  return pieces.map((piece) => (piece === first ? writeMention(mention) : nameOfPiece(piece))).join("");
}
