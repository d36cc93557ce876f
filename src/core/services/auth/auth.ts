// The app's one identity client.
import { createLocalAuth } from "./localAuth";
import type { Auth } from "./types";

export const auth: Auth = createLocalAuth();
