// For tests that drive the real store: an account of their own, and what they ask of the local backend.
import type { Notice } from "@backend/stores/notifications";
import { createClient } from "@/core/api/createClient";
import { identityHeaders } from "@/core/api/requestHeaders";
import { config } from "@/core/config";
import { auth } from "@/core/services/auth/auth";
import { pause } from "@/core/utils/pause";
import type { Fault } from "@backend/stores/faults";

const control = createClient(`${config.localBackend}/control`, { headers: [identityHeaders] });

export async function signInAnew() {
  await auth.signOut();
  await auth.signInAnonymously();
}

/** The next request that matches fails so, or is answered late. */
export const askForFault = (fault: Fault) => control.post("faults", fault);
export const clearFaults = () => control.delete("faults");
export const notify = (notice: Notice) => control.post("notify", notice);
export const setJobSeconds = (seconds: number) => control.post("speed", { seconds });
/** Gives the account a past: projects, results, pictures, boards. */
export const seed = (past: object) => control.post("seed", past);

export async function until(isDone: () => boolean, what = "the expected state") {
  // Looks are counted, not seconds: while Jest compiles a module, the app cannot get on.
  for (let looks = 0; !isDone(); looks++) {
    if (looks === 1000) throw new Error(`Waited in vain for ${what}`);
    await pause(15);
  }
}
