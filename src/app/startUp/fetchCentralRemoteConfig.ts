// The central configuration document, which carries the tutorials. The device keeps the last good one with its
// entity tag and falls back on it whenever the server gives nothing better.
import { admits, keepGood, keepGoodParts, oneOf } from "@/core/api/shape";
import { config } from "@/core/config";
import { keyValueStore } from "@/core/device/keyValueStore";
import { logger } from "@/core/logger";
import type { CentralRemoteConfig } from "@/core/services/remoteConfig/types";
import { setCentralRemoteConfig } from "@/store/session/sessionSlice";
import { store } from "@/store/store";

const etagKey = "@plinthora/central_remote_config_etag";
const bodyKey = "@plinthora/central_remote_config_body";
/** The rest of the start waits for this answer. */
const patience = 10_000;

const tutorial = { id: "text", title: "text", thumbnailUrl: "text", videoUrl: "text" } as const;
/**
 * Both the server's answer and the stored copy are held against this shape. A stored copy that no
 * longer fits is ignored along with its tag, and the next request asks for the whole document.
 */
const documentShape = {
  schemaVersion: "number",
  updatedAt: "text",
  tutorials: {
    home: { items: keepGoodParts(tutorial) },
    page: { sections: keepGood(oneOf({ item: tutorial }, { items: keepGoodParts(tutorial) })) },
  },
} as const;

export async function fetchCentralRemoteConfig() {
  const stored = await readStored();
  // Without a stored document this does nothing, and the session keeps the configuration it has.
  const fallBack = () => {
    if (stored.document) store.dispatch(setCentralRemoteConfig(stored.document));
  };
  try {
    const { answer, text } = await request(stored.etag);
    // This and the 429 are told apart before the check of ok, which is true for 200 to 299 only
    // and would report both as errors.
    if (answer.status === 304) {
      if (stored.document) logger.debug("[centralRemoteConfig] 304 — using cached body, etag still valid");
      else logger.warn("[centralRemoteConfig] 304 but no cached body; UI will use bundled demo");
      return fallBack();
    }
    if (answer.status === 429) {
      logger.warn(
        "[centralRemoteConfig] 429 Too Many Requests, Retry-After:",
        answer.headers.get("Retry-After"),
      );
      return fallBack();
    }
    if (!answer.ok) {
      logger.error("[centralRemoteConfig] HTTP error", answer.status, answer.statusText);
      return fallBack();
    }
    const document = parseDocument(text);
    if (!document) return fallBack();
    const source = answer.headers.get("X-Remote-Config-Source");
    logger.debug(
      "[centralRemoteConfig] Loaded schemaVersion",
      document.schemaVersion,
      "source header:",
      source,
    );
    // A failed write is caught inside keep, so the new document reaches the store even when the
    // device cannot hold it.
    await keep(text, answer.headers.get("ETag"));
    store.dispatch(setCentralRemoteConfig(document));
  } catch (error) {
    logger.error("[centralRemoteConfig] Network error", error);
    fallBack();
  }
}

async function request(etag?: string) {
  const headers: Record<string, string> = { Accept: "application/json" };
  if (etag) headers["If-None-Match"] = etag;
  const address = config.remoteConfigUrl || `${config.hosts.public}/v1/config`;
  const controller = new AbortController();
  // The timer is cleared only after the body has been read, so the ten seconds cover headers and
  // body together. Running out rejects the request, and the caller falls back on the stored copy.
  const timer = setTimeout(() => controller.abort(), patience);
  try {
    const answer = await fetch(address, { headers, signal: controller.signal });
    return { answer, text: await answer.text() };
  } finally {
    clearTimeout(timer);
  }
}

/** A tag without a usable document would bring a 304 and nothing to show. */
async function readStored(): Promise<{ document?: CentralRemoteConfig; etag?: string }> {
  try {
    const text = await keyValueStore.get(bodyKey);
    const document = text ? parseDocument(text) : undefined;
    // The tag is read only beside a usable document; without one the request goes out
    // unconditionally.
    return document ? { document, etag: (await keyValueStore.get(etagKey)) ?? undefined } : {};
  } catch (error) {
    logger.warn("[centralRemoteConfig] Fallback read failed", error);
    return {};
  }
}

/** The document goes first: a tag must never stand for a body that was not stored. */
async function keep(text: string, etag: string | null) {
  try {
    // Should the run end between these steps, a body is left without a tag, which costs one full
    // download. It also clears the old tag when the new answer carries none.
    await keyValueStore.remove(etagKey);
    await keyValueStore.set(bodyKey, text);
    if (etag) await keyValueStore.set(etagKey, etag);
  } catch (error) {
    logger.warn("[centralRemoteConfig] Could not keep the document", error);
  }
}

/**
 * Broken JSON and a wrong shape both end in undefined, so callers need a single check.
 */
function parseDocument(text: string): CentralRemoteConfig | undefined {
  try {
    const document: unknown = JSON.parse(text);
    if (admits(document, documentShape)) return document as CentralRemoteConfig;
    logger.warn("[centralRemoteConfig] Response failed validation");
  } catch (error) {
    logger.error("[centralRemoteConfig] JSON parse error", error);
  }
}
