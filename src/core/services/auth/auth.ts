// The app's one identity client.
import { config } from "@/core/config";
import { deferredAuth } from "./deferredAuth";
import { createLocalAuth } from "./localAuth";
import type { Auth } from "./types";

/**
 * Chosen once, at import: with an API key Firebase, loaded when first needed, otherwise the local
 * backend.
 */
export const auth: Auth = config.firebase.apiKey
  ? deferredAuth(async () => (await import("./firebaseAuth")).firebaseAuth)
  : createLocalAuth();
