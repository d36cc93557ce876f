/*
 * With every adapter absent, `remoteConfig` and `liveChat` fall back to their local versions.
 */
import type { PhoneAdapters } from "./types";

export const phoneAdapters: PhoneAdapters = {};
