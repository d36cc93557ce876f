const MAX_LABEL = 40;

/** A link that is written as one already, or else a bare address. */
const LINK_OR_ADDRESS = /\[[^\]]*\]\([^)]*\)|((?:https?:\/\/|www\.)[^\s<>"{}|\\^`[\]]+)/gi;

const timesIn = (text: string, sign: string) => text.split(sign).length - 1;

/** Without the signs that close the sentence around it. A bracket that the address itself opened stays. */
function withoutClosingSigns(run: string) {
  let strayBrackets = timesIn(run, ")") - timesIn(run, "(");
  let end = run.length;
  for (; ; end--) {
    const last = run[end - 1];
    if (last === ")" && strayBrackets > 0) strayBrackets--;
    else if (last !== "." && last !== ",") return run.slice(0, end);
  }
}

function labelOf(href: string) {
  try {
    const { hostname, pathname } = new URL(href);
    return hostname + (pathname === "/" ? "" : pathname);
  } catch {
    return undefined;
  }
}

/** Turns each bare web address of a comment into a link with a short label. */
export const convertUrlsToMarkdown = (text: string) =>
  text.replace(LINK_OR_ADDRESS, (whole, run?: string) => {
    if (!run) return whole;
    const address = withoutClosingSigns(run);
    const href = /^www\./i.test(address) ? `https://${address}` : address;
    const label = labelOf(href) || address;
    const short = label.length > MAX_LABEL ? `${label.slice(0, MAX_LABEL - 3)}...` : label;
    return `[${short}](${href})${run.slice(address.length)}`;
  });
