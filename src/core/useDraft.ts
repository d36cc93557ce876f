// What somebody has typed or chosen on a page and not sent yet. It waits there for whoever leaves without a word: by the
// system's back, by a link, or because Android ends the app. X, "Cancel" and "Discard" give it up. It goes with its
// account, but a guest who signs in to send it keeps it.
import { useEffect } from "react";
import { draftsKey, turns } from "./accountData";
import { ofAccount } from "./device/deviceFlag";
import { localFiles } from "./device/files";
import { logger } from "./logger";
import { debounce } from "./utils/debounce";
import { createWatched, useWatched } from "./watched";

type Drafts = Record<string, unknown>;

const WRITE_PAUSE = 300;

const stored = ofAccount.text(draftsKey);
const drafts = createWatched<Drafts>({});
/** The pages whose draft is on its way. */
const sending = createWatched<readonly string[]>([]);
let reading: Promise<void> | undefined;
let writer = turns.get().person;

turns.subscribe(() => {
  const { person } = turns.get();
  if (person === writer) return;
  writer = person;
  reading = undefined;
  drafts.set({});
  sending.set([]);
});

const isLost = (value: unknown): boolean =>
  typeof value === "string"
    ? localFiles.isLocal(value) && !localFiles.exists(value)
    : typeof value === "object" && value !== null && Object.values(value).some(isLost);

/** A picture whose file has gone leaves the list that it stands in. */
const withoutLost = (_: string, value: unknown) =>
  Array.isArray(value) ? value.filter((item) => !isLost(item)) : value;

/** A picture is kept by its file. */
const withoutContents = (key: string, value: unknown) => (key === "base64" ? "" : value);

const reportFailure = (error: unknown) => logger.error("Failed to keep the drafts:", error);

/** Rejects while the device does not tell: whoever wrote or removed something then would lose what it holds. */
function readStored() {
  const reader = writer;
  return (reading ??= stored
    .get()
    .then((text) => {
      if (!text || reader !== writer) return;
      drafts.set({ ...(JSON.parse(text, withoutLost) as Drafts), ...drafts.get() });
    })
    .catch((error) => {
      reading = undefined;
      throw error;
    }));
}

/** Once at the start: pages find their drafts at once, and the pictures in them outlast those that nobody needs. */
export const prepareDrafts = () =>
  void readStored()
    .then(() => localFiles.removeOld(JSON.stringify(drafts.get())))
    .catch(reportFailure);

const writeSoon = debounce(() => {
  readStored()
    .then(() => stored.set(JSON.stringify(drafts.get(), withoutContents)))
    .catch(reportFailure);
}, WRITE_PAUSE);

/**
 * `draft` and `setDraft` are as of `useState`, for the page of this name. What equals `empty` is no draft. Set it to
 * `empty` once it was sent, and leave it alone if that fails: both count after the page has closed, too. `sendOnce` does
 * nothing while the page's draft is on its way already, even if the page was opened anew since.
 */
export function useDraft<Value>(page: string, empty: Value) {
  const { person } = useWatched(turns);
  const kept = useWatched({ ...drafts, get: () => drafts.get()[page] as Value | undefined });
  const isSending = useWatched({ ...sending, get: () => sending.get().includes(page) });
  useEffect(() => void readStored().catch(reportFailure), [person]);

  function setDraft(next: Value | ((now: Value) => Value)) {
    if (person !== writer) return;
    const now = (drafts.get()[page] as Value | undefined) ?? empty;
    const value = next instanceof Function ? next(now) : next;
    const isEmpty = JSON.stringify(value) === JSON.stringify(empty);
    drafts.set({ ...drafts.get(), [page]: isEmpty ? undefined : value });
    writeSoon();
  }

  /** What is on its way is not given up: should it fail, it is there again. */
  function discard() {
    if (!sending.get().includes(page)) setDraft(empty);
  }

  async function sendOnce(send: () => Promise<unknown>) {
    if (sending.get().includes(page)) return;
    sending.set([...sending.get(), page]);
    await send().finally(
      () => person === writer && sending.set(sending.get().filter((other) => other !== page)),
    );
  }

  return { draft: kept ?? empty, setDraft, discard, isSending, sendOnce };
}
