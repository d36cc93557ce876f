import { useEffect, useEffectEvent } from "react";
import { forThisAccount } from "./accountData";

/** By page, the latest first: each hands its draft over, unless the account has changed. */
const unsent = new Map<string, ((takeBack: (draft: any) => void) => void)[]>();
const openPages = new Set<() => void>();

/**
 * For what fails to be sent after its page was left: it is there again on the page. Give the result what is being sent,
 * before it leaves, and call what comes back if it fails. `takeBack` gets it when a page of this name is open.
 */
export function useUnsent<Draft>(page: string, takeBack: (draft: Draft) => void) {
  const look = useEffectEvent(() => {
    const drafts = unsent.get(page);
    unsent.delete(page);
    drafts?.forEach((handOver) => handOver(takeBack));
  });
  useEffect(() => {
    const lookAgain = () => look();
    lookAgain();
    openPages.add(lookAgain);
    return () => void openPages.delete(lookAgain);
  }, [page]);

  return (draft: Draft) => {
    const handOver = forThisAccount((take: typeof takeBack) => take(draft));
    return () => {
      unsent.set(page, [handOver, ...(unsent.get(page) ?? [])]);
      openPages.forEach((lookAgain) => lookAgain());
    };
  };
}
