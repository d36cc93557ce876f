import type { ReactNode } from "react";

const SHORT_LAST_LINE = 0.55;
const SHORT_LAST_LINE_WEIGHT = 1.5;

/** The text broken into `lineCount` lines of even length; unchanged when it has no more words than lines. */
export function balancePlainText(text: string, lineCount: number): string {
  const normalised = text.replace(/\s+/g, " ").trim();
  const words = normalised.split(" ");
  if (normalised === "" || lineCount < 2 || words.length <= lineCount) return text;

  const target = normalised.length / lineCount;
  const line = (from: number, to: number) => words.slice(from, to).join(" ");
  const lineCost = (from: number, to: number, isLast: boolean) => {
    const length = line(from, to).length;
    const isShort = isLast && length < SHORT_LAST_LINE * target;
    return (length - target) ** 2 * (isShort ? 1 + SHORT_LAST_LINE_WEIGHT : 1);
  };

  // best[lines][words]: the least cost of putting the first words on so many lines, and where the last of them starts.
  type Best = { cost: number; start: number };
  const best: Best[][] = [[{ cost: 0, start: 0 }]];
  for (let lines = 1; lines <= lineCount; lines++) {
    const row: Best[] = [];
    for (let end = lines; end <= words.length; end++) {
      for (let start = lines - 1; start < end; start++) {
        const before = best[lines - 1]![start];
        if (!before) continue;
        const cost = before.cost + lineCost(start, end, lines === lineCount);
        // Among equals the earliest start stays: the last line is as long as it can be.
        if (cost < (row[end]?.cost ?? Infinity)) row[end] = { cost, start };
      }
    }
    best.push(row);
  }

  const broken: string[] = [];
  let end = words.length;
  for (let lines = lineCount; lines > 0; lines--) {
    const { start } = best[lines]![end]!;
    broken.unshift(line(start, end));
    end = start;
  }
  return broken.join("\n");
}

/** The text that the children amount to, or none when they hold an element, such as a styled part. */
export function plainTextOf(children: ReactNode): string | undefined {
  const parts = [children].flat(Infinity).filter((child) => child != null && typeof child !== "boolean");
  const isPlain = parts.every((part) => typeof part === "string" || typeof part === "number");
  return isPlain ? parts.join("") : undefined;
}
