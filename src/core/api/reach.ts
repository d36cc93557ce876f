import { HttpError, withinLimit } from "./createClient";

const LIMIT_MS = 20_000;

/** Resolves when somebody answers at this address, whatever the answer is. */
export async function reach(address: string) {
  try {
    await withinLimit({ timeout: LIMIT_MS }, (signal) =>
      fetch(address, { method: "HEAD", mode: "no-cors", signal }),
    );
  } catch (cause) {
    throw new HttpError("Network Error", { code: "ERR_NETWORK", cause });
  }
}
