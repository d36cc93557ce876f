const CODE_LENGTH = 6;

/** The code in what was typed or pasted. A link without one is handed on whole; any other text must have six signs. */
export function referralCodeOf(typed: string) {
  const text = typed.trim();
  if (/^(http|plinthora:)/.test(text)) return /[?&]referralCode=([^&#?]*)/.exec(text)?.[1] ?? text;
  return text.length === CODE_LENGTH ? text : undefined;
}
