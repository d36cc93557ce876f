import { useEffect, useState } from "react";

/** One text of the list, replaced by another at random. A new list counts from the next change on. */
export function useRotatingText(texts: readonly string[], interval = 3000): string | undefined {
  const [text, setText] = useState(texts[0]);
  useEffect(() => {
    const timer = setInterval(() => setText(texts[Math.floor(Math.random() * texts.length)]), interval);
    return () => clearInterval(timer);
  }, [text, texts, interval]);
  return text;
}
