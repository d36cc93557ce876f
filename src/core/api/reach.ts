import { noteAnswer, noteNoAnswer } from "@/core/keepTrying";
import { HttpError, withinLimit } from "./createClient";

const LIMIT_MS = 20_000;

/** Resolves when somebody answers at this address, whatever the answer is. */
export async function reach(address: string) {
  const { origin } = new URL(address);
  try {
    await withinLimit({ timeout: LIMIT_MS }, (signal) =>
      fetch(address, { method: "HEAD", mode: "no-cors", signal }),
    );
  } catch (cause) {
    noteNoAnswer(origin);
    throw new HttpError("Network Error", { code: "ERR_NETWORK", cause });
  }
  noteAnswer(origin);
}
