// The local backend's documents. It holds a request back until the collection differs from the version that it names.
import { createClient, HttpError } from "@/core/api/createClient";
import { identityHeaders } from "@/core/api/requestHeaders";
import { config } from "@/core/config";
import { pause } from "@/core/utils/pause";
import type { LiveCollections, LiveQuery, LiveReader } from "./types";

const documents = createClient(`${config.localBackend}/documents`, {
  headers: [identityHeaders],
  // Longer than the backend holds a request.
  timeout: 40_000,
});

const FIRST_RETRY_MS = 500;
const LONGEST_RETRY_MS = 10_000;

/**
 * Only a status from 400 to 499 ends a subscription. An error without a response counts as 0 and
 * is retried, as is a 500.
 */
function isRefusal(error: unknown) {
  const status = error instanceof HttpError ? (error.response?.status ?? 0) : 0;
  return status >= 400 && status < 500;
}

async function follow(query: LiveQuery, reader: LiveReader, signal: AbortSignal) {
  // Undefined equals no number, so the first answer is delivered even when the collection is
  // empty.
  let version: number | undefined;
  let failures = 0;
  while (!signal.aborted) {
    const answer = await documents
      .get<{ version: number; documents: unknown[] }>("listen", {
        params: { ...query, version },
        expect: { version: "number", documents: "list" },
        signal,
      })
      .catch((error: unknown) => ({ error }));
    // Checked again after the wait, so that neither a late answer nor the error of the abort
    // itself reaches the reader.
    if (signal.aborted) return;
    if ("error" in answer) {
      if (isRefusal(answer.error)) return reader.onError(answer.error);
      // Waits 500, 1000, 2000, 4000 and 8000 ms, then 10000 from the sixth failure in a row; a
      // good answer starts the count anew.
      await pause(Math.min(FIRST_RETRY_MS * 2 ** failures++, LONGEST_RETRY_MS));
      continue;
    }
    failures = 0;
    // An answer with the version already delivered is passed over, and the loop asks again.
    if (answer.data.version !== version) reader.onSnapshot(answer.data.documents);
    version = answer.data.version;
  }
}

export const localCollections: LiveCollections = {
  subscribe(query, reader) {
    const ending = new AbortController();
    void follow(query, reader, ending.signal);
    return () => ending.abort();
  },
};
